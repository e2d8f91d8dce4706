namespace Game.Screens;

/// <summary>A band across the window's upper edge: the values of the game in play, and room for a button at each end.</summary>
public sealed partial class KDRHeaderElements : HudElements
{
    private readonly Element content;

    public KDRHeaderElements()
    {
        statsContainer = new Row
        {
            Anchor = Anchor.Fill, Align = Anchor.Centre, Spacing = Metrics.HeaderValueGap,
            Padding = new(Metrics.HeaderButtonInset + Metrics.RoundButton + Metrics.IconGap, 0), // clear of the buttons
            Children =
            [
                parentScore = new HeaderValue { Caption = KDRLocalization.Get(LocKey.KDR.SCORE) },
                parentTime = new HeaderValue { Caption = KDRLocalization.Get(LocKey.KDR.TIME) },
                parentMoves = new HeaderValue { Caption = KDRLocalization.Get(LocKey.KDR.MOVES) },
            ],
        };
        objectiveContainer = new Element { Anchor = Anchor.Fill, Active = false };
        Add(headerToggleContainer = new KDRToggleableContainer
        {
            Anchor = Anchor.FillTop,
            showParameters = new(PivotPreset.TopCenter, PivotPreset.TopCenter),
            hideParameters = new(PivotPreset.BottomCenter, PivotPreset.TopCenter),
            Children =
            [
                bannerBG = new Box { Anchor = Anchor.Fill, Tone = Tones.Chrome, TakesInput = true },
                bannerAdSpacer = new Element { Anchor = Anchor.FillTop },
                content = new Element
                {
                    Anchor = Anchor.FillBottom,
                    Children =
                    [
                        middle = new Element { Anchor = Anchor.Fill, Children = [statsContainer, objectiveContainer] },
                        buttonSettings = new RoundButton { Name = "Goals button", Art = "icons/goals", Active = false },
                        buttonDealType = new RoundButton { Name = "Deal button", Art = "icons/leaderboard", Active = false },
                    ],
                },
            ],
        });
        UpdateButtonPositions();
    }

    public KDRToggleableContainer headerToggleContainer { get; }
    public Box bannerBG { get; }

    /// <summary>The values or the objective, without the buttons.</summary>
    public Element middle { get; }

    public Row statsContainer { get; }
    public HeaderValue parentScore { get; }
    public HeaderValue parentTime { get; }
    public HeaderValue parentMoves { get; }

    /// <summary>Takes the place of the values while a deal with an objective is played.</summary>
    public Element objectiveContainer { get; }

    /// <summary>Above the values, as high as <see cref="TableEdges.HeaderBannerHeight"/>.</summary>
    public Element bannerAdSpacer { get; }

    /// <summary>The player's goals.</summary>
    public RoundButton buttonSettings { get; }

    /// <summary>What there is to see for the deal in play: its leaderboard, or the calendar it belongs to.</summary>
    public RoundButton buttonDealType { get; }

    /// <summary>The band also covers what a notch takes from the window; values and buttons keep clear of it.</summary>
    protected override void FitToWindow()
    {
        TableEdges edges = TableEdges.Current;
        float top = KDRUIManager.safeAreaTopOffset;
        content.Inset = new(KDRUIManager.safeAreaLeftOffset, 0, KDRUIManager.safeAreaRightOffset, -edges.HeaderBandHeight);
        (bannerAdSpacer.Height, bannerAdSpacer.AnchoredPosition) = (edges.HeaderBannerHeight, new(0, -top));
        headerToggleContainer.Height = edges.HeaderHeight + top;
        headerToggleContainer.SetVisibility(headerToggleContainer.isShowing, animate: false);
        UpdateButtonPositions();
    }
}
