namespace Game.Tests.Spider;

/// <summary>Somebody drags, taps, undoes, asks for hints and resizes the window at random and at any moment.</summary>
public class RestlessPlayerTests
{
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
            game.Program.Stage.Random = new Random(seed);
            game.Settings.isReducedAnimationsEnabled = hasFewerAnimations;
            game.Deal(seed, suits, isSpiderette);
            for (int i = 1; i <= 300; i++)
            {
                Act(game, random);
                if (i % 30 != 0) continue;
                game.Program.Release().Play(4);
                CheckRest(game, $"seed {seed}, after {i} actions");
            }
            Assert.DoesNotContain(game.Program.Log.Errors, text => !text.Contains("csv asset"));
        }
    }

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

        void Interrupt(Action action)
        {
            Vector2 place = game.Grip(AnyCard());
            game.Program.Press(place.X, place.Y).Move(place.X + 50, place.Y + 50);
            action();
            game.Program.Move(place.X + 90, place.Y + 20).Release();
        }
    }

    private static void CheckRest(TableGame game, string when)
    {
        Assert.Equal(104, game.Playfield.allStacks.Sum(stack => stack.cards.Count));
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
                Assert.True(MathF.Abs(card.LocalEuler.Y - (card.sideShown == KDRCard.Side.Front ? 0 : 180)) < 0.1f, $"{what} shows the wrong side");
                if (stack is SpiderTableauCardStack) Assert.True(card.GetVisibility(), $"{what} is hidden");
            }
        }
    }
}
