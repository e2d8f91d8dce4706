namespace Game.Screens;

/// <summary>A bar that floats over the table's lower edge, with five places of the same width.</summary>
public sealed class KDRToolbarElements : KDRMultiLayoutElementBase
{
    public KDRToolbarElements()
    {
        Add(toolbarContainerRect = new Box
        {
            Anchor = Anchor.Bottom, Radius = Metrics.ToolbarCorner, Tone = Tones.Chrome, TakesInput = true,
            Children =
            [
                buttonParent = new Row
                {
                    Anchor = Anchor.Fill, StretchesAcross = true,
                    Children =
                    [
                        settingsButton = new ToolbarButton { Art = "icons/settings", Text = KDRLocalization.Get(LocKey.KDR.SETTINGS) },
                        helpButton = new ToolbarButton { Art = "icons/help", Text = KDRLocalization.Get(LocKey.KDR.HELP) },
                        playButton = new ToolbarButton { Art = "icons/play", Text = KDRLocalization.Get(LocKey.KDR.PLAY), IsProminent = true },
                        hintButton = new ToolbarButton { Art = "icons/hint", Text = KDRLocalization.Get(LocKey.KDR.HINT) },
                        undoButton = new ToolbarButton { Art = "icons/undo", Text = KDRLocalization.Get(LocKey.KDR.UNDO) },
                    ],
                },
            ],
        });
    }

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

    public void FitToWindow()
    {
        TableEdges edges = TableEdges.Current;
        toolbarContainerRect.Size = new(edges.ToolbarWidth, edges.ToolbarHeight - edges.ToolbarOffset);
        toolbarContainerRect.AnchoredPosition = new(0, KDRUIManager.safeAreaBottomOffset + edges.ToolbarOffset);
    }
}
