namespace Game.CardGame;

/// <summary>Pictures with names, packed into one texture.</summary>
public sealed partial class KDRAtlas
{
    private readonly Dictionary<string, Sprite> atlasDictionary = [];

    /// <summary>Packs the pictures in rows, the first one at the lower left. Those beside each other should be equally high.
    /// Callable from any thread.</summary>
    public KDRAtlas(IReadOnlyList<(string Name, Picture Picture)> pictures, int columns)
    {
        var places = new (int X, int Y)[pictures.Count];
        int width = 0, height = 0;
        for (int i = 0, x = 0, y = 0; i < places.Length; i++)
        {
            if (i % columns == 0) (x, y) = (0, height);
            places[i] = (x, y);
            x += pictures[i].Picture.Width;
            width = Math.Max(width, x);
            height = Math.Max(height, y + pictures[i].Picture.Height);
        }
        atlasTexture = new(width, height) { Name = "cards" };
        for (int i = 0; i < places.Length; i++)
        {
            (string name, Picture picture) = pictures[i];
            atlasTexture.Write(places[i].X, places[i].Y, picture.Width, picture.Height, picture.Pixels);
            var area = new Rect(places[i].X, places[i].Y, picture.Width, picture.Height);
            atlasDictionary[name] = new(atlasTexture, area) { Name = name };
        }
    }

    public Texture atlasTexture { get; }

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

    public void Destroy() => atlasTexture.Destroy();
}
