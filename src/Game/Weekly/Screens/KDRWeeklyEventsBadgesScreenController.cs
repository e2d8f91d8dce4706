/*
 * Shows the badges of the archived weeks, one year to a page, with arrows that turn a year at a
 * time. Opening and turning both go through SetBadgePageYearShown, which notes the date, builds
 * the entries anew from the archives, fills each layout and marks the year as viewed.
 */
using Game.Events;

namespace Game.Weekly;

public sealed class KDRWeeklyEventsBadgesScreenElements()
    : KDREventsRewardCollectionElements(new() { badgeRewardTemplate = RewardTileTemplate.Of<KDREventBadgeTile>() });

/// <summary>The weekly event's badge book: a page for each year. A badge is new until its page has been seen.</summary>
public sealed class KDRWeeklyEventsBadgesScreenController(KDRWeeklyEventsManager eventsManager)
    : ScreenController<KDRWeeklyEventsBadgesScreenElements>(() => new())
{
    public DateTime badgePageYearShown { get; private set; }

    public override void Init(KDRLayout currentLayout, KDRLayout supportedLayouts)
    {
        base.Init(currentLayout, supportedLayouts);
        ForEachLayout(elements => elements.SetupRewardPageArrowButtons(() => TurnPage(-1), () => TurnPage(1)));

        void TurnPage(int years) => SetBadgePageYearShown(badgePageYearShown.AddYears(years));
    }

    public void SetBadgePageYearShown(DateTime yearToShow)
    {
        badgePageYearShown = yearToShow;
        List<KDREventsRewardCollectionData> entries = GetEntries();
        ForEachLayout(elements => elements.SetRewardPageYearShown(yearToShow.Year, entries));
        // Comes after the entries were built, so this visit still shows as new what was new before
        // it.
        eventsManager.archives.SetYearViewed(yearToShow.Year);
    }

    public override void HandleScreenSizeChanged(KDRLayout currentLayout)
    {
        base.HandleScreenSizeChanged(currentLayout);
        // The screen is kept between visits, so an old scroll position would otherwise carry over
        // to another page or size.
        currentlyDisplayedElement.scrollRect.Offset = default;
    }

    public override void ViewWillBeShown()
    {
        // If no page is singled out, the year of the current event is opened.
        SetBadgePageYearShown(KDREventsRewardCollectionElements.FindPageToOpen(GetEntries()) ?? eventsManager.currentEventStartDate);
        HandleScreenSizeChanged(KDRUIManager.currentLayout);
        base.ViewWillBeShown();
    }

    /// <summary>It is kept for the next time.</summary>
    public override void ViewWasDismissed() { }

    /// <summary>
    /// Newest week first; a week for which EntryFor gives null is left out.
    /// </summary>
    private List<KDREventsRewardCollectionData> GetEntries() =>
    [
        .. eventsManager.archives.GetWeekArchives().OrderByDescending(week => week.startDate)
            .Select(week => KDREventBadgeTile.EntryFor(week, eventsManager)).OfType<KDREventsRewardCollectionData>(),
    ];
}
