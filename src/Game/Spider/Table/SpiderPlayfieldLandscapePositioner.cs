namespace Game.Spider;

/// <summary>The foundations and the stock stand in a strip on the player's better side of the columns.</summary>
public sealed class SpiderPlayfieldLandscapePositioner(SpiderPlayfield spiderPlayfield, SpiderPlayfieldParametersLandscape parameters)
    : SpiderPlayfieldPositionerBase(spiderPlayfield)
{
    // in wider windows the cards would be too high for long columns
    private const float WidestAspect = 1.975623f;

    // the strip's height is the same in Spiderette, which has only four
    private const int FOUNDATION_CARDS = 8;

    private bool isWideAspect;

    public override float stockCardsOffset => parameters.StockCardsVerticalOffset;

    protected override (float FaceDown, float FaceUp) ColumnSteps =>
        (parameters.TableauFaceDownCardsVerticalOffset, parameters.TableauFaceUpCardsVerticalOffsetMax);

    private bool isSpiderette => spiderPlayfield.CurrentDeal?.isSpiderette ?? Settings.selectedGameModeIsSpiderette;

    public override Rect GetPlayfieldRect()
    {
        Rect safe = KDRUtil.GetSafeAreaInWorldSpace();
        float atColumns = ToPixels(GetGameModeSpecificTableauOffsetFromScreenLeft()), atStock = ToPixels(parameters.StockOffsetFromScreenRight);
        float extra = Settings.landscapeOffsetEnabled ? parameters.LandscapeOffsetFromTop : 0;
        return Rect.FromEdges(
            safe.Left + (IsRightHanded ? atColumns : atStock),
            safe.Bottom + ToPixels(TableEdges.Current.ToolbarOffset),
            safe.Right - (IsRightHanded ? atStock : atColumns),
            safe.Top - ToPixels(parameters.TableauOffsetFromScreenTop + extra));
    }

    public override float CalculateCardWidth(Rect playfieldRect)
    {
        isWideAspect = playfieldRect.Width / playfieldRect.Height > WidestAspect;
        float usable = isWideAspect ? playfieldRect.Height * WidestAspect : playfieldRect.Width;
        float gaps = GetGameModeSpecificTableauHorizontalOffsetFromStock() + GetGameModeSpecificHorizontalSpacing() * (COLUMNS - 1);
        return (usable - ToPixels(gaps)) / (COLUMNS + 1);
    }

    protected override void LayoutForOrientation(Rect area, SpiderPlayfieldLayoutValues values)
    {
        float halfCard = cardRect.Width / 2;
        values.foundationXSpread = 0;
        values.foundationYSpread = cardRect.Height * parameters.FoundationCardsVerticalOffset;
        values.tableauXSpread = ToPixels(GetGameModeSpecificHorizontalSpacing());
        values.tableauYStart = area.Top - cardRect.Height / 2;
        values.stockYStart = area.Bottom + cardRect.Height / 2;
        values.foundationYStart = ToPixels(GetGameModeSpecificStockFoundationVerticalOffset())
            + values.stockYStart + cardRect.Height + FOUNDATION_CARDS * values.foundationYSpread;
        values.stockXStart = values.foundationXStart = IsRightHanded ? area.Right - halfCard : area.Left + halfCard;

        float columnsWidth = cardRect.Width * COLUMNS + values.tableauXSpread * (COLUMNS - 1);
        float gap = ToPixels(GetGameModeSpecificTableauHorizontalOffsetFromStock());
        float spare = isWideAspect ? area.Width - cardRect.Width - gap - columnsWidth : 0;
        values.tableauXStart = IsRightHanded
            ? area.Left + halfCard + spare / 2
            : area.Right + halfCard - columnsWidth - spare / 2;
    }

    private float GetGameModeSpecificHorizontalSpacing() =>
        isSpiderette ? parameters.SpideretteLandscapeTableauHorizontalSpacing.GetValue(cameraRect) : parameters.TableauHorizontalSpacing;

    private float GetGameModeSpecificTableauOffsetFromScreenLeft() =>
        isSpiderette ? parameters.SpideretteLandscapeTableauOffsetFromScreenLeft.GetValue(cameraRect) : parameters.TableauOffsetFromScreenLeft;

    private float GetGameModeSpecificTableauHorizontalOffsetFromStock() =>
        isSpiderette ? parameters.SpideretteLandscapeTableauHorizontalOffsetFromStock.GetValue(cameraRect) : parameters.TableauHorizontalOffsetFromStock;

    private float GetGameModeSpecificStockFoundationVerticalOffset() =>
        (isSpiderette ? parameters.SpideretteStockFoundationVerticalOffset : parameters.StockFoundationVerticalOffset).GetValue(cameraRect);

    private float ToPixels(float canvasUnits) => ConvertCanvasSpaceScalarToPlayfieldSpace(canvasUnits);
}
