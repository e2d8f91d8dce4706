using Game.Ads;

namespace Game.UI;

/// <summary>A list menu: settings, statistics, legal texts. Its creator hands over entry models in order; the rows read
/// and write through them.</summary>
public partial class KDRListViewController() : ScreenController<KDRListViewElements>(() => new()), KDRIBannerAdDisplayer
{
    private bool viewWasShown, viewWasScrolled;

    /// <summary>The Done button and the back key; the creator dismisses the menu here.</summary>
    public Action? delOnDoneButtonPressed { get; set; }

    /// <summary>Once per showing, when the player first scrolls away from the top.</summary>
    public Action? delOnFirstScrolled { get; set; }

    /// <summary>Once, when it next starts to leave.</summary>
    public Action? delOnViewWillBeDismissed { get; set; }

    /// <summary>Off keeps the menu for the next time.</summary>
    public bool destroyOnDismiss { get; set; }

    public string bannerTrackingName { get; set; } = "";

    public string GetBannerTrackingName() => bannerTrackingName;

    public override void Init(KDRLayout currentLayout, KDRLayout supportedLayouts)
    {
        base.Init(currentLayout, supportedLayouts);
        ForEachLayout(elements => elements.scrollRect.Scrolled += OnScrollRectValueChanged);
    }

    public void SetLabelStrings(string title, string doneText) => ForEachLayout(elements => elements.SetLabelStrings(title, doneText));

    public void ConfigureResetButton(string title, Action onClicked) =>
        ForEachLayout(elements => elements.ConfigureResetButton(title, onClicked));

    public void AddEntries(IReadOnlyList<KDRListViewEntryModelBase> models) => ForEachLayout(elements => elements.AddEntries(models));

    /// <summary>After a sub-page. It doesn't count as the player's scrolling.</summary>
    public void ScrollBackTo(Vector2 offset)
    {
        ForEachLayout(elements => elements.scrollRect.Offset = offset);
        viewWasScrolled = offset.Y > 0;
    }

    public override void OnDoneButtonPressed() => delOnDoneButtonPressed?.Invoke();

    public override void ViewWillBeShown()
    {
        ForEachLayout(elements => elements.ResetScrollRect());
        base.ViewWillBeShown();
    }

    public override void ViewWasShown() => viewWasShown = true;

    public override void ViewWillBeDismissed()
    {
        Action? listener = delOnViewWillBeDismissed;
        delOnViewWillBeDismissed = null;
        listener?.Invoke();
    }

    public override void ViewWasDismissed()
    {
        viewWasShown = viewWasScrolled = false;
        if (destroyOnDismiss) Destroy();
    }

    private void OnScrollRectValueChanged(Vector2 position)
    {
        if (!viewWasShown || viewWasScrolled || position.Y >= 1) return;
        viewWasScrolled = true;
        delOnFirstScrolled?.Invoke();
    }
}
