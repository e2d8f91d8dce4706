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
}
