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

    /// <summary>What is seen last, at the cylinder's axis, looks largest.</summary>
    protected override void FitToTable()
    {
        base.FitToTable();
        Vector2 fitting = ShareOfTable * playfieldRect.Size / hierarchyBounds.Size.AsVector2();
        nodeHierarchy.Scale = (1 - ShareOfWayToCamera) * Math.Min(fitting.X, fitting.Y);
    }

    /// <summary>The nearer half isn't drawn.</summary>
    protected override void BeginAnimation()
    {
        nodeHierarchy.LocalPosition = Vector3.Lerp(nodeHierarchy.LocalPosition, camera!.LocalPosition, ShareOfWayToCamera);
        camera.Near = nodeHierarchy.LocalPosition.Z - camera.LocalPosition.Z;
        base.BeginAnimation();
    }
}
