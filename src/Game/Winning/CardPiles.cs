namespace Game.Winning;

/// <summary>The cards of a won game lie in piles of which only the top is drawn.</summary>
internal static class CardPiles
{
    /// <summary>Makes the card ready to leave, and shows the one below it.</summary>
    public static void LeavePile(this KDRCard card)
    {
        card.FlipToSideRotationOnly(KDRCard.Side.Front);
        card.SetVisibility(true, alsoSetShadowVisibility: true);
        card.myStack?[card.HeightInPile() - 1]?.SetVisibility(true, alsoSetShadowVisibility: false);
    }

    /// <summary>0 at the bottom.</summary>
    public static int HeightInPile(this KDRCard card) => card.myStack?.GetCardIndex(card) ?? 0;
}
