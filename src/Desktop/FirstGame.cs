using Engine.Scene;
using Game.App;

namespace Desktop;

/// <summary>Someone who starts the program for the first time finds a game on the table.</summary>
internal sealed class FirstGame(SpiderGameManager manager) : Node
{
    protected override void Update(float seconds)
    {
        if (manager.isInitialized && manager.gameLogic.currDeal is null) manager.gameLogic.DealNextGame();
    }
}
