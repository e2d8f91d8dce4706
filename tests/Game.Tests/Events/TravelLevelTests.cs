/*
 * Checks the data behind a journey's levels: how a stored solution is written, read, checked and
 * partly skipped, and what the table, the goals and the map make of it. A level holds a deal
 * number and a compressed solution; TravelSolution.Read turns the solution into single records,
 * and Check turns those into moves for a board, or gives null if one does not fit. Many tests
 * build a SpiderBoard from the same deal number as a second, independent account and compare it
 * with the game. Others call the solution code or the map's looks directly, without playing.
 */
using Game.EventArt;
using Game.Events;
using Game.Goals;

namespace Game.Tests.Events;

public sealed class TravelLevelTests
{
    [Fact]
    public void Levels_that_are_written_as_a_file_come_back_with_their_solutions()
    {
        string solution = TravelSolution.Write([new SpiderMove(3, 7, 2), SpiderMove.Deal]);

        // Goes through the text of a level file and back. The solution has to be unpacked before
        // it can be read.
        var read = KDRTravelEventsObjectives.FromFileText(new KDRTravelEventsObjectives([new KDRTravelEventDealObjective(12, 5010, solution)]).ToFileText());
        read.DecompressSolutionStrings();

        KDRTravelEventDealObjective level = Assert.Single(read.objectives);
        Assert.Equal((12, 5010), (level.dealNumber, level.goalId));
        // A deal from the stock is stored as ten records of one card each, to columns 0 to 9, so
        // the two moves written come back as eleven records.
        Assert.Equal([(3, 7, 2), .. Enumerable.Range(0, 10).Select(column => (SpiderRules.Spider.StockIndex, column, 1))],
            TravelSolution.Read(level.solutionStringValue).Select(move => ((int)move.f, (int)move.o, (int)move.c)));
    }

    [Fact]
    public void A_level_begins_partly_solved_with_nothing_to_undo()
    {
        using var player = new Traveller().DealLevel();
        KDRTravelEventDealObjective level = player.Journeys.currentDealObjective!;
        SpiderBoard expected = SpiderBoard.Deal(SpiderRules.Spider, SpiderDeal.CreateOrder(level.dealNumber, 1, isSpiderette: false));
        // Check leaves the board as it was, so the same board can play the moves afterwards.
        List<SpiderMove> all = TravelSolution.Check(expected, TravelSolution.Read(level.solutionStringValue))!;
        // The game has made the first part of the solution already. Playing all but the remaining
        // moves on the expected board must therefore give the same cards.
        int left = player.MovesLeft().Count;
        foreach (SpiderMove move in all[..^left]) expected.Play(move);

        Assert.InRange(left, 1, all.Count - 20);
        Assert.Equal(expected.Fingerprint, SpiderBoard.Read(player.Logic.tableaus, player.Logic.stock).Fingerprint);
        Assert.Equal(expected.RunsCompleted, player.Logic.currentEmptyFoundationIdx);
        // The moves made for the player are neither counted nor open to undo.
        Assert.Equal(0, player.Logic.logicState.movesMade);
        Assert.Empty(player.Logic.logicState.moveDataStack);
        player.Wait(1);
        // Compares where each card is drawn with where its stack wants it, since moves made
        // without animation could leave the pictures behind. The unused cards are left out.
        Assert.All(player.Logic.playfield.allStacks.Where(stack => stack != player.Logic.playfield.unusedCards), stack =>
            Assert.All(stack.cards, card => Assert.Equal(stack.GetPositionForCard(card).Y, card.LocalPosition.Y, tolerance: 1f)));
    }

    [Fact]
    public void The_card_that_tells_a_levels_objective_counts_the_runs_that_are_done_already()
    {
        using var player = new Traveller().DealLevel();
        int runs = player.Logic.currentEmptyFoundationIdx;

        // At least one run must be complete already, or the text looked for next would be the very
        // "0/8" that must not appear.
        Assert.True(runs > 0 && player.UI.inGameHeader.IsObjectiveHeaderAnimationPlaying());
        Assert.True(player.Wait(1).IsShown($"{runs}/8"));
        Assert.False(player.IsShown("0/8"));
    }

