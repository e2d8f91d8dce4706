namespace Game.Screens;

/// <summary>Darkens the table and lights up one button of the header, with an arrow and a text below it.</summary>
public sealed class KDRHeaderFTUEOverlayElements : KDRMultiLayoutElementBase
{
    private const float ArrowVerticalOffset = 30, LabelLeadingOffset = 10;

    private readonly RoundButton icon;
    private readonly Icon arrow;

    public enum OverlayType { Settings, Leaderboard, Calendar }

    public KDRHeaderFTUEOverlayElements()
    {
        presentationParams = Presentations.Screen;
        Add(backgroundButton = new KDRButton
        {
            Anchor = Anchor.Fill, Children = [new Image { Anchor = Anchor.Fill, Tone = Tones.Dim }],
        });
        Add(icon = new RoundButton { IsLit = true, BlocksInput = false });
        Add(arrow = new Icon
        {
            Art = "icons/arrow-down", Size = new(Metrics.ToolbarIcon), Tone = Tones.OnFelt, LocalEuler = new(0, 0, 180),
        });
        Add(ftueLabel = new Label { Style = Typography.ScreenTitle, Tone = Tones.OnFelt });
    }

    public KDRButton backgroundButton { get; }
    public Label ftueLabel { get; }

    /// <summary>The text runs towards the middle of the window.</summary>
    public void PointAt(RoundButton button)
    {
        Rect place = button.BoxIn(this);
        float side = place.Centre.X < 0 ? 1 : -1;
        icon.Art = button.Art;
        icon.AnchoredPosition = place.Centre;
        arrow.AnchoredPosition = new(place.Centre.X, place.Bottom - ArrowVerticalOffset - arrow.Height / 2);
        ftueLabel.Pivot = new(side > 0 ? 0 : 1, 0.5f);
        ftueLabel.AnchoredPosition = arrow.AnchoredPosition + new Vector2(side * (arrow.Width / 2 + LabelLeadingOffset), 0);
    }
}

/// <summary>Explains a button of the header when it is there for the first time. Any tap closes it.</summary>
public sealed class KDRHeaderFTUEOverlayController() : ViewController<KDRHeaderFTUEOverlayElements>(() => new())
{
    private RoundButton? button;
    private bool allowDismissCallback; // a tap while the overlay comes was meant for the table

    public Action? onDismiss { get; init; }

    public override bool clickingDimmerDismissesView => allowDismissCallback;

    public override void Init(KDRLayout currentLayout, KDRLayout supportedLayouts)
    {
        base.Init(currentLayout, supportedLayouts);
        ForEachLayout(elements => elements.backgroundButton.Clicked = () =>
        {
            if (allowDismissCallback) Dismiss();
        });
    }

    public override void ViewWasShown() => allowDismissCallback = true;

    public override void ViewWillBeDismissed() => onDismiss?.Invoke();

    public void SetText(string text) => ForEachLayout(elements => elements.ftueLabel.Text = text);

    public void EnableSpecificOverlay(KDRHeaderFTUEOverlayElements.OverlayType type)
    {
        KDRHeaderElements header = SpiderUIManager.gameInstance.inGameHeader.currentlyDisplayedElement;
        button = type == KDRHeaderFTUEOverlayElements.OverlayType.Settings ? header.buttonSettings : header.buttonDealType;
        Place();
    }

    protected override void Enabled() => KDRUIManager.instance!.DelHandleScreenSizeChanged.Subscribe(Place);

    protected override void Disabled() => KDRUIManager.instance!.DelHandleScreenSizeChanged.Unsubscribe(Place);

    private void Place() => ForEachLayout(elements => elements.PointAt(button!));
}
