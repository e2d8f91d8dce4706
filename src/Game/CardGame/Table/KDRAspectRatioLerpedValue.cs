namespace Game.CardGame;

/// <summary>A number that depends on the window's proportions: exact for the given ones, in between for others.</summary>
public sealed class KDRAspectRatioLerpedValue(params KDRAspectRatioLerpedValue.KDRAspectRatioValue[] entries)
{
    private readonly KDRAspectRatioValue[] entries = [.. entries.OrderBy(entry => entry.aspectRatio)];

    /// <param name="aspectRatio">The longer side divided by the shorter one.</param>
    public readonly record struct KDRAspectRatioValue(float aspectRatio, float value);

    public float GetValue(Rect rectangle) => GetValue(rectangle.AspectRatio());

    public float GetValue(float aspectRatio)
    {
        if (entries.Length == 0)
        {
            KDRLogger.LogError("KDRAspectRatioLerpedValue - Attempted to get a value without any entries");
            return 0;
        }
        int next = Array.FindIndex(entries, entry => entry.aspectRatio > aspectRatio);
        if (next < 0) return entries[^1].value;
        if (next == 0) return entries[0].value;
        (KDRAspectRatioValue below, KDRAspectRatioValue above) = (entries[next - 1], entries[next]);
        float share = (aspectRatio - below.aspectRatio) / (above.aspectRatio - below.aspectRatio);
        return below.value + share * (above.value - below.value);
    }
}