    [Fact]
    public void Daily_goals_count_only_what_the_player_has_done_himself()
    {
        using var player = new Traveller().DealLevel(levelsWon: 6);
        List<SpiderMove> moves = player.MovesLeft();
        SpiderGameLogic game = player.Logic;
        // Runs and empty columns that the skipped part left behind are noted first, so they can be
        // taken off what the goals count.
        int givenRuns = game.currentEmptyFoundationIdx, mostColumns = 0;
        bool[] wereEmpty = Array.ConvertAll(game.tableaus, column => column.IsEmpty());
        // Maps each card to the one beneath it at the start, or to null at the bottom of a column.
        // A card with a different neighbour later has been moved by the player.
        Dictionary<KDRCard, KDRCard?> below = Pairs().ToDictionary();
        HashSet<KDRCard> moved = [];
        // A single face-up card is a chain of one, so the longest chain starts at 1 while the
        // other measures start at 0.
        Assert.Equal([0, 0, 0, 1, 0], Measures());

        // The winning move is left for later, because the table is then empty and only runs and
        // stock deals remain to be compared.
        foreach (SpiderMove move in moves.SkipLast(1))
        {
            player.Play([move]);
            // Cards are only ever added: one that returns to its old place still counts as moved.
            moved.UnionWith(Pairs().Where(pair => below.GetValueOrDefault(pair.Card) != pair.Below).Select(pair => pair.Card));
            int[] chains = [.. game.tableaus.SelectMany(Chains)];
            int emptied = game.tableaus.Index().Count(column => column.Item.IsEmpty() && !wereEmpty[column.Index]);
            mostColumns = Math.Max(mostColumns, emptied);
            Assert.Equal([emptied, chains.DefaultIfEmpty().Max(), chains.Where(length => length > 1).Sum()], Measures().Skip(2));
        }
        // Makes sure that the level empties a column at some point; otherwise the comparisons
        // above would only have matched zeros.
        Assert.InRange(mostColumns, 1, 10);
        player.Play(moves.TakeLast(1)).WaitUntil(() => !game.IsGameInProgress());
        Assert.Equal([SpiderRules.Spider.Foundations - givenRuns, moves.Count(move => move.IsDeal)], Measures().Take(2));

        IEnumerable<(KDRCard Card, KDRCard? Below)> Pairs() =>
            game.tableaus.SelectMany(column => column.cards.Select((card, place) => (card, place == 0 ? null : column.cards[place - 1])));

        IEnumerable<int> Chains(SpiderTableauCardStack column)
        {
            int length = 0;
            foreach ((int place, KDRCard card) in column.cards.Index().Where(one => one.Item.sideShown == KDRCard.Side.Front))
            {
                // A chain goes on only over a card the player has moved onto one a rank higher;
                // the suit does not matter. With 9, 8, 7 face up and only the 7 moved, the 8
                // starts anew and the chains are 1 and 2. A length above 0 means a card lies
                // beneath, so place - 1 is never negative.
                bool continues = length > 0 && moved.Contains(card) && column.cards[place - 1].rank == card.rank + 1;
                if (!continues && length > 0) yield return length;
                length = continues ? length + 1 : 1;
            }
            // Inside the loop a chain is returned when the next one starts, so the column's last
            // one is returned here.
            if (length > 0) yield return length;
        }

        IEnumerable<int> Measures()
        {
            // The order is fixed, since the assertions pick the measures by position. New objects
            // each time show that the values come from the game as it stands.
            KDRGoalStatInt[] stats =
            [
                new SpiderGoalStatRuns(), new SpiderGoalStatStockFlips(), new SpiderGoalClearXColumns(),
                new SpiderGoalStatLongestOrderedCardsInStack(), new SpiderGoalStatOrderXCardsOnPlayfield(),
            ];
            foreach (KDRGoalStatInt stat in stats) stat.Evaluate(game);
            return stats.Select(stat => stat.GetTotalTrackedValues());
        }
    }

    /// <summary>
    /// The faults are, in turn, a move on the table already cleared by the win, a column that does
    /// not exist, an empty entry, an undo with nothing before it, and text that is no list. All of
    /// the solution must be checked before the first card moves, or the late faults would leave it
    /// half played.
    /// </summary>
    [Theory]
    [InlineData("]", """,{"f":0,"o":1,"c":1,"u":"f"}]""")] // wrong only in its very last move
    [InlineData("]", """,{"f":77,"o":1,"c":1,"u":"f"}]""")]
    [InlineData("]", ",null]")]
    [InlineData("[", """[{"f":0,"o":1,"c":1,"u":"t"},""")]
    [InlineData("[", "")]
    public void A_solution_with_a_fault_anywhere_moves_no_card(string part, string instead)
    {
        using var player = new Traveller();
        KDRTravelEventDealObjective sound = player.Journeys.currentDealObjective!;
        var broken = new KDRTravelEventDealObjective(sound.dealNumber, sound.goalId, sound.solutionStringValue.Replace(part, instead));
        // Puts the broken level in place of the current one and fetches its goal before dealing,
        // so that DealLevel deals this one.
        player.Journeys.levels.currentDealObjective = broken;
        player.Journeys.levels.RetrieveBackingGoal(broken, updateStatValue: true);

        player.DealLevel();

        SpiderBoard untouched = SpiderBoard.Deal(SpiderRules.Spider, SpiderDeal.CreateOrder(sound.dealNumber, 1, isSpiderette: false));
        Assert.Equal(untouched.Fingerprint, SpiderBoard.Read(player.Logic.tableaus, player.Logic.stock).Fingerprint);
        // The level is still dealt, from its untouched start, and the fault is logged once.
        Assert.Contains("Failed to parse solution", Assert.Single(player.Program.Log.Errors));
    }

