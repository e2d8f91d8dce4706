/*
 * Works out card width, stack places and column steps for an upright table, either with one row of
 * columns or with two rows and a strip beside them. The base class's LayoutCardStacks drives it:
 * it takes the playfield rectangle, sets the card size, lets LayoutForOrientation fill the shared
 * layoutValues, and then reads ColumnSteps. That order matters, because the face-up step of the
 * single row is computed from cardRect and tableauYStart. IsDoubleTableauRowsMode must give the
 * same answer throughout one layout, or width, places and steps would belong to different
 * arrangements.
 */
namespace Game.Spider;

/// <summary>The columns stand below the foundations and the stock.</summary>
public sealed class SpiderPlayfieldPortraitPositioner(SpiderPlayfield spiderPlayfield, SpiderPlayfieldParametersPortrait parameters)
    : SpiderPlayfieldPositionerBase(spiderPlayfield)
{
    // two rows of five columns, and the strip beside them
    private const float COLUMNS_OFFSET_DOUBLE_TABLEAU_ROW_MODE = 0.68f;

    // a column of so many cards shall have its full distances; the window alone decides, so that no move changes them
    private const int FaceDownCardsWithRoom = 5, FaceUpCardsWithRoom = 12;

    /// <summary>
    /// With two rows the stock stack applies this share to the card's height, despite the
    /// parameter's name, as its piles then lie one above the other.
    /// </summary>
    public override float stockCardsOffset =>
        IsDoubleTableauRowsMode() ? parameters.DoubleTableauStockCardsHorizontalOffset : parameters.StockCardsHorizontalOffset;

    protected override (float FaceDown, float FaceUp) ColumnSteps => IsDoubleTableauRowsMode()
        ? (parameters.DoubleTableauFaceDownCardsVerticalOffset, parameters.DoubleTableauFaceUpCardsVerticalOffset)
        : (parameters.TableauFaceDownCardsVerticalOffset, GetFaceUpStep());

    public override float GetDoubleTableauRowsBuffer() =>
        IsDoubleTableauRowsMode() ? ToPixels(parameters.DoubleTableauOffsetFromTopTableau.GetValue(cameraRect)) : 0;

    /// <summary>
    /// The side margins come off here and again in CalculateCardWidth and the layouts, so 12 units
    /// leave at least 24 beside a single row. The bottom edge clears only the toolbar's offset; its
    /// height is added where it matters.
    /// </summary>
    public override Rect GetPlayfieldRect()
    {
        Rect safe = SafeArea;
        return Rect.FromEdges(
            safe.Left + ToPixels(parameters.OffsetFromScreenLeft),
            safe.Bottom + ToPixels(TableEdges.Current.ToolbarOffset),
            safe.Right - ToPixels(parameters.OffsetFromScreenRight),
            safe.Top - ToPixels(TableEdges.Current.HeaderHeight + parameters.StockOffsetFromHeader));
    }

    public override float CalculateCardWidth(Rect playfieldRect)
    {
        bool isDouble = IsDoubleTableauRowsMode();
        float columns = isDouble ? COLUMNS * COLUMNS_OFFSET_DOUBLE_TABLEAU_ROW_MODE : COLUMNS;
        int gap = isDouble ? parameters.DoubleTableauHorizontalSpacing : parameters.TableauHorizontalSpacing;
        int sides = isDouble
            ? parameters.DoubleTableauOffsetFromScreenLeft + parameters.DoubleTableauOffsetFromScreenRight
            : parameters.OffsetFromScreenLeft + parameters.OffsetFromScreenRight;
        // With 10 columns, gaps of 10 and sides of 24, a single row gives up 9 * 10 + 24 = 114
        // units and shares the rest among 10 cards; two rows count as 6.8 cards and give up 82.
        return (playfieldRect.Width - ToPixels((columns - 1) * gap + sides)) / columns;
    }

    protected override void LayoutForOrientation(Rect area, SpiderPlayfieldLayoutValues values)
    {
        if (IsDoubleTableauRowsMode()) LayoutForDoubleTableauOrientation(area, values);
        else LayoutForClassicOrientation(area, values);
    }

    private float GetFaceUpStep()
    {
        float lowest = GetPlayfieldRect().Bottom + ToPixels(TableEdges.Current.ToolbarHeight);
        // Room below the first card in card heights; the half card is there because tableauYStart
        // is that card's middle.
        float height = (layoutValues.tableauYStart - lowest) / cardRect.Height - 0.5f;
        float step = (height - FaceDownCardsWithRoom * parameters.TableauFaceDownCardsVerticalOffset) / FaceUpCardsWithRoom;
        // A room of 4.2 gives (4.2 - 5 * 0.12) / 12 = 0.3. Math.Clamp throws when the minimum
        // exceeds the maximum, so parameter sets must keep them in order.
        return Math.Clamp(step, parameters.TableauFaceUpCardsVerticalOffsetMin, parameters.TableauFaceUpCardsVerticalOffsetMax);
    }

    private void LayoutForClassicOrientation(Rect area, SpiderPlayfieldLayoutValues values)
    {
        float left = area.Left + ToPixels(parameters.OffsetFromScreenLeft), right = area.Right - ToPixels(parameters.OffsetFromScreenRight);
        float halfCard = cardRect.Width / 2;
        // Whole steps keep the gaps between columns equal: 907 pixels over 9 steps give 100 each,
        // and the remaining 7 are split between both sides.
        float step = MathF.Floor((right - left - cardRect.Width) / (COLUMNS - 1)), rest = right - left - cardRect.Width - step * (COLUMNS - 1);
        (left, right) = (left + rest / 2, right - rest / 2);
        values.tableauXStart = left + halfCard;
        // The base class adds stackWidth, here one card width, and so gets the whole step back.
        values.tableauXSpread = step - cardRect.Width;
        values.foundationXStart = IsRightHanded ? values.tableauXStart : right - halfCard;
        values.foundationYStart = area.Top - cardRect.Height / 2;
        values.foundationXSpread = values.stackWidth * parameters.FoundationCardsHorizontalOffset;
        values.foundationYSpread = 0;
        // For left-handed players the stock stack counts its rows leftwards from this place, so it
        // is moved right by all steps but the first row's: 0.8 of a card for five deals at 0.2.
        values.stockXStart = IsRightHanded
            ? right - halfCard
            : left + halfCard + cardRect.Width * (spiderPlayfield.Rules.totalNumMiniDeals - 1) * parameters.StockCardsHorizontalOffset;
        values.stockYStart = values.foundationYStart;
        values.tableauYStart = values.foundationYStart - cardRect.Height - ToPixels(parameters.TableauOffsetFromStock);
    }

    private void LayoutForDoubleTableauOrientation(Rect area, SpiderPlayfieldLayoutValues values)
    {
        float left = area.Left + ToPixels(parameters.DoubleTableauOffsetFromScreenLeft);
        float right = area.Right - ToPixels(parameters.DoubleTableauOffsetFromScreenRight);
        float halfCard = cardRect.Width / 2;
        values.foundationXStart = IsRightHanded ? left + halfCard : right - halfCard;
        values.foundationYStart = area.Top - cardRect.Height / 2;
        values.foundationXSpread = 0;
        values.foundationYSpread = values.stackWidth * parameters.DoubleTableauFoundationCardsVerticalOffset;
        values.stockXStart = values.foundationXStart;
        // The playfield's bottom already contains the toolbar's offset, so only the remainder is
        // added.
        float toolbar = TableEdges.Current.ToolbarHeight - TableEdges.Current.ToolbarOffset;
        values.stockYStart = area.Bottom + cardRect.Height / 2 + ToPixels(toolbar + parameters.DoubleTableauStockOffsetFromFooter);
        values.tableauXStart = IsRightHanded ? right - cardRect.Width * (COLUMNS / 2) : left + halfCard;
        values.tableauYStart = values.foundationYStart;
        values.tableauXSpread = ToPixels(parameters.DoubleTableauHorizontalSpacing);
    }
}
