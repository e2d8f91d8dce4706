using static Game.Screens.KDRHeaderFTUEOverlayElements;

namespace Game.Screens;

/// <summary>Darkens the table and lights up one button of the header, with an arrow and a text below it.</summary>
public sealed class KDRHeaderFTUEOverlayElements : KDRMultiLayoutElementBase
{
    private const float ArrowVerticalOffset = 30, TipGap = 24;

    private readonly RoundButton icon;
    private readonly Icon arrow;
    private readonly Column tip;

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
        Add(tip = new Column
        {
            FitsHeight = true, Padding = new(Metrics.RowPadding, Metrics.RowGap),
            Children =
            [
                new Box { Anchor = Anchor.Fill, IgnoresLayout = true, Radius = Metrics.ToastCorner, Shadow = Shadows.Toast, Tone = Tones.ChromeSolid },
                ftueLabel = new Label { Style = Typography.RowTitle, Tone = Tones.OnFelt, Align = Anchor.Centre, Wraps = true },
            ],
        });
    }

    public KDRButton backgroundButton { get; }
    public Label ftueLabel { get; }

    /// <summary>The text begins below the button and runs towards the middle of the window. Without a button it stands there.</summary>
    public void PointAt(RoundButton? button)
    {
        icon.Active = arrow.Active = button is not null;
        FitTip(button is null ? Width - 2 * Metrics.PanelMargin : Width / 2);
        if (button is null) return;
        Rect place = button.BoxIn(this);
        bool isLeft = place.Centre.X < 0;
        icon.Art = button.Art;
        icon.AnchoredPosition = place.Centre;
        arrow.AnchoredPosition = new(place.Centre.X, place.Bottom - ArrowVerticalOffset - arrow.Height / 2);
        tip.Pivot = isLeft ? Vector2.UnitY : Vector2.One;
        tip.AnchoredPosition = new(isLeft ? place.Left : place.Right, arrow.AnchoredPosition.Y - arrow.Height / 2 - TipGap);
    }

    /// <summary>As wide as its lines, which are about equally long.</summary>
    private void FitTip(float most)
    {
        tip.Width = Math.Min(most, ftueLabel.WishOn(0).Preferred + 2 * Metrics.RowPadding);
        tip.Width = MathF.Ceiling(ftueLabel.TextBox.Width) + 2 * Metrics.RowPadding;
    }
}

/// <summary>Explains a button of the header when it is there for the first time. Any tap closes it.</summary>
public sealed class KDRHeaderFTUEOverlayController() : ViewController<KDRHeaderFTUEOverlayElements>(() => new())
{
    private RoundButton? button;
    private bool allowDismissCallback; // a tap while the overlay comes was meant for the table

    /// <summary>In whatever way it was closed.</summary>
    public event Action? onGone;

    public override bool clickingDimmerDismissesView => allowDismissCallback;

    /// <summary>Runs at a click anywhere; it has to dismiss the overlay.</summary>
    public void SetDismissCallback(Action action) => ForEachLayout(elements => elements.backgroundButton.Clicked += () =>
    {
        if (allowDismissCallback) action();
    });

    public override void ViewDismissedByClickingDimmer() => currentlyDisplayedElement.backgroundButton.Clicked?.Invoke();

    public override void ViewWasShown() => allowDismissCallback = true;

    public override void ViewWillBeDismissed() => allowDismissCallback = false;

    public override void ViewWasDismissed()
    {
        base.ViewWasDismissed();
        onGone?.Invoke();
    }

    public void SetText(string text)
    {
        ForEachLayout(elements => elements.ftueLabel.Text = text);
        Place();
    }

    public void EnableSpecificOverlay(OverlayType type)
    {
        KDRHeaderElements header = KDRUIManager.instance!.inGameHeader.currentlyDisplayedElement;
        button = type switch
        {
            OverlayType.Settings => header.buttonSettings,
            OverlayType.Leaderboard or OverlayType.Calendar => header.buttonDealType,
            _ => null,
        };
        if (button is null) KDRLogger.LogErrorFormat("No FTUE overlay defined for: {0}", type);
        Place();
    }

    protected override void Enabled() => KDRUIManager.instance!.inGameHeader.onFloatingButtonRepositioned.Subscribe(Place);

    protected override void Disabled() => KDRUIManager.instance!.inGameHeader.onFloatingButtonRepositioned.Unsubscribe(Place);

    private void Place() => ForEachLayout(elements => elements.PointAt(button));
}
