/*
 * Chooses what is shown over the table when the boot screen goes. HandleLoadingScreenDismissed
 * calls ShowBeforeStartupPrompts, which puts the tracking popup first; then
 * AttemptToShowStartupPrompts waits for the first update, and ShowStartupPrompts goes through the
 * prompts. These are chained with ||, so the first attempt that answers true ends the search, and
 * the order of the lines is the order of priority. An attempt must therefore answer true only when
 * it has shown something.
 */
using Game.Customize;
using Game.Events;
using Game.Weekly;

namespace Game.App;

// At most one prompt at each start. Every attempt answers whether it has shown something.
public abstract partial class KDRGameManagerBase
{
    /// <summary>
    /// These six are among OwnedSaveables, so the first update has loaded their state before
    /// ShowStartupPrompts asks them.
    /// </summary>
    private readonly KDRTermsOfServiceUpdatePrompt termsOfServicePrompt = new();
    private readonly KDRPrivacyPolicy privacyPolicyPrompt = new();
    private readonly KDRDarkModePrompt darkModePrompt = new();
    private readonly KDRDisableDarkModePrompt disableDarkModePrompt = new();
    private readonly KDRUpdateAppPrompt updateAppPrompt = new();
    private readonly KDRUserTrackingPopup userTrackingPopup = new();

    /// <summary>Only for a game that wants the tip.</summary>
    public KDRTapMovePrompt? tapMovePrompt { get; init; }

    /// <summary>The table is at rest, and nothing lies over it.</summary>
    public virtual bool CanShowResumePrompts() =>
        !KDRUIManager.instance!.IsViewDisplayed()
        && !KDRUIManager.instance.IsLoadingScreenBackgroundDummyVisible()
        && gameLogicBase.gameState != KDRGameLogic.State.Dealing
        && !gameLogicBase.IsWaitingOnAnimationForGameWon()
        && !gameLogicBase.IsDoingWinningSequence()
        && !gameLogicBase.IsGameBeingReplayed()
        && !gameLogicBase.isAutoCompleteRunning;

    public bool AttemptToShowUserTrackingPopup(Action? onPopupDismissed, bool shouldShowPrePopup) =>
        userTrackingPopup.AttemptToShow(onPopupDismissed, shouldShowPrePopup);

    protected virtual void ShowBeforeStartupPrompts(Action? onPromptsDismissed)
    {
        // A popup that is shown takes over the callback and has to call it when it closes, or the
        // startup prompts don't come; without a popup, the callback runs at once.
        if (!AttemptToShowUserTrackingPopup(onPromptsDismissed, shouldShowPrePopup: true)) onPromptsDismissed?.Invoke();
    }

    protected virtual bool ShowStartupPrompts()
    {
        // Otherwise ShowAnnouncedScreen could open the same screen a second time once the table is
        // free.
        announcedScreen = null; // it has its turn below
        // Set up before any return, so that a waiting link gets its attempt also on a fresh
        // install or behind a prompt.
        KDRTimerManager.instance!.StartFrameTimer(1, _ => AttemptToFollowLink(KDRLinkManager.HandlingContext.AfterStartupPrompts));
        if (isFreshInstall) return false;
        return termsOfServicePrompt.AttemptToShow()
            || AttemptToShowPrivacyPolicyPrompt()
            || AttemptToShowUrgentPrompts()
            || AttemptToShowInvitations();
    }

    protected virtual bool ShouldShowPrivacyPolicyPrompt() => privacyPolicyPrompt.ShouldShowPrivacyPolicyMessageBox();

    /// <summary>
    /// Tried among the urgent prompts, and also after the privacy notice has been read.
    /// </summary>
    protected virtual bool AttemptToShowNewFeaturesPopups() => false;

    /// <summary>What has ended or changed since the last start. These come even before the screen that a reminder leads to.</summary>
    private bool AttemptToShowUrgentPrompts() =>
        AttemptToFollowLink(KDRLinkManager.HandlingContext.InterruptStartupPrompts)
        || KDRHolidayEventsManager.IfEnabled?.AttemptToShowEventExpiredPrompt() == true
        || KDRTravelEventsManager.IfEnabled?.AttemptToShowEventExpiredPrompt() == true
        || KDRWeeklyEventsManager.IfEnabled?.AttemptToShowEndEventPrompt() == true
        || AttemptToShowRevertedCustomizationPopup()
        || AttemptToShowNewFeaturesPopups()
        || AttemptToShowDarkModePopup()
        || AttemptToShowDisableDarkModePopup()
        || AttemptToShowGetXPopup();

    /// <summary>What there is to play or to get.</summary>
    private bool AttemptToShowInvitations() =>
        AttemptToShowCalendarForReminder()
        || AttemptToShowGoalsOfReminder()
        || KDRTimedEventLibraryManager.instance?.ShowStartupPrompts() == true
        || KDREventsHubManager.IfEnabled?.AttemptToShowStartupPrompt() == true
        || KDRWeeklyEventsManager.IfEnabled?.AttemptToShowStartupPrompt() == true
        || AttemptToShowCampaignMessage()
        || AttemptToShowExperienceEvent()
        || AttemptToShowChallengeReminder()
        || AttemptDisplayDailyChallengeMonthExpirationPopup()
        || updateAppPrompt.AttemptToShow()
        || AttemptToShowCardBackRewardPopup()
        || themeEvents.AttemptToShowThemeEventMessageBox()
        || KDRDynamicContentManager.instance?.AttemptToShowDlcPromo() == true;

    private void AttemptToShowStartupPrompts()
    {
        // The boot screen can go before isInitialized is set, for example when its timer runs out
        // while DoFirstUpdate still fails, so this tries again a frame later until it is.
        if (!isInitialized) KDRTimerManager.instance!.StartFrameTimer(1, _ => AttemptToShowStartupPrompts());
        else ShowStartupPrompts();
    }

    private bool AttemptToShowPrivacyPolicyPrompt()
    {
        if (!ShouldShowPrivacyPolicyPrompt()) return false;
        // The notice uses up this start's turn, so the new features are tried when it is
        // dismissed, and their answer is ignored.
        privacyPolicyPrompt.ShowPrivacyPolicyMessageBox(() => AttemptToShowNewFeaturesPopups());
        return true;
    }

    /// <summary>
    /// With the dark mode on, the prompt isn't even asked, so its shown flag stays as it is. If
    /// that is false, the reminder below doesn't come either.
    /// </summary>
    private bool AttemptToShowDarkModePopup() => !baseSettings.isDarkModeEnabled // who has found it by himself needs no offer
        && darkModePrompt.AttemptToShowDarkModeMessageBox(gameLogicBase.darkModeAvailable, isExistingUser);

    private bool AttemptToShowDisableDarkModePopup() => disableDarkModePrompt.AttemptShowDisableDarkModeMessageBox(
        gameLogicBase.darkModeAvailable, darkModePrompt.hasShownDarkModePrompt, baseSettings.isDarkModeEnabled);
}
