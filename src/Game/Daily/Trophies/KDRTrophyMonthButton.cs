namespace Game.Daily;

/// <summary>One month in the trophy room. Months that the player has never had aren't shown.</summary>
public sealed class KDRTrophyMonthButton : KDRButton
{
    private const float TrophySize = 250;

    private readonly Box background;
    private readonly Label crownCount;
    private readonly TrophyPlace trophy;
    private bool selected;

    public KDRTrophyMonthButton(int month)
    {
        this.month = month;
        background = Add(new Box { Anchor = Anchor.Fill, Radius = Metrics.GroupCorner });
        Add(new Column
        {
            Anchor = Anchor.Fill, Align = Anchor.Centre, StretchesAcross = false, Padding = new(Metrics.RowGap), Spacing = Metrics.GroupInset,
            Children =
            [
                label = new Label { Text = DailyPieces.MonthName(month), Style = Typography.RowTitle, Tone = Tones.Text },
                trophy = new TrophyPlace(TrophySize),
                crownCount = new Label { Style = Typography.RowValue, Tone = Tones.TextSoft },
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
        ShowState(State, instantly: true);
    }

    public static bool IsViewable(DateTime first, KDRDailyChallengesArchives archives, DateTime now) =>
        first >= archives.GetOldestViewableMonth(now) && first <= KDRDailyChallengesArchives.GetNewestViewableMonth(now);

    protected override void ShowState(ControlState state, bool instantly)
    {
        background.Tone = Tones.Ground(state, Tones.Raised);
        background.BorderTone = selected ? ButtonLook.Green.Normal : Tones.Line;
        background.BorderWidth = selected ? Metrics.PictureFrame : Metrics.LineWidth;
    }
}
