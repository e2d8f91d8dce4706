/*
 * Takes the level-up popup from filling to dismissal. SetData must come before showing, as it
 * supplies the button's action and the significance that is read later. Once the view is shown,
 * the emblem turns and a short timer starts, which then refreshes the bar's title and plays the
 * sounds. The frame rate limiter is blocked from just before showing until the popup has gone.
 */
namespace Game.Goals;

/// <summary>Announces a new level and waits for its button.</summary>
public sealed class KDRLevelUpController() : PopupController<KDRLevelUpElements>(() => new())
{
    private const float delayBeforeAutoProgressionRefresh = 0.2f;

    private KDRTimerBase? countdownNewTitle;
    private bool isSignificant;

    public override bool backKeyDismissesView => true;

    /// <summary>
    /// A click beside the popup acts as its button, so onDone runs on this way out too.
    /// </summary>
    public override void ViewDismissedByClickingDimmer() => currentlyDisplayedElement.doneButton.Clicked?.Invoke();

    /// <param name="onDone">Has to dismiss the popup.</param>
    public void SetData(uint level, string? rewardText, Action onDone)
    {
        // Without enabled progression the level counts as an ordinary one.
        isSignificant = KDRProgressionManager.IfEnabled?.GetIsOnSignificantLevel() == true;
        currentlyDisplayedElement.LoadData(level, isSignificant, rewardText);
        currentlyDisplayedElement.doneButton.Clicked = onDone;
    }

    public void TitleListShown() => currentlyDisplayedElement.StopSignificantLevelCelebration();

    public override void ViewWillBeShown()
    {
        base.ViewWillBeShown();
        KDRGameManagerBase.instance?.AddFrameRateLimiterBlocker(LevelUpFrameRateBlocker);
    }

    public override void ViewWasShown()
    {
        currentlyDisplayedElement.TurnEmblem();
        countdownNewTitle = new KDRCountdownTimer(delayBeforeAutoProgressionRefresh, _ => HandleRefreshUITitle()).Start();
    }

    public override void ViewWillBeDismissed()
    {
        // A popup closed within the 0.2 seconds must not refresh the title or play its sounds any
        // more. The timer is null if the view was never fully shown.
        countdownNewTitle?.Stop();
        currentlyDisplayedElement.StopSignificantLevelCelebration();
    }

    public override void ViewWasDismissed()
    {
        KDRGameManagerBase.instance?.RemoveFrameRateLimiterBlocker(LevelUpFrameRateBlocker);
        base.ViewWasDismissed();
    }

    /// <summary>
    /// A method instead of two lambdas, so that adding and removing pass equal delegates.
    /// </summary>
    private bool LevelUpFrameRateBlocker() => true;

    private void HandleRefreshUITitle()
    {
        KDRUIManager.instance!.ShowProgressionAutomaticTitle();
        UISounds.Play(hooks => hooks.progressionLevelUpPopup);
        if (isSignificant) UISounds.Play(hooks => hooks.progressionLevelUpPopupCelebration);
    }
}
