namespace Game.Screens;

/// <summary>A bar that floats over the table's lower edge, with five places of the same width.</summary>
public sealed class KDRToolbarElements : HudElements
{
    private KDRHandedness currentHandedness = KDRHandedness.Right;

    public KDRToolbarElements() => Add(toggleContainer = new KDRToggleableContainer
    {
        Anchor = Anchor.FillBottom, Fades = false,
        showParameters = new(PivotPreset.BottomCenter, PivotPreset.BottomCenter),
        hideParameters = new(PivotPreset.TopCenter, PivotPreset.BottomCenter),
        Children =
        [
            toolbarContainerRect = new Box
            {
                Anchor = Anchor.Top, Radius = Metrics.ToolbarCorner, Tone = Tones.Chrome, TakesInput = true,
                Children =
                [
                    buttonParent = new Row
                    {
                        Anchor = Anchor.Fill, StretchesAcross = true,
                        Children =
                        [
                            settingsButton = new ToolbarButton { Art = "icons/settings", Text = Text(LocKey.KDR.SETTINGS) },
                            helpButton = new ToolbarButton { Art = "icons/help", Text = Text(LocKey.KDR.HELP) },
                            playButton = new ToolbarButton
                            {
                                Art = "icons/play", Text = Text(LocKey.KDR.PLAY), IsProminent = true,
                            },
                            hintButton = new ToolbarButton { Art = "icons/hint", Text = Text(LocKey.KDR.HINT) },
                            undoButton = new ToolbarButton { Art = "icons/undo", Text = Text(LocKey.KDR.UNDO) },
                        ],
                    },
                ],
            },
        ],
    });

    public KDRToggleableContainer toggleContainer { get; }
    public Box toolbarContainerRect { get; }
    public Row buttonParent { get; }
    public ToolbarButton settingsButton { get; }
    public ToolbarButton helpButton { get; }
    public ToolbarButton playButton { get; }
    public ToolbarButton hintButton { get; }
    public ToolbarButton undoButton { get; }

    /// <summary>Null for what the toolbar doesn't hold.</summary>
    public ToolbarButton? GetToolbarButton(KDRToolbarButtons button) => button switch
    {
        KDRToolbarButtons.Settings => settingsButton,
        KDRToolbarButtons.Help => helpButton,
        KDRToolbarButtons.Play => playButton,
        KDRToolbarButtons.Hint => hintButton,
        KDRToolbarButtons.Undo => undoButton,
        _ => null,
    };

    /// <summary>Undo, which is pressed most, lies under the player's thumb.</summary>
    public void HandleHandednessChanged(KDRHandedness handedness)
    {
        if (handedness == currentHandedness) return;
        currentHandedness = handedness;
        for (int i = 1; i < buttonParent.Children.Count; i++) buttonParent.Children[i].SiblingIndex = 0;
    }

    protected override void FitToWindow()
    {
        TableEdges edges = TableEdges.Current;
        toolbarContainerRect.Size = new(edges.ToolbarWidth, edges.ToolbarHeight - edges.ToolbarOffset);
        toggleContainer.Height = KDRUIManager.safeAreaBottomOffset + edges.ToolbarHeight;
        toggleContainer.SetVisibility(toggleContainer.isShowing, animate: false);
    }

    private static string Text(LocKey.KDR key) => KDRLocalization.Get(key);
}
