/*
 * Queues the toasts for new and for achieved goals. For new goals, AttemptShowNewGoalsToast raises
 * isNewGoalsToastQueued and starts a timer, which asks again at each interval until the toast can
 * be seen. The flag links the steps: it is lowered when the toast shows, when the goals screen is
 * open or when toasts are dismissed, and a waiting timer then stops without showing one. Toasts
 * for achieved goals go to their own queue at once.
 */
using static Game.UI.KDRToastManager;

namespace Game.Goals;

public partial class KDRGoalsManager
{
    private const float ToastSeconds = 4;

    /// <summary>The player's choice: toasts, and the celebration of paid goals.</summary>
    public bool goalAnimationsEnabled { get; private set; } = true;

    public bool isNewGoalsToastQueued { get; private set; }

    /// <summary>Null for the usual text.</summary>
    public string? goalsProgressToastText { get; set; }

    public void SetGoalAnimationsEnabled(bool isEnabled)
    {
        goalAnimationsEnabled = isEnabled;
        if (isEnabled) return;
        // A dismissed toast can't bring the badge to the button any more, so the button is updated
        // directly.
        UI.UpdateGoalsButtonBadgeIfNeeded();
        DismissGoalToasts();
    }

    /// <summary>Those that wait; one that is on screen stays to its end.</summary>
    public void DismissGoalToasts()
    {
        UI.DismissToastsOfType(ToastType.NewGoals);
        UI.DismissToastsOfType(ToastType.GoalProgress);
        // A timer may still be waiting; with the flag down, its next call ends it.
        isNewGoalsToastQueued = false;
    }

    /// <summary>In seconds.</summary>
    protected virtual float GetNewGoalsToastDelay() => KDRGameManagerBase.instance!.isFreshInstall ? 1.5f : 0.1f;

    private void AttemptShowNewGoalsToast()
    {
        if (!goalAnimationsEnabled) return;
        isNewGoalsToastQueued = true;
        new KDRIntervalTimer(GetNewGoalsToastDelay(), ShowNewGoalsToastWhenSeen).Start();
    }

    private void ShowNewGoalsToastWhenSeen(KDRTimerBase waiting)
    {
        if (waiting.currentState == KDRTimerBase.States.Stop) return; // a long frame calls several times
        // Comes before the next check, so that the timer stops now and doesn't wait for a toast
        // nobody needs.
        if (UI.IsShowingUI<KDRGoalsController>()) isNewGoalsToastQueued = false; // the player has seen them meanwhile
        if (isNewGoalsToastQueued && !KDRGameManagerBase.instance!.CanShowResumePrompts()) return; // it would pass unseen
        waiting.Stop();
        if (isNewGoalsToastQueued) ShowNewGoalsToast();
    }

    private void ShowNewGoalsToast()
    {
        // The animated toast gets no tap action. The flag stays up while the toast is in the queue
        // and falls when it appears.
        var toast = new KDRToastConfig(KDRLocalization.Get(LocKey.KDR.NEW_GOALS_TOAST), showDuration: ToastSeconds)
        {
            tappedCB = UI.isNewGoalsToastAnimated ? null : OnToastTapped,
            showingCB = () => isNewGoalsToastQueued = false,
            canBeDismissedEarly = false,
        };
        UI.EnqueueToast(ToastType.NewGoals, toast);
    }

    private void OnToastTapped()
    {
        ShowGoals();
        GoalAnalytics.ToastTapped();
    }

    private void ShowGoalsProgressToast(KDRGoal goal)
    {
        if (goal.onlyEvaluateOnGameOver || !goalAnimationsEnabled || GameLogic.IsPlayingMultiplayerMatch()) return;
        string text = goalsProgressToastText ?? KDRLocalization.Get(LocKey.KDR.GOALS_PROGRESS_TOAST, goal.GetGoalDisplayDescription());
        // Slots count from 0 and toasts from 1: the goal in slot 0 gets number 1, and IsStillValid
        // subtracts the 1 again.
        UI.EnqueueToast(ToastType.GoalProgress, new KDRGoalProgressToastConfig(text, Array.IndexOf(currentGoals, goal) + 1, goal, ToastSeconds)
        {
            showingCB = () => UISounds.Play(hooks => hooks.goalProgressToast),
            canBeDismissedEarly = false,
        });
    }
}
