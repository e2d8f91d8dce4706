using Game.Tests.CardGame;
using Game.UI;

namespace Game.Tests.Winning;

public class RewardStageTests
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_table_darkens_once_for_the_whole_show_and_lights_up_once_after_the_results(bool isSkipped)
    {
        using var game = new PicturedGame();
        game.Manager.gameSettings.isReducedAnimationsEnabled = true; // no rays on the felt
        game.Manager.gameSettings.isAudioEnabled = false;
        AlmostWonGame.Lay(game.Logic);
        AlmostWonGame.Win(game.Logic);
        var changes = new List<int> { 0 };
        int light = LightOnFelt(game);

        for (int tries = 0; tries < 600 && !KDRUIManager.instance!.IsResultsUIShowing(); tries++)
        {
            if (isSkipped) game.Logic.AttemptToSkipEndGameAnimations();
            if (Array.Find(["Great", "Done"], word => game.Program.FindShown(word) is not null) is { } button) game.Program.Click(button);
            Watch();
        }
        for (int i = 0; i < 10; i++) Watch();
        Assert.Equal([0, -1], changes);

        KDRUIManager.instance!.DismissResultsUI();
        for (int i = 0; i < 10; i++) Watch();
        Assert.Equal([0, -1, 1], changes);

        void Watch()
        {
            game.Program.Play(0.1f);
            int now = LightOnFelt(game);
            if (Math.Abs(now - light) > 2 && changes[^1] != Math.Sign(now - light)) changes.Add(Math.Sign(now - light));
            light = now;
        }
    }

    /// <summary>At the left edge, where nothing else ever lies.</summary>
    private static int LightOnFelt(PicturedGame game)
    {
        Texture picture = game.TakePicture();
        int at = (picture.Height / 4 * picture.Width + 2) * 4;
        return picture.Pixels![at] + picture.Pixels[at + 1] + picture.Pixels[at + 2];
    }
}
