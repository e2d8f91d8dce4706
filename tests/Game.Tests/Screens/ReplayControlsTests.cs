using Game.Screens;
using Game.Tests.Spider;
using static Game.Screens.KDRReplayElements;

namespace Game.Tests.Screens;

public class ReplayControlsTests
{
    [Fact]
    public void They_take_the_place_of_the_toolbar_while_a_solution_is_shown()
    {
        using var game = new TableGame();
        SpiderUIManager ui = SpiderUIManager.gameInstance;
        game.Logic.ReplaySolutionForDeal(KnownGame.WinnableDeal());
        game.Program.Play(0.5f);
        Assert.False(ui.toolBar.IsToolbarShowing());
        Assert.True(IsLit(ButtonType.DoubleSpeed));

        game.Program.Play(3).Click("pause").RunFrame();
        Assert.True(game.Logic.replayer.isPaused && IsLit(ButtonType.Pause) && !IsLit(ButtonType.DoubleSpeed));
        int moves = game.Logic.logicStateBase.movesMade;
        for (int step = 1; step <= 2; step++)
        {
            game.Program.Click("pause").Play(1);
            Assert.Equal((moves + step, true), (game.Logic.logicStateBase.movesMade, IsLit(ButtonType.Pause)));
        }

        game.Program.Click("faster").Resize(700, 1000);
        Assert.False(game.Logic.replayer.isPaused);
        Assert.Equal(KDRDealReplayer.ReplaySpeed.Triple, game.Logic.replayer.currentSpeed);
        Assert.True(IsLit(ButtonType.TripleSpeed));

        game.Program.Play(5).Click("stop").Play(0.5f);
        Assert.Null(ui.replayController);
        Assert.True(ui.toolBar.IsToolbarShowing());
        Assert.Equal("0", ui.inGameHeader.currentlyDisplayedElement.parentScore.Value);

        bool IsLit(ButtonType type) => ui.replayController!.currentlyDisplayedElement.GetButtonByType(type).IsOn;
    }
}
