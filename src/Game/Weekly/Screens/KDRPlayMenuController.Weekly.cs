/*
 * Puts the badge of the current or coming week on the events button of each layout, and hides it
 * once all levels are won.
 */
using Game.Weekly;

namespace Game.Screens;

public partial class KDRPlayMenuController
{
    private const float WeeklyBadgeSize = 120;

    /// <summary>The row of the events shows the badge that is still to be won this week.</summary>
    protected virtual void UpdateWeeklyEventsBadgeImage()
    {
        if (KDRWeeklyEventsManager.IfEnabled is not { } weekly) return;
        KDRWeeklyEventDefinition? week = weekly.eventCompleted ? null : weekly.GetCurrentOrComingSoonEventDefinition();
        ForEachLayout(layout =>
        {
            // The widget is added on the first call and found again later, so repeated updates
            // don't pile up badges.
            KDREventBadgeWidget widget = layout.eventsButton.Find<KDREventBadgeWidget>() ?? layout.eventsButton.AddBeforeArrow(new KDREventBadgeWidget(WeeklyBadgeSize));
            widget.Opacity = week is null ? 0 : 1;
            if (week is not null) widget.SetEvent(week, KDRWeeklyEventBadgeStatus.NONE, weekly.GetCurrentOrComingSoonStartDate().Year);
        });
    }
}
