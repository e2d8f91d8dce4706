using Game.Goals;
using Game.Screens;
using Game.Tests.Spider;
using Game.UI;

namespace Game.Tests.Screens;

public class OverlayTests
{
    [Theory]
    [InlineData(1280, 800, true)]
    [InlineData(800, 1280, false)]
    public void A_numbered_deal_says_its_number_where_the_toolbar_leaves_room(int width, int height, bool isBesideToolbar)
    {
        using var game = new TableGame(width, height);
        SpiderNumberedDealLabelElement label = SpiderUIManager.gameInstance.gameNumberText.currentlyDisplayedElement;
        game.Logic.DealNumberedGame(12);
        game.Program.Play(3);
        Assert.Equal("Deal 12", label.label.Text);
        Assert.Equal((true, isBesideToolbar), (label.GetLabelVisibility(), label.label.ScreenBox.Top > 1));

        SpiderUIManager.gameInstance.ToggleToolbar();
        game.Program.Play(0.5f);
        Assert.True(label.label.ScreenBox.Bottom > -1);
        game.Deal();
        Assert.False(label.GetLabelVisibility());
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_number_of_a_deal_keeps_clear_of_the_stock(bool isRightHanded)
    {
        using var game = new TableGame(1280, 800);
        SpiderGameManager.AsGM!.SetRightHandMode(isRightHanded);
        game.Logic.DealNumberedGame(12);
        game.Program.Play(3);
        Rect number = SpiderUIManager.gameInstance.gameNumberText.currentlyDisplayedElement.ground.ScreenBox;
        Assert.Equal(game.Logic.playfield.stock.WorldPosition.X > 0, number.Centre.X < 640);
    }

    [Theory]
    [InlineData(640, 480)]
    [InlineData(600, 900)]
    public void A_toast_makes_room_for_the_line_of_a_hint(int width, int height)
    {
        using var game = new TableGame(width, height);
        SpiderUIManager ui = SpiderUIManager.gameInstance;
        game.Deal().Program.Play(6);
        ui.toastManager.EnqueueToast(KDRToastManager.ToastType.DealInfo, new("News", ToastImages.None, 5) { canBeDismissedEarly = false });
        game.Program.Play(1).Click("Hint").Play(0.6f);
        Assert.True(game.Program.FindShown("News")!.ScreenBox.Bottom > ui.hintBanner.currentlyDisplayedElement.hintBanner.ScreenBox.Top);
    }

    [Fact]
    public void The_toast_of_a_long_goal_leaves_the_stock_free()
    {
        using TableGame game = new TableGame(640, 480, hasGoals: true).Deal();
        SpiderUIManager ui = SpiderUIManager.gameInstance;
        ui.toastManager.DequeueAllPendingToasts();
        const string text = "Goal reached: Put 18 cards in order, counting all columns, before you deal from the stock";
        ui.EnqueueToast(KDRToastManager.ToastType.GoalProgress, new KDRGoalProgressToastConfig(text, 1, null, showDuration: 4));
        Assert.True(game.Program.PlayUntil(() => game.Program.FindShown(text) is not null, seconds: 10));
        float edge = game.Program.Play(0.5f).FindShown(text)!.FindAbove<KDRButton>()!.ScreenBox.Right;
        Assert.True(edge < game.Logic.stock.GetHitRect().Left + game.Program.Window.Size.X / 2);
    }

    [Fact]
    public void A_new_toast_waits_for_the_end_of_the_hints_and_neither_takes_a_click_for_the_table()
    {
        using TableGame game = new TableGame().Deal();
        SpiderUIManager ui = SpiderUIManager.gameInstance;
        int moves = game.Logic.hintManager.numUsefulMoves;
        game.Program.Play(6).Click("Hint").Play(0.4f);
        ui.toastManager.EnqueueToast(KDRToastManager.ToastType.DealInfo, new("News"));
        Assert.Null(game.Program.Play(0.4f).FindShown("News"));
        foreach (string message in (string[])[$"Move 1 of {moves}", "News"])
        {
            Vector2 place = game.Program.FindShown(message)!.ScreenBox.Centre;
            game.Program.Click(place.X, 800 - place.Y).Play(0.2f).Click(place.X, 800 - place.Y).Play(0.8f); // a message leaves at the first click
            Assert.True(ui.toolBar.IsToolbarShowing(), message);
        }
    }

    [Fact]
    public void A_toast_comes_as_soon_as_the_line_about_a_refused_deal_has_gone()
    {
        using TableGame game = new TableGame().Deal();
        game.Program.Play(6);
        game.Logic.hintManager.ShowUnrestrictedMovesMessage();
        SpiderUIManager.gameInstance.toastManager.EnqueueToast(KDRToastManager.ToastType.DealInfo, new("News"));
        Assert.Null(game.Program.Play(3.5f).FindShown("News"));
        Assert.NotNull(game.Program.Play(1).FindShown("News"));
    }

    [Theory]
    [InlineData(1280, 800, true)]
    [InlineData(790, 780, false)]
    public void The_number_of_a_deal_stands_beside_the_toolbar_or_not_at_all(int width, int height, bool isShown)
    {
        using var game = new TableGame(width, height);
        game.Logic.DealNumberedGame(12);
        game.Program.Play(3);
        Assert.Equal(isShown, SpiderUIManager.gameInstance.gameNumberText.currentlyDisplayedElement.toggleContainer.isShowing);
    }

    [Fact]
    public void The_hint_arrow_stands_below_the_card_until_the_table_is_touched()
    {
        using var game = new TableGame();
        game.Settings.emphasizedHints = true;
        HintArrow arrow = SpiderUIManager.gameInstance.emphasizedHintsArrow;
        game.Deal().Program.Play(17);
        Assert.Equal((true, 1), (arrow.Active, arrow.Opacity));
        KDRMoveData best = game.Logic.hintManager.GetUsefulMovesList()[0];
        Rect card = game.Logic.tableaus[best.fromStackIdx].GetTopCard()!.GetHitRect();
        Vector2 place = game.Program.Stage.ScreenToWorld(arrow.ScreenBox.Centre);
        Assert.Equal(card.Centre.X, place.X, 1f);
        Assert.InRange(place.Y, card.Bottom - card.Height, card.Bottom);

        game.Program.Click(640, 330).Play(0.1f);
        Assert.False(arrow.Active);
    }
}
