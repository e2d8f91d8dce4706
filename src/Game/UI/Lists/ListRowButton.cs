namespace Game.UI;

/// <summary>The ground of a row: it lights up under the pointer and takes the taps beside the row's control.</summary>
public sealed class ListRowButton : KDRLongPressButton
{
    private readonly Box ground;

    public ListRowButton()
    {
        Anchor = Anchor.Fill;
        ground = Add(new Box
        {
            Anchor = Anchor.Fill, Inset = new(Metrics.LineWidth, 0), Tone = Tones.Clear,
            Radius = Metrics.GroupCorner - Metrics.LineWidth, RoundedCorners = Corners.None,
        });
    }

    /// <summary>The first and the last row of a group follow its round corners.</summary>
    public Corners RoundedCorners { set => ground.RoundedCorners = value; }

    protected override void ShowState(ControlState state, bool instantly) => ground.Tone = Tones.Ground(state, Tones.Clear);
}
