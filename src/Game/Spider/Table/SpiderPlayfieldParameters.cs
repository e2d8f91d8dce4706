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
    public SpiderPlayfieldParametersPortrait() => (TableauHorizontalSpacing, TableauFaceUpCardsVerticalOffsetMax) = (10, 0.42f);

    /// <summary>Small cards take all the width there is, and show more of themselves.</summary>
    public static SpiderPlayfieldParametersPortrait Phone => new()
    {
        TableauHorizontalSpacing = 8, OffsetFromScreenLeft = 8, OffsetFromScreenRight = 8, TableauFaceUpCardsVerticalOffsetMin = 0.34f,
    };

    /// <summary>In windows that are hardly higher than wide.</summary>
    public float TableauFaceUpCardsVerticalOffsetMin { get; init; } = 0.28f;

    public int StockOffsetFromHeader { get; init; } = 30;
    public int TableauOffsetFromStock { get; init; } = 60;
    public float StockCardsHorizontalOffset { get; init; } = 0.2f;
    public float FoundationCardsHorizontalOffset { get; init; } = 0.88f;
    public int OffsetFromScreenLeft { get; init; } = 12;
    public int OffsetFromScreenRight { get; init; } = 12;

    // two rows of columns
    public float DoubleTableauFaceDownCardsVerticalOffset { get; init; } = 0.1f;
    public float DoubleTableauFaceUpCardsVerticalOffset { get; init; } = 0.28f;
    public int DoubleTableauHorizontalSpacing { get; init; } = 10;
    public int DoubleTableauStockOffsetFromFooter { get; init; } = 30;
    public float DoubleTableauStockCardsHorizontalOffset { get; init; } = 0.08f;
    public float DoubleTableauFoundationCardsVerticalOffset { get; init; } = 0.4f;
    public int DoubleTableauOffsetFromScreenLeft { get; init; } = 12;
    public int DoubleTableauOffsetFromScreenRight { get; init; } = 12;

    /// <summary>The lower row stands this much below the middle of the table.</summary>
    public KDRAspectRatioLerpedValue DoubleTableauOffsetFromTopTableau { get; init; } = new(new(1.6f, 10), new(2.2f, 40));
}

/// <summary>Foundations and stock stand in a strip beside the columns.</summary>
public sealed class SpiderPlayfieldParametersLandscape : SpiderPlayfieldParameters
{
    public SpiderPlayfieldParametersLandscape() => TableauHorizontalSpacing = 12;

    /// <summary>Height is scarce: less of it goes to the face-down cards.</summary>
    public static SpiderPlayfieldParametersLandscape Phone => new() { TableauFaceDownCardsVerticalOffset = 0.09f };

    public int TableauOffsetFromScreenTop { get; init; } = (int)Metrics.HeaderHeightLandscape + 30;
    public int StockOffsetFromScreenRight { get; init; } = 30;
    public float StockCardsVerticalOffset { get; init; } = 0.08f;

    /// <summary>As much as fits, but not more.</summary>
    public float FoundationCardsVerticalOffset { get; init; } = 0.28f;

    /// <summary>At least so much.</summary>
    public int StockFoundationVerticalOffset { get; init; } = 40;

    /// <summary>Added at the top for players who want it.</summary>
    public float LandscapeOffsetFromTop { get; init; } = 60;

    /// <summary>In windows that are wider than this, the table stands in the middle: the stock stays near the columns.</summary>
    public float WidestTable { get; init; } = 1.778f;

    // In wide windows room is left at both sides of the columns: larger cards would be too high for long columns.
    public KDRAspectRatioLerpedValue TableauOffsetFromScreenLeft { get; init; } = new(new(1.333f, 30), new(1.778f, 506));
    public KDRAspectRatioLerpedValue TableauHorizontalOffsetFromStock { get; init; } = new(new(1.333f, 60), new(1.778f, 225));
    public KDRAspectRatioLerpedValue SpideretteLandscapeTableauOffsetFromScreenLeft { get; init; } = new(new(1, 440), new(1.333f, 330), new(1.778f, 735));
    public KDRAspectRatioLerpedValue SpideretteLandscapeTableauHorizontalOffsetFromStock { get; init; } = new(new(1.333f, 160), new(1.778f, 404));
    public KDRAspectRatioLerpedValue SpideretteLandscapeTableauHorizontalSpacing { get; init; } = new(new(1.333f, 12), new(1.778f, 20));
    public KDRAspectRatioLerpedValue SpideretteStockFoundationVerticalOffset { get; init; } = new(new(1.333f, 60), new(1.778f, 80));
}
