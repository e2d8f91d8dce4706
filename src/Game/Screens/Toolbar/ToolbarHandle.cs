namespace Game.Screens;

/// <summary>A small tab on the window's lower edge: the way back to a toolbar that was sent away.</summary>
public sealed class ToolbarHandle : KDRButton
{
    private const float TabWidth = 200, TabHeight = 60;

    private readonly Icon arrow;

    public ToolbarHandle()
    {
        (Anchor, Size, Clips) = (Anchor.Bottom, new(TabWidth, TabHeight), true);
        Add(new Box { Anchor = Anchor.Fill, Inset = new(0, -TabHeight, 0, 0), Radius = Metrics.PictureCorner, Tone = Tones.Chrome });
        arrow = Add(new Icon { Art = "icons/fold-up", Size = new(Metrics.Icon), Tone = Tones.OnFelt });
    }

    protected override void ShowState(ControlState state, bool instantly) =>
        arrow.Tone = state is ControlState.Highlighted or ControlState.Pressed ? Tones.Glow : Tones.OnFelt;
}
