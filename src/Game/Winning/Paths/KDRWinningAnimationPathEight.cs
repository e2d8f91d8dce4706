namespace Game.Winning;

/// <summary>A figure eight that crosses itself in the middle.</summary>
public sealed class KDRWinningAnimationPathEight : KDRWinningAnimationPath
{
    // for the corners of an octagon, anticlockwise from the top; 2 and 6 are no part of the figure
    private static readonly int[] Steps = [1, 4, 1, 4, -1, -1, 1, 1];

    protected override float ChooseCardScale() => 0.65f;

    protected override void AddCorners() => GenerateCirclePath(8, Math.PI / 2, 2 * Math.PI, flipY: false);

    protected override int GetStep(int corner) => Steps[corner];
}
