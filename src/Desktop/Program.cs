/*
 * Hands the game's scene to the desktop host and returns its exit code.
 */
using Engine.Desktop;
using Game.App;

return DesktopHost.Run("Spider", args, GameScene.Start, icon: "art/cards/app_icon.svg");
