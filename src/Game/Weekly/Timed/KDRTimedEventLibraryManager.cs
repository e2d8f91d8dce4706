/*
 * Passes loading, saving, updates and ad parameters to all managers below its node, but wins,
 * prompts and toolbar clicks only to the one with the active event. LoadMyData fills the list, and
 * before it has run the calls find no manager and do nothing. UpdateActiveEventStatusIfNeeded ends
 * what is over and then looks for a successor in the order of the list, so the order of the nodes
 * decides which event gets the place.
 */
using System.Text;

namespace Game.Weekly;

/// <summary>Holds the managers of timed events as its children. At most one event is active among them all, and its manager hears
/// what happens in the game. Spider has no library in its scene.</summary>
public sealed class KDRTimedEventLibraryManager : KDRSingletonManagerBehaviour<KDRTimedEventLibraryManager>, IPlayerDataSource
{
    private List<KDRITimedEventManagerBase> eventManagers = [];

    /// <summary>Hours, minutes and seconds within the last day; before that the days.</summary>
    public static void SetTimeLeftText(string prefixText, StringBuilder timeLeftSB, double approxSecondsLeft)
    {
        timeLeftSB.Clear().Append(prefixText);
        int seconds = (int)approxSecondsLeft;
        // Exactly 86400 seconds still appear as hours, while 86401 are rounded up to 2 days. A
        // time that is already over is shown as zero.
        if (seconds <= TimeSpan.SecondsPerDay) KDRLocalization.AppendTimeStringHours(Math.Max(seconds, 0), timeLeftSB);
        else timeLeftSB.Append(KDRLocalization.Get(LocKey.KDR.SPECIAL_EVENTS_TIME_DAYS_LEFT, (int)Math.Ceiling((double)seconds / TimeSpan.SecondsPerDay)));
    }

    public override void LoadMyData(KDRIStorageReader reader)
    {
        // Built anew and not added to, so a second load does not list a manager twice.
        eventManagers = [.. ManagersBelow(this)];
        eventManagers.ForEach(manager => manager.LoadMyData(reader));
    }

    public override void SaveMyData(KDRIStorageWriter writer) => eventManagers.ForEach(manager => manager.SaveMyData(writer));

    public override void DoFirstUpdate()
    {
        eventManagers.ForEach(manager => manager.DoFirstUpdate());
        UpdateActiveEventStatusIfNeeded();
        // The parameters may come long after the start, so HandleAdParamsReady then looks for an
        // event once more.
        KDRAdManager.RegisterOnAdParamsReadyCB(HandleAdParamsReady);
    }

    public override void DoUpdate(KDRTimeVals timeVals)
    {
        foreach (KDRITimedEventManagerBase manager in eventManagers) manager.DoUpdate(timeVals);
    }

    /// <summary>Events begin and end here: at the start, and with each deal.</summary>
    public void UpdateActiveEventStatusIfNeeded()
    {
        // Ending comes before beginning, so an event that is over frees the place for another in
        // the same call.
        if (HasActiveEvent()) eventManagers.ForEach(manager => manager.AttemptToDeactivateEvent());
        // Asked again before each manager: as soon as one has an active event, the rest are passed
        // over.
        foreach (KDRITimedEventManagerBase manager in eventManagers)
            if (!HasActiveEvent()) manager.AttemptToActivateEvent();
        if (ShouldShowToolbar() && GetActiveManager()?.GetToolbarAsset() is { } template) KDRUIManager.instance?.SetupTimedEventToolbar(template);
        // Also called when no event is active, so that a toolbar still standing hears of the end.
        KDRUIManager.instance?.timedEventToolbar?.RefreshVisibility();
    }

    public bool HasActiveEvent() => GetActiveManager() is not null;

    public KDRITimedEventData? GetActiveEvent() => GetActiveManager()?.GetActiveEvent();

    /// <summary>
    /// The first in the list with an active event. The forwarding methods below build on it, and
    /// their "== true" turns the null of a missing manager into false.
    /// </summary>
    public KDRITimedEventManagerBase? GetActiveManager() => eventManagers.Find(static manager => manager.GetActiveEvent() is not null);

    public T? GetManager<T>() where T : class, KDRITimedEventManagerBase => eventManagers.OfType<T>().FirstOrDefault();

    public bool ShouldShowToolbar() => GetActiveManager()?.ShouldShowToolbar() == true;

    public bool ShowStartupPrompts() => GetActiveManager()?.ShowStartupPrompts() == true;

    public bool ShowPromptForDeal() => GetActiveManager()?.ShowPromptForDeal() == true;

    public bool ShowAfterGamePrompts() => GetActiveManager()?.ShowAfterGamePrompts() == true;

    public bool WillOverrideUpcomingResultsScreenWindowInAudio() => GetActiveManager()?.WillOverrideUpcomingResultsScreenWindowInAudio() == true;

    public void HandleToolbarButtonClicked() => GetActiveManager()?.HandleToolbarButtonClicked();

    public void OnGameWon() => GetActiveManager()?.OnGameWon();

    public void ConfigureResultsScreen(KDRGameWonResult result, KDRResultsController resultsScreen) =>
        GetActiveManager()?.ConfigureResultsScreen(result, resultsScreen);

    /// <summary>
    /// All managers add their columns, whether their event is active or not.
    /// </summary>
    public void PopulatePlayerData(Dictionary<string, object?> columns) => eventManagers.ForEach(manager => manager.PopulatePlayerData(columns));

    private void HandleAdParamsReady()
    {
        // The managers take the parameters first, so the search that follows can already reckon
        // with them.
        eventManagers.ForEach(manager => manager.HandleAdParamsReady());
        UpdateActiveEventStatusIfNeeded();
    }

    /// <summary>
    /// Walks down depth first, a manager before those below it. An inactive node hides its whole
    /// branch, which is then neither loaded nor saved.
    /// </summary>
    private static IEnumerable<KDRITimedEventManagerBase> ManagersBelow(Node node) => node.Children.Where(child => child.Active)
        .SelectMany(child => child is KDRITimedEventManagerBase manager ? ManagersBelow(child).Prepend(manager) : ManagersBelow(child));
}
