using Game.Screens;
using Game.Tests.Table;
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
    public void Without_a_deal_there_is_nothing_to_replay_and_a_tap_beside_the_menu_closes_it()
    {
        using var game = new TableGame();
        Assert.Null(Open(game).FindShown("Replay This Deal"));
        game.Program.Click(20, 400).Play(0.5f);
        Assert.Null(game.Program.FindShown("New Deal"));
        Assert.Null(game.Logic.currDeal);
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

    private static HeadlessGame Open(TableGame game)
    {
        SpiderUIManager.gameInstance.ShowPlayMenu();
        return game.Program.Play(0.5f);
    }
}
