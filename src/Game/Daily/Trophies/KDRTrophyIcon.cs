namespace Game.Daily;

/// <summary>One trophy on the meter, with the crowns that it needs.</summary>
public sealed class KDRTrophyIcon : Element
{
    public const float Side = 140;

    private const float EarnedSeconds = 0.6f, EarnedGrowth = 0.5f;

    private readonly Box disc;
    private readonly Label crownRequirementLabel;

    public KDRTrophyIcon(KDRDailyChallengeTrophyType trophyType)
    {
        (this.trophyType, Size) = (trophyType, new(Side));
        disc = Add(new Box { Anchor = Anchor.Fill, Radius = Side, BorderWidth = Metrics.FrameWidth, Tone = Tones.Raised });
        trophyView = disc.Add(new KDRTrophyMonthView { Anchor = Anchor.Fill, Inset = new(Metrics.GroupInset) });
        crownRequirementLabel = Add(new Label
        {
            Anchor = Anchor.Bottom, Pivot = new(0.5f, 1), Size = new(Side, Metrics.Icon), Style = Typography.CaptionBold, Tone = Tones.TextSoft, Align = Anchor.Centre,
        });
    }

    public KDRDailyChallengeTrophyType trophyType { get; }

    public KDRTrophyMonthView trophyView { get; }

    /// <param name="isDecorated">It is the month's best.</param>
    public void SetState(int month, bool isDecorated, bool disabled)
    {
        trophyView.LoadTrophy(month, KDRTrophyMonthView.ConvertTrophyTypeToViewType(trophyType), isDecorated, disabled);
        disc.BorderTone = isDecorated ? Tones.Gold : Tones.Line;
    }

    public void SetCrownRequirement(int crowns) => crownRequirementLabel.Text = crowns.ToString(KDRLocalization.currentCulture);

    public void PlayEarnedAnimation() => new KDRGenericTweener(share => disc.Scale = 1 + EarnedGrowth * MathF.Sin(share * MathF.PI), EarnedSeconds).Start();
}
