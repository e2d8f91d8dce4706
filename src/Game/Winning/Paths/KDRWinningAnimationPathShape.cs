namespace Game.Winning;

/// <summary>A polygon that stands on its base, or a star when cards leave corners out.</summary>
/// <param name="sideCount">At least 1.</param>
public sealed class KDRWinningAnimationPathShape(int sideCount, int skipCount) : KDRWinningAnimationPath
{
    /// <summary>A star's points would drown in larger cards.</summary>
    protected override float ChooseCardScale() => skipCount == 1 ? 0.75f : sideCount <= 5 ? 0.55f : 0.45f;

    protected override void AddCorners() => GenerateCirclePath(sideCount, Math.PI / 2, 2 * Math.PI, flipY: false);

    /// <summary>At these paces one deck and two spread evenly along the figure, instead of in clumps.</summary>
    protected override float GetSeconds(float distance) => (sideCount, skipCount) switch
    {
        (3, 1) => 1.036f,
        (5, 2) => 1.266f,
        (6, 1) => 0.83f,
        (7, 2) => 1.001f,
        _ => base.GetSeconds(distance),
    };

    protected override int GetStep(int corner) => skipCount;
}
