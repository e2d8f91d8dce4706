using Game.Goals;
using static Game.UI.KDRToastManager;

namespace Game.UI;

public abstract partial class KDRUIManager
{
    /// <summary>The one that was opened last; destroyed once it has left.</summary>
    public KDRGoalsController? goalController { get; private set; }

    /// <summary>The toast flies into the goals button and badges it. A plain one opens the goals when it is clicked.</summary>
    public virtual bool isNewGoalsToastAnimated => true;

    protected virtual bool isGoalButtonInHeader => false;

    /// <param name="onDone">Not when the player leaves for a goal's game.</param>
    public virtual void ShowGoalsUI(Action? onDone = null, bool shouldAwardGoals = false)
    {
        PauseGameplayTimer();
        KDRGoalsManager.instance!.EvaluateGoals();
        goalController = InstantiateMultiLayoutUI(() => new KDRGoalsController
        {
            shouldAwardGoalsIfNeeded = shouldAwardGoals, delOnDoneButtonPressed = onDone,
        });
        bool waits = goalController.BeginsWithTutorial;
        if (waits) goalController.Opacity = 0; // it would only flash up before the explanation
        ShowView(goalController, addTweenIfMissing: !waits);
    }

    public void ShowGoalsTutorialPopup(Action? onDone = null)
    {
        PauseGameplayTimer();
        KDRGoalsTutorialController tutorial = InstantiateMultiLayoutUI(() => new KDRGoalsTutorialController());
        tutorial.SetGoalDescText(GetGoalsTutorialGoalDescKey().Get());
        tutorial.SetOnCloseButtonPressed((Action)tutorial.Dismiss + onDone);
        ShowView(tutorial);
    }

    public void UpdateGoalsButtonBadgeIfNeeded() => BadgeGoalsButton(
        KDRGoalsManager.instance is { goalAnimationsEnabled: true, hasOldGoals: true } goals
        && !(isNewGoalsToastAnimated && goals.isNewGoalsToastQueued));

    protected virtual LocString GetGoalsTutorialGoalDescKey() => new(LocKey.KDR.GOAL_INFO_POPUP_EXAMPLE);

    /// <summary>The list of titles lies above all views.</summary>
    protected override void GoBack()
    {
        if (builtProgressionBar?.currentlyDisplayedElement is { IsTitlePopupVisible: true } bar) bar.HideTitlesView(withAnimation: true);
        else if (GetTopmostUI() is KDRGoalsController goals) goals.HandleBackKey();
        else base.GoBack();
    }

    private void SetUpGoals()
    {
        toastManager.templates[ToastType.NewGoals] = () => isNewGoalsToastAnimated ? new KDRNewGoalToastController(isGoalButtonInHeader) : new KDRToastController();
        toastManager.templates[ToastType.GoalProgress] = () => new KDRGoalProgressToastController();
        KDRGoalsManager.IfEnabled?.onNewGoalsReady.Subscribe(UpdateGoalsButtonBadgeIfNeeded);
    }
}
