using Desktop;
using Engine.Desktop;

return DesktopHost.Run("Spider", args, stage => stage.Root.Add(new EmptyTable()));
