namespace Game.Screens;

/// <summary>A band across the window's upper edge with the values of the game in play.</summary>
public sealed class KDRHeaderElements : KDRMultiLayoutElementBase
{
    public KDRHeaderElements()
    {
        Add(headerToggleContainer = new KDRToggleableContainer
        {
            Anchor = Anchor.FillTop,
            showParameters = new(PivotPreset.TopCenter, PivotPreset.TopCenter),
            hideParameters = new(PivotPreset.BottomCenter, PivotPreset.TopCenter),
            Children =
            [
                bannerBG = new Box { Anchor = Anchor.Fill, Tone = Tones.Chrome, TakesInput = true },
                statsContainer = new Row
                {
                    Anchor = Anchor.FillBottom, Align = Anchor.Centre,
                    Children =
                    [
                        parentScore = new HeaderValue { Caption = KDRLocalization.Get(LocKey.KDR.SCORE) },
                        parentTime = new HeaderValue { Caption = KDRLocalization.Get(LocKey.KDR.TIME) },
                        parentMoves = new HeaderValue { Caption = KDRLocalization.Get(LocKey.KDR.MOVES) },
                    ],
                },
            ],
        });
    }

    public KDRToggleableContainer headerToggleContainer { get; }
    public Box bannerBG { get; }
    public Row statsContainer { get; }
    public HeaderValue parentScore { get; }
    public HeaderValue parentTime { get; }
    public HeaderValue parentMoves { get; }

    /// <summary>The band also covers what a notch takes from the window; the values stay below it.</summary>
    public void FitToWindow()
    {
        statsContainer.Height = TableEdges.Current.HeaderHeight;
        headerToggleContainer.Height = TableEdges.Current.HeaderHeight + KDRUIManager.safeAreaTopOffset;
        headerToggleContainer.SetVisibility(headerToggleContainer.isShowing, animate: false);
    }
}