    /// <summary>
    /// The share is rounded first: 2.5 gives 2 and 3.5 gives 4. If the last skipped move is from
    /// the stock, skipping goes on to the next ordinary move: half of ten is 5, which falls on an
    /// S, so 8 are skipped. In "..SS" the moves run out at 4. A share that rounds to 0 skips
    /// nothing, even before an S.
    /// </summary>
    [Theory]
    [InlineData("..........", 25, 2)] // halves go to the even number
    [InlineData("..............", 25, 4)]
    [InlineData("....SSS...", 50, 8)]
    [InlineData("..SS", 75, 4)]
    [InlineData("S...", 10, 0)]
    public void The_skipped_share_never_ends_with_a_card_from_the_stock(string moves, float percentage, int skipped) =>
        Assert.Equal(skipped, TravelSolution.CountMovesToSkip([.. moves.Select(move => Move(move == 'S' ? SpiderRules.Spider.StockIndex : 0, 1))], percentage));

    /// <summary>
    /// The record with u = 't' takes away the move from 2 to 3 before it, and the one from column 2
    /// to itself is dropped without disturbing that pairing.
    /// </summary>
    [Fact]
    public void What_was_undone_is_no_part_of_a_solution() =>
        Assert.Equal([Move(0, 1), Move(4, 5)], TravelSolution.FilterMiniMoveData([Move(0, 1), Move(2, 3), Move(2, 2), Move(3, 2) with { u = 't' }, Move(4, 5)]));

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void Every_shipped_level_has_a_solution_that_wins(int suits)
    {
        using var player = new Traveller();
        // The lists are ordered by number of suits, so one suit is at index 0.
        List<KDRTravelEventDealObjective> levels = player.Journeys.travelEventObjectives[suits - 1].objectives;

        Assert.True(levels.DistinctBy(level => level.dealNumber).Count() >= 200);
        Assert.All(levels, level =>
        {
            SpiderBoard board = SpiderBoard.Deal(SpiderRules.Spider, SpiderDeal.CreateOrder(level.dealNumber, suits, isSpiderette: false));
            // A solution that fails the check gives null and so no moves, and the board is then
            // not won.
            foreach (SpiderMove move in TravelSolution.Check(board, TravelSolution.Read(new KDRTravelEventDealObjective(level).solutionStringValue)) ?? []) board.Play(move);
            Assert.True(board.IsWon);
            Assert.True(level.isSolutionStringCompressed); // only the copy is unpacked
        });
    }

    [Theory]
    [InlineData(BadgeRecolorMode.NoRecolor, false, false)]
    [InlineData(BadgeRecolorMode.RecolorLocked, true, false)]
    [InlineData(BadgeRecolorMode.RecolorUnlocked, false, true)]
    [InlineData(BadgeRecolorMode.RecolorBoth, true, true)]
    public void A_badge_is_tinted_as_its_look_says(BadgeRecolorMode mode, bool whenLocked, bool whenWon)
    {
        using var player = new Traveller();
        (Color tint, EventPicture frame) = (Color.Hex("#336699"), EventPicture.Of("parts/frame-3"));
        // There is a look for status 1 only; status 0, asked for below, must fall back on its
        // frame. The border stays white in all four modes.
        var looks = new KDRTravelEventsSagaMapBadgeNodeConfig { sagaMapBadgeConfigs = [new(badgeStatus: 1, frame) { badgeColor = tint, badgeRecolorMode = mode }] };

        var node = looks.Dress(new(EventThemes.Travel(1), badge: 1), status: 1);

        Assert.Equal((whenLocked, whenWon, Color.White), (node.badgeLockedColor == tint, node.badgeUnlockedColor == tint, node.borderColor));
        Assert.Same(frame, looks.GetBadgeBorderSpriteForStatus(0));
        Assert.NoErrors(player.Program.Log.Errors);
    }

    [Fact]
    public void A_journey_without_levels_is_completed_unless_its_definition_is_gone()
    {
        using var player = new Traveller();

        // With no levels to win, zero won is enough. If the definition cannot be found, the number
        // needed is unknown and the event does not count as completed.
        Assert.True(new KDRTravelEventInstance(new KDRTravelEventDefinition(EventThemes.Travel(1), () => 0)).IsEventCompleted());
        Assert.False(new KDRTravelEventInstance(getDefinitionById: _ => null).IsEventCompleted());
    }

    /// <summary>
    /// One card, not undone; a test turns it into an undo by setting u to 't'.
    /// </summary>
    private static KDRMiniMoveData Move(int from, int to) => new(from, to, 1, KDRMoveData.NormalType, 'f', "0.00");
}
