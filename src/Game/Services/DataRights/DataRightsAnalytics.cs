using static Game.Online.AnalyticsServices;
using static Game.Online.KDRAnalyticsManager;
using static Game.Services.KDRUserDataRightsFlags;

namespace Game.Services;

internal static class DataRightsAnalytics
{
    public static void ConsentConfirmed()
    {
        if (IsCCPA) LogEvent(FlurryAndTD, "CCPAConfirm");
        else LogEvent(FlurryAndTD, "gdpr_confirm", ("gdpr_declinefirst", didShowInitialRevokePopup ? "yes" : "no"));
    }

    public static void ExportRequested() => LogEvent(FlurryAndTD, IsCCPA ? "CCPADataRequest" : "gdpr_portability_submit");

    public static void OptOutChanged()
    {
        const string Event = "CCPAStatusChange";
        LogEvent(Flurry, Event, ("data_rights", CCPA_HasUserOptedOut() ? "CCPANoData" : "CCPAYesData"));
        LogEvent(TreasureData, Event);
    }
}
