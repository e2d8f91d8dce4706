namespace Game.UI;

/// <summary>An element with one place in upright windows and another in wide ones, for screens without layouts of their own.</summary>
public sealed class KDROrientationAnchors : Element
{
    public required Anchor portrait { get; init; }

    public required Anchor landscape { get; init; }

    public void UpdateOrientationAnchors()
    {
        Anchor place = Stage.WindowSize.X < Stage.WindowSize.Y ? portrait : landscape;
        (AnchorMin, AnchorMax) = (place.Min, place.Max);
    }

    protected override void Enabled()
    {
        Stage.Resized += UpdateOrientationAnchors;
        UpdateOrientationAnchors();
    }

    protected override void Disabled() => Stage.Resized -= UpdateOrientationAnchors;
}
