using Engine.Files;

namespace Game.Tests.Spider;

public class WholeGameTests
{
    [Fact]
    public void The_known_game_is_played_and_won()
    {
        using var game = new PlayedGame();
        game.Deal(KnownGame.Seed).Play(KnownGame.Moves[..^1]);
        Assert.Equal(7, game.Logic.currentEmptyFoundationIdx);

        SpiderMove last = KnownGame.Moves[^1];
        game.Logic.HandleMoveMade(new(last.From, last.To, last.Cards, 0));
        game.Logic.playerLogicState.gameplayTimer.SetTime(299.5f);
        Assert.Equal(1480 - 130, game.Logic.CalculateGameScore()); // the last run has not left yet
        game.Wait(2, frame: 0.05f);

        Assert.False(game.Logic.IsGameInProgress());
        Assert.Equal(8, game.Logic.currentEmptyFoundationIdx);
        Assert.Equal(103, game.Logic.gameWonResult!.moves);
        Assert.Equal(300, game.Logic.gameWonResult.time);
        Assert.Equal(15796, game.Logic.gameWonResult.score);
        Assert.Equal(1, game.Logic.stats.numGamesEverWon);
        Assert.Empty(game.Errors);
    }
}
