/*
 * Lays out a centred panel with the spinner and a cancel button. KDRLoadingIndicator switches the
 * whole element on and off, hands in the action for the button and updates IsCancelable as
 * operations start and stop.
 */
namespace Game.UI;

/// <summary>What the player sees while he waits: the spinner, and a way out where there is one.</summary>
internal sealed class LoadingVisuals : Element
{
    private readonly KDRTMPButton cancelButton;

    public LoadingVisuals()
    {
        Anchor = Anchor.Fill;
        Add(new Column
        {
            StretchesAcross = false, FitsWidth = true, FitsHeight = true, Align = Anchor.Centre,
            Padding = new(Metrics.PanelPadding), Spacing = Metrics.GroupGap,
            Children =
            [
                new Box
                {
                    // Ignores the layout so that it fills the panel without adding to its size,
                    // and comes first to lie behind the rest.
                    Anchor = Anchor.Fill, IgnoresLayout = true, Radius = Metrics.PanelCorner, Shadow = Shadows.Toast, Tone = Tones.ChromeSolid,
                },
                new Spinner(),
                cancelButton = new KDRTMPButton { Text = KDRLocalization.Get(LocKey.KDR.CANCEL) },
            ],
        });
    }

    public Action? Cancelled { init => cancelButton.Clicked = value; }

    public bool IsCancelable { set => cancelButton.Active = value; }
}
