/*
 * Lays out the trophy and its three lines of text, and fills them for one month. The constructor
 * builds the elements once; after that FitToWindow only moves and resizes them, and
 * SetSelectedMonth only changes what they show. These two don't depend on each other's order. The
 * month and the archives aren't kept, so SetSelectedMonth has to be called again when the crowns
 * change.
 */
using Game.EventArt;
using static Game.Daily.KDRDailyChallengesArchives;

namespace Game.Daily;

/// <summary>The selected month's trophy in large, on the felt, and what is missing for the next one.</summary>
public sealed class KDRSelectedTrophyOverview : Element
{
    /// <summary>
    /// GroundShape is width to height and follows from the anchors of the ground: 0.975 - 0.025 =
    /// 0.95 of the width and 0.115 - 0.015 = 0.1 of the height make 9.5 in a square place. Change
    /// them together, or the disc is distorted.
    /// </summary>
    private const float TrophySize = 900, RaysSize = 2900, RaysSizeBesideText = 4600, GroundShape = 9.5f;

    private readonly LatePicture felt;
    private readonly EventImage earnedTrophyRadialAnimation, ground;
    private readonly Row beside;
    private readonly Column below, texts;
    private readonly Element place, shade;
    private readonly TrophyPlace trophy;
    private readonly Label monthYearText, solvedText, numberUntilNextText;

    public KDRSelectedTrophyOverview()
    {
        // The rays are far larger than the trophy and would otherwise reach over the neighbouring
        // elements.
        Clips = true;
        Add(new Image { Anchor = Anchor.Fill, Tone = Tones.Felt });
        felt = Add(new LatePicture { Anchor = Anchor.Fill });
        place = new AspectFitter
        {
            MinWidth = 0, MinHeight = 0,
            Children =
            [
                new Element
                {
                    Children =
                    [
                        earnedTrophyRadialAnimation = new EventImage("parts/rays", RaysSize) { Tone = Tones.TrophyRays },
                        ground = new EventImage
                        {
                            AnchorMin = new(0.025f, 0.015f), AnchorMax = new(0.975f, 0.115f), Tone = Tones.ShelfShade,
                            Picture = EventPicture.Of("parts/disc", GroundShape, 1),
                        },
                        trophy = new TrophyPlace { Anchor = Anchor.Fill },
                    ],
                },
            ],
        };
        texts = new Column
        {
            Spacing = Metrics.RowInset,
            Children =
            [
                monthYearText = Text(Typography.BigValue, Tones.OnFelt),
                solvedText = Text(Typography.Value, Tones.Glow),
                numberUntilNextText = Text(Typography.RowValue, Tones.OnFeltSoft),
            ],
        };
        // The row always holds the column with the trophy. The texts begin in that column and move
        // into the row itself when the height is small, so the trophy keeps the same parent in
        // both layouts.
        beside = Add(new Row
        {
            Anchor = Anchor.Fill, Align = Anchor.Centre,
            Padding = new(Metrics.ScreenMargin, Metrics.ScreenMargin, Metrics.ScreenMargin, Metrics.RowGap), Spacing = Metrics.PanelPadding,
            Children = [below = new Column { Align = Anchor.Centre, Spacing = Metrics.GroupGap, Children = [place, texts] }],
        });
        shade = Add(new Image { Anchor = Anchor.FillRight, Width = ShelfPiece.ShadeDepth, Tone = Tones.ShelfShade }); // of the shelves beside it
    }

    /// <param name="height">Of this element, about.</param>
    public void FitToWindow(float height)
    {
        shade.Active = GroupColumns.IsWindowWide;
        // Below the full trophy size plus a gap, the texts go beside the trophy and leave it the
        // height.
        bool isLow = height < TrophySize + Metrics.GroupGap;
        texts.SetParent(isLow ? beside : below);
        earnedTrophyRadialAnimation.Size = new(isLow ? RaysSizeBesideText : RaysSize); // into all corners, and not larger than that
        // Width and height get the same value, which keeps the place square. It is the height less
        // the two margins, and never more than TrophySize.
        place.PreferredWidth = place.PreferredHeight = Math.Min(TrophySize, height - Metrics.ScreenMargin - Metrics.RowGap);
    }

    public void SetSelectedMonth(DateTime first, KDRDailyChallengesArchives archives, DateTime now)
    {
        KDRDailyChallengeTrophyType earned = archives.GetCurrentTrophyForMonth(first), next = archives.GetNextTrophyForMonth(first);
        int solved = archives.GetNumEarnedCrownsForMonth(first);
        // These two and the next trophy choose the last line. An open month with a trophy still to
        // win shows the missing crowns: if 20 are needed and 13 are solved, it says 7. An open
        // month with nothing left to win, or a closed one with a trophy, gets an empty text. A
        // closed month without a trophy says that there is none.
        bool hasTrophy = earned != KDRDailyChallengeTrophyType.None, isOpen = KDRDailyChallengesManager.CanViewMonth(first, now);
        trophy.Show(first.Month, earned, isSelected: true);
        // Rays and ground belong to an earned trophy, so both are hidden without one.
        earnedTrophyRadialAnimation.Active = ground.Active = hasTrophy;
        monthYearText.Text = DailyPieces.MonthAndYear(first);
        solvedText.Text = KDRLocalization.Get(LocKey.KDR.TROPHY_OVERVIEW_SOLVED_TEXT_FORMAT, solved, GetMaxNumCrownsForMonth(first));
        // without a text its line stays, and so does the trophy from month to month
        numberUntilNextText.Text = isOpen && next != KDRDailyChallengeTrophyType.None
            ? KDRLocalization.Get(LocKey.KDR.TROPHY_OVERVIEW_UNTIL_NEXT_TROPHY_FORMAT, GetNumCrownsNeededForTrophy(next, first) - solved,
                KDRTrophyMonthView.GetNameForTrophyType(KDRTrophyMonthView.ConvertTrophyTypeToViewType(next)))
            : isOpen || hasTrophy ? "" : KDRLocalization.Get(LocKey.KDR.NO_TROPHY);
    }

    protected override void Enabled()
    {
        // Fetched once for each enabling and held by the function below, which draws it at the
        // width and height it is given.
        Artwork table = Artwork.OfDrawing(Stage.Platform.Files, LampFelt.Table);
        felt.Show((width, height) => table.Draw(Rect.Unit.Fit(new(width, height)), width, height));
    }

    private static Label Text(TextStyle style, Tone tone) => new() { Style = style, Tone = tone, Align = Anchor.Centre };
}
