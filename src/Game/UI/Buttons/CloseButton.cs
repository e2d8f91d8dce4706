namespace Game.UI;

/// <summary>A cross in the upper right corner of a panel.</summary>
public sealed class CloseButton : KDRButton
{
    private readonly Box ground;

    public CloseButton()
    {
        IgnoresLayout = true;
        (Anchor, Size) = (Anchor.TopRight, new(Metrics.QuietButtonHeight));
        AnchoredPosition = new(-Metrics.CloseInset, -Metrics.CloseInset);
        ground = Add(new Box
        {
            Anchor = Anchor.Fill, Radius = Metrics.QuietButtonHeight, Tone = Tones.Clear,
            Children = [new Icon { Art = "icons/close", Size = new(Metrics.Icon), Tone = Tones.TextSoft }],
        });
    }

    protected override void ShowState(ControlState state, bool instantly)
    {
        ground.Tone = Tones.Ground(state, Tones.Clear);
        ground.Opacity = state == ControlState.Disabled ? 0.5f : 1;
    }
}
