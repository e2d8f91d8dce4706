/*
 * Checks where cards and stacks lie for many window sizes, both games and either hand. Most tests
 * deal a TableGame, change the window, a setting or the length of a column, and then measure
 * stacks and card rectangles. The shared Check walks over the stacks that hold cards and compares
 * them with the window, the header, the toolbar and each other. It needs cards at rest, so callers
 * play some seconds after each move or row.
 */
namespace Game.Tests.Spider;

public class TableLayoutTests
{
    [Theory]
    [InlineData(560, 16, 40, 40)]
    [InlineData(450, 10, 40, 40)]
    [InlineData(420, 8, 35, 40)]
    [InlineData(340, 8, 28, 31.33f)]
    [InlineData(300, 8, 23.8f, 27.47f)]
    [InlineData(240, 8, 20.6f, 19.6f)]
    [InlineData(150, 8, 11, 11)]
    public void What_matters_least_in_a_long_column_moves_together_first(float height, float faceDown, float loose, float run)
    {
        // The column has 5 + 4 + 6 = 15 steps and takes 5*16 + 4*40 + 6*40 = 480 at full spacing,
        // so 560 changes nothing. Face-down steps give way first, down to 8, then the loose ones
        // down to 28, then the run. At 420 this makes 5*8 + 4*35 + 6*40 = 420. At 300 and less
        // both kinds of open steps shrink below 28.
        ColumnSpacing spacing = ColumnSpacing.GetGroupOffsets(
            faceDownStep: 16, faceUpStep: 40, readableStep: 28, faceDown: 5, ungrouped: 4, grouped: 6, height);
        Assert.Equal(faceDown, spacing.FaceDown, 0.01f);
        Assert.Equal(loose, spacing.Ungrouped, 0.01f);
        Assert.Equal(run, spacing.Grouped, 0.01f);
        Assert.True(spacing.OffsetOf(15, 5, 4) <= height + 0.01f);
    }

    /// <summary>
    /// Crosses seven window sizes with both games and each value of KDRHandedness, so a value added
    /// to that enum is tested without a change here.
    /// </summary>
    public static TheoryData<int, int, bool, KDRHandedness> Tables
    {
        get
        {
            var all = new TheoryData<int, int, bool, KDRHandedness>();
            foreach ((int width, int height) in new[] { (1280, 800), (1920, 1080), (1024, 1366), (801, 600), (480, 901), (3440, 1440), (1000, 1000) })
                foreach (bool isSpiderette in new[] { false, true })
                    foreach (KDRHandedness hand in Enum.GetValues<KDRHandedness>()) all.Add(width, height, isSpiderette, hand);
            return all;
        }
    }

    [Theory]
    [MemberData(nameof(Tables))]
    public void Nothing_is_cut_or_lies_under_header_toolbar_or_another_stack(int width, int height, bool isSpiderette, KDRHandedness hand)
    {
        using var game = new TableGame(width, height);
        game.Settings.handedness.value = hand;
        game.Deal(isSpiderette: isSpiderette);
        // The layout is checked before each row and once more after the last, when the columns are
        // longest and the stock is gone.
        while (!game.Logic.stock.IsEmpty())
        {
            Check(game);
            game.Logic.PerformMiniDeal();
            game.Program.Play(2);
        }
        Check(game);
    }

