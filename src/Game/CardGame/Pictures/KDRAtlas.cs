namespace Game.CardGame;

/// <summary>Pictures with names, packed into one texture.</summary>
public sealed partial class KDRAtlas
{
    private readonly Dictionary<string, Sprite> atlasDictionary = [];

    /// <summary>Null while the atlas is empty.</summary>
    public Texture? atlasTexture { get; private set; }

    public int Count => atlasDictionary.Count;

    public bool ContainsSprite(string spriteName) => atlasDictionary.ContainsKey(spriteName);

    /// <summary>Null, and an error in the log, for an unknown name.</summary>
    public Sprite? this[string spriteName]
    {
        get
        {
            if (atlasDictionary.TryGetValue(spriteName, out Sprite? sprite)) return sprite;
            KDRLogger.LogError($"Unable to load sprite name from atlas: {spriteName} Count: {Count}");
            return null;
        }
    }

    /// <summary>Packs the pictures in rows, the first one at the lower left. Those beside each other should be equally high.</summary>
    public void RegenerateAtlas(IReadOnlyList<(string Name, Picture Picture)> pictures, int columns)
    {
        var places = new List<(int X, int Y)>();
        int width = 0, height = 0, rowStart = 0;
        for (int i = 0, x = 0; i < pictures.Count; i++)
        {
            if (i % columns == 0) (x, rowStart) = (0, height);
            places.Add((x, rowStart));
            x += pictures[i].Picture.Width;
            width = Math.Max(width, x);
            height = Math.Max(height, rowStart + pictures[i].Picture.Height);
        }
        Replace(new(width, height) { Name = "cards" });
        for (int i = 0; i < pictures.Count; i++)
        {
            (string name, Picture picture) = pictures[i];
            atlasTexture!.Write(places[i].X, places[i].Y, picture.Width, picture.Height, picture.Pixels);
            atlasDictionary[name] = new(atlasTexture, new(places[i].X, places[i].Y, picture.Width, picture.Height)) { Name = name };
        }
    }

    private void Replace(Texture texture)
    {
        atlasTexture?.Destroy();
        atlasTexture = texture;
        atlasDictionary.Clear();
    }
}
