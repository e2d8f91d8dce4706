using Engine.Machine;
using Engine.Scene;

namespace Engine.Drawing.Art;

/// <summary>The program's drawings, by their content path below "art" without extension, such as "icons/undo". They are
/// read when first asked for, and drawn in the atlas at the size of the screen's pixels.</summary>
public sealed class ArtLibrary
{
    /// <summary>Transparent pixels around each sprite.</summary>
    public const int Border = 1;

    private readonly Stage stage = Stage.Current;
    private readonly Dictionary<string, VectorArt?> drawings = [];
    private readonly AtlasCache<(string Name, int Width, int Height), Sprite?> sprites;

    public ArtLibrary()
    {
        var atlas = stage.Shared<Atlas>();
        sprites = new(atlas, size => Find(size.Name)?.Draw(size.Width, size.Height, Border) is { } picture
            ? atlas.Add(picture.Width, picture.Height, picture.Pixels) : null);
    }

    /// <summary>Null, and one line in the log, for what is missing or broken.</summary>
    public VectorArt? Find(string name)
    {
        if (drawings.TryGetValue(name, out VectorArt? art)) return art;
        byte[]? file = stage.Platform.Files.ReadContent($"art/{name}.svg");
        if (file is null || !VectorArt.TryRead(file, out art))
            stage.Platform.Log.Write(LogLevel.Warning, $"The drawing '{name}' is {(file is null ? "missing" : "broken")}");
        return drawings[name] = art;
    }

    /// <summary>The drawing in so many pixels, with its <see cref="Border"/>. Ask again for every picture, since the atlas
    /// may have started anew.</summary>
    public Sprite? Get(string name, int width, int height) => sprites.Get((name, width, height));
}
