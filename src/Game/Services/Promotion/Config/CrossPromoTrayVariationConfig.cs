namespace Game.Services;

/// <summary>The orders that a tray takes in turn, one at each opening.</summary>
public sealed class CrossPromoTrayVariationConfig(IEnumerable<CrossPromoTrayPromotionOrdering?>? orderings = null)
{
    private readonly CrossPromoTrayPromotionOrdering[] promoOrderings = [.. orderings?.OfType<CrossPromoTrayPromotionOrdering>() ?? []];
    private int currentIndex;

    public bool isValid => promoOrderings.Length > 0;

    public bool hasMultipleVariations => promoOrderings.Length > 1;

    public CrossPromoTrayPromotionOrdering GetNextOrdering() => promoOrderings[currentIndex++ % promoOrderings.Length];
}
