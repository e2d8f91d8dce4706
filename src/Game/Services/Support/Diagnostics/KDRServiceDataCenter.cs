using System.Globalization;
using static Game.Services.DeliveryLocation;

namespace Game.Services;

[Flags]
public enum DeliveryLocation { None = 0, Email = 1, HelpDesk = 2, HelpDeskAndEmail = Email | HelpDesk }

/// <summary>A row of the table; its value is found each time it is read.</summary>
public readonly record struct KDRServiceData(string title, DeliveryLocation deliveryLocation, Func<object?>? collectEntry)
{
    public const string Unknown = "N/A";

    public string entryData
    {
        get
        {
            try
            {
                return Convert.ToString(collectEntry?.Invoke(), CultureInfo.InvariantCulture) ?? "";
            }
            catch (Exception error) // the message must go out, most of all when something is broken
            {
                KDRLogger.LogWarning($"\"{title}\" can't be told to the support: {error.Message}");
                return Unknown;
            }
        }
    }
}

/// <summary>What the support is told about the computer, the game and the player, so that it needn't ask. The titles are those that
/// its tools look for, on every system.</summary>
public abstract partial class KDRServiceDataCenter
{
    private const int DaysOfANewUser = 7, GamesOfAFrequentUser = 500;

    private readonly List<KDRServiceData> serviceData = [];

    protected KDRServiceDataCenter() => PopulateServiceData();

    protected static KDRGameManagerBase Manager => KDRGameManagerBase.instance!;

    private static SystemFacts Facts => Stage.Current.Platform.Facts;

    /// <summary>A line for each row, in the order of a dictionary.</summary>
    public string RetrieveEmailData() => string.Concat(
        RowsFor(Email).OrderBy(row => row.title, StringComparer.InvariantCultureIgnoreCase).Select(row => $"{row.title} : {row.entryData}\n"));

    public Dictionary<string, string> RetrieveHelpDeskData() => RowsFor(HelpDesk).ToDictionary(row => row.title, row => row.entryData);

    /// <summary>For developers who add rows.</summary>
    public void ValidateUniqueKeys()
    {
        ILog log = Stage.Current.Platform.Log;
        HashSet<string> titles = [];
        log.Write(LogLevel.Info, "Validating Service Keys - Start");
        foreach (KDRServiceData row in serviceData.Where(row => !titles.Add(row.title)))
            log.Write(LogLevel.Warning, $"KDRServiceDataCenter - Duplicate key detected: {row.title}");
        log.Write(LogLevel.Info, "Validating Service Keys - Done");
    }

    public virtual List<string> TagInformation()
    {
        List<string> tags = ["android"];
        if ((KDRDateTime.Now - Manager.freshInstallDateTime).TotalDays <= DaysOfANewUser) tags.Add("new user");
        if (Manager.gameLogicBase.statisticsBase.numGamesEverStarted >= GamesOfAFrequentUser) tags.Add("high frequency user");
        return tags;
    }

    public virtual string GetProductName() => $"{Facts.ProductName} Free Version {KDRUtil.versionFull}";

    public virtual string GetSupportURL() => new KDRPlatformStrings("SupportPage").platformValue;

    protected virtual void PopulateServiceData()
    {
        PopulateHardwareData();
        PopulateApplicationInformation();
        PopulateOsInformation();
        PopulateMigrationInformation();
        PopulateAndroidOnlyInformation();
        Add(KDRHelpDeskProvider.HELPDESK_TAGS_KEY, () => string.Join(',', TagInformation()), HelpDesk);
        Add("Settings Remote Config Parameters", Manager.firebaseRemoteConfig.GetFirebaseRemoteConfigInfo);
    }

    protected void Add(string title, Func<object?> collect, DeliveryLocation delivery = HelpDeskAndEmail) => serviceData.Add(new(title, delivery, collect));

    protected static string OnOff(bool isOn) => isOn ? "On" : "Off";

    private IEnumerable<KDRServiceData> RowsFor(DeliveryLocation delivery) => serviceData.Where(row => row.deliveryLocation.HasFlag(delivery));
}
