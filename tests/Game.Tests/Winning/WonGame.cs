using Game.Tests.Spider;
using Game.Tests.Table;
using Game.Winning;

namespace Game.Tests.Winning;

internal static class WonGame
{
    /// <summary>Plays the known game to its end: the last run has just landed, and the show begins.</summary>
    public static TableGame Win(this TableGame game)
    {
        game.Deal(KnownGame.Seed);
        foreach (SpiderMove move in KnownGame.Moves)
        {
            if (move.IsDeal) game.Logic.PerformMiniDeal();
            else game.Logic.HandleMoveMade(new(move.From, move.To, move.Cards, game.Logic.gameplayTime));
            for (int i = 0; i < 20 && game.Logic.IsGameInProgress(); i++) game.Program.RunFrame(0.1f);
        }
        Assert.True(game.Logic.IsDoingWinningSequence());
        return game;
    }

    /// <summary>Leaves only one animation to choose from.</summary>
    public static TableGame Choose(this TableGame game, string name)
    {
        KDRWinningAnimationsList list = game.Logic.winningAnimations.winningAnimationsList;
        list.winningAnimationObjects.RemoveAll(animation => animation.name != name);
        list.winningAnimationPacks.ForEach(pack => pack.winningAnimations.RemoveAll(animation => animation.name != name));
        return game;
    }

    /// <summary>To the end of the congratulations.</summary>
    public static TableGame PlayBanner(this TableGame game)
    {
        while (game.Program.FindShown("New Record!") is not null) game.Program.RunFrame();
        return game;
    }
}
