namespace Game.UI;

/// <summary>Lines of text on a screen of their own. They are read when it is shown.</summary>
public sealed class KDRTextScrollViewController() : ScreenController<KDRScrollViewElements>(() => new())
{
    private readonly List<string> viewEntries = [];

    /// <summary>Has to dismiss the view. Without it the view does that itself.</summary>
    public Action? delOnDoneButtonPressed { get; set; }

    public void ClearEntries() => viewEntries.Clear();

    public void AddEntry(string toAdd) => viewEntries.Add(toAdd);

    public override void ViewWillBeShown()
    {
        ForEachLayout(elements => elements.LoadEntries(viewEntries));
        base.ViewWillBeShown();
    }

    public override void OnDoneButtonPressed() => (delOnDoneButtonPressed ?? Dismiss)();
}
