namespace Game.Spider;

/// <summary>The cards still to be dealt, one small pile for each row.</summary>
public sealed class SpiderStockCardStack : ClosedCardStack, IPile
{
    public SpiderStockCardStack() => type = StackType.STOCK;

    public required SpiderPlayfield playfield { get; init; }

    private SpiderRules Rules => playfield.Rules;

    /// <summary>The row in which a card is dealt, from 0 for the first one. Rows keep their numbers when others are gone.</summary>
    public int GetSubstackForCardIndex(int index) => Rules.RowsIn(Rules.StockCards - index) - 1;

    /// <summary>The next row always lies at the stock's place, with the others behind it. Only where the piles lie beside
    /// each other and the player is left-handed, the line gets shorter from this side.</summary>
    public override Vector3 GetPositionForCardIndex(int index)
    {
        Vector3 place = base.GetPositionForCardIndex(index);
        if (index < 0) return place;
        SpiderPlayfieldPositionerBase positioner = playfield.spiderPositioner;
        int row = GetSubstackForCardIndex(index), rowsDealt = Rules.RowsIn(Rules.StockCards - cards.Count);
        Vector2 exactStep = positioner.cardRect.Size * positioner.stockCardsOffset;
        var step = new Vector2(MathF.Round(exactStep.X), MathF.Round(exactStep.Y));
        bool isUpright = positioner is SpiderPlayfieldLandscapePositioner || positioner.IsDoubleTableauRowsMode();
        if (isUpright) return place + new Vector3(0, step.Y * (row - rowsDealt), 0);
        bool isRightHanded = SpiderGameManager.AsGM!.gameSettings.handedness.value == KDRHandedness.Right;
        return place - new Vector3(step.X * (isRightHanded ? row - rowsDealt : row), 0, 0);
    }

    /// <summary>The highest card of each row is seen.</summary>
    public override void SetMaxCardsVisible()
    {
        for (int i = 0; i < cards.Count; i++)
        {
            bool isHighest = i + 1 == cards.Count || GetSubstackForCardIndex(i + 1) != GetSubstackForCardIndex(i);
            cards[i].SetVisibility(isHighest, alsoSetShadowVisibility: true);
        }
    }

    int IPile.Count => cards.Count;

    Vector2? IPile.FindGrip(int count) => CardGrip.Find(this, count);
}
