/*
 * Takes events from the whole game and passes each to the services named in its flags. The static
 * LogEvent finds the instance, moves to the main thread if needed and calls one method per
 * service; these end in Send, which checks enabledServices and catches what a service throws. The
 * warehouse takes a different path: LogWarehouseRow turns the parameters into prefixed columns,
 * and its manager adds the player's properties later. Without an instance the static logging
 * methods drop the event.
 */
using System.Globalization;
using static Game.Online.AnalyticsServices;

namespace Game.Online;

/// <summary>The one entry for analytics. An event goes to those of its services that are there and switched on, in the form
/// that each of them takes. A service is there only when the settings have its key.</summary>
public partial class KDRAnalyticsManager : KDRSingletonManagerBehaviour<KDRAnalyticsManager>
{
    public const string GAME_TD_DEAL_ENTRY_POINT = "deal_entry_point", TREASURE_DATA_ZQX_ID_COLUMN = "zq_global_id";
    public const string TREASURE_DATA_SETTING_COLUMN = "setting_{0}", EventNameColumn = "td_session_event";

    private const string ParameterPrefix = "parameter_";
    private const int MostFlurryParameters = 10;

    private AnalyticsServices enabledServices = All; // bits are only ever cleared
    /// <summary>
    /// Room to reserve for columns beyond an event's own parameters; LogWarehouseRow raises it as
    /// it sees fuller rows.
    /// </summary>
    private int baseTreasureParameterDictionarySize = 10;

    /// <summary>The values go out as their texts.</summary>
    public static void LogEvent(AnalyticsServices services, string name, params ReadOnlySpan<(string Key, object? Value)> parameters)
    {
        Dictionary<string, string>? texts = parameters.IsEmpty ? null : new(parameters.Length);
        // The dictionary is null only when there is nothing to loop over. When a key comes twice,
        // the last value wins.
        foreach ((string key, object? value) in parameters) texts![key] = ToText(value);
        LogEvent(services, name, texts);
    }

    public static void LogEvent(AnalyticsServices services, string name, EventParameters? parameters)
    {
        if (instance is not { } hub) return;
        if (!hub.Stage.OnMainThread)
        {
            // The posted call runs later with the same dictionary, so a caller on another thread
            // must not change it after this.
            hub.Stage.Post(() => LogEvent(services, name, parameters));
            return;
        }
        if (services.HasFlag(Flurry)) hub.LogFlurryEvent(name, parameters);
        if (services.HasFlag(TreasureData)) hub.LogWarehouseRow(name, parameters);
        if (services.HasFlag(Firebase)) hub.LogFirebaseAnalyticsEvent(name, parameters);
        if (services.HasFlag(AppsFlyer)) hub.LogAppsFlyerEvent(name, parameters);
        // Left even when no service has taken the event.
        LeaveBreadcrumb(name);
    }

    /// <summary>The warehouse gets the values with their types. The others get texts, and only along with the event analytics.</summary>
    public static void LogEventWithTypedParameters(AnalyticsServices services, string name, IReadOnlyDictionary<string, object?>? parameters)
    {
        if (instance is not { } hub) return;
        // The warehouse bit is taken out so that the row isn't logged twice. With both flags and a
        // value of 3, the event analytics gets the text "3" and the row below keeps the number.
        if (services.HasFlag(Flurry)) LogEvent(services & ~TreasureData, name, parameters?.ToDictionary(pair => pair.Key, pair => ToText(pair.Value)));
        if (services.HasFlag(TreasureData)) hub.LogWarehouseRow(name, parameters);
        // LogEvent has already left the breadcrumb when it was called above.
        if (!services.HasFlag(Flurry)) LeaveBreadcrumb(name);
    }

    public static void FirePopupShownEvent(string popup) =>
        LogEvent(FlurryAndTD, KDRAnalyticsKeys.POPUP_SHOWN, (KDRAnalyticsKeys.POPUP_NAME_PARAM_KEY, popup));

    public static void FirePopupClickedEvent(string popup, string option) => LogEvent(FlurryAndTD, KDRAnalyticsKeys.POPUP_CLICKED,
        (KDRAnalyticsKeys.POPUP_NAME_PARAM_KEY, popup), (KDRAnalyticsKeys.POPUP_OPTION_PARAM_KEY, option));

