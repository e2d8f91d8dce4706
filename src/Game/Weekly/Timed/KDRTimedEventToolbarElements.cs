/*
 * Builds and moves the strip's two buttons: a round one, and a message button that widens from
 * behind it and closes again. UpdateButtonPosition puts both at the end away from the player's
 * hand, and DoSlideAnimation takes the message through an opening and a closing tweener. The slide
 * field holds the latest tweener, so that CleanUpAnimations can end it when a click, a new
 * position or a new message comes between.
 */
namespace Game.Weekly;

/// <summary>A round button at one end of the toolbar, from behind which a message slides toward the middle.</summary>
public sealed class KDRTimedEventToolbarElements : HudElements
{
    public const float BarHeight = 120, offsetFromTopOfToolbar = Metrics.RowInset;

    private const float MESSAGE_IDLE_DURATION = 7, MESSAGE_MAXIMIZE_DURATION = 0.6f, MESSAGE_MINIMIZE_DURATION = 0.6f;
    private const float TextFadeShare = 0.1f;

    private readonly Element bar;
    private readonly KDRButton messageButton;
    private readonly Label buttonMessageText;
    private KDRTweenerBase? slide;

    public KDRTimedEventToolbarElements(string art)
    {
        bar = Add(new Element { Anchor = Anchor.Bottom, Height = BarHeight });
        messageButton = bar.Add(new KDRButton { Height = Metrics.ToastHeight, Active = false });
        messageButton.Add(new Box { Anchor = Anchor.Fill, Radius = Metrics.ToastHeight, Tone = Tones.ChromeSolid });
        buttonMessageText = messageButton.Add(new Label { Style = Typography.RowTitle, Tone = Tones.OnFelt, FitsWidth = true, Height = Metrics.ToastHeight });
        timedEventPlayfieldButton = bar.Add(new KDRButton { Size = new(BarHeight) });
        timedEventPlayfieldButton.Add(new Box { Anchor = Anchor.Fill, Radius = BarHeight, Tone = ButtonLook.Gold.Normal, Shadow = Shadows.Button });
        timedEventPlayfieldButton.Add(new Icon { Art = art, Size = new(Metrics.Icon), Tone = ButtonLook.Gold.Text });
    }

    public KDRButton timedEventPlayfieldButton { get; }

    public void SetupTimedEventPlayfieldButton(Action open) => timedEventPlayfieldButton.Clicked = messageButton.Clicked = () =>
    {
        open();
        CleanUpAnimations();
    };

    /// <summary>
    /// False hides the round button as well as disabling it. The message button only stops
    /// reacting, since its Active belongs to the slide.
    /// </summary>
    public void SetButtonsInteraction(bool canInteract) =>
        timedEventPlayfieldButton.Active = timedEventPlayfieldButton.Interactable = messageButton.Interactable = canInteract;

    /// <param name="height">From the window's lower edge.</param>
    public void StandAt(float height) => bar.AnchoredPosition = new(SafeMiddle, height);

    /// <summary>Out of the way of the player's hand.</summary>
    public void UpdateButtonPosition()
    {
        bool isAtLeft = KDRGameManagerBase.instance!.IsRightHandMode();
        bar.Width = TableEdges.Current.ToolbarWidth;
        timedEventPlayfieldButton.Anchor = messageButton.Anchor = isAtLeft ? Anchor.Left : Anchor.Right;
        // The text hangs on the end away from the round button, so it travels with the edge that
        // moves as the button widens.
        buttonMessageText.Anchor = isAtLeft ? Anchor.Right : Anchor.Left;
        buttonMessageText.AnchoredPosition = new(isAtLeft ? -Metrics.RowPadding : Metrics.RowPadding, 0);
        // Centres the closed message button, which is as wide as it is high, behind the round one.
        // With a toast height of 80 the inset would be (120 - 80) / 2 = 20, so it would cover 20
        // to 100 of the 120.
        messageButton.AnchoredPosition = new((isAtLeft ? 1 : -1) * (BarHeight - Metrics.ToastHeight) / 2, 0);
        CleanUpAnimations();
    }

    public void DoSlideAnimation(string text)
    {
        CleanUpAnimations();
        (buttonMessageText.Text, messageButton.Active) = (text, true);
        // Measured only after the new text is set, because the label's width depends on it.
        float fullWidth = BarHeight + Metrics.IconGap + buttonMessageText.Width + Metrics.RowPadding;
        Open(0);
        Slide(new(Open, MESSAGE_MAXIMIZE_DURATION, easing: TweenEasing.IOSEaseOut, onComplete: () =>
            Slide(new(share => Open(1 - share), MESSAGE_MINIMIZE_DURATION, MESSAGE_IDLE_DURATION, TweenEasing.IOSEaseIn, () => messageButton.Active = false))));

        void Open(float share)
        {
            messageButton.Width = float.Lerp(Metrics.ToastHeight, fullWidth, share);
            // The text shows only in the last tenth of the opening: a share of 0.9 gives 0, 0.95
            // gives 0.5 and 1 gives 1. Closing runs through the same values backwards.
            buttonMessageText.Opacity = Math.Clamp(1 - (1 - share) / TextFadeShare, 0, 1);
        }
    }

    public void CleanUpAnimations()
    {
        // The completion call must be left out, or dropping the opening slide would start the
        // closing one.
        slide?.Remove(tweenValueToEnd: false, callOnComplete: false);
        (slide, messageButton.Active) = (null, false);
    }

    protected override void FitToWindow() => UpdateButtonPosition();

    private void Slide(KDRGenericTweener tweener) => (slide = tweener).Start();
}