    [Theory]
    [InlineData(KDRHandedness.Right)]
    [InlineData(KDRHandedness.Left)]
    public void On_phones_the_columns_may_stand_in_two_rows(KDRHandedness hand)
    {
        using var game = new TableGame(480, 900, isTablet: false);
        game.Settings.handedness.value = hand;
        // The usual width has to be measured before the option is switched on. The second Deal
        // then lays the table out with two rows.
        float usualWidth = game.Deal().Playfield.GetCurrentCardRect().Width;
        game.Settings.doubleTableauRowEnabled = true;
        game.Deal();
        Assert.True(game.Playfield.GetCurrentCardRect().Width > usualWidth * 1.4f);
        // Y grows upwards on the table, so the sixth column standing lower than the fifth means
        // that the second row begins there.
        Assert.True(game.Logic.tableaus[5].LocalPosition.Y < game.Logic.tableaus[4].LocalPosition.Y);
        // The stock of 50 cards lasts for five rows of ten.
        for (int i = 0; i < 5; i++)
        {
            Check(game);
            game.Logic.PerformMiniDeal();
            game.Program.Play(2);
        }
        Check(game);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void In_a_very_wide_window_the_stock_stays_near_the_columns(bool isSpiderette)
    {
        using var game = new TableGame(3440, 1400);
        SpiderGameLogic logic = game.Deal(isSpiderette: isSpiderette).Logic;
        float cardWidth = game.Playfield.GetCurrentCardRect().Width;
        // The gap is measured in card widths between the positions of the stock and the last
        // column, so the limits hold whatever size the cards get in this window.
        Assert.InRange((logic.stock.LocalPosition.X - logic.tableaus[^1].LocalPosition.X) / cardWidth, 1.2f, 3);
        Assert.Equal(logic.stock.LocalPosition.X + cardWidth / 2, game.Playfield.GetUIButtonPlayfieldPosition().X, tolerance: 2);
    }

    [Fact]
    public void A_top_card_that_was_left_face_down_is_turned_when_the_table_is_laid_out()
    {
        using var game = new TableGame();
        KDRCard top = game.Deal().Logic.tableaus[0].GetTopCard()!;
        // Turning the card without animation leaves a state in which the column could not be
        // played on. Only the layout that follows can turn it back, and CanRemove shows that it
        // did.
        top.FlipToSide(KDRCard.Side.Back, animate: false);
        game.Playfield.PositionAllCards();
        Assert.True(game.Logic.tableaus[0].CanRemove(top));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Only_in_Spiderette_hearts_stand_for_the_diamonds_of_a_deal_with_two_suits(bool isSpiderette)
    {
        using var game = new TableGame();
        SpiderDeal deal = SpiderDeal.CreateRandomDealWithNumSuits(seed: 8, numSuits: 2, isSpiderette ? SpiderRules.SPIDERETTE_LAYOUT_ID : SpiderRules.SPIDER_LAYOUT_ID);
        // Turns a deal of two suits into one that names diamonds where hearts stood. Ranks and
        // order stay the same.
        for (int i = 0; i < deal.cardOrderList.Count; i++)
            if (deal.cardOrderList[i].suit == KDRCard.Suit.Hearts) deal.cardOrderList[i] = new(deal.cardOrderList[i].rank, KDRCard.Suit.Diamonds);
        game.Logic.DealGame(deal, isReplay: false);
        game.Program.Play(3);
        // In Spiderette the deal is taken as it is. In Spider the current deal must be another one
        // than the deal handed in.
        Assert.Equal(isSpiderette, game.Logic.currDeal == deal);
        // Taking the deal is not enough: each card of the deck must also have found a stack.
        if (isSpiderette) Assert.All(game.Playfield.deck.myCards, card => Assert.NotNull(card.myStack));
    }

    [Fact]
    public void Long_columns_and_all_foundations_have_room()
    {
        using var game = new TableGame(1920, 1080);
        game.Deal(KnownGame.Seed);
        foreach (SpiderMove move in KnownGame.Moves[..^2])
        {
            game.DragMove(move).Program.Play(2);
            Check(game);
        }
        // The index counts from zero, so 7 means that seven foundations are filled and the eighth
        // is next.
        Assert.Equal(7, game.Logic.currentEmptyFoundationIdx);
    }

    [Theory]
    [InlineData(1, 25, 0.19f, 0.19f)]
    [InlineData(3, 23, 0.21f, 0.24f)] // large print
    [InlineData(5, 25, 0.19f, 0.19f)]
    public void Every_rank_can_be_read_in_a_column_that_is_very_long_or_pressed_together(int face, int cards, float leastShare, float shareWithRoom)
    {
        using var game = new TableGame();
        SpiderTableauCardStack column = game.Deal(suits: 4).Logic.tableaus[0];
        game.Logic.ChangeCardVisuals(game.Logic.playCustomizationOptions.GetCardFaceForId(face)!, game.Logic.currentCardBack);
        // Cards are only added, so the lengths must rise: first 15, where there is more room, then
        // the full number. Shares are parts of the card scale, and the large print needs more of
        // it.
        foreach ((int length, float share) in new[] { (15, shareWithRoom), (cards, leastShare) })
        {
            while (column.cards.Count < length) KDRCardStack.TransferTopCardAlways(game.Logic.stock, column)!.FlipToSide(KDRCard.Side.Front, animate: false);
            game.Playfield.PositionAllCards();
            CheckShares(share);
            // Presses the column together for a second look at the same limit, then lets it loose
            // again so that the next length starts as usual.
            column.ToggleManualScrunch();
            CheckShares(share);
            column.ToggleManualScrunch();
        }

        void CheckShares(float least)
        {
            // Only steps between two open cards count. With five cards face down among 15,
            // firstFaceUp is 5 and the range runs from 6 to 14, nine steps.
            int firstFaceUp = column.cards.FindIndex(card => card.sideShown == KDRCard.Side.Front);
            Assert.All(Enumerable.Range(firstFaceUp + 1, column.cards.Count - firstFaceUp - 1), i => Assert.True(
                column.GetYOffsetForCardIndex(i) - column.GetYOffsetForCardIndex(i - 1) >= least * game.Playfield.GetCardScale()));
            Assert.True(column.GetYOffsetForCardIndex(column.cards.Count - 1) <= game.Playfield.GetHeightForCardSteps(column) + game.Playfield.GetCardScale() / 2);
        }
    }

    [Theory]
    [InlineData(450, 800, 0.42f)]
    [InlineData(768, 1024, 0.42f)]
    [InlineData(900, 1000, 0.32f)]
    [InlineData(1000, 1001, 0.28f)]
    public void In_an_upright_window_the_columns_use_its_height_and_no_move_changes_their_distances(int width, int height, float expected)
    {
        using var game = new TableGame(width, height);
        SpiderTableauCardStack column = game.Deal(suits: 4).Logic.tableaus[0];
        float share = column.cardFaceUpYOffset / game.Playfield.GetCardScale();
        Assert.Equal(expected, share, tolerance: 0.02f);
        while (column.cards.Count < 15) KDRCardStack.TransferTopCardAlways(game.Logic.stock, column)!.FlipToSide(KDRCard.Side.Front, animate: false);
        game.Playfield.PositionAllCards();
        // Exact equality is meant: growing to 15 cards must not change the spacing at all.
        Assert.Equal(share, column.cardFaceUpYOffset / game.Playfield.GetCardScale());
        // The almost square window is left out, as its smaller spacing is not promised to hold for
        // 15 cards in full.
        if (expected > 0.28f) Assert.Equal(column.cardFaceUpYOffset, column.GetYOffsetForCardIndex(14) - column.GetYOffsetForCardIndex(13));
    }

    [Fact]
    public void When_the_window_turns_long_columns_fit_above_the_toolbar_at_once()
    {
        using var game = new TableGame();
        SpiderTableauCardStack column = game.Deal(suits: 4).Logic.tableaus[0];
        while (column.cards.Count < 25) KDRCardStack.TransferTopCardAlways(game.Logic.stock, column)!.FlipToSide(KDRCard.Side.Front, animate: false);
        foreach ((int width, int height) in new[] { (800, 1000), (1280, 800) })
        {
            game.Program.Resize(width, height);
            // Read straight after the resize, with no time played, so the resize itself must have
            // put the cards where a fresh layout puts them.
            Vector3[] found = [.. column.cards.Select(card => card.LocalPosition)];
            game.Playfield.PositionAllCards();
            Assert.Equal(column.cards.Select(card => card.LocalPosition), found);
        }
    }

    /// <summary>
    /// Works in table coordinates, whose origin is the middle of the window and whose Y grows
    /// upwards. Header and toolbar sizes come in units of which the shorter window side has 2048,
    /// so a window of 1280 by 800 has about 0.39 pixels per unit.
    /// </summary>
    private static void Check(TableGame game)
    {
        Vector2 window = game.Program.Window.Size;
        float pixelsPerUnit = Math.Min(window.X, window.Y) / 2048, top = window.Y / 2 - TableEdges.Current.HeaderHeight * pixelsPerUnit;
        float toolbarTop = -window.Y / 2 + TableEdges.Current.ToolbarHeight * pixelsPerUnit;
        float toolbarSide = TableEdges.Current.ToolbarWidth * pixelsPerUnit / 2;
        List<(KDRCardStack Stack, Rect Area)> areas = [];
        foreach (KDRCardStack stack in game.Playfield.allStacks.Where(stack => stack != game.Playfield.unusedCards && !stack.IsEmpty()))
        {
            Rect area = stack.cards[0].GetHitRect();
            foreach (KDRCard card in stack.cards)
            {
                Rect own = card.GetHitRect();
                KDRUtil.ExpandRectToContainRect(ref area, own);
                // The width is rounded before the corner is found. A picture 81 pixels wide must
                // therefore have its centre on a half pixel to begin on a whole one.
                Vector2 picture = new(MathF.Round(own.Width), own.Height), corner = own.Centre - picture / 2; // the table's middle lies between two pixels
                Assert.True(corner.X % 1 == 0 && corner.Y % 1 == 0, $"{card} lies between pixels, at {corner}");
            }
            Assert.True(area.Left >= -window.X / 2 && area.Right <= window.X / 2 && area.Top < top && area.Bottom > -window.Y / 2, $"{area} of {stack.Name} is cut");
            // The toolbar is centred on X = 0. A stack may reach below its upper edge as long as
            // it stays to the left or right of it.
            Assert.False(area.Bottom < toolbarTop && area.Left < toolbarSide && area.Right > -toolbarSide, $"{stack.Name} lies under the toolbar");
            areas.Add((stack, area));
        }
        // Foundations may overlap each other, but no other pair of stacks may.
        foreach ((KDRCardStack stack, Rect area) in areas)
            foreach ((KDRCardStack other, Rect otherArea) in areas)
                Assert.False(stack != other && !(stack is SpiderFoundationCardStack && other is SpiderFoundationCardStack) && area.Overlaps(otherArea),
                    $"{stack.Name} lies on {other.Name}");
    }
}
