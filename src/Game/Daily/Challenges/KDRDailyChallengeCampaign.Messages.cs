/*
 * Decides whether the campaign has something to announce, and builds the message for its phase.
 * ShouldShowCampaignMessage brings the phase up to date before it asks the period and the
 * archives. ShowCampaignMessage takes the status, title, months and picture from the period and
 * the campaign, while the debug call passes its own to the same private method. That method shows
 * the box and then marks the phase as announced, which the period keeps track of.
 */
using Game.Ads;
using static Game.Daily.KDRDailyChallengeCampaignStatus;
using static Game.Online.KDRAnalyticsKeys;
using static Game.UI.KDRMessageBoxController;

namespace Game.Daily;

// One message for each status, at the start.
public sealed partial class KDRDailyChallengeCampaign
{
    /// <summary>
    /// The last two digits overrule the last one: 1 and 21 take st, but 11 and 111 take th.
    /// </summary>
    public static string GetOrdinalNumberSuffix(int number) => (number % 10, number % 100) switch
    {
        (1, not 11) => "st",
        (2, not 12) => "nd",
        (3, not 13) => "rd",
        _ => "th",
    };

    /// <summary>Not for a player who has all that the campaign's months can give.</summary>
    public bool ShouldShowCampaignMessage()
    {
        FollowTheDate();
        // Looks at the past months and leaves out the current one: with 3 campaign months, those 1
        // and 2 months back. A single one without gold is enough.
        return CanShowCampaignMessage(currentCampaignStatus) && Enumerable.Range(1, campaignMonths - 1).Any(back =>
            DailyPrompt.Manager.archives.GetCurrentTrophyForMonth(currentDate.AddMonths(-back)) != KDRDailyChallengeTrophyType.Gold);
    }

    /// <summary>
    /// The cast goes by number, so both enums must list their phases in the same order.
    /// </summary>
    public bool CanShowCampaignMessage(KDRDailyChallengeCampaignStatus status) => period.IsMessageDue((AnnouncedPeriod.Phase)status);

    public void ShowCampaignMessage() => ShowCampaignMessage(currentCampaignStatus, period.GetTitle(period.CurrentPhase), campaignMonths, period.ImageID);

    /// <summary>For developers: the message of that status, with that picture and a whole year.</summary>
    public void DebugForceShowCampaignMessage(int number)
    {
        // 0 to 2 are Upcoming, Active and Ending. Other numbers, negative ones included, give
        // Inactive, but still choose the picture.
        KDRDailyChallengeCampaignStatus status = number is >= 0 and < (int)Inactive ? (KDRDailyChallengeCampaignStatus)number : Inactive;
        ShowCampaignMessage(status, $"Test {status}", months: 12, imageID: number);
    }

    private void ShowCampaignMessage(KDRDailyChallengeCampaignStatus status, string title, int months, int imageID)
    {
        KDRUIManager ui = KDRUIManager.instance!;
        bool isOpen = status is Active or Ending;
        KDRMessageBoxController box = ui.CreateMessageBox()
            .SetTitle(title)
            .SetMainText(GetCampaignMessageMainText(status, months))
            .SetImage(GetCampaignMessageImage(imageID))
            .First(LocKey.KDR.OK, isOpen ? ButtonColor.Grey : ButtonColor.Blue);
        // Only an open campaign has months to play, so the others get no second button.
        if (isOpen) box.Second(LocKey.KDR.PLAY_NOW, ButtonColor.Green, Play);
        box.Show();
        // Inactive is no phase to announce. The debug call passes here as well, so its other
        // messages are marked and logged like real ones.
        if (status == Inactive) return;
        period.MarkAnnounced((AnnouncedPeriod.Phase)status);
        DailyAnalytics.Log(status switch { Upcoming => DC_CAMPAIGN_PROMPT_INTRO, Active => DC_CAMPAIGN_PROMPT_ACTIVE, _ => DC_CAMPAIGN_PROMPT_ENDING });

        void Play()
        {
            ui.ShowCalendarOrDealDailyChallenge();
            // Play is offered for Active and Ending alone, so whatever isn't Active is Ending.
            DailyAnalytics.Log(status == Active ? DC_CAMPAIGN_PROMPT_ACTIVE_PLAY : DC_CAMPAIGN_PROMPT_ENDING_PLAY);
        }
    }

    private string GetCampaignMessageMainText(KDRDailyChallengeCampaignStatus status, int months)
    {
        // Counts the months beyond those that are open anyway: 3 months give 1 extra and the
        // singular text, 12 give 10 and the plural.
        int extraMonths = months - KDRDailyChallengesManager.NUM_VIEWABLE_MONTHS;
        string offer = extraMonths > 1
            ? KDRLocalization.Get(LocKey.KDR.EXTRA_DAILY_CHALLENGES_MESSAGE_PLURAL, extraMonths)
            : KDRLocalization.Get(LocKey.KDR.EXTRA_DAILY_CHALLENGES_MESSAGE_SINGULAR);
        return status switch
        {
            Upcoming => offer + KDRLocalization.Get(LocKey.KDR.EXTRA_DAILY_CHALLENGES_MESSAGE_START_SOON, period.FirstDayText),
            Active => offer + KDRLocalization.Get(LocKey.KDR.EXTRA_DAILY_CHALLENGES_MESSAGE_START_NOW),
            Ending => offer + KDRLocalization.Get(LocKey.KDR.EXTRA_DAILY_CHALLENGES_MESSAGE_ENDING_SOON),
            _ => "",
        };
    }

    /// <summary>
    /// Ids without a picture of their own get the general catch-up one.
    /// </summary>
    private static string GetCampaignMessageImage(int id) => id switch
    {
        1 => MessageBoxPictures.RoyalCampaign,
        2 => MessageBoxPictures.WinterCampaign,
        _ => MessageBoxPictures.CatchUpCampaign,
    };
}
