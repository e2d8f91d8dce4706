namespace Game.Spider;

/// <summary>A card in one byte, for searches that look at millions of positions.</summary>
public readonly record struct BoardCard
{
    private const int FaceDownBit = 0x80;

    private readonly byte code; // rank in the low four bits, suit above

    public BoardCard(KDRCard.Rank rank, KDRCard.Suit suit, bool isFaceDown) =>
        code = (byte)((int)rank | (int)suit << 4 | (isFaceDown ? FaceDownBit : 0));

    private BoardCard(int code) => this.code = (byte)code;

    public int Rank => code & 15;

    public int Suit => code >> 4 & 7;

    public bool IsFaceDown => (code & FaceDownBit) != 0;

    public BoardCard FaceUp => new(code & ~FaceDownBit);

    /// <summary>The same suit and one rank higher: the card that this one continues.</summary>
    public bool Continues(BoardCard below) => (below.code & ~FaceDownBit) == (code & ~FaceDownBit) + 1;

    public override string ToString() => $"{(KDRCard.Rank)Rank} of {(KDRCard.Suit)Suit}{(IsFaceDown ? " (down)" : "")}";
}
