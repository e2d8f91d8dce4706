/*
 * Builds the toast's strip and works out how high it stands. ConfigToast fills the strip from a
 * config and places it; the same element can be configured again for a later toast. From then on
 * LateUpdate only raises it, when the hint line needs more room than lift already gives.
 * UpdateToastYPosition computes the whole height afresh from the orientation, the configured
 * position and lift.
 */
namespace Game.UI;

/// <summary>A dark strip above the toolbar with an icon and one line of text.</summary>
public class KDRToastElement : KDRMultiLayoutElementBase
{
    private float portraitYPosition, landscapeYPosition;
    private float lift; // over the hint line; it never sinks while the toast stays, or it would bob with each hint

    public KDRToastElement()
    {
        (presentationParams, presentationTarget) = (Presentations.Toast, this); // its screen keeps its place in the safe area
        constrainToSafeArea = true;
        clickableArea = Add(new KDRButton
        {
            Anchor = Anchor.Bottom, FitsWidth = true, Height = Metrics.ToastHeight,
            Children =
            [
                new Box { Anchor = Anchor.Fill, Radius = Metrics.ToastCorner, Shadow = Shadows.Toast, Tone = Tones.ChromeSolid },
                toastRow = new Row
                {
                    Anchor = Anchor.Fill, Align = Anchor.Centre, Padding = new(Metrics.RowPadding, 0), Spacing = Metrics.IconGap,
                    Children =
                    [
                        toastIcon = new Icon { Size = new(Metrics.Icon), Tone = ButtonLook.Gold.Normal },
                        toastLabel = new Label { Style = Typography.RowText, Tone = Tones.OnFelt },
                    ],
                },
            ],
        });
    }

    protected KDRButton clickableArea { get; }

    protected Row toastRow { get; }

    protected Label toastLabel { get; }

    protected Icon toastIcon { get; }

    public bool LiesAt(Vector2 screenPoint) => clickableArea.ContainsScreenPoint(screenPoint);

    public virtual void ConfigToast(KDRToastConfig config)
    {
        SetToastText(config);
        SetToastImage(config);
        clickableArea.Clicked = config.tappedCB;
        clickableArea.BlocksInput = config.tappedCB is not null;
        (portraitYPosition, landscapeYPosition) = (config.portraitYPosition, config.landscapeYPosition);
        // Must be zeroed before the position is computed, which adds it; otherwise a reused
        // element would keep the height the previous toast was pushed to.
        lift = 0;
        UpdateToastYPosition();
    }

    public void UpdateToastYPosition()
    {
        bool isPortrait = KDRUIManager.isPortrait;
        float wanted = isPortrait ? portraitYPosition : landscapeYPosition;
        float usual = Metrics.ToolbarMargin + TableEdges.ButtonBarHeight(isPortrait) + Metrics.ToastAboveToolbar;
        // Exactly 0 means that the config sets no position. A configured one has the bottom safe
        // area taken off, the usual one has not: 100 with an offset of 20 gives 80.
        float height = wanted != 0 ? wanted - KDRUIManager.safeAreaBottomOffset : usual;
        clickableArea.AnchoredPosition = new(0, height + lift + KDRUIManager.instance!.GetToastVerticalOffset());
    }

    protected override void LateUpdate(float seconds)
    {
        float needed = KDRUIManager.instance!.GetToastLiftOverHint();
        if (needed <= lift) return;
        // Adds just the missing part, since the position already contains the old lift: from 10 to
        // 30 the strip moves by 20.
        clickableArea.AnchoredPosition += new Vector2(0, needed - lift);
        lift = needed;
    }

    protected virtual void SetToastText(KDRToastConfig config)
    {
        toastLabel.Text = config.text;
        toastLabel.Underlined = config.tappedCB is not null && config.shouldUnderlineTextIfTappable;
    }

    protected virtual void SetToastImage(KDRToastConfig config)
    {
        toastIcon.Active = config.icon != ToastImages.None;
        // The enum's number is the index, also for None, so the bank's order has to follow
        // ToastImages.
        toastIcon.Art = new KDRToastImageBank()[(int)config.icon];
    }
}
