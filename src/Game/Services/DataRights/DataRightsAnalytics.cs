/*
 * Logs the consent, export and opt-out events of the data-rights screens, with IsCCPA choosing
 * between the CCPA and the GDPR names.
 */
using static Game.Online.AnalyticsServices;
using static Game.Online.KDRAnalyticsKeys;
using static Game.Online.KDRAnalyticsManager;
using static Game.Services.KDRUserDataRightsFlags;

namespace Game.Services;

internal static class DataRightsAnalytics
{
    public static void ConsentConfirmed()
    {
        if (IsCCPA) LogEvent(FlurryAndTD, CCPAConfirm);
        else LogEvent(FlurryAndTD, GDPR_CONFIRM_EVENT, ("gdpr_declinefirst", didShowInitialRevokePopup ? "yes" : "no"));
    }

    public static void ExportRequested() => LogEvent(FlurryAndTD, IsCCPA ? CCPADataRequest : GDPR_PORTABILITY_SUBMIT_EVENT);

    public static void OptOutChanged()
    {
        // Only Flurry gets the choice as a parameter. It is read from the flag, which must
        // therefore be stored before this runs.
        const string Event = CCPAStatusChange;
        LogEvent(Flurry, Event, ("data_rights", CCPA_HasUserOptedOut() ? "CCPANoData" : "CCPAYesData"));
        LogEvent(TreasureData, Event);
    }
}
