/*
 * Builds the experience strip and shows on it what its data source reports. Init must supply that
 * source before anything is reloaded; ReloadViewData then pulls title, level, experience and
 * interactivity from it. The awards and the title list work on the same elements, and an award
 * writes its figures through ShowLevel and ShowExperience too. The strip's position follows from
 * ShownShare, its height and topOffset, so a change of height or offset has to be followed by
 * PoseSlide.
 */
namespace Game.Goals;

/// <summary>A dark strip at the top of its parent: level, title, and the way to the next level. Below it the titles unfold.</summary>
public sealed partial class KDRProgressionElements : KDRMultiLayoutElementBase
{
    private const float BarHeight = 148, FillHeight = 18, LevelDisc = 92, Gap = 12, GradientHeight = 2 * BarHeight;

    private readonly KDRButton strip;
    private readonly Box background, levelUpFlash;
    private readonly EdgeShade shortenedAnimationGradient;
    private readonly Timeline gradientFade;
    private readonly NumberDisc barLvlLabel;
    private readonly Label textCurrentTitle, barXPLabel;
    private readonly Icon arrow, xpProgressCoinIcon;
    private readonly KDRHorizontalFill sliderXP, sheen;
    private readonly KDRProgressionParticles experienceParticles;
    private KDRIProgressionElementsDataSource dataSource = null!; // given by Init
    /// <summary>
    /// The pair last written to the label and the fills, by which ShowExperience recognises a
    /// repeated call.
    /// </summary>
    private (uint Experience, uint Needed) shownExperience;
    /// <summary>
    /// How far the strip stands below the parent's top when fully shown.
    /// </summary>
    private float topOffset;
    private bool useTopSafeArea = true;

    public KDRProgressionElements()
    {
        (titlesFade, gradientFade) = (new(this), new(this));
        shortenedAnimationGradient = Add(new EdgeShade { Anchor = Anchor.FillTop, Height = GradientHeight, Tone = Tones.Dim, Opacity = 0 });
        // Covers the parent while the titles are open, so that a click beside the list closes it
        // through the same toggle as the strip.
        titlesDarkeningBG = Add(new Box { Anchor = Anchor.Fill, Tone = Tones.Dim, TakesInput = true, Clicked = ToggleShowHideTitlesList, Active = false });
        var texts = new Row
        {
            Align = Anchor.Left, Spacing = Gap,
            Children =
            [
                textCurrentTitle = new Label { Style = Typography.Segment, Tone = Tones.OnFelt },
                arrow = new Icon { Art = "icons/fold-down", Size = new(Metrics.ArrowIcon), Tone = Tones.OnFeltSoft },
                barXPLabel = new Label { FlexibleWidth = 1, Style = Typography.Caption, Tone = Tones.OnFeltSoft, Align = Anchor.Right },
                xpProgressCoinIcon = new Icon { Art = "icons/coin", Size = new(Metrics.ArrowIcon), Tone = ButtonLook.Gold.Normal },
            ],
        };
        // Its track is clear and it fills the slider, so with the same FillAmount it brightens
        // just the filled part. It stays invisible outside an award.
        sheen = new() { Anchor = Anchor.Fill, PreferredHeight = FillHeight, BarTone = Tones.OnFelt.Fade(0.45f), TrackTone = Tones.Clear, Opacity = 0 };
        sliderXP = new() { PreferredHeight = FillHeight, BarTone = ButtonLook.Gold.Normal, TrackTone = Tones.ChromeButton, Children = [sheen] };
        barLvlLabel = new() { Size = new(LevelDisc), Tone = ButtonLook.Gold.Normal, TextTone = ButtonLook.Gold.Text };
        barLvlLabel.Add(levelUpFlash = new Box { Anchor = Anchor.Fill, Radius = LevelDisc, Tone = Tones.Glow, Opacity = 0 });
        presentationTarget = strip = Add(new KDRButton
        {
            Name = "Experience bar", Anchor = Anchor.Top, Width = Metrics.MenuWidth, Clicked = ToggleShowHideTitlesList,
            Children =
            [
                background = new Box
                {
                    Anchor = Anchor.Fill, Radius = Metrics.ToolbarCorner, RoundedCorners = Corners.Bottom, Tone = Tones.ChromeSolid, Shadow = Shadows.Toast,
                },
                new Row
                {
                    Anchor = Anchor.FillBottom, Height = BarHeight, Align = Anchor.Left, Padding = new(Metrics.RowPadding, 0), Spacing = Metrics.ButtonGap,
                    Children = [barLvlLabel, new Column { FlexibleWidth = 1, Spacing = Gap, Children = [texts, sliderXP] }],
                },
            ],
        });
        // The coins head for the coin icon beside the figures.
        experienceParticles = Add(new KDRProgressionParticles { destination = xpProgressCoinIcon });
        // ShownShare starts at 1, so the bar stands in its place at once unless someone slides it.
        UpdateSizesForSafeArea();
    }

