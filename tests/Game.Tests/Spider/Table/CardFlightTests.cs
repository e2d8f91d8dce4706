/*
 * Checks the flight of cards in two situations: a finished run on its way to the foundation, and a
 * card that returns after a refused drop. The first test plays the known game in small frames, and
 * FollowRun notes in which frame each card leaves. The second makes sure that a returning card
 * does not lock the table as a dealt row does.
 */
namespace Game.Tests.Spider;

public class CardFlightTests
{
    [Fact]
    public void A_finished_run_leaves_from_the_Ace_to_the_King_who_lands_last()
    {
        // A fixed random source makes the flights the same in every run of the test.
        using var game = new PlayedGame(prepare: _ => Stage.Current.Random = new(0));
        game.Deal(KnownGame.Seed);
        var waited = new List<int>();
        foreach (SpiderMove move in KnownGame.Moves[..^1])
        {
            int runs = game.Logic.currentEmptyFoundationIdx;
            game.Logic.Make(move);
            // Waits up to 0.6 seconds and stops in the very frame in which a run is taken, so that
            // FollowRun still finds the cards at their starting places.
            for (int i = 0; i < 30 && game.Logic.currentEmptyFoundationIdx == runs; i++) game.Wait(0.02f, frame: 0.02f);
            if (game.Logic.currentEmptyFoundationIdx > runs) waited.Add(FollowRun(game, game.Logic.foundations[runs]));
            game.Wait(2);
        }
        Assert.Equal(7, waited.Count);
        // Ten frames are 0.2 seconds between the Ace and the King.
        Assert.Contains(waited, frames => frames > 10); // in some flights the cards follow each other
    }

    [Fact]
    public void Cards_that_come_back_from_a_refused_drop_lock_no_table_though_a_row_was_dealt_before()
    {
        using TableGame game = new TableGame().Deal();
        game.Logic.PerformMiniDeal();
        // Shows that a dealt row does lock the table, which is the state that must not come back
        // below.
        Assert.True(game.Logic.isPlayfieldLocked);
        game.Program.Play(2);
        KDRCard card = game.Logic.tableaus[0].GetTopCard()!;
        game.Drag(card, new(0, 200)).Program.RunFrame();
        Assert.True(card.IsMoving());
        Assert.False(game.Logic.isPlayfieldLocked);
    }

    /// <summary>How many frames the King sets out after the Ace.</summary>
    private static int FollowRun(PlayedGame game, SpiderFoundationCardStack foundation)
    {
        Vector3[] starts = [.. foundation.cards.Select(card => card.LocalPosition)];
        // Zero means that the card has not left yet, which is why the frames are counted from 1.
        int[] left = new int[starts.Length];
        for (int frame = 1; foundation.isAnimating; frame++)
        {
            game.Wait(0.02f, frame: 0.02f);
            for (int i = 0; i < left.Length; i++)
                if (left[i] == 0 && foundation.cards[i].LocalPosition != starts[i]) left[i] = frame;
        }
        Assert.Equal(KDRCard.Rank.King, foundation.GetTopCard()!.rank);
        // The foundation holds the Ace first and the King last, so the frames may never go down
        // from card to card. Equal frames are allowed.
        Assert.Equal(left.Order(), left);
        Assert.DoesNotContain(foundation.cards, card => card.IsMoving());
        return left[^1] - left[0];
    }
}
