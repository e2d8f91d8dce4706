/*
 * Plays whole games with the pointer, by dragging and by tapping, and checks cards that fly to a
 * foundation. The first two tests replay fixed games to the end. The other two use
 * PlayUntilRunLeaves, which stops in the frame in which the first run reaches its foundation's
 * list while its cards still have to fly, and then go on frame by frame. They run with several
 * random seeds, because the flight differs from seed to seed.
 */
namespace Game.Tests.Spider;

public class PlayedWithThePointerTests
{
    [Fact]
    public void The_known_game_is_won_by_dragging()
    {
        using var game = new TableGame();
        game.Deal(KnownGame.Seed);
        foreach (SpiderMove move in KnownGame.Moves)
        {
            int before = game.Logic.playerLogicState.movesMade;
            game.DragMove(move);
            // A drag that leaves its column empty may go uncounted; any other has to raise the
            // number of moves.
            Assert.True(game.Logic.playerLogicState.movesMade > before || IsWholeColumnToEmpty(game, move), $"{move} after {before} moves");
            game.Program.Play(2);
        }
        Assert.Equal(103, game.Logic.gameWonResult!.moves);
        Assert.DoesNotContain(game.Program.Log.Errors, text => !text.Contains("csv asset"));
    }

    [Fact]
    public void Another_game_is_won_by_tapping()
    {
        // the column and the number of cards on the tapped one, itself included; D for the stock
        const string taps = "2:1 5:1 1:1 3:2 5:3 3:1 0:2 9:5 9:1 5:1 8:1 0:2 5:1 7:2 0:2 8:3 8:1 9:1 D 3:1 4:1 2:2 7:1 7:3 9:3 D 3:1 1:2 1:3 "
            + "2:3 0:1 7:4 1:1 1:1 2:3 5:2 D 2:2 2:1 5:1 7:2 9:1 6:1 9:4 8:10 6:1 6:1 D 9:2 3:1 6:1 3:3 3:1 4:3 8:1 9:1 6:1 4:1 4:1 8:2 5:5 D "
            + "7:2 7:1 5:1 0:2 0:3 4:6 4:1 4:1 4:1 4:1 0:1 0:1 0:1 3:1 4:1 3:3 6:1 6:1 6:1 2:2 5:1 9:1 9:1 3:2 3:1 2:3 8:6 8:10 8:1 2:1 1:10 "
            + "1:1 1:1 1:3 1:1 4:6";
        using var game = new TableGame(1024, 1366);
        game.Deal(seed: 344);
        foreach (string tap in taps.Split(' '))
        {
            int[] place = tap == "D" ? [] : [.. tap.Split(':').Select(int.Parse)];
            // Counted from the end, so 2:1 is the top card of column 2 and 8:10 the tenth from the
            // top of column 8. The stock needs no place.
            game.Tap(tap == "D" ? game.Logic.stock.GetTopCard()! : game.Logic.tableaus[place[0]].cards[^place[1]]);
            game.Program.Play(2);
        }
        Assert.NotNull(game.Logic.gameWonResult);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void The_cards_of_a_completed_run_come_to_lie_below_their_king(int seedOfFlight)
    {
        using var game = new TableGame();
        SpiderFoundationCardStack foundation = PlayUntilRunLeaves(game, seedOfFlight);
        KDRCard king = foundation.GetTopCard()!;
        // The frame is run in the head of the loop, so that time goes on even when the body is
        // skipped for a moving king.
        for (int frame = 0; frame < 100; frame++, game.Program.RunFrame())
        {
            if (king.IsMoving()) continue;
            Assert.True(king.Shown);
            // A greater Z lies further down, so no card may cover the king once he has landed.
            Assert.All(foundation.cards, card => Assert.True(card.LocalPosition.Z >= king.LocalPosition.Z));
        }
        // Without this a king who never lands would pass, since the checks above would be skipped
        // each time.
        Assert.False(king.IsMoving());
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void A_card_below_a_run_that_flies_away_can_be_taken(int seedOfFlight)
    {
        using var game = new TableGame();
        SpiderFoundationCardStack foundation = PlayUntilRunLeaves(game, seedOfFlight);
        SpiderTableauCardStack? column = null;
        for (int frame = 0; frame < 100 && column is null; frame++)
        {
            game.Program.RunFrame();
            // Looks for a column whose top card is covered at its centre by a card in flight.
            column = Array.Find(game.Logic.tableaus, IsFlownOver);
        }
        KDRCard below = column!.GetTopCard()!;
        Vector2 place = game.ToWindow(below.GetHitRect().Centre);
        game.Program.Press(place.X, place.Y);
        // The press has to reach the card on the table and not the one that flies over it.
        Assert.True(KDRTouchInputManager.instance!.IsTouchingCard(below));

        bool IsFlownOver(SpiderTableauCardStack column) =>
            column.GetTopCard() is { } top && foundation.cards.Exists(card => card.HasTakenOff() && card.Contains(top.GetHitRect().Centre));
    }

    private static SpiderFoundationCardStack PlayUntilRunLeaves(TableGame game, int seedOfFlight)
    {
        game.Deal(KnownGame.Seed);
        // Replaced after the deal, so the game stays the same and only the flight depends on the
        // seed.
        game.Program.Stage.Random = new(seedOfFlight);
        SpiderFoundationCardStack foundation = game.Logic.foundations[0];
        foreach (SpiderMove move in KnownGame.Moves)
        {
            game.DragMove(move);
            // A move that completes no run uses up all 90 frames, which also gives its cards time
            // to land before the next drag.
            for (int frame = 0; frame < 90 && foundation.IsEmpty(); frame++) game.Program.RunFrame();
            if (!foundation.IsEmpty()) break;
        }
        return foundation;
    }

    /// <summary>
    /// Has to be asked after the drag, since it looks only at whether the source column is empty
    /// now. A deal is ruled out first, so From is read only for moves between columns.
    /// </summary>
    private static bool IsWholeColumnToEmpty(TableGame game, SpiderMove move) => !move.IsDeal && game.Logic.tableaus[move.From].IsEmpty();
}
