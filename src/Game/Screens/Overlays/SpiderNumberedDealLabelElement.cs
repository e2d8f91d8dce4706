/*
 * Builds the label for a numbered deal inside a strip along the bottom edge. Two switches act
 * independently: ground.Active says whether there is a number, and toggleContainer moves the whole
 * strip in or out. The label shows only when both allow it, so hiding the strip for the toolbar
 * leaves the first switch as it was.
 */
namespace Game.Screens;

/// <summary>In the lower corner away from the player's hand: in wide windows the stock lies in the other one.</summary>
public sealed class SpiderNumberedDealLabelElement : HudElements
{
    public SpiderNumberedDealLabelElement()
    {
        constrainToSafeArea = true;
        // The shown and hidden states differ only in their first preset, so the strip moves up and
        // down but not sideways.
        Add(toggleContainer = new KDRToggleableContainer
        {
            Anchor = Anchor.FillBottom, Inset = new(Metrics.ToolbarMargin, 0), Height = Typography.HeaderCaption.LineHeight + 2 * Metrics.ToolbarMargin,
            showParameters = new(PivotPreset.BottomCenter, PivotPreset.BottomCenter),
            hideParameters = new(PivotPreset.TopCenter, PivotPreset.BottomCenter),
            Children =
            [
                ground = new Box
                {
                    Anchor = Anchor.BottomLeft, AnchoredPosition = new(0, Metrics.ToolbarMargin), FitsWidth = true, FitsHeight = true, Active = false,
                    Radius = Metrics.PictureCorner, Tone = Tones.Chrome,
                    Children =
                    [
                        label = new Label
                        {
                            Anchor = Anchor.Fill, Margins = new(Metrics.IconGap, 8), Style = Typography.HeaderCaption, Tone = Tones.OnFeltSoft,
                        },
                    ],
                },
            ],
        });
    }

    public Label label { get; }

    /// <summary>Keeps the number readable on light tables and photos.</summary>
    public Box ground { get; }

    public KDRToggleableContainer toggleContainer { get; }

    /// <summary>
    /// Stays true while toggleContainer is hidden, since it reads only the inner switch.
    /// </summary>
    public bool GetLabelVisibility() => ground.Active;

    /// <summary>From the window's edge.</summary>
    public float GetLabelHeight() => Metrics.ToolbarMargin + ground.Height;

    /// <summary>
    /// Applies the present state again without animation, so a change of window size doesn't make
    /// the strip slide.
    /// </summary>
    protected override void FitToWindow() => toggleContainer.SetVisibility(toggleContainer.isShowing, animate: false);
}
