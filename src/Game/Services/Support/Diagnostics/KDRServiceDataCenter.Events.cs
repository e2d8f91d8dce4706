using Game.Events;

namespace Game.Services;

// The rows about events. One may end after the table was built.
public abstract partial class KDRServiceDataCenter
{
    private void PopulateEventInformation()
    {
        Add("Holiday Events Enabled", () => OnOff(KDRHolidayEventsManager.IsFeatureAvailable()));
        if (KDRHolidayEventsManager.IsFeatureAvailable() && KDRHolidayEventsManager.instance is { } holidays)
        {
            AddActiveEvent("Holiday Event", () => holidays.activeEvent);
            Add("Holiday Events Num Badges", () => holidays.GetNumRewardsEarned());
        }
    }

    private void AddActiveEvent(string title, Func<KDRIEventInstance?> active)
    {
        if (active() is null) return;
        Add(title, () => active()?.GetDefinition() is { } kind ? $"{kind.GetEventName().GetEnglish()}, ID:{kind.definitionId}" : KDRServiceData.Unknown);
        Add($"{title} Progress", () => active() is { } running ? $"{running.GetEventProgress()}/{running.GetNumberOfLevelsInEvent()}" : KDRServiceData.Unknown);
    }
}
