/*
 * Lays down what the library asks of the managers of timed events and gives them a common base.
 * The base holds the list of events and the active one; a subclass loads and saves them and
 * decides in its two Attempt methods when to call ActivateEvent or DeactivateActiveEvent. Unless
 * overridden, prompts answer false and reactions do nothing.
 */
namespace Game.Weekly;

/// <summary>The events of one kind. Each prompt answers whether it has shown something.</summary>
public interface KDRITimedEventManagerBase : KDRIManager
{
    /// <summary>
    /// Null for none. The library takes the first manager with an answer as the one that hears of
    /// the game.
    /// </summary>
    KDRITimedEventData? GetActiveEvent();

    /// <summary>The active event afterwards, if there is one.</summary>
    KDRITimedEventData? AttemptToActivateEvent();

    /// <summary>
    /// Asked of each manager while any event is active, so it has to cope with having none of its
    /// own.
    /// </summary>
    bool AttemptToDeactivateEvent();

    void HandleAdParamsReady();

    void OnGameWon();

    bool ShowStartupPrompts();

    bool ShowPromptForDeal();

    bool ShowAfterGamePrompts();

    bool HandleToolbarButtonClicked();

    void PopulatePlayerData(Dictionary<string, object?> columns);

    bool WillOverrideUpcomingResultsScreenWindowInAudio();

    void ConfigureResultsScreen(KDRGameWonResult result, KDRResultsController resultsScreen);

    bool ShouldShowToolbar();

    /// <summary>Asked once in a run of the program; null for nothing to say.</summary>
    string? GetToolbarMessageText();

    /// <summary>
    /// A way to make the toolbar, not the toolbar itself; with null the library sets none up.
    /// </summary>
    Func<KDRTimedEventToolbarController>? GetToolbarAsset();
}

/// <summary>Stands below the <see cref="KDRTimedEventLibraryManager"/> in the scene.</summary>
public abstract class KDRTimedEventManagerBase<T> : Node, KDRITimedEventManagerBase where T : class, KDRITimedEventData
{
    /// <summary>
    /// Changed only by ActivateEvent and DeactivateActiveEvent. A flag loaded into the event does
    /// not set it.
    /// </summary>
    public T? activeEvent { get; private set; }

    /// <summary>
    /// Filled by the subclass. Ad parameters reach each event in it, not just the active one.
    /// </summary>
    public List<T> eventList { get; } = [];

    public KDRITimedEventData? GetActiveEvent() => activeEvent;

    public bool HasActiveEvent() => activeEvent is not null;

    public abstract void LoadMyData(KDRIStorageReader reader);

    public abstract void SaveMyData(KDRIStorageWriter writer);

    public virtual void DoFirstUpdate() { }

    public abstract void DoUpdate(KDRTimeVals timeVals);

    public abstract KDRITimedEventData? AttemptToActivateEvent();

    public abstract bool AttemptToDeactivateEvent();

    public virtual void HandleAdParamsReady() => eventList.ForEach(data => data.HandleAdParamsReady());

    public virtual void OnGameWon() { }

    public virtual bool ShowStartupPrompts() => false;

    public virtual bool ShowPromptForDeal() => false;

    public virtual bool ShowAfterGamePrompts() => false;

    public virtual bool HandleToolbarButtonClicked() => false;

    public virtual void PopulatePlayerData(Dictionary<string, object?> columns) { }

    public virtual bool WillOverrideUpcomingResultsScreenWindowInAudio() => false;

    public virtual void ConfigureResultsScreen(KDRGameWonResult result, KDRResultsController resultsScreen) { }

    public virtual bool ShouldShowToolbar() => HasActiveEvent();

    public abstract string? GetToolbarMessageText();

    public abstract Func<KDRTimedEventToolbarController>? GetToolbarAsset();

    /// <summary>
    /// Sets the reference and the event's own flag together. A former event would keep its flag, so
    /// it has to be deactivated first.
    /// </summary>
    protected virtual void ActivateEvent(T eventData)
    {
        activeEvent = eventData;
        eventData.SetIsActive(true);
    }

    /// <summary>
    /// The flag is cleared while the reference still leads to the event; without an active event
    /// nothing happens.
    /// </summary>
    protected virtual void DeactivateActiveEvent()
    {
        activeEvent?.SetIsActive(false);
        activeEvent = null;
    }
}
