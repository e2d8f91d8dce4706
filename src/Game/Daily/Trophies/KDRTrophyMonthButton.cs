/*
 * Draws the tile of one month and answers whether a month may be shown at all. SetYear gives the
 * tile its year, hides it if that month is out of range, fills in cup and crown count, and ends by
 * repainting through ShowState. ShowState also repaints for the control's own states, and reads
 * the selection that SetYear left in a field.
 */
namespace Game.Daily;

/// <summary>One month in the trophy room: its cup on the shelf, and its name on the board. Months that the player has never had
/// aren't shown.</summary>
public sealed class KDRTrophyMonthButton : KDRButton
{
    private const float TrophySize = 408, SignInset = 28;

    private readonly Box disc, sign;
    private readonly Label crownCount;
    private readonly TrophyPlace trophy;
    /// <summary>
    /// Kept because ShowState is told only the control's state, which doesn't include the
    /// selection.
    /// </summary>
    private bool selected;

    public KDRTrophyMonthButton(int month)
    {
        this.month = month;
        var shelf = Add(new ShelfPiece { Anchor = Anchor.Fill });
        disc = shelf.AddDisc();
        trophy = shelf.AddCup(new TrophyPlace(), TrophySize);
        sign = shelf.Board.Add(new Box
        {
            Anchor = Anchor.Fill, Inset = new(SignInset, SignInset / 2, SignInset, SignInset / 2 + ShelfPiece.EdgeHeight), Radius = Metrics.SegmentCorner,
            Children =
            [
                new Row
                {
                    Anchor = Anchor.Fill, Align = Anchor.Centre, Padding = new(Metrics.RowInset, 0), Spacing = Metrics.RowInset,
                    Children =
                    [
                        label = new Label { Text = DailyPieces.MonthName(month), Style = Typography.SectionTitle },
                        crownCount = new Label { Style = Typography.RowValue },
                    ],
                },
            ],
        });
    }

    public int month { get; }

    public void SetYear(int year, bool isSelected, KDRDailyChallengesArchives archives, DateTime now)
    {
        var first = new DateTime(year, month, 1);
        selected = isSelected;
        Active = IsViewable(first, archives, now);
        trophy.Show(month, archives.GetCurrentTrophyForMonth(first), selected);
        crownCount.Text = KDRLocalization.Get(
            LocKey.KDR.TROPHY_MONTH_TILE_CROWN_COUNT_FORMAT, archives.GetNumEarnedCrownsForMonth(first), KDRDailyChallengesArchives.GetMaxNumCrownsForMonth(first));
        // A change of selection doesn't alter State, so the colours have to be renewed here, after
        // selected is set.
        ShowState(State, instantly: true);
    }

    /// <summary>
    /// Both ends count: the oldest and the newest viewable month are shown themselves.
    /// </summary>
    public static bool IsViewable(DateTime first, KDRDailyChallengesArchives archives, DateTime now) =>
        first >= archives.GetOldestViewableMonth(now) && first <= KDRDailyChallengesArchives.GetNewestViewableMonth(now);

    protected override void ShowState(ControlState state, bool instantly)
    {
        // Pointing at or pressing a tile lights only the disc. The sign and the text colours
        // follow the selection alone, so that just the selected month looks chosen.
        bool isLit = selected || state is ControlState.Highlighted or ControlState.Pressed;
        disc.Tone = isLit ? Tones.NicheDiscLit : Tones.NicheDisc;
        sign.Tone = selected ? Tones.Paper : Tones.Clear;
        label!.Tone = selected ? Tones.OnPaper : Tones.OnFelt;
        crownCount.Tone = selected ? Tones.OnPaper : Tones.OnFelt;
    }
}
