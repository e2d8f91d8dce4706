namespace Game.Winning;

/// <summary>The table as an animation finds it. Lengths are pixels, around the window's middle.</summary>
/// <param name="foundations">The piles of the completed runs.</param>
/// <param name="playfieldRect">Where the show plays.</param>
/// <param name="screenRect">All that the table's camera sees.</param>
/// <param name="cardRect">A card's size.</param>
public readonly record struct ShowTable(
    IReadOnlyList<KDRCardStack> foundations, KDRDeck deck, Rect playfieldRect, Rect screenRect, Rect cardRect)
{
    /// <summary>Where the middle of a card can be while all of it is in the show's rectangle.</summary>
    public Rect InSight => Rect.Centred(playfieldRect.Centre, playfieldRect.Size - cardRect.Size);

    /// <summary>Where it is when the card has just left the window.</summary>
    public Rect OutOfSight => Rect.Centred(screenRect.Centre, screenRect.Size + cardRect.Size);
}
