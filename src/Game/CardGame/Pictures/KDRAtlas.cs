namespace Game.CardGame;

/// <summary>Pictures with names, packed into one texture.</summary>
public partial class KDRAtlas : IDisposable
{
    private readonly Dictionary<string, Sprite> atlasDictionary = [];

    /// <param name="areas">From 0 to 1. Of two with one name the later one counts.</param>
    public KDRAtlas(Texture texture, IEnumerable<(string Name, Rect Area)> areas)
    {
        atlasTexture = texture;
        var size = new Vector2(texture.Width, texture.Height);
        foreach ((string name, Rect area) in areas)
            atlasDictionary[name] = new(texture, new(Vector2.Round(area.Min * size), Vector2.Round(area.Size * size))) { Name = name };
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

    /// <summary>Callable from any thread.</summary>
    public static KDRAtlas Pack(IReadOnlyList<(string Name, Picture Picture)> pictures, int largestSide)
    {
        (Texture texture, Rect[] areas) = KDRTexturePacker.PackPictures([.. pictures.Select(named => named.Picture)], largestSide)
            ?? throw new ArgumentException($"{pictures.Count} pictures don't fit into {largestSide} x {largestSide} pixels");
        return new(texture, pictures.Select(named => named.Name).Zip(areas));
    }

    public virtual void Dispose()
    {
        atlasDictionary.Clear();
        atlasTexture.Destroy();
    }
}
