using Game.Weekly;

namespace Game.UI;

public abstract partial class KDRUIManager
{
    /// <summary>A new results screen, to be filled at once.</summary>
    /// <param name="onShown">When it stands in its place.</param>
    /// <remarks>Only a timed event lets a window be heard after the show: with its own sound, or else with the usual one.</remarks>
    public KDRResultsController ShowResultsUI(bool performNewRecordAnimations, Action? onShown = null)
    {
        KDRResultsController results = InstantiateMultiLayoutUI(() => new KDRResultsController());
        results.SetPerformNewRecordAnimations(performNewRecordAnimations);
        bool isHeard = KDRTimedEventLibraryManager.instance?.GetActiveManager()?.WillOverrideUpcomingResultsScreenWindowInAudio() == false;
        ShowView(results, onViewTweenComplete: onShown, playDefaultSound: isHeard);
        return results;
    }

    public bool IsResultsUIShowing() => IsShowingUI<KDRResultsController>();

    public void RefreshResultsView() => GetShowingUI<KDRResultsController>()?.RefreshAdditionalButtons();

    public virtual void DismissResultsUI()
    {
        if (GetShowingUI<KDRResultsController>() is { } results) DismissView(results);
        TryToShowPlayfieldBannerAd();
    }
}
