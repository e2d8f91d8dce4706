namespace Game.Winning;

/// <summary>A polygon that stands on its base, or a star when cards leave corners out.</summary>
/// <param name="sideCount">At least 1.</param>
public sealed class KDRWinningAnimationPathShape(int sideCount, int skipCount) : KDRWinningAnimationPath
{
    /// <summary>A star's points would drown in larger cards.</summary>
    protected override float CardScale => skipCount > 1 ? 0.55f : 0.75f;

    protected override void AddCorners() => GenerateCirclePath(sideCount, Math.PI / 2, 2 * Math.PI, flipY: false);

    protected override int GetStep(int corner) => skipCount;
}
