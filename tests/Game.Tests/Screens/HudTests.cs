using Engine.Widgets;
using Game.Screens;
using Game.Tests.Spider;
using Game.UI;

namespace Game.Tests.Screens;

/// <summary>What surrounds the table, operated as a player does.</summary>
public class HudTests
{
    [Fact]
    public void The_header_follows_moves_and_undos()
    {
        using var game = new TableGame();
        game.Deal().DragMove(new(4, 3, 1)).Program.Play(1.5f);
        KDRHeaderElements header = SpiderUIManager.gameInstance.inGameHeader.currentlyDisplayedElement;
        Assert.Equal(("10", "0:01", "1"), (header.parentScore.Value, header.parentTime.Value, header.parentMoves.Value));

        game.Program.Click("Undo").Play(1);
        Assert.Equal(("0", "2"), (header.parentScore.Value, header.parentMoves.Value));
        Assert.Null(game.Logic.tableaus[3].cards.Find(card => card.IsMoving()));
    }

    [Fact]
    public void Values_that_were_hidden_come_back_to_their_places()
    {
        using var game = new TableGame();
        KDRHeaderController header = SpiderUIManager.gameInstance.inGameHeader;
        KDRHeaderElements elements = header.currentlyDisplayedElement;
        Rect[] before = Places();
        for (int i = 0; i < 2; i++)
        {
            header.SetTimeVisibility(false);
            header.SetMovesVisibility(false);
            Assert.Equal(640, elements.parentScore.ScreenBox.Centre.X, 1f);
            header.SetTimeVisibility(true);
            header.SetMovesVisibility(true);
        }
        Assert.Equal(before, Places());

        Rect[] Places() => [elements.parentScore.ScreenBox, elements.parentTime.ScreenBox, elements.parentMoves.ScreenBox];
    }

    [Fact]
    public void Values_move_only_when_they_get_another_figure()
    {
        using var game = new TableGame();
        KDRHeaderController header = SpiderUIManager.gameInstance.inGameHeader;
        Show("500", "0:00", "11");
        float[] before = Places();
        Show("488", "9:47", "98");
        Assert.Equal(before, Places());
        Show("488", "9:47", "100");
        Assert.NotEqual(before, Places());

        void Show(string score, string time, string moves)
        {
            header.SetScoreText(score);
            header.SetTimeText(time);
            header.SetMovesText(moves);
        }

        float[] Places() => [.. header.currentlyDisplayedElement.statsContainer.Children
            .Select(value => ((Label)value.Children[0]).ScreenBox.Left)];
    }

