/*
 * Runs the badge book: it collects the entries, picks the year to open and passes both to the
 * elements of each layout, so that they show the same page. Every change of year, from an arrow or
 * on opening, goes through SetBadgePageYearShown, which reads the entries anew. GetEntries sorts
 * by rank within a start time because DistinctBy keeps the first of equals.
 */
namespace Game.Events;

/// <summary>The badge book: a page for each year.</summary>
public sealed class KDREventsRewardCollectionController(KDREventsHubManager eventsManager)
    : ScreenController<KDREventsRewardCollectionElements>(() => new(eventsManager.eventsRewardCollectionTemplates))
{
    /// <summary>
    /// Only the year matters: from 29 February AddYears lands on the 28th, still in the right year.
    /// </summary>
    public DateTime rewardPageYearShown { get; private set; }

    public override void Init(KDRLayout currentLayout, KDRLayout supportedLayouts)
    {
        base.Init(currentLayout, supportedLayouts);
        ForEachLayout(elements => elements.SetupRewardPageArrowButtons(
            () => SetBadgePageYearShown(rewardPageYearShown.AddYears(-1)), () => SetBadgePageYearShown(rewardPageYearShown.AddYears(1))));
    }

    public void SetBadgePageYearShown(DateTime date)
    {
        rewardPageYearShown = date;
        List<KDREventsRewardCollectionData> entries = GetEntries();
        ForEachLayout(elements => elements.SetRewardPageYearShown(date.Year, entries));
    }

    public override void OnDoneButtonPressed()
    {
        // The new marks are reset on leaving, not on showing, so they last while the years are
        // paged through.
        eventsManager.ResetBadgeNewlyEarnedIndicators();
        eventsManager.DismissEventsRewardCollection();
    }

    public override void HandleScreenSizeChanged(KDRLayout currentLayout)
    {
        base.HandleScreenSizeChanged(currentLayout);
        currentlyDisplayedElement.scrollRect.Offset = default;
        currentlyDisplayedElement.FitTiles();
    }

    public override void ViewWillBeShown()
    {
        // Today's year is opened if no badge has been earned.
        SetBadgePageYearShown(KDREventsRewardCollectionElements.FindPageToOpen(GetEntries()) ?? KDRDateTime.Today);
        base.ViewWillBeShown();
    }

    /// <summary>It is kept for the next time.</summary>
    public override void ViewWasDismissed() { }

    /// <summary>The newest first. An event that was restored while it runs is there twice: its higher badge counts.</summary>
    private List<KDREventsRewardCollectionData> GetEntries() =>
    [
        .. eventsManager.GetEventsRewardCollectionData().OrderByDescending(entry => entry.startTime).ThenByDescending(entry => entry.rewardsStatus.Rank)
            .DistinctBy(entry => (entry.eventDefinition.GetType(), entry.startTime)),
    ];
}