    /// <summary>A computer's network counts as a local one.</summary>
    public static string GetConnectionType() => KDRUtil.IsInternetAvailable() ? "wireless" : "notreachable";

    /// <summary>
    /// True only if all the bits of each argument are set, so a combined flag needs both of its
    /// services. An empty list gives false.
    /// </summary>
    public bool AreAnalyticsServicesEnabled(params ReadOnlySpan<AnalyticsServices> services)
    {
        foreach (AnalyticsServices service in services)
            if ((enabledServices & service) != service) return false;
        return !services.IsEmpty;
    }

    public void LogFlurryEvent(string name, EventParameters? parameters)
    {
        // Checked here as well as in Send, so a service that is off doesn't cause the error
        // message below.
        if (flurryManager is null || !AreAnalyticsServicesEnabled(Flurry)) return;
        if (parameters is { Count: > MostFlurryParameters })
        {
            KDRLogger.LogError($"Flurry Event has too many parameters!({parameters.Count}) Dropping excess parameters.");
            // Keeps the first ten in the dictionary's own order, in a new dictionary, so the
            // caller's stays whole. Of twelve parameters two are lost.
            parameters = parameters.Take(MostFlurryParameters).ToDictionary();
        }
        Send(Flurry, () => flurryManager.LogEvent(name, parameters));
    }

    public void LogFirebaseAnalyticsEvent(string name, EventParameters? parameters) =>
        Send(Firebase, () => firebaseAnalyticsManager?.LogEvent(name, parameters));

    public void LogAppsFlyerEvent(string name, EventParameters? parameters) => Send(AppsFlyer, () => appsFlyerManager?.LogEvent(name, parameters));

    public void LogTreasureDataEvent(Dictionary<string, object?>? columns, Action? onSuccess = null, Action<string, string>? onError = null) =>
        LogTreasureDataEvent(defaultTreasureDataDatabases.value, defaultTreasureDataTables.value, columns, onSuccess, onError);

    public void LogTreasureDataEvent(
        string database, string table, Dictionary<string, object?>? columns, Action? onSuccess = null, Action<string, string>? onError = null) =>
        Send(TreasureData, () => treasureDataManager?.LogEvent(new(database, table, columns ?? [], onSuccess, onError)));

    private void LogWarehouseRow<T>(string name, IReadOnlyDictionary<string, T>? parameters)
    {
        if (treasureDataManager is null || !AreAnalyticsServicesEnabled(TreasureData)) return;
        int count = parameters?.Count ?? 0;
        var columns = new Dictionary<string, object?>(baseTreasureParameterDictionarySize + count);
        // "level" becomes "parameter_level", and a key that already has the prefix stays as it is.
        // The prefix also keeps a parameter from taking the name of a player column or of the
        // event name column.
        foreach ((string key, T value) in parameters ?? new Dictionary<string, T>())
            columns[key.StartsWith(ParameterPrefix, StringComparison.Ordinal) ? key : ParameterPrefix + key] = value;
        columns[EventNameColumn] = name;
        LogTreasureDataEvent(columns);
        // Read after the send, so columns that the send has put into this dictionary count too. A
        // row that ends with 40 columns, 3 of them parameters, raises the size to 37; it never
        // shrinks.
        baseTreasureParameterDictionarySize = Math.Max(baseTreasureParameterDictionarySize, columns.Count - count);
    }

    // a service that fails takes neither the others nor the game with it
    private void Send(AnalyticsServices service, Action send)
    {
        try
        {
            // The bit is read at each call, so a service switched off during the run gets nothing
            // from then on. The action is then dropped without a message.
            if (AreAnalyticsServicesEnabled(service)) send();
        }
        catch (Exception error)
        {
            KDRLogger.LogException(error);
        }
    }

    private static void LeaveBreadcrumb(string text) => KDRFirebaseCrashlyticsHandler.Log("[Analytics] " + text);

    /// <summary>
    /// The invariant culture writes 1.5 as "1.5" whatever the player's language, and null becomes
    /// an empty text.
    /// </summary>
    private static string ToText(object? value) => Convert.ToString(value, CultureInfo.InvariantCulture) ?? "";
}
