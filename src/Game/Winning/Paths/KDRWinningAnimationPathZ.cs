namespace Game.Winning;

/// <summary>A Z, there and back.</summary>
public sealed class KDRWinningAnimationPathZ : KDRWinningAnimationPath
{
    // for corners 0 to 3, clockwise from the upper right, and for the second visits of 2 and 0
    private static readonly int[] Steps = [2, 3, -1, -3, 1, -2];

    protected override float ChooseCardScale() => 0.75f;

    protected override void AddCorners()
    {
        GenerateCirclePath(4, -Math.PI / 4, 2 * Math.PI, flipY: true);
        path.AddRange([path[2], path[0]]);
    }

    protected override int GetStep(int corner) => Steps[corner];
}
