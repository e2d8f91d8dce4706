namespace Game.Goals;

/// <summary>The last step after a win that has paid a goal: the goals screen celebrates it, and waits for its buttons.</summary>
public sealed class KDRGoalCompletedSequence : WaitingStep
{
    public override bool PerformTapToSkip() => UI.goalController.OrNull()?.SkipAwardShow() == true;

    protected override void Show()
    {
        UI.ShowGoalsUI(Complete, shouldAwardGoals: true);
        UI.goalController?.onCloseToDealGoalGame += () => KDRGameManagerBase.instance!.gameLogicBase.ForceCancelWinningSequences(showPlayMenu: false);
        if (UI.tapToSkipEnabled) UI.SetTapToSkipVisibility(true, forceTopLayer: true);
    }
}
