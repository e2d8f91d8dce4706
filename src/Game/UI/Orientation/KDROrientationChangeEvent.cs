namespace Game.UI;

/// <summary>Tells when the window turns from upright to wide or back, and what it is at first. A square one counts as wide.</summary>
public sealed class KDROrientationChangeEvent : Node
{
    /// <summary>Null until the node is active.</summary>
    public KDRLayout.LayoutOrientations? currentScreenOrientation { get; private set; }

    public Action? changedToLandscape { get; set; }

    public Action? changedToPortrait { get; set; }

    protected override void Enabled()
    {
        Stage.Resized += CheckOrientation;
        CheckOrientation();
    }

    protected override void Disabled() => Stage.Resized -= CheckOrientation;

    private void CheckOrientation()
    {
        bool isPortrait = Stage.WindowSize.X < Stage.WindowSize.Y;
        KDRLayout.LayoutOrientations now = isPortrait ? KDRLayout.LayoutOrientations.Portrait : KDRLayout.LayoutOrientations.Landscape;
        if (now == currentScreenOrientation) return;
        currentScreenOrientation = now;
        (isPortrait ? changedToPortrait : changedToLandscape)?.Invoke();
    }
}
