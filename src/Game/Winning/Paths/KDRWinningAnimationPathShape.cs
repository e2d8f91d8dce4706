namespace Game.Winning;

/// <summary>A polygon that stands on its base, or a star when cards leave corners out.</summary>
/// <param name="sideCount">At least 1.</param>
public sealed class KDRWinningAnimationPathShape(int sideCount, int skipCount) : KDRWinningAnimationPath
{
    protected override void AddCorners() => GenerateCirclePath(sideCount, Math.PI / 2, 2 * Math.PI, flipY: false);

    protected override int GetStep(int corner) => skipCount;
}
