/*
 * Answers the game's calls about adverts from local parameters and settings, and tells the
 * listener what happens to them. Once the parameters are ready, the constructor's callback sets
 * isReady and fires the first answers; before that HasAds is false. Requests go through Load,
 * which applies the chosen behaviour, and events go through Answer, mostly a frame later by way of
 * After. The list of shown adverts is the source for the last networks, the totals and the
 * revenue. KDRTimerManager.instance must exist before anything is delayed.
 */
using System.Text.Json.Nodes;
using static Game.Ads.KDRAdManager;

namespace Game.Ads;

/// <summary>Stands where a mediator of adverts would: it shows plain panels, reports them as one does, and answers from another
/// thread. It sends nothing anywhere.</summary>
public sealed partial class StandInAdClient : IAdvira2Client
{
    /// <summary>
    /// With NoAd, requests are refused or ignored. With NeverAnswers they are accepted, so
    /// displayAd can return true, but nothing arrives. The parameters are still announced in both
    /// cases.
    /// </summary>
    public enum Behaviour { Normal, NoAd, Late, NeverAnswers }

    private const string Network = "StandIn", Source = "StandInPanel";
    private const float LateSeconds = 3;
    private const int PricePerThousand = 1500, CanvasOrder = 100;

    private readonly IAdvira2Listener listener;
    private readonly AdviraSetup setup;
    private readonly Stage stage = Stage.Current;
    private readonly KDRAndroidAdParamsLite parameters = new();
    private readonly Behaviour behaviour = ReadBehaviour();
    /// <summary>
    /// In the order of showing, the latest last. An entry is added when an advert appears or a
    /// native ad is handed out, not when it is requested.
    /// </summary>
    private readonly List<(AdType Type, string Network)> shown = [];
    private bool isReady;

    public StandInAdClient(IAdvira2Listener listener, AdviraSetup setup)
    {
        (this.listener, this.setup) = (listener, setup);
        parameters.SetOnAdParamsReadyCB(() => After(0, () =>
        {
            // Must come before the answers: HasAds depends on it, and so does a listener that asks
            // for the global ID or an advert as soon as it is told.
            isReady = true;
            Answer(listener.FireAdParamsReady);
            if (HasAds) Answer(listener.FireFirstInterstitialLoaded);
        }));
    }

    private bool HasAds => isReady && behaviour != Behaviour.NoAd;

    private Canvas Canvas => field ??= stage.Root.Add(new Canvas { Name = "Advert canvas", Order = CanvasOrder });

    public string getAdparamString(string key, string defaultValue) => parameters.GetString(key, defaultValue);

    public int getAdparamInt(string key, int defaultValue) => parameters.GetInt(key, defaultValue);

    public bool getAdparamBool(string key, bool defaultValue) => parameters.GetBool(key, defaultValue);

    /// <summary>
    /// A null or empty list counts as missing and gives the default.
    /// </summary>
    public string getAdparamArray(string key, string defaultValue) => parameters.GetArray(key) is { Length: > 0 } list ? Wrap(list) : defaultValue;

    public string getZQXGlobalID() => isReady ? KDRUtil.CalcMD5(Network + KDRUtil.GetAndroidID()) : "";

    public string getVersion() => Network;

    public string getCachedAdInfo() => $"{setup.name}: {behaviour}";

    /// <summary>
    /// At most three names, the oldest first, for example "StandIn,StandIn".
    /// </summary>
    public string getLastAdNets() => string.Join(',', shown.TakeLast(3).Select(ad => ad.Network));

    public int getTotalAdsDisplayed(AdType? type) => shown.Count(ad => type is null || ad.Type == type);

    /// <summary>
    /// Each advert counts for 1500 / 1000 = 1.5, so three give 4.5. The divisor 1000.0 keeps the
    /// fraction, which whole numbers would cut to 4.
    /// </summary>
    public double getTotalAdsRevenue(AdType? type) => getTotalAdsDisplayed(type) * PricePerThousand / 1000.0;

    /// <summary>
    /// The names are matched with their exact case: "noad" is reported as wrong and read as Normal.
    /// </summary>
    private static Behaviour ReadBehaviour()
    {
        const string Name = "AdStandInBehaviour";
        if (Enum.TryParse(SettingsFile.Current.GetString(Name, nameof(Behaviour.Normal)), out Behaviour wanted)) return wanted;
        SettingsFile.Current.ReportWrongKind(Name, "one of " + string.Join(", ", Enum.GetNames<Behaviour>()));
        return Behaviour.Normal;
    }

    /// <summary>
    /// Gives {"arraydata":["Standard"]} for the single item "Standard", the wrapped form in which
    /// the manager expects the tier names.
    /// </summary>
    private static string Wrap(string[] list) =>
        new JsonObject { ["arraydata"] = new JsonArray([.. list.Select(item => (JsonNode)item)]) }.ToJsonString();

    /// <summary>An advert that was asked for comes in the next frame, late or never.</summary>
    private void Load(Action arrive)
    {
        if (behaviour != Behaviour.NeverAnswers) After(behaviour == Behaviour.Late ? LateSeconds : 0, arrive);
    }

    private static void After(float seconds, Action action) => KDRTimerManager.instance!.StartCountdownTimer(seconds, _ => action());

    /// <summary>From another thread. It is waited for, so that the answers keep their order.</summary>
    private static void Answer(Action fire)
    {
        var thread = new Thread(() => fire()) { Name = "Adverts" };
        thread.Start();
        // The caller stands still until the listener returns, so a listener that waits for the
        // calling thread would block both for good.
        thread.Join();
    }

    /// <summary>
    /// Sends one row as a list of key and value pairs, all of them text:
    /// {"eventdata":[{"key":"td_session_event","value":"Ad"}, ...]}. The JSON is built at once and
    /// only the sending waits, so later changes don't alter the row.
    /// </summary>
    private void Report(AdType type, string network, bool wasClicked)
    {
        (string Key, string Value)[] entries =
        [
            ("td_session_event", type switch { AdType.Interstitial => "Ad", AdType.Native => "NativeAd", _ => type.ToString() }),
            ("zqx_global_id", getZQXGlobalID()), (KDRAnalyticsKeys.AD_NETWORK, network), ("PlacementId", $"{type}"),
            ("Price", $"{PricePerThousand}"), ("Clicked", wasClicked ? "Y" : "N"),
        ];
        var list = new JsonArray([.. entries.Select(entry => new JsonObject { ["key"] = entry.Key, ["value"] = entry.Value })]);
        string json = new JsonObject { ["eventdata"] = list }.ToJsonString();
        After(0, () => Answer(() => listener.FireLogAdData(json)));
    }

    private void ReportClick(AdType type, string network) => After(0, () => Answer(() => listener.FireAdClick(Source, network, $"{type}")));
}
