namespace Game.Daily;

/// <summary>One cup on the meter's shelf, and on the board below it the crowns that it needs.</summary>
public sealed class KDRTrophyIcon : Element
{
    // the seen part of the drawing, as a share of its side
    private const float CupWidth = 0.83f;
    private const float EarnedSeconds = 0.6f, EarnedGrowth = 0.25f;

    private readonly Label crownRequirementLabel;
    private readonly float side;

    public KDRTrophyIcon(KDRDailyChallengeTrophyType trophyType, ShelfPiece shelf, float side)
    {
        (this.trophyType, this.side) = (trophyType, side);
        shelf.AddCup(this, side, at: 0);
        trophyView = Add(new KDRTrophyMonthView { Anchor = Anchor.Fill, disabledTint = Tones.OnFelt });
        crownRequirementLabel = shelf.Board.Add(new Label
        {
            Anchor = Anchor.BottomLeft, Pivot = new(0.5f, 0), FitsWidth = true, Style = Typography.StatValue, Tone = Tones.OnFelt,
        });
    }

    public KDRDailyChallengeTrophyType trophyType { get; }

    public KDRTrophyMonthView trophyView { get; }

    /// <summary>Of the whole way, after which the trophy is won.</summary>
    public float Share { get; set; }

    /// <summary>Cups don't overlap: where two would, the lower one makes room.</summary>
    /// <param name="wanted">The middle, from the shelf's left end.</param>
    /// <param name="end">What the cup must not reach over.</param>
    /// <returns>Its left edge.</returns>
    internal float StandAt(float wanted, float end)
    {
        float half = side * CupWidth / 2, middle = Math.Min(wanted, end - half);
        AnchoredPosition = AnchoredPosition with { X = middle };
        crownRequirementLabel.AnchoredPosition = new(middle, Metrics.GroupInset);
        return middle - half;
    }

    /// <param name="isDecorated">It is the month's best.</param>
    public void SetState(int month, bool isDecorated, bool disabled) =>
        trophyView.LoadTrophy(month, KDRTrophyMonthView.ConvertTrophyTypeToViewType(trophyType), isDecorated, disabled);

    public void SetCrownRequirement(int crowns) => crownRequirementLabel.Text = crowns.ToString(KDRLocalization.currentCulture);

    public void PlayEarnedAnimation() =>
        new KDRGenericTweener(share => trophyView.Scale = 1 + EarnedGrowth * MathF.Sin(share * MathF.PI), EarnedSeconds).Start();
}