    [Fact]
    public void Undo_can_be_pressed_only_when_there_is_something_to_undo()
    {
        using var game = new TableGame();
        game.Deal();
        ToolbarButton undo = SpiderUIManager.gameInstance.toolBar.currentlyDisplayedElement.undoButton;
        Assert.False(undo.Interactable);
        game.DragMove(new(4, 3, 1)).Program.Play(0.5f);
        Assert.True(undo.Interactable);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_held_undo_button_takes_back_one_move_after_the_other_until_it_is_let_go_or_left(bool isLeft)
    {
        using var game = new TableGame();
        game.Deal();
        for (int i = 0; i < 4; i++) game.Tap(game.Logic.stock.GetTopCard()!).Program.Play(2);
        Assert.Equal(10, game.Logic.stock.cards.Count);

        Vector2 undo = SpiderUIManager.gameInstance.toolBar.currentlyDisplayedElement.undoButton.ScreenBox.Centre;
        game.Program.Press(undo.X, game.Program.Window.Size.Y - undo.Y);
        Assert.Equal(20, game.Logic.stock.cards.Count);
        for (int frame = 0; frame < 120 && game.Logic.stock.cards.Count == 20; frame++) game.Program.RunFrame();
        Assert.Equal(30, game.Logic.stock.cards.Count);
        if (isLeft) game.Program.Move(300, 500);
        else game.Program.Release();
        int afterHolding = game.Logic.stock.cards.Count;
        game.Program.Play(2);
        Assert.Equal(afterHolding, game.Logic.stock.cards.Count);
    }

    [Fact]
    public void A_click_on_undo_takes_one_move_back_also_while_the_program_is_held_up()
    {
        using var game = new TableGame();
        game.Deal();
        for (int i = 0; i < 2; i++) game.Tap(game.Logic.stock.GetTopCard()!).Program.Play(2);
        Vector2 undo = SpiderUIManager.gameInstance.toolBar.currentlyDisplayedElement.undoButton.ScreenBox.Centre;
        game.Program.Window.Send(new(InputKind.PointerDown) { Position = undo });
        game.Program.RunFrame(2).Release().Play(2);
        Assert.Equal(40, game.Logic.stock.cards.Count);
    }

    [Fact]
    public void Buttons_do_nothing_while_cards_are_dealt()
    {
        using var game = new TableGame();
        game.Logic.DealNewRandomGameWithSeed(3);
        foreach (string button in (string[])["Settings", "Help", "Play", "Hint"]) game.Program.Click(button);
        Assert.False(KDRUIManager.instance!.IsViewDisplayed());
        Assert.Equal(0, game.Logic.playerLogicState.hintsUsed);
    }

    [Theory]
    [InlineData(1280, 800)]
    [InlineData(1024, 1366)]
    [InlineData(480, 900)]
    [InlineData(3440, 1440)]
    [InlineData(1000, 1000)]
    [InlineData(1280, 800, true)]
    [InlineData(480, 900, true)]
    [InlineData(1000, 1000, true)]
    public void The_table_lies_between_header_and_toolbar(int width, int height, bool isSpiderette = false)
    {
        using var game = new TableGame();
        game.Program.Resize(width, height);
        game.Deal(isSpiderette: isSpiderette);
        SpiderUIManager ui = SpiderUIManager.gameInstance;
        Rect header = ui.inGameHeader.currentlyDisplayedElement.bannerBG.ScreenBox;
        Rect toolbar = ui.toolBar.currentlyDisplayedElement.toolbarContainerRect.ScreenBox;
        Assert.Equal((width, height), (header.Width, header.Top));
        Assert.InRange(toolbar.Left, 0, width - toolbar.Right + 1);
        foreach (KDRCard card in game.Playfield.tableaus.SelectMany(column => column.cards).Concat(game.Logic.stock.cards))
        {
            Rect place = card.GetHitRect();
            Assert.True(place.Top + height / 2f < header.Bottom, "A card lies below the header");
            bool isBeside = place.Left + width / 2f >= toolbar.Right || place.Right + width / 2f <= toolbar.Left;
            Assert.True(isBeside || place.Bottom + height / 2f > toolbar.Top, "A card lies below the toolbar");
        }
    }

    [Fact]
    public void The_toolbar_goes_away_and_comes_back_and_a_second_wish_turns_it_around()
    {
        using var game = new TableGame();
        SpiderUIManager ui = SpiderUIManager.gameInstance;
        Box bar = ui.toolBar.currentlyDisplayedElement.toolbarContainerRect;
        float home = bar.ScreenBox.Top;
        int reported = 0;
        ui.ToggleToolbar(() => reported++);
        game.Program.Play(0.1f);
        ui.ToggleToolbar();
        Assert.True(ui.toolBar.IsToolbarShowing());
        game.Program.Play(0.3f);
        Assert.Equal((home, 0), (bar.ScreenBox.Top, reported));

        ui.SetToolbarShowing(true, () => reported++);
        ui.SetToolbarShowing(false, () => reported++);
        game.Program.Play(0.3f);
        Assert.Equal(1, reported);
        Assert.True(bar.ScreenBox.Top <= 0.01f);
        game.Program.Resize(1000, 700);
        Assert.True(bar.ScreenBox.Top <= 0.01f);

        ui.ToggleToolbar(() => reported++);
        game.Program.Play(0.1f).Resize(1280, 800).Play(0.3f);
        Assert.Equal((home, 2), (bar.ScreenBox.Top, reported));
    }

    [Fact]
    public void A_tap_on_the_bare_table_shows_and_hides_the_toolbar_but_not_between_the_cards()
    {
        using var game = new TableGame();
        KDRToolbarController toolbar = SpiderUIManager.gameInstance.toolBar;
        game.Deal().Program.Click(300, 600);
        Assert.False(toolbar.IsToolbarShowing());
        game.Program.Click(300, 600);
        Assert.True(toolbar.IsToolbarShowing());
        game.Program.Click(300, 350).Press(300, 600).Move(300, 700).Release();
        Assert.True(toolbar.IsToolbarShowing());

        game.Settings.swipeToToggleToolbar = true;
        game.Program.Press(300, 600).Move(300, 700).Release().Click(300, 600);
        Assert.False(toolbar.IsToolbarShowing());
        game.Program.Press(Key.Escape);
        Assert.True(toolbar.IsToolbarShowing());

        game.Program.Press(300, 600).Move(300, 700).Release();
        game.Deal(); // a new game begins with it
        Assert.True(toolbar.IsToolbarShowing());
    }

    [Theory]
    [InlineData(1280, 800)]
    [InlineData(500, 400)]
    [InlineData(700, 1100)]
    public void A_click_that_just_misses_the_toolbar_leaves_it_there(int width, int height)
    {
        using TableGame game = new TableGame(width, height).Deal();
        KDRToolbarController toolbar = SpiderUIManager.gameInstance.toolBar;
        Rect bar = toolbar.currentlyDisplayedElement.toolbarContainerRect.ScreenBox, around = bar.Grow(bar.Bottom - 1);
        Vector2 above = new(bar.Centre.X, around.Top);
        foreach (Vector2 place in (Vector2[])[above, new(bar.Centre.X, around.Bottom), new(around.Left, bar.Centre.Y), new(around.Right, bar.Centre.Y)])
            Assert.True(IsShowingAfterClick(place));
        Assert.False(IsShowingAfterClick(above + new Vector2(0, bar.Bottom)));
        Assert.True(IsShowingAfterClick(above)); // it was sent away, and comes back from everywhere

        bool IsShowingAfterClick(Vector2 place)
        {
            game.Program.Click(place.X, height - place.Y).Play(0.3f);
            return toolbar.IsToolbarShowing();
        }
    }

    [Fact]
    public void For_the_left_hand_everything_changes_sides_once()
    {
        using var game = new TableGame();
        game.Deal();
        KDRToolbarElements bar = SpiderUIManager.gameInstance.toolBar.currentlyDisplayedElement;
        float stock = game.Logic.stock.LocalPosition.X;
        float undo = bar.undoButton.ScreenBox.Left, settings = bar.settingsButton.ScreenBox.Left;
        game.Settings.handedness.value = KDRHandedness.Left;
        game.Settings.handedness.value = KDRHandedness.Left;
        Assert.Equal((settings, undo), (bar.undoButton.ScreenBox.Left, bar.settingsButton.ScreenBox.Left));
        Assert.True(game.Logic.stock.LocalPosition.X < 0 && stock > 0);
        Assert.Equal(game.Logic.stock.GetPositionForCardIndex(0), game.Logic.stock.cards[0].LocalPosition);
    }

    [Fact]
    public void Nothing_is_allocated_while_the_player_thinks()
    {
        using var game = new TableGame();
        game.Deal();
        var frame = new KDRTimeVals(0, 0);
        SpiderUIManager.gameInstance.DoUpdate(frame);
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 100; i++) SpiderUIManager.gameInstance.DoUpdate(frame);
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }

    [Fact]
    public void The_flashing_light_rises_falls_and_rests()
    {
        // a cycle of which the fifth part leads to full strength
        float[] factors = [0.05f, 0.1f, 0.2f, 0.3f, 0.4f, 0.7f], expected = [0.25f, 0.5f, 1, 0.5f, 0, 0];
        for (int i = 0; i < factors.Length; i++) Assert.Equal(expected[i], KDRImageFlasher.Intensity(factors[i], 0.2f), 0.0001f);
    }
}
