namespace Game.UI;

/// <summary>Where each input lies in an atlas. An empty result says that they don't fit.</summary>
public readonly record struct KDRTexturePackerResults(int width, int height, KDRRect[] packedRects)
{
    public static readonly KDRTexturePackerResults Empty = new(0, 0, []);

    public KDRRect this[int index] { get => packedRects[index]; set => packedRects[index] = value; }

    /// <summary>From pixels to shares of the atlas.</summary>
    public void NormalizePackedRects()
    {
        for (int i = 0; i < packedRects.Length; i++)
        {
            KDRRect rect = packedRects[i];
            packedRects[i] = new(rect.x / width, rect.y / height, rect.width / width, rect.height / height);
        }
    }
}
