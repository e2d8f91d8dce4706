namespace Game.Screens;

/// <summary>A band across the window's upper edge: the values of the game in play, and room for a button at each end.</summary>
public sealed class KDRHeaderElements : HudElements
{
    private readonly Element content;

    public KDRHeaderElements() => Add(headerToggleContainer = new KDRToggleableContainer
    {
        Anchor = Anchor.FillTop,
        showParameters = new(PivotPreset.TopCenter, PivotPreset.TopCenter),
        hideParameters = new(PivotPreset.BottomCenter, PivotPreset.TopCenter),
        Children =
        [
            bannerBG = new Box { Anchor = Anchor.Fill, Tone = Tones.Chrome, TakesInput = true },
            content = new Element
            {
                Anchor = Anchor.FillBottom,
                Children =
                [
                    statsContainer = new Row
                    {
                        Anchor = Anchor.Fill, Align = Anchor.Centre,
                        Children =
                        [
                            parentScore = new HeaderValue { Caption = KDRLocalization.Get(LocKey.KDR.SCORE), HasFourFigures = true },
                            parentTime = new HeaderValue { Caption = KDRLocalization.Get(LocKey.KDR.TIME), HasFourFigures = true },
                            parentMoves = new HeaderValue { Caption = KDRLocalization.Get(LocKey.KDR.MOVES) },
                        ],
                    },
                    buttonSettings = new RoundButton { Art = "icons/goals", Active = false },
                    buttonDealType = new RoundButton { Art = "icons/leaderboard", Active = false },
                ],
            },
        ],
    });

    public KDRToggleableContainer headerToggleContainer { get; }
    public Box bannerBG { get; }
    public Row statsContainer { get; }
    public HeaderValue parentScore { get; }
    public HeaderValue parentTime { get; }
    public HeaderValue parentMoves { get; }

    /// <summary>The player's goals.</summary>
    public RoundButton buttonSettings { get; }

    /// <summary>What there is to see for the deal in play: its leaderboard, or the calendar it belongs to.</summary>
    public RoundButton buttonDealType { get; }

    public void HandleHandednessChanged(KDRHandedness handedness)
    {
        bool isLeft = handedness == KDRHandedness.Left;
        Place(buttonSettings, atLeft: !isLeft);
        Place(buttonDealType, atLeft: isLeft);
    }

    /// <summary>The band also covers what a notch takes from the window; the values stay below it.</summary>
    protected override void FitToWindow()
    {
        content.Height = TableEdges.Current.HeaderHeight;
        headerToggleContainer.Height = TableEdges.Current.HeaderHeight + KDRUIManager.safeAreaTopOffset;
        headerToggleContainer.SetVisibility(headerToggleContainer.isShowing, animate: false);
    }

    private static void Place(RoundButton button, bool atLeft)
    {
        button.Anchor = atLeft ? Anchor.Left : Anchor.Right;
        button.AnchoredPosition = new(atLeft ? Metrics.HeaderButtonInset : -Metrics.HeaderButtonInset, 0);
    }
}
