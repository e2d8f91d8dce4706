/*
 * Lists the content under "sounds", splits it by name prefix into two titled grids, and gives each
 * file a button that plays it.
 */
using Engine.Layout;
using Engine.Scene;
using Engine.Sound;
using Game.UI;

namespace Gallery;

/// <summary>A button for each sound that the game ships with.</summary>
internal static class SoundPage
{
    private const string Quiet = "sounds/quiet";

    public static Element Build()
    {
        // A lookup returns an empty sequence for a missing key, so a group without files gives an
        // empty section and no exception.
        ILookup<bool, string> files = Stage.Current.Platform.Files.ListContent("sounds").ToLookup(file => file.StartsWith(Quiet, StringComparison.Ordinal));
        return Samples.Sheet(Buttons("Sounds", files[false]), Buttons("For players who want fewer sounds", files[true]));
    }

    private static Element Buttons(string title, IEnumerable<string> files)
    {
        var grid = new Grid { Cell = new(440, 104), Spacing = new(24) };
        foreach (string file in files)
        {
            var source = new SoundSource { Clip = new SoundClip(file) };
            grid.Add(Samples.Button(Path.GetFileNameWithoutExtension(file), ButtonLook.Quiet, source.Play));
        }
        return Samples.Section(title, grid);
    }
}
