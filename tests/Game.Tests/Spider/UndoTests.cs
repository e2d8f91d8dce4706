/*
 * Plays spider games through PlayedGame and checks what PerformUndo brings back: the cards, the
 * score, the counters and the lock on the playfield. Positions are compared as the text from
 * Cards(), so a test takes that text before a step and again after the undo. Single presses go
 * through PerformUndo; the held button goes through StartHoldUndoBehavior and StopHoldUndoBehavior
 * and does its work while Wait lets time pass.
 */
namespace Game.Tests.Spider;

public class UndoTests
{
    /// <summary>
    /// Each move is played, undone and played again, so the next round starts from the position
    /// that the known game needs.
    /// </summary>
    [Fact]
    public void One_press_takes_back_all_that_a_move_has_led_to()
    {
        using var game = new PlayedGame();
        game.Deal(KnownGame.Seed);
        for (int i = 0; i < KnownGame.Moves.Length; i++)
        {
            string before = game.Cards();
            int scoreBefore = game.Logic.CalculateGameScore(), runs = game.Logic.currentEmptyFoundationIdx;
            game.Play(KnownGame.Moves[i]);
            if (!game.Logic.CanPerformUndo()) continue; // nothing but complete runs is left
            string after = game.Cards();

            game.Logic.PerformUndo();
            Assert.Equal(before, game.Cards());
            Assert.Equal(runs, game.Logic.currentEmptyFoundationIdx);
            // An undone row costs 100 points and another move 5, but the score stops at zero: 60
            // points less a row give 0, not -40.
            int penalty = KnownGame.Moves[i].IsDeal ? 100 : 5;
            Assert.Equal(Math.Max(0, scoreBefore - penalty), game.Logic.CalculateGameScore());

            game.Play(KnownGame.Moves[i]);
            Assert.Equal(after, game.Cards());
        }
        Assert.Equal(8, game.Logic.currentEmptyFoundationIdx);
        Assert.Equal(1, game.Logic.stats.numGamesEverWon);
    }

    [Fact]
    public void A_row_comes_back_only_with_unrestricted_undo()
    {
        using var game = new PlayedGame();
        game.Deal(1, suits: 4);
        string dealt = game.Cards();
        game.Settings.unrestrictedUndoOption = false;
        game.Play(SpiderMove.Deal);
        string withRow = game.Cards();
        game.Logic.PerformUndo();
        // With the option off the press is refused and the row stays.
        Assert.Equal(withRow, game.Cards());

        game.Settings.unrestrictedUndoOption = true;
        game.Logic.PerformUndo();
        Assert.Equal(dealt, game.Cards());
        Assert.Equal((2, 1), (game.Logic.playerLogicState.movesMade, game.Logic.playerLogicState.undosUsed));
    }

    [Fact]
    public void Undo_in_the_middle_of_a_flight_leaves_nothing_behind()
    {
        using var game = new PlayedGame();
        game.Deal(KnownGame.Seed);
        string dealt = game.Cards();
        game.Logic.PerformMiniDeal();
        // After a tenth of a second the cards are still on their way, which the lock confirms; the
        // two seconds later on give any leftover of the flight time to show up.
        game.Wait(0.1f);
        Assert.True(game.Logic.isPlayfieldLocked);
        game.Logic.PerformUndo();
        game.Wait(2);
        Assert.Equal(dealt, game.Cards());
        Assert.False(game.Logic.isPlayfieldLocked);
        Assert.NoErrors(game.Errors);
    }

    [Fact]
    public void Who_undoes_one_by_one_is_told_about_holding_the_button()
    {
        using var game = new PlayedGame();
        game.Deal(KnownGame.Seed).Play(KnownGame.Moves[..20]);
        for (int i = 0; i < 8; i++) game.Logic.PerformUndo();
        // Twenty moves less eight undos leave twelve, so index 12 is the next move of the known
        // game.
        game.Play(KnownGame.Moves[12]); // a move begins the count anew
        for (int i = 0; i < 8; i++) game.Logic.PerformUndo();
        Assert.False(game.Wait(1).IsShown("Faster undo"));
        // The ninth undo in a row brings the hint; without the new count it would have come in the
        // second series already.
        game.Logic.PerformUndo();
        float time = game.Logic.gameplayTime;
        Assert.True(game.Wait(1).IsShown("Faster undo"));
        // Game time stands still while the hint is open, though a second has passed.
        Assert.Equal(time, game.Logic.gameplayTime);
        Assert.False(game.Press(Key.Escape).IsShown("Faster undo"));
    }

    [Fact]
    public void A_held_button_undoes_faster_and_faster()
    {
        using var game = new PlayedGame();
        game.Deal(KnownGame.Seed).Play(KnownGame.Moves[..8]);
        var player = game.Logic.playerLogicState;
        game.Logic.StartHoldUndoBehavior();
        game.Wait(0.4f);
        Assert.Equal(0, player.undosUsed);
        game.Wait(0.2f);
        Assert.Equal(1, player.undosUsed);
        game.Wait(1f);
        int undone = player.undosUsed;
        // Eight moves were played, so even seven undos leave one and the chain can't have ended
        // for want of moves.
        Assert.InRange(undone, 4, 7);
        game.Logic.StopHoldUndoBehavior();
        Assert.True(game.Logic.IsPerformingChainUndo()); // for a moment, so that a trembling finger doesn't start it again
        game.Wait(1);
        Assert.Equal((undone, false), (player.undosUsed, game.Logic.IsPerformingChainUndo()));
    }
}
