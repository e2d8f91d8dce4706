using Desktop;
using Engine.Desktop;
using Game.App;

return DesktopHost.Run(
    "Spider", args, stage => stage.Root.Add(new FirstGame(GameScene.Build(stage))), icon: "art/cards/app_icon.svg");
