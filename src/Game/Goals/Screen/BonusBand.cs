/*
 * Draws the day's bonus as a band with one cell per base goal, and turns it gold when the bonus is
 * achieved. Two timelines drive it: the fade moves between the plain and the gold look, and the
 * celebration poses the cells and the gift's glow and starts the fade on its way. Both end in
 * Show, which sets the gold ground and the ink together.
 */
namespace Game.Goals;

/// <summary>The bonus for all three goals of a day, and how near the player is to it.</summary>
internal sealed class BonusBand : Box
{
    public const float FadeSeconds = 1.083f;

    private const float BandHeight = 172, CellGap = 12;

    // of the celebration, in seconds
    private const float CellStep = 0.16f, CellGlow = 0.5f, PopDelay = 0.083f, SwitchDelay = 0.66f, GlowDelay = 0.916f, GlowLength = 0.66f;

    private readonly Timeline fade, celebration;
    private readonly Box achievedGround;
    private readonly Label title, amount;
    private readonly GlowFX glow;

    public BonusBand()
    {
        (fade, celebration) = (new(this), new(this));
        (MinHeight, Radius) = (BandHeight, Metrics.GroupCorner);
        this.Tone = Tones.GoldField;
        Cells = [.. Enumerable.Range(0, KDRGoalsManager.BASE_GOAL_SLOTS).Select(slot => new GoalCell(slot))];
        achievedGround = Add(new Box { Anchor = Anchor.Fill, Radius = Metrics.GroupCorner, Tone = ButtonLook.Gold.Normal });
        Add(new Row
        {
            Anchor = Anchor.Fill, Align = Anchor.Left, Padding = new(Metrics.RowPadding, Metrics.RowInset), Spacing = Metrics.RowPadding,
            Children =
            [
                new Element
                {
                    Size = new(Metrics.Disc),
                    Children = [glow = new GlowFX(), Gift = new Icon { Art = "icons/gift", Size = new(Metrics.ToolbarIcon) }],
                },
                new Column
                {
                    FlexibleWidth = 1, Spacing = CellGap,
                    Children =
                    [
                        title = new Label { Text = KDRLocalization.Get(LocKey.KDR.GOALS_BONUS_TITLE), Style = Typography.StatValue },
                        new Row { Spacing = CellGap, Children = Cells },
                    ],
                },
                amount = new Label { Style = Typography.Value },
            ],
        });
        // Gives the gift and the two labels their first tone, which their initializers leave out.
        Show(0);
    }

    public GoalCell[] Cells { get; }

    /// <summary>The bonus flies from here.</summary>
    public Icon Gift { get; }

    public bool IsAchieved { get; private set; }

    public int Experience { set => amount.Text = KDRLocalization.Get(LocKey.KDR.GOALS_BONUS_AMOUNT, value); }

    public void SetBonusAchieved(bool isAchieved, bool animated)
    {
        // The celebration calls this on every frame from SwitchDelay on; thanks to this line only
        // the first call starts a fade.
        if (isAchieved == IsAchieved) return;
        // An older fade has to reach its own end before the new one begins, or both would set the
        // same opacity.
        fade.Finish();
        IsAchieved = isAchieved;
        if (animated) fade.Play(FadeSeconds, seconds => Fade(Timeline.EasedShare(seconds, 0, FadeSeconds)));
        else Fade(1);

        void Fade(float share) => Show(isAchieved ? share : 1 - share);
    }

    /// <summary>The cells light up one after the other, then the band.</summary>
    public void AnimateBonusAchieved()
    {
        celebration.Play(GlowDelay + GlowLength, seconds =>
        {
            // Each cell runs 0.16 s behind the one before. The third (i = 2) glows from 0.32 s to
            // 0.82 s, and its tick starts to pop at 0.403 s.
            for (int i = 0; i < Cells.Length; i++)
            {
                Cells[i].Glow.Pose((seconds - i * CellStep) / CellGlow);
                Cells[i].Mark.PosePop(seconds - i * CellStep - PopDelay);
            }
            glow.Pose((seconds - GlowDelay) / GlowLength);
            if (seconds >= SwitchDelay) SetBonusAchieved(true, animated: true);
        });
        UISounds.Play(hooks => hooks.goalBonus);
    }

    public void CancelAnimateBonusAchieved()
    {
        // The order matters: the celebration's last pose may itself start the fade, which the next
        // line then brings to its end. An uncut fade also outlasts the celebration, ending near
        // 1.74 s against 1.58 s.
        celebration.Finish();
        fade.Finish();
    }

    private void Show(float achieved)
    {
        achievedGround.Opacity = achieved;
        // The ink can't blend, so it changes at once when the ground is half gold.
        Tone ink = achieved > 0.5f ? ButtonLook.Gold.Text : Tones.GoldText;
        (Gift.Tone, title.Tone, amount.Tone) = (ink, ink, ink);
    }
}
