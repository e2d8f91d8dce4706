namespace Game.UI;

/// <summary>A round button that is only an icon until the pointer comes.</summary>
public class IconButton : KDRButton
{
    private readonly Box ground;

    public IconButton(string art)
    {
        Size = new(Metrics.QuietButtonHeight);
        ground = Add(new Box
        {
            Anchor = Anchor.Fill, Radius = Metrics.QuietButtonHeight, Tone = Tones.Clear,
            Children = [new Icon { Art = art, Size = new(Metrics.Icon), Tone = Tones.TextSoft }],
        });
    }

    /// <summary>The upper right one of its panel.</summary>
    public bool InCorner
    {
        init
        {
            if (value) (IgnoresLayout, Anchor, AnchoredPosition) = (true, Anchor.TopRight, new(-Metrics.CloseInset));
        }
    }

    protected override void ShowState(ControlState state, bool instantly)
    {
        ground.Tone = Tones.Ground(state, Tones.Clear);
        ground.Opacity = state == ControlState.Disabled ? 0.5f : 1;
    }
}
