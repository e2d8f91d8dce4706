using Game.Tests.Spider;
using Game.Winning;

namespace Game.Tests.Winning;

public class BeginningTests
{
    private const float BannerSeconds = 2.5f; // nearly all of it

    /// <summary>Out of a thousand parts of the window the runs of a won game cover fifty, and the faces of their Kings ten.</summary>
    [Theory]
    [InlineData("KDR_WA_Spider")]
    [InlineData("KDR_WA_Butterfly")]
    [InlineData("KDR_WA_Gears", 9)]
    [InlineData("KDR_WA_Flag")]
    [InlineData("KDR_WA_Bounce")]
    [InlineData("KDR_WA_HouseOfCards")]
    [InlineData("KDR_WA_InsideCylinder")]
    [InlineData("KDR_WA_Cup")]
    [InlineData("KDR_WA_Fireworks")]
    public void Nothing_vanishes_or_appears_at_once_when_a_dance_begins(string animation, int mostChanges = 24)
    {
        using TableGame game = new TableGame(640, 400, display: FrameWatch.CreateDisplay()).Choose(animation).Win();
        game.Program.Play(BannerSeconds);
        var watch = new FrameWatch(game.Program);
        List<int> changes = [];
        for (int danced = 0; danced < 3; danced += game.Logic.winningSequencesQueue.currWinningSequence is KDRWinningAnimationBase ? 1 : 0)
            changes.Add(watch.CountChanges());
        Assert.True(changes.Max() <= mostChanges, string.Join(" ", changes));
    }
}
