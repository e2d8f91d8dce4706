using static Game.UI.KDRMessageBoxController;

namespace Game.Goals;

public sealed partial class KDRGoalsController
{
    /// <summary>The screen has begun to leave, and a goal's game will be dealt.</summary>
    public event Action? onCloseToDealGoalGame;

    /// <summary>Asks instead of the usual warning whether the game in play may end; it is given the action that deals.</summary>
    public Action<Action>? delCreateCustomForfeitDialog { get; set; }

    /// <summary>A click beside the panel does nothing, but the key is as good as Done.</summary>
    public void HandleBackKey()
    {
        if (Elements.AreButtonsInteractable) HandleDoneButtonClicked();
    }

    private void HandleDoneButtonClicked()
    {
        Dismiss();
        delOnDoneButtonPressed?.Invoke();
    }

    private void HandlePlayButtonClicked(int slot)
    {
        if (!KDRGameManagerBase.instance!.gameLogicBase.IsGameInProgress()) Deal();
        else if (delCreateCustomForfeitDialog is { } ask) ask(Deal);
        else UI.ShowDealForfeitPopup(Deal, Goals.IsSpecificDealRequiredForGoalAtIndex(slot) && Goals.IsCurrentGameValidForGoalAtIndex(slot));

        void Deal() => DealGoalGame(slot);
    }

    private void DealGoalGame(int slot)
    {
        Dismiss();
        onCloseToDealGoalGame?.Invoke();
        UI.DismissWinAnimationCollectionPopup();
        if (Goals.GetActiveGoalAtIndex(slot) is { } goal) GoalAnalytics.Started(goal);
        Goals.DealGameForGoalAtIndex(slot);
    }

    /// <summary>The first time it is explained; later the player is asked only when he would lose progress.</summary>
    private void HandleSkipButtonClicked(int slot)
    {
        KDRGoal? goal = Goals.GetActiveGoalAtIndex(slot);
        if (!Goals.hasEverSkippedGoal)
            Ask(LocKey.KDR.GOAL_SKIP_TITLE, MessageBoxPictures.Skip, LocKey.KDR.GOAL_SKIP_MESSAGE_UNLIMITED, LocKey.KDR.YES);
        else if (goal?.HasActiveProgress() == true)
        {
            Ask(LocKey.KDR.GOAL_SKIP_IN_PROGRESS_TITLE, MessageBoxPictures.Warning, LocKey.KDR.GOAL_SKIP_IN_PROGRESS_MESSAGE,
                LocKey.KDR.GOAL_SKIP_IN_PROGRESS_CONFIRM_BUTTON);
        }
        else SkipGoal();

        void Ask(LocKey.KDR title, string picture, LocKey.KDR text, LocKey.KDR confirm) => KDRMessageBoxController.Ask(title, text, picture)
            .First(LocKey.KDR.CANCEL, ButtonColor.Grey)
            .Second(confirm, ButtonColor.Blue, SkipGoal)
            .Show();

        void SkipGoal()
        {
            if (Elements.IsScrolling() || Goals.GetActiveGoalAtIndex(slot) != goal) return; // midnight may have passed over the question
            Goals.SkipGoalAtIndex(slot);
            Flip(Elements.goalViews[slot]);
        }
    }
}
