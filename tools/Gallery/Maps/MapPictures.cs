/*
 * Draws the maps in a headless game, one picture for each week of each event kind, and returns 1
 * if the game logged errors, otherwise 0. Each kind gets one MapPage, which Show moves from week
 * to week and which is destroyed before the next kind.
 */
using Engine.Desktop;
using Engine.Layout;
using Engine.Machine;
using Game.EventArt;
using Game.UI;

namespace Gallery;

/// <summary>Writes the map of every holiday and every journey: --maps --pictures FOLDER.</summary>
internal static class MapPictures
{
    public static int Write(string[] arguments)
    {
        string folder = Options.Find(arguments, "--pictures") ?? throw new FormatException("--pictures needs a folder");
        (int width, int height) = Options.FindSize(arguments);
        Directory.CreateDirectory(folder);

        using var game = new HeadlessGame(width, height, display: new OffscreenGraphics { SkipsFrames = true });
        Theme.Current.Switch(arguments.Contains("--dark"));
        Canvas canvas = game.Add(new Canvas { Order = -100 });
        foreach (EventKind kind in Enum.GetValues<EventKind>())
        {
            MapPage page = canvas.Add(new MapPage(EventThemes.Get(kind, 1), level: 7));
            for (int week = 1; week <= EventThemes.Weeks; week++)
            {
                game.RunFrame();
                page.Show(EventThemes.Get(kind, week));
                // Half a second is played after each change of theme, and pending pictures are
                // finished before the shot is saved.
                game.Play(0.5f).Stage.Painter.FinishPictures();
                // Two digits keep the files in week order: 7 becomes 07.
                game.SavePicture(Path.Combine(folder, $"{kind.ToString().ToLowerInvariant()}-{week:00}.png"));
            }
            page.DestroyNow();
        }
        foreach (string error in game.Log.Errors) Console.Error.WriteLine(error);
        return game.Log.Errors.Any() ? 1 : 0;
    }
}
