/*
 * Lays out the toolbar and moves it in and out of the window. The constructor builds a slider that
 * holds the banner's space and the bar with its row of buttons, while the handle stands outside
 * it. FitToWindow sizes the parts for the window, and Shown places the slider by its height, so
 * the height has to be set first. Update makes the bar's ground solid or lets it fade, as IsSolid
 * asks. Buttons are looked up by id through GetToolbarButton, also when one is replaced.
 */
namespace Game.Screens;

/// <summary>A bar that floats over the table's lower edge; the buttons that are shown share its width.</summary>
public sealed class KDRToolbarElements : HudElements
{
    /// <summary>
    /// Carries all that slides: the bar and the banner's space. Its height is the distance it
    /// travels.
    /// </summary>
    private readonly Element slider;
    /// <summary>
    /// Lies under the buttons and over the bar's own ground; its opacity alone decides whether the
    /// table shows through.
    /// </summary>
    private readonly Box solidGround;
    /// <summary>
    /// Right stands for the order in which the constructor adds the buttons, with Undo near the
    /// right end.
    /// </summary>
    private KDRHandedness currentHandedness = KDRHandedness.Right;

    public KDRToolbarElements()
    {
        Add(handle = new ToolbarHandle { Active = false });
        Add(slider = new Element
        {
            Anchor = Anchor.FillBottom,
            Children =
            [
                bannerAdSpace = new Element { Anchor = Anchor.FillBottom, Children = [bannerSlot] },
                toolbarContainerRect = new Box
                {
                    Anchor = Anchor.Top, Radius = Metrics.ToolbarCorner, Tone = Tones.Chrome, TakesInput = true,
                    Children =
                    [
                        solidGround = new Box { Anchor = Anchor.Fill, Radius = Metrics.ToolbarCorner, Opacity = 0 },
                        buttonParent = new Row
                        {
                            Anchor = Anchor.Fill, StretchesAcross = true,
                            Children =
                            [
                                settingsButton = Button("settings", LocKey.KDR.SETTINGS),
                                moreGamesButton = Button("more-games", LocKey.KDR.GAMES),
                                helpButton = Button("help", LocKey.KDR.HELP),
                                goalsButton = Button("goals", LocKey.KDR.GOALS),
                                playButton = Button("play", LocKey.KDR.PLAY),
                                hintButton = Button("hint", LocKey.KDR.HINT),
                                undoButton = Button("undo", LocKey.KDR.UNDO),
                                autoCompleteButton = Button("auto-complete", LocKey.KDR.COMPLETE),
                            ],
                        },
                    ],
                },
            ],
        });
        playButton.IsProminent = true;
        // These start hidden until ShowToolbarButton brings them in. More Games changes places
        // with Help in SpiderUIManager.RefreshToolbarButtons.
        moreGamesButton.Active = goalsButton.Active = autoCompleteButton.Active = false;
    }

    public Box toolbarContainerRect { get; }
    public Row buttonParent { get; }
    /// <summary>
    /// SetToolbarButton can replace any of these buttons and destroys the old one, so read the
    /// property afresh rather than keep its value.
    /// </summary>
    public ToolbarButton settingsButton { get; private set; }
    public ToolbarButton moreGamesButton { get; private set; }
    public ToolbarButton helpButton { get; private set; }
    public ToolbarButton goalsButton { get; private set; }
    public ToolbarButton playButton { get; private set; }
    public ToolbarButton hintButton { get; private set; }
    public ToolbarButton undoButton { get; private set; }
    public ToolbarButton autoCompleteButton { get; private set; }

    /// <summary>Below the buttons, as high as <see cref="TableEdges.ToolbarBannerHeight"/>.</summary>
    public Element bannerAdSpace { get; }

    /// <summary>Fills the banner's space until the advertisement has come.</summary>
    public Ads.KDRBannerAd bannerSlot { get; } = new() { Anchor = Anchor.Fill, Active = false };

    /// <summary>
    /// Not a child of the slider, so it stays in the window when the bar has left it.
    /// </summary>
    public ToolbarHandle handle { get; }

    /// <summary>While cards fly past behind the bar, they must not shine through its labels. It looks as if only the table did.</summary>
    public bool IsSolid { get; set; }

    /// <summary>The table's colour below the bar.</summary>
    public Color TableColor { get; set; } = Tones.Felt.Now;

    /// <summary>It also fades while it slides.</summary>
    public bool fadeInAndOut { get; set; }

    /// <summary>From 0, below the window, to 1, in its place.</summary>
    public float Shown
    {
        get;
        set
        {
            field = value;
            // At 1 the offset is 0, at 0 it is the full height downwards. With a height of 80, a
            // value of 0.25 gives (0.25 - 1) * 80 = -60.
            slider.AnchoredPosition = new(0, (value - 1) * slider.Height);
            slider.Opacity = fadeInAndOut ? value : 1;
        }
    } = 1;

