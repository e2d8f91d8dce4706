using System.Text;

namespace Game.CardGame;

// An atlas is kept as a picture and a list of what is where in it. The list is written last: where it exists, its picture
// is whole.
public partial class KDRAtlas
{
    private const int ATLAS_BIN_VERSION = 1;

    /// <summary>Encodes and writes on another thread, since that takes longer than a frame. A failure is only logged: without
    /// the files the atlas is made again.</summary>
    /// <param name="validationString">Says for what the atlas was made.</param>
    /// <param name="after">Has to end before.</param>
    public Task SaveToFile(string fileName, string validationString, Task after)
    {
        (int width, int height, byte[] pixels) = (atlasTexture.Width, atlasTexture.Height, atlasTexture.Pixels!);
        byte[] list = WriteList(validationString);
        Platform platform = Stage.Current.Platform;
        return after.ContinueWith(_ =>
        {
            try
            {
                platform.Files.Delete(ListName(fileName));
                platform.Files.Write(fileName, PictureFile.ToPng(width, height, pixels));
                platform.Files.Write(ListName(fileName), list);
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException)
            {
                platform.Log.Write(LogLevel.Warning, $"'{fileName}' can't be kept: {error.Message}");
            }
        }, TaskScheduler.Default);
    }

    /// <summary>Null unless both files are whole and were made for the same. Callable from any thread.</summary>
    public static KDRAtlas? LoadFromFile(string fileName, string validationString)
    {
        try
        {
            IFiles files = Stage.Current.Platform.Files;
            if (files.Read(ListName(fileName)) is not { } list || ReadList(list, validationString) is not { } areas) return null;
            if (files.Read(fileName) is not { } file || !PictureFile.TryRead(file, out Picture? picture)) return null;
            return new(picture.ToTexture(), areas.Select(area => (area.Key, area.Value)));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Stage.Current.Platform.Log.Write(LogLevel.Warning, $"'{fileName}' can't be read: {error.Message}");
            return null;
        }
    }

    /// <summary>False when something can't be deleted. Callable from any thread.</summary>
    public static bool DeleteAtlasFilesForPath(IFiles files, string fileName)
    {
        try
        {
            files.Delete(ListName(fileName));
            files.Delete(fileName);
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }

    /// <summary>The file beside the picture that lists its sprites.</summary>
    public static string ListName(string fileName) => Path.ChangeExtension(fileName, ".dat");

    private byte[] WriteList(string validationString)
    {
        var stream = new MemoryStream();
        using var writer = new BinaryWriter(stream, Encoding.UTF8);
        writer.Write(ATLAS_BIN_VERSION);
        writer.Write(validationString);
        writer.Write(Count);
        foreach ((string name, Sprite sprite) in atlasDictionary)
        {
            Rect area = sprite.Coordinates;
            writer.Write(name);
            writer.Write(area.X);
            writer.Write(area.Y);
            writer.Write(area.Width);
            writer.Write(area.Height);
        }
        return stream.ToArray();
    }

    private static Dictionary<string, Rect>? ReadList(byte[] list, string validationString)
    {
        try
        {
            using var reader = new BinaryReader(new MemoryStream(list), Encoding.UTF8);
            if (reader.ReadInt32() != ATLAS_BIN_VERSION || reader.ReadString() != validationString) return null;
            var areas = new Dictionary<string, Rect>();
            for (int left = reader.ReadInt32(); left > 0; left--)
                areas.Add(reader.ReadString(),
                    new(reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle()));
            return areas;
        }
        catch (Exception error) when (error is IOException or FormatException or ArgumentException)
        {
            return null; // damaged
        }
    }
}
