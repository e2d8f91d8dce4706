namespace Game.UI;

/// <summary>An element with one place in upright windows and another in wide ones, for screens without layouts of their own.</summary>
public sealed class KDROrientationAnchors : Element
{
    private readonly KDROrientationChangeEvent orientationReference;

    public KDROrientationAnchors() => orientationReference = Add(new KDROrientationChangeEvent
    {
        changedToLandscape = SetLandscapeOrientation, changedToPortrait = SetPortraitOrientation,
    });

    public required Anchor portrait { get; init; }

    public required Anchor landscape { get; init; }

    // where tablets have places of their own
    public Anchor? tabletPortrait { get; init; }

    public Anchor? tabletLandscape { get; init; }

    public void UpdateOrientationAnchors()
    {
        if (orientationReference.currentScreenOrientation == KDRLayout.LayoutOrientations.Landscape) SetLandscapeOrientation();
        else SetPortraitOrientation();
    }

    public void SetLandscapeOrientation() => Pin(landscape, tabletLandscape);

    public void SetPortraitOrientation() => Pin(portrait, tabletPortrait);

    private void Pin(Anchor onPhones, Anchor? onTablets)
    {
        if (ActiveInTree) (AnchorMin, AnchorMax) = KDRUtil.IsDeviceTablet() ? onTablets ?? onPhones : onPhones;
    }
}
