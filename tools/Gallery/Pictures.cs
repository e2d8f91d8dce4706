using Engine.Desktop;
using Engine.Machine;
using Game.UI;

namespace Gallery;

/// <summary>Writes the pages as PNG files, light and dark, without a display.</summary>
internal static class Pictures
{
    public static int Write(string[] arguments)
    {
        string folder = Option(arguments, "--pictures") ?? throw new FormatException("--pictures needs a folder");
        string[] size = (Option(arguments, "--size") ?? "1280x800").Split('x');
        string? wanted = Option(arguments, "--page");
        Directory.CreateDirectory(folder);

        using var game = new HeadlessGame(int.Parse(size[0]), int.Parse(size[1]), display: new OffscreenGraphics());
        GalleryScreen screen = game.Add(new GalleryScreen());
        foreach (Page page in Page.All)
        {
            if (wanted is not null && !page.Name.Equals(wanted, StringComparison.OrdinalIgnoreCase)) continue;
            foreach (bool dark in (bool[])[false, true])
            {
                Theme.Current.Switch(dark, animated: false);
                screen.Show(page);
                game.Play(0.5f).SavePicture(Path.Combine(folder, $"{page.Name.ToLowerInvariant()}{(dark ? "-dark" : "")}.png"));
            }
        }
        foreach (string error in game.Log.Errors) Console.Error.WriteLine(error);
        return game.Log.Errors.Any() ? 1 : 0;
    }

    private static string? Option(string[] arguments, string name)
    {
        int at = Array.IndexOf(arguments, name);
        return at >= 0 && at + 1 < arguments.Length ? arguments[at + 1] : null;
    }
}