    /// <summary>Null for what the toolbar doesn't hold.</summary>
    public ToolbarButton? GetToolbarButton(KDRToolbarButtons button) => button switch
    {
        KDRToolbarButtons.Settings => settingsButton,
        KDRToolbarButtons.MoreGames => moreGamesButton,
        KDRToolbarButtons.Help => helpButton,
        KDRToolbarButtons.Goals => goalsButton,
        KDRToolbarButtons.Winning or KDRToolbarButtons.DailyChallenge => null,
        KDRToolbarButtons.Hint => hintButton,
        KDRToolbarButtons.Undo => undoButton,
        KDRToolbarButtons.AutoComplete => autoCompleteButton,
        _ => playButton,
    };

    /// <summary>The new button takes the place of the old one, which is destroyed.</summary>
    public void SetToolbarButton(KDRToolbarButtons id, ToolbarButton button)
    {
        // Winning and DailyChallenge have no button, so nothing is inserted for them.
        if (GetToolbarButton(id) is not { } old) return;
        // The index is read while the old button still stands in the row, so the new one lands on
        // its spot. Nothing is copied from the old button: callbacks, badge and locks have to be
        // set on the new one.
        buttonParent.Insert(old.SiblingIndex, button);
        old.DestroyNow();
        _ = id switch
        {
            KDRToolbarButtons.Settings => settingsButton = button,
            KDRToolbarButtons.MoreGames => moreGamesButton = button,
            KDRToolbarButtons.Help => helpButton = button,
            KDRToolbarButtons.Goals => goalsButton = button,
            KDRToolbarButtons.Hint => hintButton = button,
            KDRToolbarButtons.Undo => undoButton = button,
            KDRToolbarButtons.AutoComplete => autoCompleteButton = button,
            _ => playButton = button,
        };
    }

    /// <summary>
    /// False also for an id without a button, as null doesn't match the pattern.
    /// </summary>
    public bool GetToolbarButtonIsInteractable(KDRToolbarButtons button) => GetToolbarButton(button) is { IsEnabled: true };

    public bool GetToolbarButtonObjectIsActive(KDRToolbarButtons button) => GetToolbarButton(button) is { Active: true };

    /// <summary>Undo, which is pressed most, lies under the player's thumb.</summary>
    public void HandleHandednessChanged(KDRHandedness handedness)
    {
        // The loop below reverses whatever order it finds, so the same hand reported twice would
        // turn the row back.
        if (handedness == currentHandedness) return;
        currentHandedness = handedness;
        // Moving each child in turn to the front reverses the row: A B C becomes B A C, then C B
        // A. Hidden buttons are moved too, so they are in the right place when shown.
        for (int i = 1; i < buttonParent.Children.Count; i++) buttonParent.Children[i].SiblingIndex = 0;
    }

    protected override void Update(float seconds)
    {
        // Turns solid at once but fades over Motion.Toolbar seconds: an update that lasts a tenth
        // of that takes away 0.1.
        solidGround.Opacity = IsSolid ? 1 : Math.Max(0, solidGround.Opacity - seconds / Motion.Toolbar);
        Color ground = toolbarContainerRect.Color;
        // Mixes the opaque colour that the translucent bar shows over the plain table: with an
        // alpha of 0.8, four fifths bar and one fifth table. It is set only while solid, so the
        // fade keeps the last colour.
        if (IsSolid) solidGround.Color = Color.Lerp(TableColor, ground with { A = 1 }, ground.A);
    }

    protected override void FitToWindow()
    {
        TableEdges edges = TableEdges.Current;
        float bottom = KDRUIManager.safeAreaBottomOffset;
        toolbarContainerRect.Size = new(edges.ToolbarWidth, TableEdges.ButtonBarHeight(KDRUIManager.isPortrait));
        toolbarContainerRect.AnchoredPosition = new(SafeMiddle, 0);
        (bannerAdSpace.Height, bannerAdSpace.AnchoredPosition) = (edges.ToolbarBannerHeight, new(0, bottom));
        handle.AnchoredPosition = new(SafeMiddle, bottom);
        // Includes the safe area below the bar, so that at Shown = 0 the bar is wholly out of the
        // window.
        slider.Height = bottom + edges.ToolbarHeight;
        // Looks idle, but runs the setter again, which works out the position from the new height.
        // Without it a hidden bar would keep the offset of the old window.
        Shown = Shown;
    }

    private static ToolbarButton Button(string icon, LocKey.KDR text) => new() { Art = $"icons/{icon}", Text = KDRLocalization.Get(text) };
}
