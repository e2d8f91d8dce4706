/*
 * Random games are played here, and while one is in progress each action is followed by a check
 * that its 104 cards are all there and lie properly. The theory takes every combination from Kinds
 * and plays the seeds from 0 up to Games; a RandomPlayer repeats Act and closes with End. The
 * player keeps one MemoryFiles for its whole life, so Restart can throw the PlayedGame away and
 * build the next on what was saved. The player's choices come from one Random with the seed of the
 * deal, so the seed named in a failure leads back to the same choices.
 */
using Engine.Files;

namespace Game.Tests.Spider;

/// <summary>A player without a plan: any move, undo, deal, pause and restart that is possible, at any moment.
/// SPIDER_RANDOM_GAMES sets how many games of each kind are played.</summary>
public class RandomGameTests
{
    private const int ActionsInGame = 150;

    /// <summary>
    /// Without the variable, or when it isn't a number, three games of each kind are played; with 0
    /// the loop in the test doesn't run at all.
    /// </summary>
    private static readonly int Games = int.TryParse(Environment.GetEnvironmentVariable("SPIDER_RANDOM_GAMES"), out int games) ? games : 3;

    public static TheoryData<int, bool, bool> Kinds()
    {
        // Four numbers of suits, two layouts and two sets of rules make 4 * 2 * 2 = 16 kinds.
        var kinds = new TheoryData<int, bool, bool>();
        for (int suits = 1; suits <= 4; suits++)
            foreach (bool isSpiderette in new[] { false, true })
                foreach (bool isRestricted in new[] { false, true }) kinds.Add(suits, isSpiderette, isRestricted);
        return kinds;
    }

    [Theory, MemberData(nameof(Kinds))]
    public void No_card_is_ever_lost(int suits, bool isSpiderette, bool isRestricted)
    {
        for (int seed = 0; seed < Games; seed++)
        {
            var player = new RandomPlayer(seed, suits, isSpiderette, isRestricted);
            // A game that is won leaves the loop early, but End still runs and checks it.
            for (int i = 0; i < ActionsInGame && player.IsPlaying; i++) player.Act();
            player.End();
        }
    }

    private sealed class RandomPlayer
    {
        private readonly Random random;
        private readonly MemoryFiles files = PlayedGame.NewFiles();
        private readonly string dealtCards;
        private readonly string name;
        private PlayedGame game;

        public RandomPlayer(int seed, int suits, bool isSpiderette, bool isRestricted)
        {
            name = $"seed {seed}, {suits} suits, Spiderette {isSpiderette}, restricted {isRestricted}";
            random = new(seed);
            game = new(files);
            game.Settings.unrestrictedDealOption = game.Settings.unrestrictedUndoOption = !isRestricted;
            game.Deal(seed, suits, isSpiderette);
            // Deal has waited for the last card by now, so this text describes a table at rest and
            // can be compared in End.
            dealtCards = game.Cards();
        }

        public bool IsPlaying => game.Logic.IsGameInProgress();

        public void Act()
        {
            // The limits add up: 2 in 100 restart, 2 save, 4 lay out the cards, 12 undo and 5
            // deal. When no deal is possible, 20 to 24 fall through to Move like the remaining 75.
            switch (random.Next(100))
            {
                case < 2: Restart(); break;
                case < 4: game.Manager.SavePreferences(ignoreMinTimeBetweenSavesRule: true); break;
                case < 8: game.Logic.playfield.PositionAllCards(); break;
                case < 20: game.Logic.PerformUndo(); break;
                case < 25 when game.Logic.CanPerformMiniDeal() && !game.Logic.isPlayfieldLocked: game.Logic.PerformMiniDeal(); break;
                default: Move(); break;
            }
            // This waits 0, 0.2, 0.4 or 0.6 seconds, which is none to three frames, so the next
            // action often comes while cards are still moving.
            game.Wait(random.Next(4) * 0.2f, frame: 0.2f);
            if (IsPlaying) CheckCards();
        }

