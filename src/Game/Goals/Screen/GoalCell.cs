namespace Game.Goals;

/// <summary>One of the three places that fill up towards the day's bonus.</summary>
internal sealed class GoalCell : Box
{
    private const float CellSize = 52, Ring = 4;

    private readonly Timeline change;

    public GoalCell(int slot)
    {
        change = new(this);
        (Size, Radius, BorderWidth) = (new(CellSize), CellSize, Ring);
        this.Tone = Tones.Raised;
        this.BorderTone = Tones.GoldText.Fade(0.5f);
        Glow = Add(new GlowFX());
        Mark = Add(new CheckMark(CellSize, KDRGoalColors.Of(slot + 1)));
    }

    public bool IsChecked { get; private set; }

    public CheckMark Mark { get; }

    public GlowFX Glow { get; }

    /// <param name="fadeSeconds">0 shows it at once.</param>
    public void SetChecked(bool isChecked, float fadeSeconds = 0, Action? onComplete = null)
    {
        if (isChecked == IsChecked && fadeSeconds > 0) return;
        change.Finish();
        IsChecked = isChecked;
        if (fadeSeconds > 0) change.Play(fadeSeconds, seconds => Show(Timeline.EasedShare(seconds, 0, fadeSeconds)), onComplete);
        else Show(1);

        void Show(float share) => Mark.Opacity = isChecked ? share : 1 - share;
    }

    public void AnimateCheckOff()
    {
        IsChecked = true;
        change.Play(CheckMark.CheckOffSeconds, Mark.PoseCheckOff);
    }
}

/// <summary>A ring of light and a star that grow and fade.</summary>
internal sealed class GlowFX : Element
{
    private const float RadialSize = 28, StarSize = 44, RadialGrowth = 6, StarGrowth = 4;

    private readonly Box radial;
    private readonly Icon star;

    public GlowFX()
    {
        // drawn at their largest, so that they stay sharp
        radial = Add(new Box { Size = new(RadialSize * RadialGrowth), Radius = RadialSize * RadialGrowth, Tone = Tones.Glow });
        star = Add(new Icon { Size = new(StarSize * StarGrowth), Art = "icons/star-full", Tone = Tones.OnFelt });
        Active = false;
    }

    /// <param name="share">Of its life; it is only seen between 0 and 1.</param>
    public void Pose(float share)
    {
        Active = share is > 0 and < 1;
        radial.Scale = float.Lerp(1 / RadialGrowth, 1, Timeline.EasedShare(share, 0, 0.66f));
        radial.Opacity = 1 - Timeline.EasedShare(share, 0.32f, 0.32f);
        star.Scale = Timeline.EasedShare(share, 0, 1);
        star.Opacity = 1 - Timeline.EasedShare(share, 0.32f, 0.66f);
    }
}
