using Engine.Scene;
using Game.App;

namespace Desktop;

/// <summary>Deals whenever no game is in play, until there is a menu from which the player does it.</summary>
internal sealed class EndlessGames(SpiderGameManager manager) : Node
{
    private const float PauseSeconds = 2;

    private float waited;

    protected override void Update(float seconds)
    {
        waited = !manager.isInitialized || manager.gameLogic.IsGameInProgress() ? 0 : waited + seconds;
        if (manager.isInitialized && waited >= PauseSeconds) manager.gameLogic.DealNextGame();
    }
}
