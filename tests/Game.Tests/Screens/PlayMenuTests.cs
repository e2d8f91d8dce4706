using Game.Screens;
using Game.Tests.Spider;
using Game.UI;

namespace Game.Tests.Screens;

public class PlayMenuTests
{
    [Theory]
    [InlineData("New Spider Deal", false)]
    [InlineData("Spiderette", true)]
    public void A_new_game_has_the_chosen_suits(string button, bool isSpiderette)
    {
        using TableGame game = new TableGame().Deal(suits: 1, isSpiderette: !isSpiderette);
        SpiderDeal before = game.Logic.currDeal!;
        game.Settings.numSuitsOptionDesired = 3;
        Open(game).Click(button).Play(3);

        Assert.NotSame(before, game.Logic.currDeal);
        Assert.Equal((3, isSpiderette), (game.Logic.currDeal!.numSuits, game.Logic.currDeal.isSpiderette));
        Assert.Equal("PlayMenu", game.Logic.currDeal.dealEntryPoint);
        Assert.False(KDRUIManager.instance!.IsViewDisplayed());
    }

    [Fact]
    public void A_replay_deals_the_same_cards()
    {
        using TableGame game = new TableGame().Deal(seed: 5, suits: 2);
        SpiderDeal deal = game.Logic.currDeal!;
        game.Tap(game.Logic.stock.GetTopCard()!);
        Assert.Equal(1, game.Logic.logicStateBase.movesMade);
        Open(game).Click("Replay This Deal").Play(3);
        Assert.Same(deal, game.Logic.currDeal);
        Assert.Equal(0, game.Logic.logicStateBase.movesMade);
    }

    [Fact]
    public void Who_would_lose_a_game_is_told_so()
    {
        const string Warning = "A new deal ends the one you are playing.";
        using TableGame game = new TableGame().Deal();
        Assert.Null(Open(game).FindShown(Warning));
        game.Program.Press(Key.Escape).Play(1);
        game.Tap(game.Logic.stock.GetTopCard()!);
        Assert.NotNull(Open(game).FindShown(Warning));
    }

    [Fact]
    public void A_deal_from_a_prompt_over_the_menu_closes_it()
    {
        using TableGame game = new TableGame().Deal();
        Open(game);
        KDRMessageBoxController.Ask(LocKey.KDR.NEW_DEAL, LocKey.KDR.NEW_DEAL)
            .First(LocKey.KDR.OK, KDRMessageBoxController.ButtonColor.Blue, game.Logic.DealNewRandomGame).Show();
        game.Program.Play(1).Click("OK").Play(1);
        Assert.False(KDRUIManager.instance!.IsViewDisplayed());
    }

    [Fact]
    public void Without_a_deal_there_is_nothing_to_replay_and_a_tap_beside_the_menu_closes_it()
    {
        using var game = new TableGame();
        Assert.Null(Open(game).FindShown("Replay This Deal"));
        game.Program.Click(20, 400).Play(0.5f);
        Assert.Null(game.Program.FindShown("New Deal"));
        Assert.Null(game.Logic.currDeal);
    }

    [Fact]
    public void It_answers_at_once_when_the_player_asks_for_it_right_after_it_came_by_itself()
    {
        using TableGame game = new TableGame().Deal();
        KDRUIManager.instance!.ShowPlayMenu();
        game.Program.Play(0.1f).Press(Key.Escape).Play(0.3f).Click("Play").Play(0.1f).Click("Close").Play(0.5f);
        Assert.False(KDRUIManager.instance!.IsViewDisplayed());
    }

    [Fact]
    public void Who_double_clicks_opens_it_once_and_closes_it_without_touching_the_table()
    {
        using TableGame game = new TableGame().Deal();
        DoubleClick("Play");
        Assert.NotNull(game.Program.FindShown("New Deal"));
        DoubleClick("Close");
        Assert.Null(game.Program.FindShown("New Deal"));
        Assert.True(SpiderUIManager.gameInstance.toolBar.IsToolbarShowing());

        void DoubleClick(string text)
        {
            Vector2 place = game.Program.FindShown(text)!.ScreenBox.Centre;
            for (int i = 0; i < 2; i++) game.Program.Play(0.1f).Click(place.X, game.Program.Window.Size.Y - place.Y);
            game.Program.Play(0.5f);
        }
    }

    [Fact]
    public void What_is_set_on_the_menu_lasts_and_it_can_be_opened_while_it_leaves()
    {
        using TableGame game = new TableGame().Deal();
        SpiderUIManager ui = SpiderUIManager.gameInstance;
        ui.playMenu.SetPlayMenuButtonVisible(PlayMenuButtons.NumberedDeal, true);
        ui.playMenu.MovePlayMenuButtonToTop(PlayMenuButtons.NumberedDeal);
        Open(game).Click("Close");
        Open(game);
        Assert.True(game.Program.FindShown("Deal by Number")!.ScreenBox.Top > game.Program.FindShown("New Deal")!.ScreenBox.Top);
    }

    [Fact]
    public void A_menu_with_tabs_chooses_the_game_and_has_one_row_of_them_each_time()
    {
        using var game = new TableGame();
        KDRPlayMenuController menu = KDRUIManager.instance!.InstantiateMultiLayoutUI(() => new KDRPlayMenuController());
        foreach (string tab in (string[])["Spiderette", "Spider"])
        {
            KDRUIManager.instance.ShowView(menu);
            game.Program.Play(1).Click(tab);
            Assert.Equal(tab == "Spiderette", game.Settings.selectedGameModeIsSpiderette);
            Assert.Single(KDRPlayMenuHeaderManager.instance!.GetExistingHeaders(KDRPlayMenuHeaderManager.PLAY_MENU_HEADER));
            KDRUIManager.instance.DismissViewImmediately(menu);
        }
    }

    private static HeadlessGame Open(TableGame game)
    {
        SpiderUIManager.gameInstance.ShowPlayMenu();
        return game.Program.Play(1);
    }
}
