/*
 * Checks how presses, drags, clicks and cancelled pointers become card moves, and when they must
 * not. Each test deals a table, finds a card's place in the window with Grip and sends input
 * through the headless program, mostly with seed 8, whose columns the tests know: the queen on
 * column 4 fits the king on column 3. KDRTouchInputManager.instance tells which cards are held
 * while the button is down, and the stacks show what came of it after release. Time passes only
 * when a test plays it, so cards can be caught in flight.
 */
using Game.Screens;
using Game.UI;

namespace Game.Tests.Spider;

public class TouchTests
{
    /// <summary>
    /// At 160 dots per inch the border lies between 14 and 15 pixels. The button is still down when
    /// the question is asked, because a release would end the drag.
    /// </summary>
    [Theory]
    [InlineData(14, false)]
    [InlineData(15, true)]
    public void A_press_becomes_a_drag_when_it_has_gone_far_enough(int pixels, bool isDrag)
    {
        using var game = new TableGame(dotsPerInch: 160);
        KDRCard card = game.Deal().Logic.tableaus[5].GetTopCard()!;
        Vector2 start = game.Grip(card);
        game.Program.Press(start.X, start.Y).Move(start.X, start.Y + pixels);
        Assert.Equal(isDrag, KDRTouchInputManager.instance!.IsDraggingCardGroup());
    }

