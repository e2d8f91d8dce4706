using Engine.Desktop;
using Gallery;

// --pictures FOLDER writes every page as a picture and ends; --size and --page NAME choose which
int at = Array.IndexOf(args, "--pictures");
return at < 0
    ? DesktopHost.Run("Gallery", args, stage => stage.Root.Add(new GalleryScreen()))
    : Pictures.Write(args);
