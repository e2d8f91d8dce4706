/*
 * Checks that a dance cut short by its time limit leaves the window gradually: the test plays to
 * half a second before the limit, then compares neighbouring frames until the winning sequence
 * ends.
 */
using Game.Tests.Spider;
using Game.Winning;

namespace Game.Tests.Winning;

public class EndingTests
{
    private const float PreviewSeconds = 5;
    private const int MostChanges = 8; // out of a thousand parts of the window

    [Theory]
    [InlineData("KDR_WA_Spider")]
    [InlineData("KDR_WA_FallZigZag")]
    [InlineData("KDR_WA_RandomZoomOut")]
    [InlineData("KDR_WA_BounceTrails")]
    [InlineData("KDR_WA_Infinity")]
    [InlineData("KDR_WA_Confetti")]
    public void Nothing_vanishes_at_once_when_a_time_limit_ends_a_dance(string name)
    {
        using TableGame game = new TableGame(640, 400, display: FrameWatch.CreateDisplay()).WinAtOnce();
        KDRWinningAnimationBase dance = game.CreateDance(name);
        dance.timeLimit = PreviewSeconds;
        game.Begin(dance);
        game.Program.Play(PreviewSeconds - 0.5f);

        var watch = new FrameWatch(game.Program);
        // Each pass overwrites the count, so what is judged is the very frame in which the
        // sequence ended.
        int changes = 0;
        while (game.Logic.IsDoingWinningSequence()) changes = watch.CountChanges();
        Assert.InRange(changes, 0, MostChanges);
    }
}
