using Game.Events;
using Game.Goals;
using Game.LevelMap;

namespace Game.CardGame;

// The steps of a game that is a level of an event.
public abstract partial class KDRGameLogic
{
    private readonly ObjectiveFlow.Registry objectiveFlows = Stage.Current.Shared<ObjectiveFlow.Registry>();

    /// <summary>Of the deal on the table; null for an ordinary one.</summary>
    public ObjectiveFlow? eventLevel => objectiveFlows.Find(currDealBase?.type);

    /// <summary>The header shows it in place of score, time and moves.</summary>
    public bool HasObjectiveToShow => eventLevel is { Goal: not null, HasLevelsLeft: true } && (IsGameInProgress() || IsDoingWinningSequence());

    /// <summary>The deal's first moves were made for the player, and are in no record.</summary>
    public bool HasHeadStart => eventLevel?.Goal is SpiderDealObjectivePartialSolveGoal;

    protected bool IsDealObjectiveMet => eventLevel is { } level && level.ShouldEvaluateDealObjective() && level.HasCompletedDealObjective();

    public void DealHolidayEventGame() => DealEventGame(KDRDealBase.Type.HolidayEvent);

    public void DealTravelEventGame() => DealEventGame(KDRDealBase.Type.TravelEvent);

    public void DealWeeklyEventGame() => DealEventGame(KDRDealBase.Type.WeeklyEvent);

    /// <summary>Deals the first level that is not won. False when no event of that kind has one.</summary>
    public virtual bool DealEventGame(KDRDealBase.Type type)
    {
        CountPendingWin();
        if (objectiveFlows.Find(type) is not { HasLevelsLeft: true } flow) return false;
        flow.OnEventGameDealt();
        flow.AssignNextDealObjective();
        int seed = flow.GetCurrentDealNumber();
        bool isAnyDeal = seed < 0 && type != KDRDealBase.Type.TravelEvent; // a journey's first moves fit only its own cards
        DealGame(CreateEventDeal(flow, isAnyDeal ? GetRandomSeedFromAdParams() : seed), isReplay: false);
        return true;
    }

    /// <summary>Takes a level off the table that has failed, or whose event is over.</summary>
    public void ClearCurrDeal()
    {
        FinishDealAnimationImmediately();
        CancelOutOfMovesCheckTimer();
        hintManagerBase.ClearHints();
        playerLogicState.ResetToBeginning();
        KDRTouchInputManager.instance?.CancelTouchingCardGroup();
        foreach (KDRCard card in playfieldBase.deck.myCards) card.CancelAllAnimations();
        playfieldBase.ClearAllStacks();
        playfieldBase.SetCardVisibility(false);
        StopAutoComplete();
        UI.SetUIForAfterGame();
    }

    public void PrepareObjectiveIntro()
    {
        if (HasObjectiveIntro) UI.inGameHeader.PrepareForObjectiveIntroAnimation();
    }

    /// <summary>Null in a game without events.</summary>
    protected virtual KDRDealBase? CreateEventDeal(ObjectiveFlow flow, int seed) => null;

    private bool HasObjectiveIntro => HasObjectiveToShow && eventLevel is { ShouldPlayObjectiveIntroAnimation: true };

    private void ShowObjectiveOfNewDeal()
    {
        UI.inGameHeader.CleanUpObjectiveCompleteAnimation();
        eventLevel?.ShowObjective();
        PrepareObjectiveIntro();
    }

    private void PlayObjectiveIntro()
    {
        if (HasObjectiveIntro) UI.inGameHeader.PlayObjectiveIntroAnimation();
    }

    private void AddObjectiveSequence(List<KDRIWinningSequence> steps)
    {
        if (eventLevel is { Goal: not null, ShouldPlayObjectiveAchievedSequence: true }) steps.Add(new KDRObjectiveAchievedSequence());
    }

    private void TellOfFailedLevel()
    {
        if (eventLevel is not { TellsOfFailure: true } level || UI.WillAnyViewBeShowing()) return;
        ClearCurrDeal();
        level.ShowEventFailedPopup();
    }

    /// <summary>An event that has ended meanwhile may have nothing to show; the player then chooses his next game.</summary>
    private void ShowWonLevel(ObjectiveFlow level)
    {
        playerLogicState.ResetToBeginning(); // it had no score, so the bare table shows none either
        if (!level.ShowLevelWon()) UI.ShowPlayMenu();
        UI.ShowHUD(!UI.IsShowingUI<KDREventsHubSagaMapScreenController>());
    }
}
