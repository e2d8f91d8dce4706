/*
 * Supplies the generic event manager with concrete events, statuses and archives for tests. Its
 * three check methods hand the day over through shared lists: the expired check empties
 * activeEvents, which lets the active check start today's event and empty upcomingEvents, which in
 * turn lets the upcoming check queue tomorrow's. They must run in that order for a change of day
 * to complete in one go. Status holds the one value of its own that is saved, a badge.
 */
using Game.Events;

namespace Game.Tests.Events;

/// <summary>The smallest kind of event: one a day, whose id is the day of the month.</summary>
internal sealed class DailyEvents : KDREventManagerBase<DailyEvents, DailyEvents.Instance, DailyEvents.Definition, DailyEvents.Archive>
{
    public const int Levels = 30;

    /// <summary>
    /// 31 definitions cover any day of a month, so the lookup by day number in On finds one.
    /// </summary>
    public DailyEvents() => eventDefinitionCollection = new() { eventDefinitions = [.. Enumerable.Range(1, 31).Select(day => new Definition(day))] };

    public override string EVENTS_TYPE_PREFIX => "Daily";

    public Instance? Running => GetEventAtIndex(activeEvents, 0);

    public override bool IsPlayingEventDeal() => false;

    public override KDRIEventInstance? GetEventForCurrentDeal() => null;

    protected override void CheckForExpiredEvents()
    {
        if (Running is not { } over || !over.IsEventExpired()) return;
        activeEvents.Clear();
        // Makes room first, so that the list holds just the event that ended last.
        expiredEvents.Clear();
        expiredEvents.Add(over);
        HandleEventExpired(over);
    }

    protected override void CheckForActiveEvents()
    {
        if (activeEvents.Count > 0) return;
        upcomingEvents.Clear();
        // Builds a fresh instance for the current day and does not promote the queued one, so days
        // skipped by the clock leave no stale event.
        activeEvents.Add(On(KDRDateTime.Today));
        HandleEventStarted(activeEvents[0]);
    }

    protected override void CheckForUpcomingEvents()
    {
        if (upcomingEvents.Count > 0) return;
        upcomingEvents.Add(On(KDRDateTime.Today.AddDays(1)));
        HandleEventQueued(upcomingEvents[0]);
    }

    protected override Instance CreateEventInstance(Definition definition) => new(definition);

    /// <summary>
    /// The lookup may return null, so an instance can exist for an id without a definition.
    /// </summary>
    protected override Instance CreateEventInstance(Func<int, Definition?> lookup) => new(lookup);

    protected override KDREventArchiveCollection<Archive, Instance> CreateEventArchives(string prefix) => new Archives(prefix);

    protected override void HandleEventSelectedTyped(Instance eventInstance) => eventInstance.MarkEventAttempted();

    /// <summary>
    /// The end equals the start of the next day's event, so no gap lies between two events.
    /// </summary>
    private Instance On(DateTime day) => new(GetEventDefinitionByIdTyped(day.Day)!) { startTime = day, endTime = day.AddDays(1) };

    internal sealed record Definition(int definitionId) : KDRIEventDefinition
    {
        public KDRIEventAssets assets => throw new NotSupportedException();
        public KDREventRewards? rewards => null;
        public int GetNumberOfLevelsInEvent() => Levels;
        public LocString GetEventName() => new(LocKey.KDR.PLAY);
        public KDREventHubWidgetThemeDefinition GetEventHubTheme() => new();
        public bool ShouldShowProgressBarInEventsHub() => true;
    }

    internal sealed class Status : KDRIEventRewardsStatus, KDRISaveable
    {
        public bool HasBadge { get; set; }
        public bool IsRewardEarned() => HasBadge;
        public bool IsNewlyEarned() => false;
        /// <summary>
        /// Discards the flag, in keeping with IsNewlyEarned, which returns false throughout.
        /// </summary>
        public void SetNewlyEarned(bool isNewlyEarned) { }
        public void SaveMyData(KDRIStorageWriter writer) => writer.SetBool("Badge", HasBadge);
        public void LoadMyData(KDRIStorageReader reader) => HasBadge = reader.GetBool("Badge", false);
    }

    internal sealed class Instance : KDREventInstance<Definition, KDREventRewards, Status>
    {
        public Instance(Definition definition) : base(definition) { }
        public Instance(Func<int, Definition?> lookup) : base(lookup) { }
        protected override Status CreateRewardsStatus() => new();
    }

    internal sealed class Archive : KDREventArchive<Instance>
    {
        protected override KDRIEventRewardsStatus CreateEventRewardStatus() => new Status();
    }

    private sealed class Archives(string prefix) : KDREventArchiveCollection<Archive, Instance>(prefix)
    {
        public override Archive CreatEventArchive() => new();
    }
}
