namespace Game.Spider;

/// <summary>The cards still to be dealt, one small pile for each row. Nobody puts cards here or drags them away.</summary>
public partial class SpiderStockCardStack : KDRCardStack
{
    public SpiderStockCardStack() => type = StackType.STOCK;

    public required SpiderPlayfield playfield { get; init; }

    public override int MaxCardShadowStackCount => 4;

    private SpiderRules Rules => playfield.Rules;

    public override bool CanAdd(KDRCard card) => false;

    public override bool CanRemove(KDRCard? card) => false;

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
        Vector2 step = positioner.cardRect.Size * positioner.stockCardsOffset;
        bool isUpright = positioner is SpiderPlayfieldLandscapePositioner || positioner.IsDoubleTableauRowsMode();
        if (isUpright) return place + new Vector3(0, step.Y * (row - rowsDealt), 0);
        bool isRightHanded = SpiderGameManager.AsGM!.gameSettings.handedness.value == KDRHandedness.Right;
        return place - new Vector3(step.X * (isRightHanded ? row - rowsDealt : row), 0, 0);
    }

    /// <summary>One card for each row, on the shadows of a few that lie below it.</summary>
    public override void SetMaxCardsVisible()
    {
        for (int i = 0; i < cards.Count; i++)
        {
            int height = i % Rules.Columns + 1;
            bool isLastOfRow = i + 1 == cards.Count || height == Rules.Columns;
            cards[i].SetVisibility(height == MaxCardShadowStackCount || isLastOfRow && height < MaxCardShadowStackCount, alsoSetShadowVisibility: false);
            cards[i].SetShadowVisibility(height <= MaxCardShadowStackCount);
        }
    }

    public override Rect GetHitRect()
    {
        if (IsEmpty()) return default;
        Rect area = cards[0].GetHitRect();
        for (int i = Rules.Columns; i < cards.Count; i += Rules.Columns) KDRUtil.ExpandRectToContainRect(ref area, cards[i].GetHitRect());
        return area;
    }
}
