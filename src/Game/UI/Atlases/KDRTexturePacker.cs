namespace Game.UI;

/// <summary>Packs rectangles and pictures into one atlas whose sides are powers of two.</summary>
public static partial class KDRTexturePacker
{
    public const int DEFAULT_PADDING = 1;
    public const int DEFAULT_STARTING_SIZE = 4;

    /// <summary>Which of the free places a rectangle takes.</summary>
    public enum FreeRectChoiceHeuristic
    {
        RectBestShortSideFit, RectBestLongSideFit, RectBestAreaFit, RectBottomLeftRule, RectContactPointRule,
    }

    public static KDRTexturePackerResults PackRectangles(float[] widths, float[] heights) => PackRectangles(
        [.. widths.Zip(heights, (width, height) => new Vector2(width, height))],
        DEFAULT_STARTING_SIZE, DEFAULT_STARTING_SIZE, DEFAULT_PADDING, LargestTexture, normalize: false);

    /// <summary>Begins with a bin of the given size and doubles its shorter side until everything fits. The result is
    /// empty when a side would exceed the maximum.</summary>
    public static KDRTexturePackerResults PackRectangles(
        IReadOnlyList<Vector2> sizes, int width, int height, int padding, int maximumSize, bool normalize)
    {
        while (width <= maximumSize && height <= maximumSize)
        {
            if (TryPack(sizes, width, height, padding) is { } rects)
            {
                var results = new KDRTexturePackerResults(width, height, rects);
                if (normalize) results.NormalizePackedRects();
                return results;
            }
            if (width <= height) width *= 2;
            else height *= 2;
        }
        return KDRTexturePackerResults.Empty;
    }

    /// <summary>Draws the textures into the atlas, which takes the size it needs, and answers their normalised places.</summary>
    public static KDRTexturePackerResults PackTextures(Texture atlas, IReadOnlyList<Texture> textures, bool makeReadonly)
    {
        KDRTexturePackerResults results = PackRectangles(
            [.. textures.Select(texture => new Vector2(texture.Width, texture.Height))],
            DEFAULT_STARTING_SIZE, DEFAULT_STARTING_SIZE, DEFAULT_PADDING, LargestTexture, normalize: false);
        if (results.width == 0) return results;

        atlas.Replace(results.width, results.height, new byte[results.width * results.height * 4]);
        for (int i = 0; i < textures.Count; i++)
            atlas.Write((int)results[i].x, (int)results[i].y, textures[i].Width, textures[i].Height, textures[i].Pixels);
        if (makeReadonly) atlas.DropPixels();
        results.NormalizePackedRects();
        return results;
    }

    /// <summary>Into a texture that ends where the last picture does, with the places from 0 to 1; null when they don't fit.
    /// Callable from any thread.</summary>
    public static (Texture Texture, Rect[] Areas)? PackPictures(IReadOnlyList<Picture> pictures, int maximumSize)
    {
        KDRRect[] places = PackRectangles([.. pictures.Select(picture => new Vector2(picture.Width, picture.Height))],
            DEFAULT_STARTING_SIZE, DEFAULT_STARTING_SIZE, DEFAULT_PADDING, maximumSize, normalize: false).packedRects;
        if (places.Length == 0) return null;

        var size = new Vector2(places.Max(place => place.x + place.width), places.Max(place => place.y + place.height));
        var texture = new Texture((int)size.X, (int)size.Y);
        foreach ((Picture picture, KDRRect place) in pictures.Zip(places))
            texture.Write((int)place.x, (int)place.y, picture.Width, picture.Height, picture.Pixels);
        return (texture, [.. places.Select(place => new Rect(((Rect)place).Min / size, ((Rect)place).Size / size))]);
    }

    private static int LargestTexture => Stage.Current.Platform.Graphics.LargestTexture;

    private static KDRRect[]? TryPack(IReadOnlyList<Vector2> sizes, int width, int height, int padding)
    {
        var bin = new MaxRectsBin(width, height);
        var rects = new KDRRect[sizes.Count];
        for (int i = 0; i < sizes.Count; i++)
        {
            int w = (int)sizes[i].X, h = (int)sizes[i].Y;
            // the last one in a row or column does without its padding
            if ((bin.Insert(w + padding, h + padding) ?? bin.Insert(w + padding, h)
                ?? bin.Insert(w, h + padding) ?? bin.Insert(w, h)) is not { } placed) return null;
            rects[i] = placed with { width = w, height = h };
        }
        return rects;
    }
}
