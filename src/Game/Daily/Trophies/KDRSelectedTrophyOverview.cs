using static Game.Daily.KDRDailyChallengesArchives;

namespace Game.Daily;

/// <summary>The selected month's trophy in large, and what is missing for the next one.</summary>
public sealed class KDRSelectedTrophyOverview : Row
{
    private const float Field = 520, TrophySize = 420, RaysSeconds = 2, RaysDegrees = 30;

    private readonly Icon earnedTrophyRadialAnimation;
    private readonly TrophyPlace trophy;
    private readonly Label monthYearText, solvedText, numberUntilNextText;
    private KDRTweenerBase? turning;

    public KDRSelectedTrophyOverview()
    {
        (Align, Padding, Spacing) = (Anchor.Left, new(Metrics.PanelPadding, Metrics.RowPadding), Metrics.PanelPadding);
        Add(new Box
        {
            Size = new(Field), Radius = Field, Tone = Tones.Sunk,
            Children =
            [
                earnedTrophyRadialAnimation = new Icon { Size = new(Field), Art = "events/parts/rays", Tone = Tones.Raised.Fade(0.6f) },
                trophy = new TrophyPlace(TrophySize),
            ],
        });
        Add(new Column
        {
            FlexibleWidth = 1, Spacing = Metrics.TextGap,
            Children =
            [
                monthYearText = new Label { Style = Typography.BigValue, Tone = Tones.Text },
                solvedText = new Label { Style = Typography.Value, Tone = Tones.AccentText },
                numberUntilNextText = new Label { Style = Typography.Body, Tone = Tones.TextSoft },
            ],
        });
    }

    public void SetSelectedMonth(DateTime first, KDRDailyChallengesArchives archives, DateTime now)
    {
        KDRDailyChallengeTrophyType earned = archives.GetCurrentTrophyForMonth(first), next = archives.GetNextTrophyForMonth(first);
        int solved = archives.GetNumEarnedCrownsForMonth(first);
        bool hasTrophy = earned != KDRDailyChallengeTrophyType.None, isOpen = KDRDailyChallengesManager.CanViewMonth(first, now);
        trophy.Show(first.Month, earned, isSelected: true);
        ShowRays(hasTrophy);
        monthYearText.Text = DailyPieces.MonthAndYear(first);
        solvedText.Text = KDRLocalization.Get(LocKey.KDR.TROPHY_OVERVIEW_SOLVED_TEXT_FORMAT, solved, GetMaxNumCrownsForMonth(first));
        numberUntilNextText.Active = isOpen ? next != KDRDailyChallengeTrophyType.None : !hasTrophy;
        if (!numberUntilNextText.Active) return;
        numberUntilNextText.Text = !isOpen ? KDRLocalization.Get(LocKey.KDR.NO_TROPHY) : KDRLocalization.Get(LocKey.KDR.TROPHY_OVERVIEW_UNTIL_NEXT_TROPHY_FORMAT,
            GetNumCrownsNeededForTrophy(next, first) - solved, KDRTrophyMonthView.GetNameForTrophyType(KDRTrophyMonthView.ConvertTrophyTypeToViewType(next)));
    }

    protected override void Destroying() => ShowRays(false);

    // they turn a little and come to rest
    private void ShowRays(bool areShown)
    {
        if (turning is { tweenRunning: true }) turning.Remove(tweenValueToEnd: false, callOnComplete: false);
        earnedTrophyRadialAnimation.Active = areShown;
        if (!areShown) return;
        turning = new KDRGenericTweener(share => earnedTrophyRadialAnimation.LocalEuler = new(0, 0, RaysDegrees * (1 - share)), RaysSeconds, easing: TweenEasing.CubeOut);
        turning.Start();
    }
}
