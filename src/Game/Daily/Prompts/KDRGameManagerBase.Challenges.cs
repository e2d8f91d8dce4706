/*
 * Gives the game manager one attempt method for each challenge prompt, to be called in turn until
 * one returns true. Each method checks that what it needs exists and leaves the showing to the
 * prompt's own class.
 */
using Game.Daily;

namespace Game.App;

// The challenges' share of the prompts. Every attempt answers whether it has shown something.
public abstract partial class KDRGameManagerBase
{
    private readonly KDRDailyChallengesIntroPrompter dailyChallengesIntroPrompter = new();
    private readonly KDRDailyChallengeMonthExpirationNotification dailyChallengeMonthExpirationNotification = new();

    public virtual bool AttemptToShowDailyChallengeIntroPrompt() => dailyChallengesIntroPrompter.AttemptToShowDailyChallengeIntroPrompt();

    public virtual bool AttemptDisplayDailyChallengeMonthExpirationPopup() =>
        KDRDailyChallengesManager.instance is not null && dailyChallengeMonthExpirationNotification.AttemptToShow();

    private bool AttemptToShowCalendarForReminder()
    {
        if (!enteredFromDailyChallengeNotification || KDRDailyChallengesManager.instance is null) return false;
        KDRUIManager.instance!.ShowDailyChallengesUI();
        return true;
    }

    private static bool AttemptToShowCampaignMessage()
    {
        // The pattern fails for a missing manager as well as for a missing campaign.
        if (KDRDailyChallengesManager.instance?.dailyChallengeCampaign is not { } campaign || !campaign.ShouldShowCampaignMessage()) return false;
        campaign.ShowCampaignMessage();
        return true;
    }

    /// <summary>
    /// The game is checked first, so the reminder isn't shown, and its day isn't used up, while a
    /// game goes on.
    /// </summary>
    private bool AttemptToShowChallengeReminder() =>
        !gameLogicBase.IsGameInProgress() && KDRDailyChallengesManager.instance?.inGameReminder.AttemptToShow() == true;
}
