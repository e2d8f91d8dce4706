/*
 * Fills in the columns that describe the player, the device and the session. InitializeSDKManagers
 * hands PopulatePlayerData to the warehouse manager, which calls it for a row just before passing
 * that row to its client. A row held back until the start therefore gets its columns, the local
 * time and sequence number included, when it is released and not when it was logged.
 */
using System.Globalization;

namespace Game.Online;

// The properties of the player and the computer that go with every row of the warehouse.
public partial class KDRAnalyticsManager
{
    /// <summary>
    /// Not saved, so a new manager counts from 0 again.
    /// </summary>
    private int eventSequenceNumber;

    protected virtual void PopulatePlayerData(Dictionary<string, object?> columns)
    {
        AddSession(columns);
        AddDevice(columns);
        AddIdentity(columns);
        KDRGameManagerBase.instance?.PopulateInstallData(columns);
        // Sibling nodes come last and write into the same dictionary, so a feature can replace a
        // column set above.
        foreach (IPlayerDataSource feature in Parent?.Children.OfType<IPlayerDataSource>() ?? []) feature.PopulatePlayerData(columns);
    }

    private void AddSession(Dictionary<string, object?> columns)
    {
        if (treasureDataManager is { previousSessionID.Length: > 0 })
        {
            columns["previous_session_id"] = treasureDataManager.previousSessionID;
            columns["previous_session_date"] = treasureDataManager.previousSessionDate.SecondsSinceEpoch();
        }
        if (treasureDataManager is { firstSessionDate.Ticks: > 0 }) columns["first_time_played"] = treasureDataManager.firstSessionDate.SecondsSinceEpoch();
        columns["eventsequence"] = eventSequenceNumber++;
        columns["localtime"] = KDRDateTime.Now.ToString(CultureInfo.InvariantCulture);
        columns["game_version"] = KDRUtil.versionFull;
    }

    private void AddDevice(Dictionary<string, object?> columns)
    {
        // A square screen counts as portrait.
        columns["device_orientation"] = KDRScreen.width > KDRScreen.height ? "landscape" : "portrait";
        columns["device_width"] = KDRScreen.width;
        columns["device_height"] = KDRScreen.height;
        columns["device_ram"] = KDRUtil.GetDeviceRAMSize();
        columns["device_is_tablet"] = KDRUtil.IsDeviceTablet() ? "tablet" : "phone";
        columns["device_isandroidgo"] = KDRUtil.IsAndroidGoDevice();
        if (KDRUtil.GetAndroidID() is { Length: > 0 } id) columns["device_id"] = id;
        columns["td_locale_country"] = KDRUtil.GetCountryCode();
        // Keeps what stands before the first hyphen: "en-US" gives "en", and "en" stays as it is.
        columns["td_locale_lang"] = Stage.Platform.Facts.Language.Split('-')[0];
    }

    private void AddIdentity(Dictionary<string, object?> columns)
    {
        AnalyticsPlayer player = AnalyticsPlayer.Current;
        columns["data_rights"] = !player.IsUnderCCPA() ? "GDPRConsent" : player.HasOptedOutOfDataSale() ? "CCPAOptOut" : "CCPAOptIn";
        // Null without an attribution manager, and the warehouse manager then removes the column;
        // empty while that service is off or not yet started.
        columns["AppsFlyerId"] = GetAppsFlyerId();
        columns["idfa"] = advertisingID.Length > 0 ? advertisingID : "n/a";
        if (advertisingID.Length > 0) columns["limit_ad_tracking"] = !advertisingTrackingLimited; // the warehouse has always had it this way round
    }
}
