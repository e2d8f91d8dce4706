/*
 * Logs a click on support as one shared event, told apart by its "Type" value.
 */
namespace Game.Services;

internal static class SupportAnalytics
{
    public const string Faq = "HelpDeskFAQ", Contact = "HelpDeskContactUs", Mail = "EMail";

    public static void Clicked(string type) => KDRAnalyticsManager.LogEvent(AnalyticsServices.FlurryAndTD, KDRAnalyticsKeys.SUPPORT_CLICK, ("Type", type));
}
