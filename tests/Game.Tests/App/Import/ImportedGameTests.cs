/*
 * Carries a game over from a folder of the older edition and checks that it arrives whole. A first
 * game, started without those files, is played to a known position, and its cards are the
 * expectation. OlderEdition turns that same position into database rows beside the preferences,
 * and a second game started on the files must then show the same cards. The first game ends before
 * the second begins. The last test calls the move converter directly, with rows written by hand.
 */
using System.Text;
using Engine.Files;
using Game.Tests.Spider;

namespace Game.Tests.App;

public sealed class ImportedGameTests
{
    [Fact]
    public void A_game_in_progress_goes_on_undoes_to_its_start_and_can_be_won()
    {
        // Elapsed counts milliseconds, so 75,100 must come back as about 75.1 seconds of play. It
        // has to be a long, because the type of the value decides which element is written.
        MemoryFiles files = OlderEdition.With(("GameInProgress", true), ("Moves", 90), ("Elapsed", 75_100L));
        string atStart, inProgress;
        using (var older = new PlayedGame())
        {
            atStart = older.Deal(KnownGame.Seed).Cards();
            inProgress = older.Play(KnownGame.Moves[..90]).Cards();
            // Completed runs lie on the stacks from 10 upwards, so a card on stack 11 proves a
            // second run. Without two runs the sample would not exercise how runs are translated.
            Assert.True(older.Logic.playfield.allStacks[11].cards.Count > 0, "The sample needs two completed runs");
            files.Write(OlderEdition.Database, OlderEdition.DatabaseOf(older.Logic, _ => 1));
        }

        using var game = new PlayedGame(files);
        Assert.Equal(inProgress, game.Cards());
        Assert.Equal(90, game.Logic.playerLogicState.movesMade);
        Assert.InRange(game.Logic.gameplayTime, 75, 76.5f);
        int steps = 0;
        // The condition also lets a second pass before each undo is asked for. Ninety steps show
        // that dealt rows and completed runs come back as part of the player's moves, not card by
        // card.
        for (; game.Wait(1).Logic.CanPerformUndo(); steps++) game.Logic.PerformUndo();
        Assert.Equal((90, atStart), (steps, game.Cards()));
        Game.UI.KDRUIManager.instance!.DismissAllViewsImmediately();

        // The undo has reached the start, so the whole list of moves fits again from its first
        // move. The preferences bring 30 wins with one suit, and this win makes 31.
        game.Play(KnownGame.Moves).Wait(3);
        Assert.Equal(31, game.Logic.stats.GetNumGamesWonByNumSuits(1));
        Assert.NoErrors(game.Errors);
    }

    [Theory]
    [InlineData(2, "Spades,Hearts")]
    [InlineData(3, "Clubs,Hearts,Spades")]
    [InlineData(4, "Spades,Hearts,Clubs,Diamonds")]
    public void Suits_stock_and_boards_of_a_daily_deal_are_as_they_were(int suits, string olderSuits)
    {
        // The date is in Arabic-Indic digits and its month counts from zero: 2026 2 10 must become
        // 10 March 2026. FirstPlay is false, hence the replay expected below.
        MemoryFiles files = OlderEdition.With(("GameInProgress", true), ("PlayingAWinner", true), ("DeckDate", "٢٠٢٦ ٢ ١٠"), ("GID", "77"), ("FirstPlay", false));
        // The file holds Base64 text around the JSON. Bob's entry has only a name, so it must be
        // left out with one logged error, while Ada's is kept.
        files.Write("older-edition/files/winning-deal-scores.txt", Encoding.ASCII.GetBytes(Convert.ToBase64String(
            """{"bestScores":[["Ada",1100,120,300],["Bob"]],"firstPlays":[],"fewestMoves":[]}"""u8)));
        string cards, order;
        using (var older = new PlayedGame())
        {
            (cards, order) = (older.Deal(5, suits).Play(SpiderMove.Deal).Cards(), older.Logic.currDeal!.GetEncodedDealOrder());
            // A suit's number is its position in the list plus one, and it depends on how many
            // suits are played: Clubs is 1 among three suits but 3 among four.
            files.Write(OlderEdition.Database, OlderEdition.DatabaseOf(older.Logic, suit => Array.IndexOf(olderSuits.Split(','), $"{suit}") + 1));
        }

        using var game = new PlayedGame(files);
        SpiderDeal deal = game.Logic.currDeal!;
        Assert.Equal((cards, order), (game.Cards(), deal.GetEncodedDealOrder()));
        Assert.Equal((KDRDealBase.Type.Daily, new DateTime(2026, 3, 10), 77, suits), (deal.type, deal.date, deal.gameId, deal.numSuits));
        Assert.True(game.Logic.playerLogicState.isCurrGameReplay);
        Assert.Equal((25, "Ada", 1100, 120, 300), Assert.Single(deal.scoreLeaderboard.entries.Select(entry =>
            (deal.scoreLeaderboard.numSlots, entry.name, entry.score, entry.moves, entry.time))));
        Assert.Contains("ScoreTable at entry 1", Assert.Single(game.Errors));
    }

    [Fact]
    public void Every_run_and_every_dealt_row_gets_its_marker_whatever_came_before()
    {
        // A dealt row is ten undo rows, one card to each column. Piles 22, 21 and 20 are the first
        // three to be dealt.
        IEnumerable<int[]> Row(int pile) => Enumerable.Range(0, 10).Select(column => new[] { pile, column, 1 });
        // The two runs come in both shapes, thirteen rows of one card and one row of thirteen.
        // Each must become one marker and thirteen moves, so the markers stand at 0, 11 (after ten
        // dealt cards), 25, 39 and 50.
        KDRMoveData[] moves = SpiderAndroidDataLoader.ConvertMoves([.. Row(22), .. Enumerable.Repeat<int[]>([3, 10, 1], 13), [4, 11, 13], .. Row(21), .. Row(20)]);
        Assert.Equal([(0, 18), (11, 10), (25, 11), (39, 18), (50, 18)],
            moves.Index().Where(move => move.Item.type == SpiderGameLogic.CHAINED_MOVE_TYPE).Select(move => (move.Index, move.Item.toStackIdx)));
    }
}