        /// <summary>With everything taken back, the cards lie as they were dealt.</summary>
        public void End()
        {
            // A complete run needs this time to leave its column, or the next check would still
            // find it there.
            game.Wait(2, frame: 0.2f);
            Assert.False(game.Logic.tableaus.Any(SpiderGameLogic.SpiderRunIsPossible), name); // complete runs don't stay
            if (IsPlaying && game.Settings.unrestrictedUndoOption)
            {
                while (game.Logic.CanPerformUndo()) game.Logic.PerformUndo();
                // Undoing may stop before the first move; the table is compared with the deal only
                // when no move is left on the stack.
                if (game.Logic.playerLogicState.moveDataStack.Count == 0) Assert.True(dealtCards == game.Cards(), name);
            }
            Assert.True(!game.Errors.Any(), $"{name}: {string.Join("\n", game.Errors)}");
            game.Dispose();
        }

        private void Move()
        {
            if (game.Logic.isPlayfieldLocked) return;
            SpiderBoard board = SpiderBoard.Read(game.Logic.tableaus, game.Logic.stock);
            // Collects every legal move: for each pair of columns, one card up to the whole run at
            // the end of the first.
            var moves = new List<SpiderMove>();
            for (int from = 0; from < board.Columns; from++)
                for (int to = 0; to < board.Columns; to++)
                    for (int cards = 1; cards <= SpiderHintSearch.RunLength(board.Column(from)); cards++)
                        if (board.CanMove(new(from, to, cards))) moves.Add(new(from, to, cards));
            if (moves.Count == 0) return;
            // Three times in four (1, 2 or 3 out of 0 to 3) the first hint is followed; otherwise,
            // or when there is no hint, any legal move is drawn.
            KDRMoveData? useful = random.Next(4) > 0 ? game.Logic.hintManager.GetUsefulMovesList().FirstOrDefault() : null;
            SpiderMove move = useful is null ? moves[random.Next(moves.Count)] : new(useful.fromStackIdx, useful.toStackIdx, useful.numCards);
            game.Logic.Make(move);
        }

        private void Restart()
        {
            // Half of the restarts wait until the cards lie still. Only these compare the game
            // before and after, since the others may interrupt a move halfway.
            bool isAtRest = random.Next(2) == 0;
            if (isAtRest) game.Wait(2, frame: 0.2f);
            (string cards, int score, int moves, int undos) before = Describe();
            bool wasPlaying = IsPlaying;
            // The errors belong to the program that is about to go, so they are read before it is
            // disposed.
            Assert.True(!game.Errors.Any(), $"{name}: {string.Join("\n", game.Errors)}");
            game.Dispose();
            game = new(files);
            if (isAtRest && wasPlaying) Assert.True(before == Describe(), $"{name}:\n{before}\n{Describe()}");
        }

        /// <summary>
        /// Tuples compare by value, so one == in Restart covers cards, score, moves and undo steps.
        /// </summary>
        private (string, int, int, int) Describe() => (game.Cards(), game.Logic.CalculateGameScore(),
            game.Logic.playerLogicState.movesMade, game.Logic.playerLogicState.moveDataStack.Count);

        private void CheckCards()
        {
            KDRCardStack[] stacks = game.Logic.playfield.allStacks;
            Assert.True(stacks.Sum(stack => stack.cards.Count) == 104, name);
            // The count alone would miss a card that is lost while another is listed twice.
            Assert.True(stacks.SelectMany(stack => stack.cards).Distinct().Count() == 104, name);
            Assert.True(stacks.All(stack => stack.cards.All(card => card.myStack == stack)), name);
            // An empty column passes, because a null top card doesn't match the pattern.
            Assert.True(game.Logic.tableaus.All(column => column.GetTopCard() is not { sideShown: KDRCard.Side.Back }), name);
            Assert.True(game.Logic.stock.cards.All(card => card.sideShown == KDRCard.Side.Back), name);
        }
    }
}
