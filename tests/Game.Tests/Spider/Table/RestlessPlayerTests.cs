/*
 * Plays Spider with seeded random input and checks that no card is left out of place. The first
 * test mixes taps, drags, undos, hints, resizes and replays through Act, and lets CheckRest
 * compare resting cards with what their stacks ask for. The second starts from a known game, fires
 * short bursts through ActQuickly and compares the table with a fresh layout by PositionAllCards.
 * Player and stage each get their own seeded generator, so the seed in a failure message names the
 * run to repeat.
 */
namespace Game.Tests.Spider;

/// <summary>Somebody drags, taps, undoes, asks for hints and resizes the window at random and at any moment.</summary>
public class RestlessPlayerTests
{
    /// <summary>
    /// Width and height are drawn separately when a test resizes, so mixed pairs such as 1280 by
    /// 1000 come up as well.
    /// </summary>
    private static readonly (int Width, int Height)[] Sizes = [(1280, 800), (700, 1000), (801, 600)];

    [Theory]
    [InlineData(1, false, false)]
    [InlineData(1, true, false)]
    [InlineData(2, false, true)]
    [InlineData(4, true, true)]
    public void Afterwards_every_card_rests_where_it_belongs(int suits, bool isSpiderette, bool hasFewerAnimations)
    {
        for (int seed = 0; seed < 2; seed++)
        {
            var random = new Random(seed);
            using var game = new TableGame();
            // The stage has its own generator, so the number of draws the game makes does not
            // shift the player's sequence of actions.
            game.Program.Stage.Random = new Random(seed);
            game.Settings.isReducedAnimationsEnabled = hasFewerAnimations;
            game.Deal(seed, suits, isSpiderette);
            for (int i = 1; i <= 300; i++)
            {
                Act(game, random);
                // Ten checks fall on 300 actions. In between, new actions run into animations that
                // have not ended, which is the point of the test.
                if (i % 30 != 0) continue;
                game.Program.Release().Play(4);
                CheckRest(game, $"seed {seed}, after {i} actions");
            }
            Assert.DoesNotContain(game.Program.Log.Errors, text => !text.Contains("csv asset"));
        }
    }

    [Theory]
    [InlineData(1280, 800)]
    [InlineData(700, 1000)]
    [InlineData(801, 600)]
    public void After_a_burst_of_quick_actions_the_table_lies_as_if_it_were_laid_out_anew(int width, int height)
    {
        for (int seed = 0; seed < 12; seed++)
        {
            // Adding the width gives each window size different actions for the same seed.
            var random = new Random(width + seed);
            using var game = new TableGame(width, height);
            game.Program.Stage.Random = new Random(seed);
            BeginInTheMiddle(game, random);
            for (int burst = 1; burst <= 15 && game.Logic.IsGameInProgress(); burst++)
            {
                // Two to five actions, since the upper bound is exclusive, each followed by a
                // pause of 0 to 0.21 seconds.
                for (int i = random.Next(2, 6); i > 0; i--)
                {
                    ActQuickly(game, random);
                    game.Program.Play(random.Next(4) * 0.07f);
                }
                game.Program.Press(Key.Escape); // after so many undos, a box tells that the button can be held
                // Sixty frames of 0.05 seconds give the cards three seconds to come to rest.
                for (int i = 0; i < 60; i++) game.Program.RunFrame(0.05f);

                // The description must be taken before PositionAllCards, which moves the cards to
                // the places they are compared with. Except then keeps only the lines that the
                // fresh layout does not confirm.
                string[] found = DescribeCards(game);
                game.Playfield.PositionAllCards();
                string wrong = string.Join("\n", found.Except(DescribeCards(game)));
                Assert.True(wrong.Length == 0, $"seed {seed}, burst {burst}:\n{wrong}");
            }
        }
    }

    /// <summary>Some moves before the end of a known game, with its long columns pressed together.</summary>
    private static void BeginInTheMiddle(TableGame game, Random random)
    {
        game.Deal(KnownGame.Seed);
        foreach (SpiderMove move in KnownGame.Moves[..random.Next(20, 95)])
        {
            // Moves are made in the logic and laid out at once, so no frames have to be played for
            // up to 94 of them.
            game.Logic.Make(move);
            game.Playfield.PositionAllCards();
        }
        foreach (SpiderTableauCardStack column in game.Logic.tableaus) column.SetManualScrunch(true);
        game.Playfield.PositionAllCards();
    }

