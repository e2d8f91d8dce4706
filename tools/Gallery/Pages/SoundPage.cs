using Engine.Layout;
using Engine.Scene;
using Engine.Sound;
using Engine.Widgets;
using Game.UI;

namespace Gallery;

/// <summary>A button for each sound that the game ships with.</summary>
internal static class SoundPage
{
    public static Element Build()
    {
        IReadOnlyList<string> files = Stage.Current.Platform.Files.ListContent("sounds");
        var grid = new Grid { Cell = new(560, 104), Spacing = new(24) };
        foreach (string file in files)
        {
            var source = new SoundSource { Clip = new SoundClip(file) };
            grid.Add(Samples.Button(Path.GetFileNameWithoutExtension(file), ButtonLook.Quiet, source.Play));
        }
        return Samples.Sheet(Samples.Section($"{files.Count} sounds", grid));
    }
}
