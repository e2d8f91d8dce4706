namespace Game.Spider;

/// <summary>Where the table's stacks stand: the middle of each first card, and the steps to the next ones.</summary>
public sealed class SpiderPlayfieldLayoutValues
{
    /// <summary>From the middle of a column to the middle of the next, without the gap between them.</summary>
    public float stackWidth;

    public float tableauXSpread, tableauXStart, tableauYStart;
    public float foundationXStart, foundationYStart, foundationXSpread, foundationYSpread;
    public float stockXStart, stockYStart;
    public float unusedCardsXStart, unusedCardsYStart;

    /// <summary>The upper outer corner of the strip beside the columns; upright windows have none.</summary>
    public Vector2 floatingButtonsPos;

    public PivotPreset floatingButtonsPivot;
}
