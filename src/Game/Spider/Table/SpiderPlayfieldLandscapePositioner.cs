/*
 * Arranges the table for wide windows. GetPlayfieldRect finds the room, CalculateCardWidth the
 * largest cards that fit across it, and LayoutForOrientation the places of the stacks. The width
 * has to be calculated before the layout, which reads isWideAspect as the last calculation left
 * it. Spacings that differ for Spiderette go through the GetGameModeSpecific methods, and
 * handedness mirrors the arrangement.
 */
namespace Game.Spider;

/// <summary>The foundations and the stock stand in a strip on the player's better side of the columns.</summary>
public sealed class SpiderPlayfieldLandscapePositioner(SpiderPlayfield spiderPlayfield, SpiderPlayfieldParametersLandscape parameters)
    : SpiderPlayfieldPositionerBase(spiderPlayfield)
{
    // in wider windows the cards would be too high for long columns
    private const float WidestAspect = 1.975623f;

    private bool isWideAspect;

    public override float stockCardsOffset => parameters.StockCardsVerticalOffset;

    protected override (float FaceDown, float FaceUp) ColumnSteps =>
        (parameters.TableauFaceDownCardsVerticalOffset, parameters.TableauFaceUpCardsVerticalOffsetMax);

    private static bool isSpiderette => SpiderGameManager.AsGM!.IsCurrentGameModeOrGameSettingSpiderette();

    public override Rect GetPlayfieldRect()
    {
        // In very wide windows the table is at most WidestTable times as wide as the window is
        // high, and stays in the middle.
        Rect safe = SafeArea.Intersect(
            Rect.Centred(cameraRect.Centre, new(cameraRect.Height * parameters.WidestTable, cameraRect.Height)));
        float atColumns = ToPixels(GetGameModeSpecificTableauOffsetFromScreenLeft()), atStock = ToPixels(parameters.StockOffsetFromScreenRight);
        float extra = Settings.landscapeOffsetEnabled ? parameters.LandscapeOffsetFromTop : 0;
        return Rect.FromEdges(
            safe.Left + (IsRightHanded ? atColumns : atStock),
            safe.Bottom + ToPixels(TableEdges.Current.ToolbarOffset + TableEdges.Current.ToolbarBannerHeight),
            safe.Right - (IsRightHanded ? atStock : atColumns),
            safe.Top - ToPixels(TableEdges.Current.HeaderBannerHeight + parameters.TableauOffsetFromScreenTop + extra));
    }

    public override float CalculateCardWidth(Rect playfieldRect)
    {
        // An area of 2200 by 1000 has an aspect of 2.2 and counts as only about 1976 wide; one of
        // 1800 by 1000 is used in full.
        isWideAspect = playfieldRect.Width / playfieldRect.Height > WidestAspect;
        float usable = isWideAspect ? playfieldRect.Height * WidestAspect : playfieldRect.Width;
        float gaps = GetGameModeSpecificTableauHorizontalOffsetFromStock() + GetGameModeSpecificHorizontalSpacing() * (COLUMNS - 1);
        // One card more than there are columns, for the strip with stock and foundations. Ten
        // columns share the width with nine spacings, the gap to the strip and that eleventh card.
        return (usable - ToPixels(gaps)) / (COLUMNS + 1);
    }

    protected override void LayoutForOrientation(Rect area, SpiderPlayfieldLayoutValues values)
    {
        float halfCard = cardRect.Width / 2;
        values.foundationXSpread = 0;
        // The step from column to column is rounded down to a whole number, and the gap is what
        // remains of it: a card of 100.4 with a spacing of 8 gives a step of 108 and a gap of 7.6.
        values.tableauXSpread = MathF.Floor(cardRect.Width + ToPixels(GetGameModeSpecificHorizontalSpacing())) - cardRect.Width; // equal gaps
        values.tableauYStart = area.Top - cardRect.Height / 2;
        values.stockYStart = area.Bottom + cardRect.Height / 2;
        values.foundationYStart = values.tableauYStart;
        values.foundationYSpread = GetFoundationStep(area.Height);
        values.stockXStart = values.foundationXStart = IsRightHanded ? area.Right - halfCard : area.Left + halfCard;
        values.floatingButtonsPos = new(IsRightHanded ? area.Right : area.Left, area.Top);
        values.floatingButtonsPivot = IsRightHanded ? PivotPreset.TopRight : PivotPreset.TopLeft;

        float columnsWidth = cardRect.Width * COLUMNS + values.tableauXSpread * (COLUMNS - 1);
        float gap = ToPixels(GetGameModeSpecificTableauHorizontalOffsetFromStock());
        // Width left over because the cards were kept small. Half of it goes to each side of the
        // columns; in narrower areas the cards use it all.
        float spare = isWideAspect ? area.Width - cardRect.Width - gap - columnsWidth : 0;
        // Counted back from the right edge for left-handed players: with the edge at 1000, columns
        // 800 wide and half a card of 40, the first middle is at 240 and the last card ends at
        // 1000.
        values.tableauXStart = IsRightHanded
            ? area.Left + halfCard + spare / 2
            : area.Right + halfCard - columnsWidth - spare / 2;
    }

    /// <summary>The foundations hang from the top, and keep away from a full stock below them.</summary>
    private float GetFoundationStep(float height)
    {
        // The first card in full, and a share of a card for each further row: five rows at 0.1 are
        // 1.4 cards high.
        float stockHeight = cardRect.Height * (1 + (spiderPlayfield.Rules.totalNumMiniDeals - 1) * stockCardsOffset);
        // Steps run from middle to middle, so the height of one foundation card is taken off as
        // well.
        float room = height - stockHeight - ToPixels(GetGameModeSpecificStockFoundationVerticalOffset()) - cardRect.Height;
        // Eight foundations have seven steps between them. In a room of 700 they stand at most 100
        // apart, even if the parameters ask for 120.
        return Math.Min(cardRect.Height * parameters.FoundationCardsVerticalOffset, room / (spiderPlayfield.Rules.Foundations - 1));
    }

    private float GetGameModeSpecificHorizontalSpacing() =>
        isSpiderette ? parameters.SpideretteLandscapeTableauHorizontalSpacing.GetValue(cameraRect) : parameters.TableauHorizontalSpacing;

    private float GetGameModeSpecificStockFoundationVerticalOffset() =>
        isSpiderette ? parameters.SpideretteStockFoundationVerticalOffset.GetValue(cameraRect) : parameters.StockFoundationVerticalOffset;

    private float GetGameModeSpecificTableauOffsetFromScreenLeft() =>
        (isSpiderette ? parameters.SpideretteLandscapeTableauOffsetFromScreenLeft : parameters.TableauOffsetFromScreenLeft).GetValue(cameraRect);

    private float GetGameModeSpecificTableauHorizontalOffsetFromStock() =>
        (isSpiderette ? parameters.SpideretteLandscapeTableauHorizontalOffsetFromStock : parameters.TableauHorizontalOffsetFromStock).GetValue(cameraRect);
}
