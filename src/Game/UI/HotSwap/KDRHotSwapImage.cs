namespace Game.UI;

/// <summary>An icon that changes among the drawings of a bank, by their place in it or by a value of the enumeration that
/// the bank belongs to:
/// <code>
/// new KDRHotSwapImage { bank = ["icons/crown", "icons/trophy"] }.SwapTo(CrownImages.Trophy);
/// </code></summary>
public sealed class KDRHotSwapImage : Icon
{
    private readonly Swapper swapper;

    public KDRHotSwapImage() => swapper = new(this);

    public IReadOnlyList<string>? bank { get => swapper.bank; set => swapper.bank = value; }

    public int currentHotSwapIndex => swapper.currentHotSwapIndex;

    public void SwapTo<T>(T value) where T : struct, Enum => swapper.SwapTo(value);

    public void SwapTo(int index) => swapper.SwapTo(index);

    private sealed class Swapper(Icon icon) : KDRHotSwapper<string>(icon)
    {
        protected override void Show(string drawing) => icon.Art = drawing;
    }
}
