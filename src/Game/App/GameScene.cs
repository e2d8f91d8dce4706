namespace Game.App;

/// <summary>Builds everything that lives as long as the game.</summary>
public static class GameScene
{
    public static SpiderGameManager Build(Stage stage)
    {
        SpiderGameLogic logic;
        return stage.Root.Add(new SpiderGameManager
        {
            gameLogic = logic = new SpiderGameLogic(),
            Children =
            [
                new KDRThreadManager(),
                new KDRStorageManager(),
                new KDRTimerManager(),
                new KDRTweenManager(),
                new SpiderNumberedDealsManager(),
                logic,
            ],
        });
    }
}
