/*
 * Adds the rows about holiday, travel and weekly events. Each kind first tells whether its feature
 * is available, then adds details only if its manager is enabled while the table is built. Because
 * an event can end between building and reading, the rows of a running event ask for it again at
 * each reading and fall back to N/A.
 */
using Game.Events;
using Game.Weekly;

namespace Game.Services;

// The rows about events. One may end after the table was built.
public abstract partial class KDRServiceDataCenter
{
    private void PopulateEventInformation()
    {
        Add("Holiday Events Enabled", () => OnOff(KDRHolidayEventsManager.IsFeatureAvailable()));
        if (KDRHolidayEventsManager.IfEnabled is { } holidays)
        {
            AddActiveEvent("Holiday Event", () => holidays.activeEvent);
            Add("Holiday Events Num Badges", () => holidays.GetNumRewardsEarned());
        }
        Add("Travel Events Enabled", () => OnOff(KDRTravelEventsManager.IsFeatureAvailable()));
        if (KDRTravelEventsManager.IfEnabled is { } journeys)
        {
            AddActiveEvent("Travel Event", () => journeys.activeEvent);
            // The seed has a row only if an event deal is being played while the table is built;
            // if there is no objective later, the row stays and reads N/A.
            if (journeys.activeEvent is not null && journeys.IsPlayingEventDeal())
                Add("Current Travel Event Deal Seed", () => journeys.currentDealObjective is { } level ? level.dealNumber : KDRServiceData.Unknown);
            Add("Travel Events Num Badges", () => journeys.GetNumRewardsEarned());
        }
        if (KDRWeeklyEventsManager.instance is not null) Add("Weekly Events Enabled", () => OnOff(KDRWeeklyEventsManager.IsFeatureAvailable()));
        if (KDRWeeklyEventsManager.IfEnabled is { } weekly)
        {
            Add("Weekly Event Progress", () => $"{weekly.dealsCompleted}/{weekly.dealsInCurrentEvent}");
            Add("Weekly Events Num Badges", () => weekly.archives.GetNumBadgesEarned());
        }
    }

    /// <summary>
    /// Takes a function, not the event itself, so that both rows see the event of the moment of
    /// reading. Progress reads like 3/10.
    /// </summary>
    private void AddActiveEvent(string title, Func<KDRIEventInstance?> active)
    {
        if (active() is null) return;
        Add(title, () => active()?.GetDefinition() is { } kind ? $"{kind.GetEventName().GetEnglish()}, ID:{kind.definitionId}" : KDRServiceData.Unknown);
        Add($"{title} Progress", () => active() is { } running ? $"{running.GetEventProgress()}/{running.GetNumberOfLevelsInEvent()}" : KDRServiceData.Unknown);
    }
}
