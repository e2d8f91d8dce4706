namespace Game.Winning;

/// <summary>The same rings, seen from within.</summary>
public sealed class KDRWinningAnimationInsideCylinder : KDRWinningAnimationOutsideCylinder
{
    private const float ShareOfWayToCamera = 0.4f, WidthInWindows = 1.25f;

    protected override float FieldOfView => 65;

    /// <summary>Four short ones would be higher than a wide window.</summary>
    protected override int Rings => isPortrait || cards.Count > KDRDeck.NUM_CARDS_IN_STANDARD_DECK ? base.Rings : base.Rings / 2;

    protected override void AddDestinations()
    {
        base.AddDestinations();
        foreach (KDRWinningAnimationCardDestination place in cardDestinations) place.rotation *= Angles.FromEuler(new(0, 180, 0));
    }

    /// <summary>So wide that cards come into view and leave it beyond the window's sides.</summary>
    protected override void FitToTable()
    {
        base.FitToTable();
        nodeHierarchy.Scale = (1 - ShareOfWayToCamera) * WidthInWindows * screenRect.Width / hierarchyBounds.Size.X;
    }

    /// <summary>The nearer half isn't drawn.</summary>
    protected override void BeginAnimation()
    {
        nodeHierarchy.LocalPosition = Vector3.Lerp(nodeHierarchy.LocalPosition, camera!.LocalPosition, ShareOfWayToCamera);
        camera.Near = nodeHierarchy.LocalPosition.Z - camera.LocalPosition.Z;
        base.BeginAnimation();
    }
}
