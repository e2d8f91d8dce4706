using Game.UI;

namespace Game.Spider;

/// <summary>The table's measures. Whole numbers are canvas units, steps are shares of a card.</summary>
public abstract class SpiderPlayfieldParameters
{
    public int TableauHorizontalSpacing { get; init; }
    public float TableauFaceDownCardsVerticalOffset { get; init; } = 0.12f;
    public float TableauFaceUpCardsVerticalOffsetMax { get; init; } = 0.28f;
}

/// <summary>Foundations and stock stand above the columns; or at one side of them, when the columns stand in two rows.</summary>
public sealed class SpiderPlayfieldParametersPortrait : SpiderPlayfieldParameters
{
    public SpiderPlayfieldParametersPortrait() => TableauHorizontalSpacing = 10;

    public int StockOffsetFromHeader { get; init; } = 30;
    public int TableauOffsetFromStock { get; init; } = 60;
    public float StockCardsHorizontalOffset { get; init; } = 0.2f;
    public float FoundationCardsHorizontalOffset { get; init; } = 0.55f;
    public int OffsetFromScreenLeft { get; init; } = 12;
    public int OffsetFromScreenRight { get; init; } = 12;

    // two rows of columns
    public float DoubleTableauFaceDownCardsVerticalOffset { get; init; } = 0.1f;
    public float DoubleTableauFaceUpCardsVerticalOffset { get; init; } = 0.28f;
    public int DoubleTableauHorizontalSpacing { get; init; } = 10;
    public float DoubleTableauStockOffsetFromFooter { get; init; }
    public float DoubleTableauStockCardsHorizontalOffset { get; init; } = 0.08f;
    public float DoubleTableauFoundationCardsVerticalOffset { get; init; } = 0.4f;
    public int DoubleTableauOffsetFromScreenLeft { get; init; } = 12;
    public int DoubleTableauOffsetFromScreenRight { get; init; } = 12;
    public KDRAspectRatioLerpedValue DoubleTableauOffsetFromTopTableau { get; init; } = 0;
}

/// <summary>Foundations and stock stand in a strip beside the columns.</summary>
public sealed class SpiderPlayfieldParametersLandscape : SpiderPlayfieldParameters
{
    public SpiderPlayfieldParametersLandscape() => TableauHorizontalSpacing = 12;

    public int TableauOffsetFromScreenTop { get; init; } = (int)Metrics.HeaderHeightLandscape + 30;
    public int TableauOffsetFromScreenLeft { get; init; } = 30;
    public int TableauHorizontalOffsetFromStock { get; init; } = 60;
    public int StockOffsetFromScreenRight { get; init; } = 30;
    public float StockCardsVerticalOffset { get; init; } = 0.08f;
    public float FoundationCardsVerticalOffset { get; init; } = 0.2f;

    /// <summary>From the stock to where the lowest of eight foundations would end: with it, the first one stands at the top.</summary>
    public KDRAspectRatioLerpedValue StockFoundationVerticalOffset { get; init; } = 140;

    /// <summary>Added at the top for players who want it.</summary>
    public float LandscapeOffsetFromTop { get; init; } = 60;

    public KDRAspectRatioLerpedValue SpideretteLandscapeTableauHorizontalSpacing { get; init; } = 12;
    public KDRAspectRatioLerpedValue SpideretteLandscapeTableauOffsetFromScreenLeft { get; init; } = 330;
    public KDRAspectRatioLerpedValue SpideretteLandscapeTableauHorizontalOffsetFromStock { get; init; } = 160;
    public KDRAspectRatioLerpedValue SpideretteStockFoundationVerticalOffset { get; init; } = 140;
}
