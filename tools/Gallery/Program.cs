using Engine.Desktop;
using Gallery;

// --pictures FOLDER writes every page as a picture and ends; --size and --page NAME choose which
// --win NAME --pictures FOLDER writes the end of a won game instead
// --maps --pictures FOLDER writes the map of every event
// --game NAME plays a real game with a feature that Spider leaves switched off
if (args.Contains("--game")) return GamePage.Run(args);
if (args.Contains("--win")) return WinningPictures.Write(args);
if (args.Contains("--maps")) return MapPictures.Write(args);
if (args.Contains("--pictures")) return Pictures.Write(args);
return DesktopHost.Run("Spider Gallery", args, stage => stage.Root.Add(new GalleryScreen()));
