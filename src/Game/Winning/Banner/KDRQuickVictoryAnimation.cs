namespace Game.Winning;

/// <summary>The banner as a dark band across the upper part of the table, above cards that dance already.</summary>
public sealed class KDRQuickVictoryAnimation : KDRVictoryAnimation
{
    /// <summary>From the start to the moment when the band begins to leave, in seconds.</summary>
    public const float outroTimerDuration = 3.5f;

    private const float BandHeight = 400;
    private const float BelowTopInPortrait = 320, BelowTopInLandscape = 200; // the experience bar lies above it

    public KDRQuickVictoryAnimation()
    {
        (canvasSquare.Anchor, canvasSquare.Height) = (Anchor.FillTop, BandHeight);
        canvasSquare.Insert(0, new Box { Name = VictoryClips.Band, Anchor = Anchor.Fill, Tone = Tones.Dim });
        words.Anchor = Anchor.FillWidth;
        words.Pivot = new(0.5f);
        emblem.Active = false;
        headerLabel.MostLines = subheaderLabel.MostLines = 1;
        victoryAnimation.DefaultClip = VictoryClips.QuickIntro;
    }

    public override void Show()
    {
        base.Show();
        HandleScreenSizeChanged();
    }

    public override void ShowForFullAnimations()
    {
        base.ShowForFullAnimations();
        subheaderLabel.Active = subheaderLabel.Text.Length > 0; // a single line stands in the middle of the band
    }

    public void SetHeaderActive(bool active) => headerLabel.Active = active;

    public void HandleScreenSizeChanged()
    {
        float belowTop = KDRUIManager.isPortrait ? BelowTopInPortrait : BelowTopInLandscape;
        canvasSquare.AnchoredPosition = new(0, -KDRUIManager.safeAreaTopOffset - belowTop);
    }

    protected override void Enabled() => Stage.Resized += HandleScreenSizeChanged;

    protected override void Disabled() => Stage.Resized -= HandleScreenSizeChanged;
}
