/*
 * Builds one layout of the map screen, a header on top and a footer with five buttons, and fits
 * both to the window. The controller fills it through Configure and ConfigureButtons, then calls
 * UpdateSafeAreas at each change of size. Only after that does scrollArea give the free space
 * between header and footer, where the map is laid out. The gleam of the play button and the mark
 * on the rewards button are switched separately.
 */
using Game.EventArt;

namespace Game.LevelMap;

/// <summary>A header and a floating footer. The map itself lies behind them, and isn't theirs.</summary>
public class KDREventsHubSagaMapScreenElements : KDRMultiLayoutElementBase
{
    private const float PlayWidth = 600, PlayMargin = 18, FieldInset = 14, ConfettiFadeSeconds = 2;

    private readonly Box footerImage, homeButtonImage;
    private readonly Gleam gleam;

    public KDREventsHubSagaMapScreenElements()
    {
        isCovering = true;
        presentationParams = Presentations.Screen;
        header = Add(new MapHeader());
        // Takes input itself, so a press between the buttons doesn't reach the map behind.
        footerImage = Add(new Box { Anchor = Anchor.Bottom, Radius = Metrics.ToolbarCorner, TakesInput = true });
        footerImage.Add(new Row
        {
            Anchor = Anchor.Fill, StretchesAcross = true,
            Children =
            [
                buttonHome = Button("icons/home", LocKey.KDR.KDR_HOME_BUTTON),
                settingsButton = Button("icons/settings", LocKey.KDR.SETTINGS),
                new Row
                {
                    Padding = new(PlayMargin), StretchesAcross = true,
                    Children = [buttonPlay = new KDRLongPressTMPButton { Look = ButtonLook.Gold, IsMain = true, MinHeight = 0, PreferredWidth = PlayWidth }],
                },
                goalsButton = Button("icons/goals", LocKey.KDR.GOALS),
                rewardsButton = Button("icons/trophy", LocKey.KDR.EVENT_BADGES_HEADER),
            ],
        });
        // Inserted first so that the coloured plate lies under the button's icon and text.
        buttonHome.Insert(0, homeButtonImage = new Box { Anchor = Anchor.Fill, Inset = new(FieldInset), Radius = Metrics.ButtonCorner });
        gleam = buttonPlay.Add(new Gleam());
        // The gleam works through the material of the button's own box; a button without a box
        // simply goes without.
        buttonPlay.Find<Box>()?.Material = gleam.Material;
    }

    public MapHeader header { get; }
    public ToolbarButton buttonHome { get; }
    public ToolbarButton settingsButton { get; }
    public ToolbarButton goalsButton { get; }
    public ToolbarButton rewardsButton { get; }
    public KDRLongPressTMPButton buttonPlay { get; }

    /// <summary>The sound of a badge's confetti, while it may still play.</summary>
    public KDRAudioRequest? confettiFlutterAudioRequest { get; set; }

    /// <summary>What header and footer leave free.</summary>
    public Rect scrollArea =>
        Rect.FromEdges(Rect.Left, Rect.Bottom + footerImage.AnchoredPosition.Y + footerImage.Height, Rect.Right, Rect.Top - header.Height);

    /// <summary>
    /// Each layout gets the same progression source, but its own texts and colours.
    /// </summary>
    public void Configure(string mapName, KDREventsHubSagaMapScreenThemeConfig theme, KDRSagaMapProgressionElementsDataSource progression)
    {
        header.sagaMapNameText.Text = mapName;
        header.progressionElement.Init(progression);
        header.UpdateElementTheming(theme);
        (footerImage.Color, homeButtonImage.Color) = (theme.footerColor, theme.homeButtonColor);
    }

    public void ConfigureButtons(Action play, Action close, Action settings, Action goals, Action rewards)
    {
        (buttonPlay.Clicked, buttonHome.Clicked, settingsButton.Clicked, goalsButton.Clicked) = (play, close, settings, goals);
        // The mark goes before the callback runs, so a mark that the callback sets again would
        // stay.
        rewardsButton.Clicked = () =>
        {
            UnmarkNewReward();
            rewards();
        };
    }

    public void EnablePlayButton(bool isEnabled, bool isGleaming)
    {
        buttonPlay.Interactable = isEnabled;
        // Speed 0 stops the gleam; LetGleamRest is a separate switch that leaves the speed as it
        // is.
        gleam.Speed = isGleaming ? Gleam.UsualSpeed : 0;
    }

    /// <param name="showAdIcon">A video has to be watched first.</param>
    public void SetPlayButtonText(string text, bool showAdIcon)
    {
        buttonPlay.Text = text;
        // Called with false it also takes away an icon left from an earlier blocked level.
        if (showAdIcon) KDRBadge.Attach(buttonPlay, useDefaultText: false, KDRBadge.Kind.RewardedVideo);
        else KDRBadge.Remove(buttonPlay);
    }

    public void UnmarkNewReward() => KDRBadge.Remove(rewardsButton);

    /// <summary>
    /// Moves the badge 28 units left and 14 down from the corner; when Attach returns null there is
    /// nothing to place.
    /// </summary>
    public void MarkNewReward() => KDRBadge.Attach(rewardsButton)?.SetPosition(Anchor.TopRight, new(-2 * FieldInset, -FieldInset));

    public void LetGleamRest(bool rests) => gleam.Rests = rests;

    public void UpdateSafeAreas(Insets covered)
    {
        header.FitToWindow(covered);
        // The width left between the covered edges, less a margin on both sides.
        float room = Width - covered.Left - covered.Right - 2 * Metrics.ToolbarMargin;
        // Portrait uses all of the room; landscape stops at a fixed width, so the footer doesn't
        // stretch across a wide window.
        footerImage.Size = KDRUIManager.isPortrait
            ? new(room, Metrics.ToolbarHeightPortrait)
            : new(Math.Min(room, Metrics.ToolbarWidthLandscape), Metrics.ToolbarHeightLandscape);
        // The footer is anchored to the middle of the bottom edge, so uneven insets shift it by
        // half their difference: 100 covered on the left and 0 on the right move it 50 to the
        // right.
        footerImage.AnchoredPosition = new((covered.Left - covered.Right) / 2, covered.Bottom + Metrics.ToolbarMargin);
    }

    public void HandleViewWillBeDismissed()
    {
        // Goes on only if the sound is still playing, and notes its present volume as the start of
        // the fade.
        if (confettiFlutterAudioRequest is not { usedAudioSource: { IsPlaying: true, Volume: var volume } } confetti) return;
        // Lowers the volume in a straight line to 0. The source is looked up at each step because
        // it may be gone before the two seconds are over.
        MapTweens.Play(share => confetti.usedAudioSource?.Volume = volume * (1 - share), ConfettiFadeSeconds);
    }

    /// <summary>
    /// The text is fetched once, when the layout is built.
    /// </summary>
    private static ToolbarButton Button(string art, LocKey.KDR text) => new() { Art = art, Text = KDRLocalization.Get(text) };
}
