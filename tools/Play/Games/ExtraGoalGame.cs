using Engine.Scene;
using Game.App;
using Game.Goals;

namespace Play;

/// <summary>A Spider with a fourth goal each day, which has no part in the bonus.</summary>
public static class ExtraGoalGame
{
    public static void Build(Stage stage)
    {
        SpiderGameManager game = GameScene.Build(stage);
        KDRGoalsManager.instance!.DestroyNow();
        game.Add(new SpiderGoalsManager { isExtraGoalEnabled = true });
    }
}
