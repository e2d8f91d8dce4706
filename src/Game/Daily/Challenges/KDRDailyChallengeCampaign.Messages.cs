using static Game.Daily.KDRDailyChallengeCampaignStatus;
using static Game.Online.KDRAnalyticsKeys;
using static Game.UI.KDRMessageBoxController;

namespace Game.Daily;

// One message for each status, at the start.
public sealed partial class KDRDailyChallengeCampaign
{
    public static string GetOrdinalNumberSuffix(int number) => (number % 10, number % 100) switch
    {
        (1, not 11) => "st",
        (2, not 12) => "nd",
        (3, not 13) => "rd",
        _ => "th",
    };

    /// <summary>Not for a player who has all that the open months can give.</summary>
    public bool ShouldShowCampaignMessage() =>
        Enumerable.Range(1, availableMonths - 1).Any(back =>
            KDRDailyChallengesManager.instance?.archives.GetCurrentTrophyForMonth(currentDate.AddMonths(-back)) != KDRDailyChallengeTrophyType.Gold)
        && CanShowCampaignMessage(currentCampaignStatus);

    public bool CanShowCampaignMessage(KDRDailyChallengeCampaignStatus status) => status != Inactive && isMessageDue[(int)status];

    public void ShowCampaignMessage() => ShowCampaignMessage(currentCampaignStatus, GetCampaignMessageTitle(currentCampaignStatus));

    public void ShowCampaignMessage(KDRDailyChallengeCampaignStatus status, string title)
    {
        KDRUIManager ui = KDRUIManager.instance!;
        KDRMessageBoxController box = ui.CreateMessageBox()
            .SetTitle(title)
            .SetMainText(GetCampaignMessageMainText(status))
            .SetImage(GetCampaignMessageImage(imageID))
            .SetButton1(KDRLocalization.Get(LocKey.KDR.OK), null, ButtonColor.Blue);
        if (IsOpen(status)) box.SetButton2(KDRLocalization.Get(LocKey.KDR.PLAY_NOW), Play, ButtonColor.Green);
        box.Show();
        if (status == Inactive) return;
        isMessageDue[(int)status] = false;
        DailyAnalytics.Log(status switch { Upcoming => DC_CAMPAIGN_PROMPT_INTRO, Active => DC_CAMPAIGN_PROMPT_ACTIVE, _ => DC_CAMPAIGN_PROMPT_ENDING });

        void Play()
        {
            ui.ShowCalendarOrDealDailyChallenge();
            DailyAnalytics.Log(status == Active ? DC_CAMPAIGN_PROMPT_ACTIVE_PLAY : DC_CAMPAIGN_PROMPT_ENDING_PLAY);
        }
    }

    /// <summary>For developers: the message of that status, with that picture and a whole year.</summary>
    public void DebugForceShowCampaignMessage(int number)
    {
        KDRDailyChallengeCampaignStatus status = number is >= 0 and < (int)Inactive ? (KDRDailyChallengeCampaignStatus)number : Inactive;
        (int months, int image) = (campaignMonths, imageID);
        (campaignMonths, imageID) = (12, number);
        ShowCampaignMessage(status, $"Test {status}");
        (campaignMonths, imageID) = (months, image);
    }

    private string GetCampaignMessageTitle(KDRDailyChallengeCampaignStatus status) => titles.GetIndexOrDefault((int)status) ?? "";

    private string GetCampaignMessageMainText(KDRDailyChallengeCampaignStatus status)
    {
        int extraMonths = campaignMonths - KDRDailyChallengesManager.NUM_VIEWABLE_MONTHS;
        string offer = extraMonths > 1
            ? KDRLocalization.Get(LocKey.KDR.EXTRA_DAILY_CHALLENGES_MESSAGE_PLURAL, extraMonths)
            : KDRLocalization.Get(LocKey.KDR.EXTRA_DAILY_CHALLENGES_MESSAGE_SINGULAR);
        return status switch
        {
            Upcoming => offer + KDRLocalization.Get(LocKey.KDR.EXTRA_DAILY_CHALLENGES_MESSAGE_START_SOON, GetCampaignDateStartString()),
            Active => offer + KDRLocalization.Get(LocKey.KDR.EXTRA_DAILY_CHALLENGES_MESSAGE_START_NOW),
            Ending => offer + KDRLocalization.Get(LocKey.KDR.EXTRA_DAILY_CHALLENGES_MESSAGE_ENDING_SOON),
            _ => "",
        };
    }

    private string GetCampaignDateStartString() => startDate.ToString("M", KDRLocalization.currentCulture);

    private static string GetCampaignMessageImage(int id) => id switch
    {
        1 => MessageBoxPictures.RoyalCampaign,
        2 => MessageBoxPictures.WinterCampaign,
        _ => MessageBoxPictures.CatchUpCampaign,
    };
}
