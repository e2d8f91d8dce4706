namespace Game.UI;

/// <summary>One card out of the table's own atlas, so also with the player's photo on its back. It is sharp at about the size of
/// the cards on the table; <see cref="CardPicture"/> is at every size.</summary>
public sealed class KDRRawImageCardAsset : RawImage
{
    private KDRCardLoader? loader;

    public KDRCard.Side side { get; init; }
    public KDRCard.Suit suit { get; init; } = KDRCard.Suit.Spades;
    public KDRCard.Rank rank { get; init; } = KDRCard.Rank.Ace;

    protected override void Enabled()
    {
        loader = KDRGameManagerBase.instance?.gameLogicBase.playfieldBase.cardLoader;
        loader?.onCardAtlasChanged.Subscribe(ShowCard);
        ShowCard();
    }

    protected override void Disabled()
    {
        loader?.onCardAtlasChanged.Unsubscribe(ShowCard);
        Texture = null;
    }

    protected override void Draw(Painter painter, Color color)
    {
        if (Texture is not null) base.Draw(painter, color);
    }

    private void ShowCard()
    {
        Sprite? picture = side == KDRCard.Side.Back ? loader?.GetRawBackImage() : loader?.GetRawFrontImage(suit, rank);
        if (picture is not null) (Texture, Part) = (picture.Texture, picture.Coordinates);
    }
}
