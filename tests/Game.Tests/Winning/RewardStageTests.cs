/*
 * Judges the lighting of the table by pixels of the rendered picture. The first test samples a
 * spot of felt every tenth of a second, from the win until after the results are dismissed, and
 * keeps only the changes of direction. The second looks for the brightest pixel of a card that
 * remains behind the congratulations.
 */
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
        // The leading 0 gives the comparison in Watch a last entry to look at from the start.
        var changes = new List<int> { 0 };
        int light = LightOnFelt(game);

        // At a tenth of a second each, 600 tries give up after a minute of play.
        for (int tries = 0; tries < 600 && !KDRUIManager.instance!.IsResultsUIShowing(); tries++)
        {
            if (isSkipped) game.Logic.AttemptToSkipEndGameAnimations();
            if (Array.Find(["Great", "Done"], word => game.Program.FindShown(word) is not null) is { } button) game.Program.Click(button);
            Watch();
        }
        for (int i = 0; i < 10; i++) Watch();
        Assert.Equal([0, -1], changes);
        Assert.Null(game.Program.FindShown("Settings")); // the toolbar waits until the results have left

        KDRUIManager.instance!.DismissResultsUI();
        for (int i = 0; i < 10; i++) Watch();
        Assert.Equal([0, -1, 1], changes);
        Assert.NotNull(game.Program.FindShown("Settings"));

        void Watch()
        {
            game.Program.Play(0.1f);
            int now = LightOnFelt(game);
            // Steps in the same direction count as one: a light of 300, 250, 200 adds a single -1.
            // Differences of up to 2 in the sum of three colours are ignored.
            if (Math.Abs(now - light) > 2 && changes[^1] != Math.Sign(now - light)) changes.Add(Math.Sign(now - light));
            light = now;
        }
    }

    /// <summary>Golden words have a contrast of 3 to 1 on a grey of 110.</summary>
    [Fact]
    public void Cards_that_are_left_on_the_table_go_dark_behind_the_words()
    {
        using var game = new PicturedGame();
        game.Manager.gameSettings.isReducedAnimationsEnabled = true; // no sparks on the cards
        game.Logic.OnGameWon();
        game.Program.Play(1.5f);
        Rect card = game.Logic.tableaus[0].GetTopCard()!.GetHitRect();
        Texture picture = game.TakePicture();
        // Table coordinates begin in the middle of the window and pixels at its corner, hence half
        // the picture's size is added.
        int left = picture.Width / 2 + (int)card.Left, bottom = picture.Height / 2 + (int)card.Bottom, brightest = 0;
        for (int y = 0; y < (int)card.Height; y++)
            for (int x = 0; x < (int)card.Width; x++) brightest = Math.Max(brightest, picture.Pixels![((bottom + y) * picture.Width + left + x) * 4]);
        // The lower limit makes sure that a card is still to be seen there.
        Assert.InRange(brightest, 40, 110);
    }

    /// <summary>At the left edge, where nothing else ever lies.</summary>
    private static int LightOnFelt(PicturedGame game)
    {
        Texture picture = game.TakePicture();
        int at = (picture.Height / 4 * picture.Width + 2) * 4;
        return picture.Pixels![at] + picture.Pixels[at + 1] + picture.Pixels[at + 2];
    }
}
