using Game.Weekly;

namespace Game.UI;

public abstract partial class KDRUIManager
{
    /// <summary>Null until a timed event has been active.</summary>
    public KDRTimedEventToolbarController? timedEventToolbar { get; private set; }

    /// <summary>From then on it shows and hides itself.</summary>
    public void SetupTimedEventToolbar(Func<KDRTimedEventToolbarController> template)
    {
        if (timedEventToolbar is not null) return;
        timedEventToolbar = InstantiateMultiLayoutUI(template, toolBar.Parent as Element);
        toolBar.Parent!.Insert(toolBar.SiblingIndex + 1, timedEventToolbar);
        AddToolbarCompanion(timedEventToolbar);
    }

    /// <summary>While it is shown, it rests with the table behind a screen that covers it.</summary>
    public void UpdateTimedEventToolbarVisibility(bool show)
    {
        if (timedEventToolbar is not { } strip) return;
        strip.Active = show && !isTableCovered;
        if (show) persistentViews.Add(strip);
        else persistentViews.Remove(strip);
    }
}
