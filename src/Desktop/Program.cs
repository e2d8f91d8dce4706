using Desktop;
using Engine.Desktop;
using Game.App;

return DesktopHost.Run(
    "Spider", args, stage => stage.Root.Add(new EndlessGames(GameScene.Build(stage))), icon: "art/cards/app_icon.svg");
