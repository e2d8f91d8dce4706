using Engine.Scene;
using Game.App;
using Game.Customize;
using Game.Foundation;
using Game.Spider;

namespace Play;

/// <summary>A Spider that fetches tables from the server that its settings name: start tools/Server, and pass its file with
/// --settings. What the first start fetches is offered at the second, so give both the same --data.</summary>
public sealed class DownloadsGame : GameVariant
{
    public static void Build(Stage stage) => GameScene.Build(stage, variant: new DownloadsGame());

    public override SpiderGameManager CreateGameManager(SpiderUserSettings settings, SpiderGameLogic logic, Node[] managers) =>
        new Manager { gameSettings = settings, gameLogic = logic, Children = [new KDRDynamicContentManager(), .. managers] };

    private sealed class Manager : SpiderGameManager
    {
        protected override void DoFirstUpdate()
        {
            base.DoFirstUpdate();
            KDRDynamicContentManager.instance?.DoFirstUpdate();
            KDRDynamicContentManager.instance?.AttemptToShowDlcPromo(); // without a boot screen there is no chain of prompts
        }

        protected override void DoUpdate(KDRTimeVals timeVals)
        {
            base.DoUpdate(timeVals);
            KDRDynamicContentManager.instance?.DoUpdate(timeVals);
        }
    }
}
