/*
 * Renders the gallery's pages off screen and saves each as a light and a dark PNG. Write reads the
 * options, plays every wanted page for half a second in a headless game, and turns the errors
 * logged on the way into the exit code.
 */
using Engine.Desktop;
using Engine.Machine;
using Game.UI;

namespace Gallery;

/// <summary>Writes the pages as PNG files, light and dark, without a display.</summary>
internal static class Pictures
{
    public static int Write(string[] arguments)
    {
        string folder = Options.Find(arguments, "--pictures") ?? throw new FormatException("--pictures needs a folder");
        (int width, int height) = Options.FindSize(arguments);
        string? wanted = Options.Find(arguments, "--page");
        Directory.CreateDirectory(folder);

        using var game = new HeadlessGame(width, height, display: new OffscreenGraphics());
        GalleryScreen screen = game.Add(new GalleryScreen());
        foreach (Page page in Page.All)
        {
            if (wanted is not null && !page.Name.Equals(wanted, StringComparison.OrdinalIgnoreCase)) continue;
            foreach (bool dark in (bool[])[false, true])
            {
                // The theme is switched before the page is shown, because pages read some colours,
                // such as Normal.Now, only once while they are built.
                Theme.Current.Switch(dark);
                screen.Show(page);
                game.Play(0.5f).Stage.Painter.FinishPictures();
                // A page named Text would give text.png and text-dark.png.
                game.SavePicture(Path.Combine(folder, $"{page.Name.ToLowerInvariant()}{(dark ? "-dark" : "")}.png"));
            }
        }
        foreach (string error in game.Log.Errors) Console.Error.WriteLine(error);
        return game.Log.Errors.Any() ? 1 : 0;
    }
}
