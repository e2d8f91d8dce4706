using System.Text;
using Engine.Drawing;
using Engine.Drawing.Art;
using Engine.Machine;
using Engine.Scene;
using Engine.Sound;

namespace Engine.Files;

/// <summary>Shipped files as what they hold: <see cref="Texture"/>, <see cref="Sprite"/>, <see cref="Artwork"/>,
/// <see cref="SoundClip"/>, text or bytes. Paths lie below the content folder and may leave out the extension.</summary>
public static class ContentFiles
{
    private static readonly string[] Pictures = [".svg", ".png", ".jpg"];

    private static readonly Dictionary<Type, Kind> Kinds = new()
    {
        [typeof(Texture)] = new(Pictures, ReadPicture),
        [typeof(Sprite)] = new(Pictures, path => ReadPicture(path) is { } texture ? new Sprite(texture) : null),
        [typeof(Artwork)] = new(Pictures, path => new Artwork(path, Files.ReadContent)),
        [typeof(SoundClip)] = new([".wav", ".ogg"], path => new SoundClip(path)),
        [typeof(string)] = new([".txt", ".json", ".xml", ".csv"], path => Encoding.UTF8.GetString(ReadBytes(path))),
        [typeof(byte[])] = new([""], ReadBytes),
    };

    private static IFiles Files => Stage.Current.Platform.Files;

    /// <summary>Null when there is no such file, or when it holds something else.</summary>
    public static T? Load<T>(string path) where T : class
    {
        Kind kind = Kinds[typeof(T)];
        if (kind.Matches(path))
        {
            if (Files.HasContent(path)) return (T?)kind.Read(path);
            path = Path.ChangeExtension(path, null); // the same in another format will do
        }
        string? file = kind.Extensions.Select(extension => path + extension).FirstOrDefault(Files.HasContent);
        return file is null ? null : (T?)kind.Read(file);
    }

    /// <summary>Everything of one kind below a folder, in the order of the names.</summary>
    public static T[] LoadAll<T>(string folder) where T : class
    {
        Kind kind = Kinds[typeof(T)];
        return [.. Files.ListContent(folder).Where(kind.Matches).Select(kind.Read).OfType<T>()];
    }

    /// <summary>Frees what a loaded thing holds.</summary>
    public static void Unload(object loaded)
    {
        switch (loaded)
        {
            case Texture texture: texture.Destroy(); break;
            case Sprite sprite: sprite.Texture.Destroy(); break;
            case SoundClip clip: clip.Unload(); break;
            case Mesh mesh: mesh.Destroy(); break;
            case Node node: node.Destroy(); break;
        }
    }

    private static byte[] ReadBytes(string path) => Files.ReadContent(path) ?? [];

    /// <summary>Drawings get one pixel for each of their own units.</summary>
    private static Texture? ReadPicture(string path)
    {
        byte[] file = ReadBytes(path);
        if (!PictureFile.TryRead(file, out Picture? picture) && VectorArt.TryRead(file, out VectorArt? art))
            picture = art.Draw((int)MathF.Ceiling(art.Width), (int)MathF.Ceiling(art.Height));
        if (picture is null) Stage.Current.Platform.Log.Write(LogLevel.Warning, $"The picture '{path}' is broken");
        return picture?.ToTexture();
    }

    private sealed record Kind(string[] Extensions, Func<string, object?> Read)
    {
        public bool Matches(string path) => Extensions.Any(path.EndsWith);
    }
}
