using Game.Goals;
using static Game.Goals.KDRGoal;

namespace Game.Events;

/// <summary>Plays the levels of one kind of event: gives each its objective, has it judged, and deals again after a failure.
/// The event's manager owns it; the game finds it by the type of its deals, and knows nothing else of the event.</summary>
public abstract partial class ObjectiveFlow
{
    protected ObjectiveFlow(IObjectiveEvent owner, KDRDealBase.Type dealType)
    {
        (this.owner, this.dealType) = (owner, dealType);
        Stage.Current.Shared<Registry>().Flows.Add(this);
    }

    public KDRDealBase.Type dealType { get; }

    /// <summary>Of the level in play, or of the next one.</summary>
    public EventDealObjective? currentDealObjective { get; set; }

    /// <summary>Which of the event's sets of objectives is in use.</summary>
    public int activeDealObjectiveSetIndex { get; set; }

    public KDRObjectiveGoal? Goal => currentDealObjective?.backingGoal;

    /// <summary>An event is running, and its last level is not won.</summary>
    public bool HasLevelsLeft => owner.LevelsWon < owner.NumberOfLevels;

    /// <summary>Whether the objective flies in when the cards lie.</summary>
    public virtual bool ShouldPlayObjectiveIntroAnimation => true;

    /// <summary>Whether it comes down again when the level is won.</summary>
    public virtual bool ShouldPlayObjectiveAchievedSequence => true;

    public virtual bool IsEventRunWithoutAStockpile => false;

    /// <summary>Off for levels whose cards fly in face up.</summary>
    public virtual bool TurnsCardsAfterDeal => true;

    public IObjectiveEvent owner { get; }

    protected static KDRGameLogic GameLogic => KDRGameManagerBase.instance!.gameLogicBase;

    protected static KDRUIManager UI => KDRUIManager.instance!;

    public bool IsPlayingEventDeal() => KDRGameManagerBase.instance?.gameLogicBase.currDealBase?.type == dealType;

    /// <summary>The level is won and counted.</summary>
    public bool HasCompletedCurrentEventDeal() => Goal?.currentGoalState == GoalState.Awarded;

    /// <summary>Keeps the objective of a level that is not won yet.</summary>
    public virtual void AssignNextDealObjective()
    {
        if (UpdateActiveObjectiveType()) currentDealObjective = null;
        if (currentDealObjective is null || HasCompletedCurrentEventDeal())
        {
            MakeCurrent(GetNextDealObjective());
            numReplaysOfCurrentObjective = 0;
        }
        else PrepareToPlayAgain();
        Goal?.currentGoalState = GoalState.InProgress;
        InitializeUIForCurrentDealObjective();
    }

    /// <summary>-1 without an objective.</summary>
    public int GetCurrentDealNumber()
    {
        if (currentDealObjective is null) KDRLogger.LogError($"Error: KDR{dealType}sManager returned an invalid deal number.");
        return currentDealObjective?.dealNumber ?? -1;
    }

    public virtual void OnEventGameDealt()
    {
        owner.OnEventGameDealt();
        ShowObjective();
    }

    /// <summary>The cards are in their stacks, and none has moved yet.</summary>
    public virtual void OnDealCardsAddedToStacks() { }

    /// <summary>The cards of the columns have set off; times in seconds.</summary>
    public virtual void OnDealAnimatedIn(float cardTravelTime, float timeBetweenCards, float stockStartDelay) { }

    public virtual void OnDealComplete()
    {
        owner.OnDealComplete();
        Goal?.currentGoalState = GoalState.Awarded;
    }

    public bool ShowLevelWon() => owner.ShowLevelWon();

    /// <summary>Fills the header, and sends the toolbar away where the two share one place.</summary>
    public void ShowObjective()
    {
        InitializeUIForCurrentDealObjective();
        if (ShouldHideToolbarToShowHeaderObjective()) UI.SetToolbarShowing(false);
    }

    /// <summary>Only for a level on the table: the header may be showing that of another event, or celebrating.</summary>
    public void InitializeUIForCurrentDealObjective()
    {
        if (!IsPlayingEventDeal() || Goal is not { } goal || owner.NumberOfLevels == 0 || GameLogic.IsDoingWinningSequence()) return;
        UI.inGameHeader.ConfigureObjectiveDisplay(goal, HasCompletedDealObjective());
        UI.inGameHeader.UpdateObjectiveProgressDisplay(goal);
        if (!HasCompletedCurrentEventDeal()) UI.inGameHeader.objectiveHeaderElements.Level = (uint)owner.LevelsWon + 1;
        if (owner.GetHeaderTheme() is { } theme) UI.inGameHeader.SetObjectiveTheme(theme);
    }

    /// <summary>An objective whose template is gone stays without a goal.</summary>
    /// <param name="updateStatValue">Fits the values to the player. A stored objective has been fitted already.</param>
    public virtual void RetrieveBackingGoal(EventDealObjective objective, bool updateStatValue)
    {
        if (objective.backingGoal is null && GetObjectiveGoalFromGoalID(objective.goalId) is { } template)
            objective.backingGoal = KDRGoalLibrary.CreateRuntimeGoalFromTemplate(template);
    }

    /// <summary>Null when none is stored under the prefix, or its template is gone.</summary>
    public EventDealObjective? LoadObjective(KDRIStorageReader reader, string prefix)
    {
        if (!reader.HasKey(prefix + "GoalId")) return null;
        EventDealObjective objective = CreateEmptyObjective();
        reader.LoadMyDataWithPrefix(objective, prefix);
        RetrieveBackingGoal(objective, updateStatValue: false);
        if (objective.backingGoal is not { } goal) return null;
        reader.LoadMyDataWithPrefix(goal, prefix);
        return objective;
    }

    /// <summary>Chooses the set in use, and answers whether it is another one now.</summary>
    public virtual bool UpdateActiveObjectiveType() => false;

    public virtual bool ShouldHideToolbarToShowHeaderObjective() => false;

    /// <summary>A new object for the first level that is not won; null when the lists have none.</summary>
    protected abstract EventDealObjective? GetNextDealObjective();

    protected abstract EventDealObjective CreateEmptyObjective();

    protected abstract KDRObjectiveGoal? GetObjectiveGoalFromGoalID(int goalId);

    protected virtual void PrepareToPlayAgain() => ResetDealObjectiveProgress();

    protected void MakeCurrent(EventDealObjective? objective)
    {
        currentDealObjective = objective;
        if (objective is not null) RetrieveBackingGoal(objective, updateStatValue: true);
    }

    /// <summary>The flows of one running game.</summary>
    internal sealed class Registry
    {
        public List<ObjectiveFlow> Flows { get; } = [];

        /// <summary>Null for ordinary deals, and for those of an event that is switched off.</summary>
        public ObjectiveFlow? Find(KDRDealBase.Type? dealType)
        {
            foreach (ObjectiveFlow flow in Flows)
                if (flow.dealType == dealType && flow.owner.IsFeatureEnabled()) return flow;
            return null;
        }
    }
}
