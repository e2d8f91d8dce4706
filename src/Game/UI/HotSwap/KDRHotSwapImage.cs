namespace Game.UI;

/// <summary>An icon that changes among the drawings of a bank, by their place in it or by a value of the enumeration that
/// the bank belongs to:
/// <code>
/// new KDRHotSwapImage { bank = ["icons/crown", "icons/trophy"] }.SwapTo(CrownImages.Trophy);
/// </code></summary>
public sealed class KDRHotSwapImage : Icon
{
    private IReadOnlyList<string> drawings = [];

    /// <summary>A bank that is too short for the present drawing leaves it standing until the next swap.</summary>
    public IReadOnlyList<string> bank
    {
        get => drawings;
        set
        {
            drawings = value;
            currentHotSwapIndex = Math.Min(currentHotSwapIndex, Math.Max(0, value.Count - 1));
        }
    }

    public int currentHotSwapIndex { get; private set; }

    public void SwapTo<T>(T value) where T : struct, Enum => SwapTo(Convert.ToInt32(value));

    public void SwapTo(int index)
    {
        if (index < 0 || index >= drawings.Count)
        {
            KDRLogger.LogErrorFormat(
                "{0} can not swap to index {1}. Make sure the index is in range and it is setup for hotswapping!", Name, index);
            return;
        }
        currentHotSwapIndex = index;
        Art = drawings[index];
    }
}