    [Theory]
    [InlineData(1280, 800)]
    [InlineData(600, 900)]
    public void The_untouchable_areas_hold_the_header_and_the_toolbar_but_no_column(int width, int height)
    {
        using var game = new TableGame();
        game.Deal().Program.Resize(width, height);
        // Canvas units per window pixel. The header and toolbar areas are given in canvas units,
        // so each screen point is scaled before it is compared.
        Vector2 units = ScreenFit.CanvasSize / new Vector2(width, height);
        Rect header = KDRTouchInputManager.instance!.GetUntouchableHeaderRect(), footer = KDRTouchInputManager.instance.GetUntouchableFooterRect();
        Vector2 card = game.Program.Stage.WorldToScreen(game.Logic.tableaus[5].GetTopCard()!.WorldPosition) * units;

        Assert.True(header.Contains(game.Program.Stage.Root.Find<Game.Screens.KDRHeaderElements>()!.parentScore.ScreenBox.Centre * units));
        Assert.True(footer.Contains(game.Program.FindShown("Hint")!.ScreenBox.Centre * units));
        Assert.False(header.Contains(card) || footer.Contains(card));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_message_over_the_end_of_a_column_leaves_a_press_to_the_card(bool isHint)
    {
        using var game = new TableGame();
        KDRCard card = game.Deal().Logic.tableaus[5].GetTopCard()!;
        Vector2 place = game.Grip(card);
        // Puts the middle of the message on the pressed point. Window points count from the top
        // and the canvas from the bottom: a press at 300 of 800 pixels is 500/800 of the canvas
        // height, less half the height of the message.
        float height = (800 - place.Y) * ScreenFit.CanvasSize.Y / 800 - Metrics.ToastHeight / 2;
        const string text = "A line that is wide enough for some columns";
        if (isHint)
        {
            SpiderUIManager.gameInstance.hintBanner.ShowBannerWithText(text, fadeInTime: 0, showTime: 9, fadeOutTime: 0);
            SpiderUIManager.gameInstance.hintBanner.SetCanvasPosition(new(0, height));
        }
        else KDRUIManager.instance!.EnqueueToast(KDRToastManager.ToastType.DealInfo, new(text) { landscapeYPosition = height });
        game.Program.Play(1).Press(place.X, place.Y);
        // Makes sure that the message really covers the pointer. Otherwise the next line would
        // prove nothing.
        Assert.True(KDRUIManager.instance!.IsMessageAt(game.Program.Stage.Pointer.Position));
        Assert.True(KDRTouchInputManager.instance!.IsTouchingCard(card));
    }

    [Fact]
    public void Dragged_cards_follow_the_pointer_and_fly_back_when_nobody_takes_them()
    {
        using var game = new TableGame();
        KDRCard card = game.Deal().Logic.tableaus[5].GetTopCard()!;
        Vector3 home = card.LocalPosition;
        Vector2 start = game.Grip(card);
        game.Program.Press(start.X, start.Y).Move(start.X + 60, start.Y + 200).Move(start.X + 100, start.Y + 300);
        // The window counts Y downwards and the table upwards, so 300 pixels down make the card's
        // Y smaller by 300.
        Assert.Equal(new(home.X + 100, home.Y - 300), new Vector2(card.LocalPosition.X, card.LocalPosition.Y));
        Assert.True(card.LocalPosition.Z < 5);

        game.Program.Release();
        // The card must fly back rather than jump, so right after the release it is still on its
        // way.
        Assert.True(card.IsMoving());
        game.Program.Play(0.5f);
        Assert.Equal(home, card.LocalPosition);
        Assert.Equal(0, game.Logic.playerLogicState.movesMade);
    }

    [Fact]
    public void A_card_that_a_row_covers_while_it_flies_back_is_darkened_like_all_others()
    {
        using var game = new TableGame();
        KDRCard card = game.Deal(suits: 4).Logic.tableaus[0].GetTopCard()!;
        // No time is played between the drop and the new row, so the covering card is dealt while
        // this one is still flying home.
        game.Drag(card, new(0, 300)).Logic.PerformMiniDeal();
        game.Program.Play(2);
        Assert.Equal(Color.Hex("#D2D2D2"), card.GetLeftVertexColor());
    }

    [Fact]
    public void A_quick_throw_that_ends_within_one_frame_is_a_drag_too()
    {
        using var game = new TableGame();
        KDRCard queen = game.Deal().Logic.tableaus[4].GetTopCard()!;
        Vector2 start = game.Grip(queen), goal = game.Grip(game.Logic.tableaus[3].GetTopCard()!);
        game.Program.Press(start.X, start.Y);
        // Events sent straight to the window count Y from its lower edge, while Press and Move
        // take it from the top. In a window 800 high, 300 becomes 500.
        Vector2 pointer = new(goal.X, game.Program.Window.Size.Y - goal.Y);
        // Both events wait for the same RunFrame, so the game sees the movement and the release
        // together.
        game.Program.Window.Send(new(InputKind.PointerMove) { Position = pointer });
        game.Program.Window.Send(new(InputKind.PointerUp) { Position = pointer });
        game.Program.RunFrame();
        Assert.Equal(queen, game.Logic.tableaus[3].GetTopCard()); // a tap would have sent it to the other king
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_click_or_a_drop_counts_where_the_button_went_up_although_the_pointer_moves_on(bool isDrag)
    {
        using var game = new TableGame();
        KDRCard queen = game.Deal().Logic.tableaus[4].GetTopCard()!;
        Vector2 start = game.Grip(queen), end = isDrag ? game.Grip(game.Logic.tableaus[3].GetTopCard()!) : start;
        game.Program.Press(start.X, start.Y).Move(end.X, end.Y);

        // The stage already gives the pointer counted from the bottom, so this position goes back
        // into the window without being turned over.
        Vector2 released = game.Program.Stage.Pointer.Position, further = released + new Vector2(0, -300);
        game.Program.Window.Send(new(InputKind.PointerUp) { Position = released });
        game.Program.Window.Send(new(InputKind.PointerMove) { Position = further });
        game.Program.RunFrame().RunFrame();
        // Dropped or clicked, the queen must have left her column. That the pointer ends 300
        // pixels lower must not change where the release counted.
        Assert.NotSame(game.Logic.tableaus[4], queen.myStack);
        Assert.Equal(further, game.Program.Stage.Pointer.Position);
    }

    [Theory]
    [InlineData(-0.05f, 1)] // just below the column
    [InlineData(-0.12f, 0)]
    [InlineData(1.02f, 2)] // on the card under it, although near enough to the top one
    public void A_press_just_beside_a_card_counts_for_it_unless_it_is_on_another_one(float shareOfHeight, int cards)
    {
        using var game = new TableGame();
        SpiderTableauCardStack column = game.Deal().Logic.tableaus[4];
        Rect top = column.GetTopCard()!.GetHitRect();
        // The share is measured upwards from the card's lower edge. For a card 100 high, -0.05 is
        // 5 below it and still counts, -0.12 is 12 below and does not, and 1.02 is 2 above its
        // upper edge, on the card it partly covers. That one is taken together with the top card,
        // hence 2.
        Vector2 place = game.ToWindow(new(top.Centre.X, top.Bottom + top.Height * shareOfHeight));
        game.Program.Press(place.X, place.Y);
        Assert.Equal(cards, column.cards.Count(KDRTouchInputManager.instance!.IsTouchingCard));
    }

    [Fact]
    public void A_flying_card_is_not_taken_and_neither_is_what_comes_after()
    {
        using var game = new TableGame();
        // DragMove ends with the release and plays no time, so the queen is still flying when she
        // is pressed.
        game.Deal().DragMove(new(4, 3, 1)); // the queen goes onto the king
        KDRCard queen = game.Logic.tableaus[3].GetTopCard()!;
        Vector2 start = game.Grip(queen);
        game.Program.Press(start.X, start.Y);
        Assert.False(KDRTouchInputManager.instance!.IsTouchingCardGroup());
        // The same press goes on after the queen has landed. It was refused at its start and must
        // not pick up a card later.
        game.Program.Play(1).Move(start.X, start.Y + 200);
        Assert.False(KDRTouchInputManager.instance.IsTouchingCardGroup());
        game.Program.Release();
        Assert.Equal(queen, game.Logic.tableaus[3].GetTopCard());
    }

    [Theory]
    [InlineData(0)]
    [InlineData(0.4f)] // the first card has landed
    public void A_double_click_moves_only_the_card_that_was_meant(float secondsBetween)
    {
        using var game = new TableGame();
        KDRCard queen = game.Deal().Logic.tableaus[4].GetTopCard()!;
        Vector2 place = game.Grip(queen);
        game.Program.Click(place.X, place.Y).Play(secondsBetween).Click(place.X, place.Y).Play(1);
        Assert.Equal(1, game.Logic.playerLogicState.movesMade);

        // Without this tap, a count of one could also mean that the next card had nowhere to go.
        game.Tap(game.Logic.tableaus[4].GetTopCard()!); // the six below it has a place to go, too
        Assert.Equal(2, game.Logic.playerLogicState.movesMade);
    }

    [Fact]
    public void A_double_click_on_the_foot_of_a_long_column_leaves_the_toolbar_alone()
    {
        using var game = new TableGame();
        game.Deal(KnownGame.Seed);
        // The moves are played up to the one that would take eleven cards from column 9 to column
        // 0, which leaves column 9 long and its run ready to go.
        var longRunLeaves = new SpiderMove(9, 0, 11);
        foreach (SpiderMove move in KnownGame.Moves.TakeWhile(move => move != longRunLeaves))
        {
            game.Logic.Make(move);
            game.Playfield.PositionAllCards();
        }
        KDRCard last = game.Logic.tableaus[9].GetTopCard()!;
        Rect area = last.GetHitRect();
        // Six pixels below the last card, which is near enough to count for it.
        Vector2 foot = game.ToWindow(new(area.Centre.X, area.Bottom + 6));

        game.Program.Click(foot.X, foot.Y).Play(0.3f).Click(foot.X, foot.Y).Play(1);
        Assert.NotSame(game.Logic.tableaus[9], last.myStack);
        Assert.True(TableEdges.Current.IsToolbarShowing);

        // The same click now hides the toolbar, which shows that the double click above could have
        // done so as well.
        game.Program.Click(foot.X, foot.Y).Play(1); // now the bare table is meant
        Assert.False(TableEdges.Current.IsToolbarShowing);
    }

    [Fact]
    public void The_card_below_one_that_a_click_sent_away_can_be_dragged_at_once()
    {
        using var game = new TableGame();
        SpiderTableauCardStack column = game.Deal().Logic.tableaus[4];
        Vector2 place = game.Grip(column.GetTopCard()!);
        // After 0.15 seconds the same point is pressed again. The card that lay beneath is now the
        // top one and must be taken.
        game.Program.Click(place.X, place.Y).Play(0.15f).Press(place.X, place.Y).Move(place.X, place.Y + 100);
        Assert.True(KDRTouchInputManager.instance!.IsDraggingCardGroup());
        Assert.True(KDRTouchInputManager.instance.IsTouchingCard(column.GetTopCard()!));
    }

    [Fact]
    public void A_dragged_card_flies_home_when_its_press_is_broken_off_and_another_one_can_be_taken()
    {
        using var game = new TableGame();
        KDRCard first = game.Deal().Logic.tableaus[5].GetTopCard()!, second = game.Logic.tableaus[6].GetTopCard()!;
        Vector2 start = game.Grip(first), next = game.Grip(second);
        game.Program.Press(start.X, start.Y).Move(start.X, start.Y + 200);
        // A cancel is not a release: the card may not be dropped where the pointer happens to be.
        // The next press follows without any time for the flight home.
        game.Program.Window.Send(new(InputKind.PointerCancel) { Position = game.Program.Stage.Pointer.Position });
        game.Program.Press(next.X, next.Y).RunFrame().Move(next.X, next.Y + 100).Play(1);
        // After a second the first card must lie exactly at home while the second is still being
        // dragged, so neither disturbs the other.
        Assert.Equal(game.Logic.tableaus[5].GetPositionForCard(first), first.LocalPosition);
        Assert.True(KDRTouchInputManager.instance!.IsTouchingCard(second) && KDRTouchInputManager.instance.IsDraggingCardGroup());
    }

    [Fact]
    public void A_new_window_size_or_an_undo_puts_dragged_cards_back()
    {
        using var game = new TableGame();
        // One move is made first so that the undo below has something to take back.
        game.Deal().DragMove(new(4, 3, 1)).Program.Play(1);
        // Both interruptions use the same game, so the undo happens in the resized window. Card
        // and grip are therefore looked up anew each time.
        foreach (Action interruption in (Action[])[() => game.Program.Resize(900, 1000), game.Logic.PerformUndo])
        {
            KDRCard card = game.Logic.tableaus[6].GetTopCard()!;
            Vector2 start = game.Grip(card);
            game.Program.Press(start.X, start.Y).Move(start.X, start.Y + 100);
            interruption();
            Assert.False(KDRTouchInputManager.instance!.IsTouchingCardGroup());
            // The pointer goes on moving and lets go as a real hand would, which must neither take
            // the card up again nor drop it.
            game.Program.Move(start.X, start.Y + 150).Release().Play(1);
            Assert.Equal(game.Logic.tableaus[6].GetPositionForCard(card), card.LocalPosition);
        }
    }

    [Fact]
    public void Cards_below_a_dialog_stay_where_they_are()
    {
        using var game = new TableGame();
        KDRCard queen = game.Deal().Logic.tableaus[4].GetTopCard()!;
        KDRUIManager.instance!.ShowMessageBox(KDRUIManager.instance.CreateMessageBox());
        // Both ways of moving the queen are tried. Without the box either would work, as other
        // tests here show.
        game.DragMove(new(4, 3, 1)).Tap(queen).Program.Play(1);
        Assert.Equal(queen, game.Logic.tableaus[4].GetTopCard());
    }

    [Fact]
    public void With_tap_to_move_the_first_tap_chooses_and_the_second_one_moves()
    {
        using var game = new TableGame();
        game.Settings.tapToMoveOption = KDRTapToMoveOption.On;
        KDRCard queen = game.Deal().Logic.tableaus[4].GetTopCard()!;
        game.Tap(queen);
        Assert.Equal((true, Color.Hex("#999999")), (queen.selected, queen.GetLeftVertexColor()));
        // A second tap on the chosen card gives the choice up and moves nothing, so the next tap
        // on the queen chooses her anew.
        game.Tap(queen);
        Assert.False(queen.selected);

        game.Tap(queen).Tap(game.Logic.tableaus[3].GetTopCard()!);
        Assert.False(queen.selected);
        Assert.Equal(queen, game.Logic.tableaus[3].GetTopCard());
    }

    [Fact]
    public void A_chosen_card_stays_dark_when_a_hint_comes_by_itself()
    {
        using var game = new TableGame();
        game.Settings.tapToMoveOption = KDRTapToMoveOption.On;
        KDRCard six = game.Deal().Logic.tableaus[2].GetTopCard()!;
        // Sixteen seconds without input are enough for a hint to appear.
        game.Tap(six).Program.Play(16);
        KDRHintCard copy = game.Program.Stage.Root.Find<KDRHintCard>(withInactive: false)!; // lies on it
        // The hint's copy covers the six, so it must be just as dark or the choice would seem to
        // be lost.
        Assert.All([six, copy], card => Assert.Equal((KDRCard.Rank.Six, Color.Hex("#999999")), (card.rank, card.GetLeftVertexColor())));
    }

    [Fact]
    public void A_chosen_card_is_forgotten_when_an_undo_changes_the_table()
    {
        using var game = new TableGame();
        game.Settings.tapToMoveOption = KDRTapToMoveOption.On;
        game.Deal().DragMove(new(4, 3, 1)).Program.Play(1);
        // After the move the queen lies on top and the king is the second card from the end. The
        // undo takes the queen off him.
        KDRCard king = game.Logic.tableaus[3].cards[^2];
        game.Tap(king);
        Assert.True(king.selected);
        game.Logic.PerformUndo();
        Assert.False(king.selected);
    }

    [Fact]
    public void A_card_dropped_below_the_window_comes_back_also_where_unused_cards_lie()
    {
        using var game = new TableGame();
        game.Deal(isSpiderette: true);
        KDRCard card = game.Logic.tableaus[3].GetTopCard()!;
        Vector2 start = game.Grip(card);
        // The difference to the start makes the drag end at (640, 795), in the middle and five
        // pixels above the lower edge of a window 800 high.
        game.Drag(card, new Vector2(640, 795) - start).Program.Play(1);
        Assert.Equal(card, game.Logic.tableaus[3].GetTopCard());
    }

    [Fact]
    public void A_column_pressed_together_by_hand_is_as_usual_in_the_next_game()
    {
        using var game = new TableGame();
        game.Deal(suits: 4);
        // Five rows use up the stock and make the columns long enough to be pressed together.
        for (int row = 0; row < 5; row++)
        {
            game.Logic.PerformMiniDeal();
            game.Program.Play(2);
        }
        game.Logic.HandleMoveMade(game.Logic.hintManager.GetUsefulMovesList()[0]);
        game.Program.Play(1);
        SpiderTableauCardStack column = game.Logic.tableaus.First(column => column.CanManuallyScrunchRightNow());
        game.Tap(column.cards.First(card => card.sideShown == KDRCard.Side.Front));
        Assert.True(column.isManuallyScrunched);
        int lowest = column.GetCardIndex(column.GetBottomMostMovableCard()!);
        // The strip of the lowest movable card that stays visible is the distance to the card
        // after it.
        float seen = column.GetYOffsetForCardIndex(lowest + 1) - column.GetYOffsetForCardIndex(lowest);
        Assert.InRange(seen / game.Playfield.GetCardScale(), 0.19f, 0.22f); // closer, but its rank can be read
        // A new deal uses the same column objects, so the flag must be cleared and not carried
        // over.
        game.Deal(seed: 9);
        Assert.False(column.isManuallyScrunched);
    }

    [Fact]
    public void With_restricted_dealing_a_touched_stock_explains_itself()
    {
        using var game = new TableGame();
        game.Deal();
        game.Settings.unrestrictedDealOption = false;
        // The loop runs over a copy because RemoveAlways changes the list. Emptying a column
        // creates the case in which restricted dealing refuses a new row, and unusedCards keeps
        // the removed cards in a stack.
        foreach (KDRCard card in game.Logic.tableaus[0].cards.ToArray())
        {
            game.Logic.tableaus[0].RemoveAlways(card, handleCardVisibility: false);
            game.Logic.playfield.unusedCards.AddAlways(card, handleCardVisibility: true);
        }
        game.Tap(game.Logic.stock.GetTopCard()!).Program.Play(0.3f);
        // All 50 cards are still there, so the tap dealt nothing and only brought up the message.
        Assert.Equal(50, game.Logic.stock.cards.Count);
        Assert.NotNull(game.Program.FindShown(KDRLocalization.Get(LocKey.Game.UNRESTRICTED_DEAL_ERROR)));
    }
}