    /// <summary>From 0, above the window, to 1.</summary>
    public float ShownShare { get; private set; } = 1;

    public static float GetHeight() => BarHeight;

    public void Init(KDRIProgressionElementsDataSource source)
    {
        dataSource = source;
        ReloadViewData();
    }

    /// <summary>
    /// Also replaces the figures that an award has counted up or left behind with those of the data
    /// source.
    /// </summary>
    public void ReloadViewData()
    {
        TriggerNewTitlesAwarded();
        ShowLevel(dataSource.GetCurrentLevel());
        ShowExperience(dataSource.GetXpSinceLevel(), dataSource.GetXpToNextLevel());
        SetInteractable(dataSource.CanTitleBeChanged());
    }

    public void TriggerNewTitlesAwarded() => textCurrentTitle.Text = dataSource.GetCurrentTitle();

    public void SetInteractable(bool interactable)
    {
        // Without interaction, the arrow that promises a list goes, and the strip stops taking
        // clicks.
        arrow.Active = strip.BlocksInput = interactable;
        // Without a manager the comparison is null > 0, which is false, so no badge appears.
        if (interactable && KDRProgressionManager.instance?.GetNumNewTitles() > 0) KDRBadge.Attach(arrow, useDefaultText: false);
        else KDRBadge.Remove(arrow);
    }

    /// <summary>For a screen that has the bar in a header of its own.</summary>
    public void SetHeaderOffset(float belowTop, bool useTopSafeArea)
    {
        (topOffset, this.useTopSafeArea) = (belowTop, useTopSafeArea);
        UpdateSizesForSafeArea();
    }

    public void SetProgressionBarBackground(bool useDefault) => background.Active = useDefault;

    /// <summary>A shade along the window's top, for the time in which cards dance behind the bar.</summary>
    public void SetShortenedAnimationGradient(bool isShown, bool withAnimation)
    {
        // Starting from the present opacity keeps a change of direction smooth: hiding at 0.4
        // fades from 0.4 to 0.
        float from = shortenedAnimationGradient.Opacity;
        gradientFade.Play(titlesShowHideDuration, seconds =>
            shortenedAnimationGradient.Opacity = float.Lerp(from, isShown ? 1 : 0, Timeline.EasedShare(seconds, 0, titlesShowHideDuration)));
        if (!withAnimation) gradientFade.Finish();
    }

    public void UpdateSizesForSafeArea()
    {
        // The strip grows by the safe area, but its row is anchored to the bottom with the plain
        // BarHeight. So the background reaches the window's edge while level and title stay below
        // the unsafe part.
        strip.Height = BarHeight + (useTopSafeArea ? KDRUIManager.safeAreaTopOffset : 0);
        // The position depends on the height just set, so the same share has to be posed again.
        PoseSlide(ShownShare);
    }

    /// <summary>
    /// Keeps the share as well, since hiding starts from it and UpdateSizesForSafeArea poses it
    /// again.
    /// </summary>
    public void PoseSlide(float shownShare)
    {
        ShownShare = strip.Opacity = shownShare;
        // Y points up. With a height of 148 and no offset, share 0 puts the strip 148 above its
        // place, 0.25 puts it 111 above, and 1 puts it exactly there.
        strip.AnchoredPosition = new(0, strip.Height * (1 - shownShare) - topOffset);
    }

    private void ShowLevel(uint level) => barLvlLabel.Text = $"{level}";

    private void ShowExperience(uint experience, uint needed)
    {
        // An award calls this every frame, though the whole number often stays the same; the
        // localized text is then not built again.
        if ((experience, needed) == shownExperience) return;
        shownExperience = (experience, needed);
        barXPLabel.Text = KDRLocalization.Get(LocKey.KDR.PROGRESSION_BAR_XP, experience.ToDelimitedString(), needed.ToDelimitedString());
        // The cast keeps the fraction: 40 of 100 gives 0.4, where uint division would give 0. This
        // needs a threshold above 0.
        sliderXP.FillAmount = sheen.FillAmount = (float)experience / needed;
    }
}
