/*
 * Checks when the player is told that no useful moves are left. DeadEnd leads to a hopeless table,
 * and the tests then wait, undo, hold a card or change the setting to see whether the prompt
 * appears. Being out of moves is known at once, while the prompt waits until the player has
 * rested, so the waiting times are part of what is tested.
 */
namespace Game.Tests.Spider;

public class OutOfMovesTests
{
    private const int HopelessSeed = 104; // with four suits, all rows dealt and one move made, nothing is left to do

    [Fact]
    public void A_dead_end_is_told_when_the_player_rests()
    {
        using PlayedGame game = DeadEnd();
        Assert.True(game.Logic.IsOutOfMoves());
        Assert.False(game.IsShown("No useful moves left"));
        game.Wait(12);
        Assert.True(game.IsShown("No useful moves left"));

        game.Click("New Deal").Wait(3);
        Assert.Equal("OutOfMovesPrompt", game.Logic.currDeal!.dealEntryPoint);
        // Two deals are added to those the player had before: the hopeless one and the one dealt
        // from the prompt.
        Assert.Equal(ExperiencedPlayer.Games + 2, game.Logic.stats.numGamesEverStarted);
        Assert.False(game.Logic.IsOutOfMoves());
    }

    [Fact]
    public void Undo_makes_it_go_away_and_the_player_can_switch_it_off()
    {
        using PlayedGame game = DeadEnd();
        // Undo comes before the prompt is due and must cancel it: twelve more seconds bring
        // nothing. Playing the move again makes the table hopeless once more.
        game.Wait(4);
        game.Logic.PerformUndo();
        game.Wait(12);
        Assert.False(game.IsShown("No useful moves left"));

        PlayLastMove(game).Wait(12).Click("Don't show this again").Click("Keep Playing");
        Assert.False(game.Settings.outOfMovesDetectionEnabled);
    }

    [Fact]
    public void Who_switches_it_on_when_he_is_stuck_is_told_as_he_comes_back_to_the_table()
    {
        using PlayedGame game = DeadEnd();
        game.Settings.outOfMovesDetectionEnabled = false;
        game.Wait(12).Click("Settings");
        game.Manager.SetOutOfMovesDetection(true);
        // While the settings are open the prompt stays away, however long the player has rested.
        // Leaving them shows it without another wait.
        Assert.False(game.Wait(6).IsShown("No useful moves left"));
        Assert.True(game.Press(Key.Escape).IsShown("No useful moves left"));
        Assert.False(game.Wait(1).Click("Keep Playing").IsShown("No useful moves left"));
    }

    [Fact]
    public void Nobody_is_told_while_he_holds_a_card()
    {
        using TableGame game = new TableGame().Deal(HopelessSeed, suits: 4);
        for (int i = 0; i < 5; i++)
        {
            game.Logic.PerformMiniDeal();
            game.Program.Play(2);
        }
        game.Logic.HandleMoveMade(game.Logic.hintManager.GetUsefulMovesList()[0]);
        Vector2 grip = game.Grip(game.Logic.tableaus[0].GetTopCard()!);
        // The card is held for six seconds after eight of rest, longer in all than the twelve that
        // suffice elsewhere. The prompt appears only after the release.
        game.Program.Play(8).Press(grip.X, grip.Y).Play(6);
        Assert.Null(game.Program.FindShown("No useful moves left"));
        game.Program.Release().Play(12);
        Assert.NotNull(game.Program.FindShown("No useful moves left"));
    }

    [Fact]
    public void Play_glows_and_Hint_tells_it_at_once()
    {
        using PlayedGame game = DeadEnd();
        Assert.False(game.Logic.ShouldGlowPlayButton());
        game.Wait(6);
        Assert.True(game.Logic.ShouldGlowPlayButton());
        game.Click("Hint");
        Assert.True(game.IsShown("No useful moves left"));
        // A hint that has nothing to offer but the prompt isn't counted as used.
        Assert.Equal(0, game.Logic.logicStateBase.hintsUsed);

        game.Click("Keep Playing").Wait(1);
        Assert.True(game.Logic.ShouldGlowPlayButton());
        game.Logic.PerformUndo();
        Assert.False(game.Logic.ShouldGlowPlayButton());
    }

    private static PlayedGame DeadEnd()
    {
        var game = new PlayedGame();
        // Five rows use up the whole stock, after which one useful move remains.
        game.Deal(HopelessSeed, suits: 4).Play(Enumerable.Repeat(SpiderMove.Deal, 5));
        return PlayLastMove(game);
    }

    /// <summary>
    /// Takes the first useful move from the hints, so it needs a table that still has one, as after
    /// the deals or after an undo.
    /// </summary>
    private static PlayedGame PlayLastMove(PlayedGame game)
    {
        KDRMoveData last = game.Logic.hintManager.GetUsefulMovesList()[0];
        return game.Play(new SpiderMove(last.fromStackIdx, last.toStackIdx, last.numCards));
    }
}