    /// <summary>
    /// Of twenty equal draws six tap, six drag, and 12 taps the stock. With an empty stock, 12
    /// falls through to the undo of 13 and 14. A draw of 18 starts a replay only one time in five;
    /// otherwise it does nothing, like 19.
    /// </summary>
    private static void Act(TableGame game, Random random)
    {
        switch (random.Next(20))
        {
            case < 6: game.Tap(AnyCard()); break;
            case < 12: game.Drag(AnyCard(), new(random.Next(-600, 600), random.Next(-200, 700))); break;
            case 12 when game.Logic.stock.GetTopCard() is { } top: game.Tap(top); break;
            case < 15: game.Logic.PerformUndo(); break;
            case 15: game.Logic.PerformHints(); break;
            case 16: Interrupt(() => game.Program.Resize(Sizes[random.Next(3)].Width, Sizes[random.Next(3)].Height)); break;
            case 17: Interrupt(game.Logic.PerformUndo); break;
            case 18 when random.Next(5) == 0: Interrupt(() => game.Logic.DealReplay()); break;
        }
        game.Program.Play(random.Next(3) * 0.1f);

        KDRCard AnyCard() => game.Playfield.deck.myCards[random.Next(game.Playfield.deck.myCards.Count)];

        // Performs the action in the middle of a drag: the card is gripped and moved about 71
        // pixels first, and the pointer moves on and lets go only afterwards.
        void Interrupt(Action action)
        {
            Vector2 place = game.Grip(AnyCard());
            game.Program.Press(place.X, place.Y).Move(place.X + 50, place.Y + 50);
            action();
            game.Program.Move(place.X + 90, place.Y + 20).Release();
        }
    }

    /// <summary>Mostly in the longest column, whose cards move together and apart.</summary>
    private static void ActQuickly(TableGame game, Random random)
    {
        SpiderTableauCardStack[] columns = game.Logic.tableaus;
        SpiderTableauCardStack column = random.Next(3) > 0 ? columns.MaxBy(column => column.cards.Count)! : columns[random.Next(columns.Length)];
        KDRCard[] open = [.. column.cards.Where(card => card.sideShown == KDRCard.Side.Front)];
        switch (random.Next(20))
        {
            // First with CanRemove takes the uppermost card that can move, so the whole run goes
            // along. It throws if a column with open cards has none to remove. Without open cards,
            // draws below 14 end in the undo at the bottom.
            case < 4 when open.Length > 0: game.Tap(open.First(column.CanRemove)); break;
            case < 8 when open.Length > 0: game.Drag(open.First(column.CanRemove), new(random.Next(-300, 300), random.Next(-100, 300))); break;
            case < 14 when open.Length > 0: game.Tap(open[random.Next(open.Length)]); break;
            case 14 when game.Logic.stock.GetTopCard() is { } top: game.Tap(top); break;
            case 15: game.Program.Resize(Sizes[random.Next(3)].Width, Sizes[random.Next(3)].Height); break;
            default:
                game.Logic.StartHoldUndoBehavior();
                game.Logic.PerformUndo();
                // One undo in four is held for up to a second; the others are let go at once.
                game.Program.Play(random.Next(4) == 0 ? random.NextSingle() : 0);
                game.Logic.StopHoldUndoBehavior();
                break;
        }
    }

    /// <summary>
    /// Positions are rounded to tenths and turns to whole degrees, so that tiny remainders of an
    /// animation seldom count as a difference.
    /// </summary>
    private static string[] DescribeCards(TableGame game) => [.. game.Playfield.allStacks
        .Where(stack => stack != game.Playfield.unusedCards)
        .SelectMany(stack => stack.cards.Select(card =>
            $"{card} in {stack.Name} at {card.LocalPosition:0.0}, {card.sideShown}, turned by {card.LocalEuler.Y:0}, {(card.Shown ? "seen" : "hidden")}"))];

    private static void CheckRest(TableGame game, string when)
    {
        Assert.Equal(104, game.Playfield.allStacks.Sum(stack => stack.cards.Count));
        // Both games use a deck of 104 cards. Spiderette plays with 52 and parks the other 52 in
        // unusedCards, whose places are not checked below.
        Assert.Equal(game.Logic.currDeal!.isSpiderette ? 52 : 0, game.Playfield.unusedCards.cards.Count);
        foreach (KDRCardStack stack in game.Playfield.allStacks.Where(stack => stack != game.Playfield.unusedCards))
        {
            for (int i = 0; i < stack.cards.Count; i++)
            {
                KDRCard card = stack.cards[i];
                string what = $"{when}: {card} in {stack.Name}";
                Assert.True(Vector3.Distance(card.LocalPosition, stack.GetPositionForCardIndex(i)) < 0.01f,
                    $"{what} lies at {card.LocalPosition}, not {stack.GetPositionForCardIndex(i)}");
                Assert.True(Vector3.Distance(card.LocalScale, card.GetNormalScale()) < 0.01f, $"{what} is as large as {card.LocalScale}");
                // A card lying face down is turned by 180 degrees about the Y axis, an open one by
                // 0.
                Assert.True(MathF.Abs(card.LocalEuler.Y - (card.sideShown == KDRCard.Side.Front ? 0 : 180)) < 0.1f, $"{what} shows the wrong side");
                if (stack is SpiderTableauCardStack) Assert.True(card.GetVisibility(), $"{what} is hidden");
            }
        }
    }
}
