using Game.Weekly;

namespace Game.CardGame;

// What the player is asked before and after a game. Each chain ends with the first prompt that shows, and answers whether
// there was one.
public abstract partial class KDRGameLogic
{
    private bool showedAfterGamePrompt; // one in a run of the program is enough

    /// <summary>Before the cards of a deal move. A prompt that they have to wait for sets <see cref="delayResumeDeal"/>.</summary>
    protected virtual bool ShowPromptForDeal(bool didShowAd) =>
        GameManager.tapMovePrompt?.AttemptToShow() == true
        || Challenges?.AttemptToShowStuckPromptOnDeal() == true
        || KDRTimedEventLibraryManager.instance?.ShowPromptForDeal() == true
        || GameManager.AttemptToShowCrossPromoRewardPopups();

    /// <summary>With the results, or the play menu in their place.</summary>
    protected virtual bool CheckForEndGamePrompts() =>
        CheckForNicknamePromptOnGameWon()
        || CheckForAnimationCollectionPopupOnGameWon()
        || (showedAfterGamePrompt = showedAfterGamePrompt || ShowAfterGamePrompts());

    protected virtual bool ShowAfterGamePrompts() =>
        KDRTimedEventLibraryManager.instance?.ShowAfterGamePrompts() == true
        || AttemptToShowPuzzlePrompts()
        || AttemptToShowChallengeReminder()
        || GameManager.AttemptToShowGetXPopup()
        || AttemptToShowPromptsAfterChallenge()
        || GameManager.AttemptDisplayDailyChallengeMonthExpirationPopup()
        || GameManager.AttemptToShowSurvey()
        || currDealBase is { IsEventLevel: false } && AttemptToShowFeatureIntroPrompts()
        || GameManager.AttemptToShowAppRater();
}
