namespace Game.Winning;

/// <summary>The same rings, seen from within.</summary>
public sealed class KDRWinningAnimationInsideCylinder : KDRWinningAnimationOutsideCylinder
{
    private const float ShareOfWayToCamera = 0.4f;

    protected override float FieldOfView => 65;

    protected override void AddDestinations()
    {
        base.AddDestinations();
        foreach (KDRWinningAnimationCardDestination place in cardDestinations) place.rotation *= Angles.FromEuler(new(0, 180, 0));
    }

    /// <summary>The nearer half isn't drawn.</summary>
    protected override void BeginAnimation()
    {
        nodeHierarchy.LocalPosition = ShareOfWayToCamera * camera!.LocalPosition;
        camera.Near = nodeHierarchy.LocalPosition.Z - camera.LocalPosition.Z;
        base.BeginAnimation();
    }
}
