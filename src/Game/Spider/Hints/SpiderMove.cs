namespace Game.Spider;

/// <summary>Some of the top cards of one column go to another, or a row is dealt from the stock.</summary>
public readonly record struct SpiderMove(byte From, byte To, byte Cards)
{
    /// <summary>One card from the stock to each column, as far as it goes.</summary>
    public static readonly SpiderMove Deal = default;

    public SpiderMove(int from, int to, int cards) : this((byte)from, (byte)to, (byte)cards) { }

    public bool IsDeal => Cards == 0;

    public override string ToString() => IsDeal ? "D" : $"{From}>{To}:{Cards}";
}
