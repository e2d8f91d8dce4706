using static Game.Goals.KDRGoal;
using static Game.Online.KDRAnalyticsKeys;
using static Game.UI.KDRMessageBoxController;

namespace Game.Events;

// A level that has failed is played once more; after that the player gets another one.
public abstract partial class ObjectiveFlow
{
    private const int REPLAYS_REQUIRED_FOR_EASING = 1;

    public int numReplaysOfCurrentObjective { get; set; }

    /// <summary>What the names of the two popups begin with in the analytics.</summary>
    public string PopupPrefix { get => field ?? $"{dealType}"; set; }

    public string NoMoreMovesPopupName => PopupPrefix + EVENTS_TRY_AGAIN_NO_MOVES_PROMPT_SUFFIX;

    /// <summary>Off for events whose objectives can only run out of moves.</summary>
    public virtual bool TellsOfFailure => true;

    public string FailedPopupName { get => field ?? PopupPrefix + EVENTS_FAILED_PROMPT_SUFFIX; set; }

    private string ObjectiveIncompletePopupName => PopupPrefix + EVENTS_TRY_AGAIN_OBJECTIVE_INCOMPLETE_PROMPT_SUFFIX;

    public bool WillNextDealEase() => numReplaysOfCurrentObjective >= REPLAYS_REQUIRED_FOR_EASING;

    /// <summary>When the level's event is over, its cards go on as an ordinary game.</summary>
    public virtual void ReplayOrEaseDealObjective()
    {
        if (Goal?.currentGoalState != GoalState.InProgress || !owner.HasBeenAttempted)
        {
            GameLogic.currDealBase?.ChangeDealType(KDRDealBase.Type.Random);
            GameLogic.DealGame(GameLogic.currDealBase, isReplay: true);
        }
        else if (WillNextDealEase())
        {
            MakeCurrent(GetEasyDealObjective());
            numReplaysOfCurrentObjective = 0;
            GameLogic.DealEventGame(dealType);
        }
        else
        {
            numReplaysOfCurrentObjective++; // before the deal, which saves
            if (AttemptReplaceDealObjectiveInProgress()) return;
            GameLogic.DealGame(GameLogic.currDealBase, isReplay: true);
            OnEventGameDealt();
        }
    }

    /// <summary>The objective can't be reached any more, or no move is left. The caller shows the box.</summary>
    public KDRMessageBoxController ShowEventSoftFailPopup(string popupName)
    {
        string entryPoint = !GameLogic.IsOutOfMoves() ? IncompleteEntryPoint
            : WillNextDealEase() ? DealEntryPoint.ObjectiveNoMoreMovePromptNewDealButton
            : DealEntryPoint.ObjectiveNoMoreMovePromptRetryButton;
        KDRAnalyticsManager.FirePopupShownEvent(popupName);
        return UI.CreateMessageBox()
            .SetTitle(KDRLocalization.Get(LocKey.KDR.DEAL_OBJECTIVE_OUT_OF_MOVES_POPUP_HEADER))
            .SetMainText(GetDealObjectiveSoftFailPopupBodyText())
            .SetImage(MessageBoxPictures.Replay)
            .SetButton1(KDRLocalization.Get(LocKey.KDR.GAME_OVER_NO), popupName, EVENTS_PROMPT_OPTION_GO_BACK, GameLogic.PerformUndo, ButtonColor.Grey)
            .SetButton2(AgainLabel, popupName, AgainOption, () => PlayAgainFrom(entryPoint), ButtonColor.Green);
    }

    public void ShowEventFailedPopup()
    {
        string entryPoint = IncompleteEntryPoint;
        UI.ShowMessageBox(UI.CreateMessageBox()
            .SetTitle(KDRLocalization.Get(LocKey.KDR.DEAL_OBJECTIVE_FAIL_POPUP_HEADER))
            .SetMainText(Explain(KDRLocalization.Get(LocKey.KDR.DEAL_OBJECTIVE_FAIL_POPUP_BODY), LocKey.KDR.DEAL_OBJECTIVE_TRY_AGAIN))
            .SetImage(MessageBoxPictures.Failed)
            .SetButton1(AgainLabel, FailedPopupName, AgainOption, () => PlayAgainFrom(entryPoint), ButtonColor.Green), FailedPopupName);
    }

    public string GetDealObjectiveText()
    {
        if (Goal is null) KDRLogger.LogError("GetDealObjectiveText() called with null deal objective.");
        return Goal?.GetGoalDisplayDescription() ?? "";
    }

    public string GetDealObjectiveSoftFailPopupBodyText() => GameLogic.IsOutOfMoves()
        ? GetSoftFailPopupDealObjectiveDescription()
        : Explain(GetSoftFailPopupDealObjectiveDescription(), LocKey.KDR.DEAL_OBJECTIVE_UNDO_OR_RETRY);

    protected virtual string GetSoftFailPopupDealObjectiveDescription() => KDRLocalization.Get(
        GameLogic.IsOutOfMoves() ? LocKey.KDR.DEAL_OBJECTIVE_OUT_OF_MOVES_POPUP_BODY : LocKey.KDR.DEAL_OBJECTIVE_SOFT_FAIL_POPUP_BODY);

    /// <summary>A new object for the level that has failed twice.</summary>
    protected virtual EventDealObjective? GetEasyDealObjective() => GetNextDealObjective();

    /// <summary>True when it has dealt another objective in place of the first replay.</summary>
    protected virtual bool AttemptReplaceDealObjectiveInProgress() => false;

    private string AgainLabel => KDRLocalization.Get(WillNextDealEase() ? LocKey.KDR.NEW_DEAL : LocKey.KDR.RETRY);

    private string AgainOption => WillNextDealEase() ? EVENTS_PROMPT_OPTION_NEW_DEAL : EVENTS_PROMPT_OPTION_RETRY;

    private string IncompleteEntryPoint =>
        WillNextDealEase() ? DealEntryPoint.ObjectiveIncompletePromptNewDealButton : DealEntryPoint.ObjectiveIncompletePromptRetryButton;

    private string Explain(string reason, LocKey.KDR firstAdvice) =>
        $"{GetDealObjectiveText()}\n{reason}\n{KDRLocalization.Get(WillNextDealEase() ? LocKey.KDR.DEAL_OBJECTIVE_DIFFERENT_DEAL : firstAdvice)}";

    private void PlayAgainFrom(string entryPoint)
    {
        GameLogic.SetLastKnownEntryPoint(entryPoint);
        ReplayOrEaseDealObjective();
    }
}
