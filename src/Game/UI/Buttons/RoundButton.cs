/*
 * Draws a round icon button whose colours follow from two things, the control state and IsLit.
 * ShowState works out both tones and the opacity anew each time, so nothing has to be undone when
 * either changes.
 */
namespace Game.UI;

/// <summary>An icon on a disc over the table. The lit one of several is white.</summary>
public sealed class RoundButton : KDRButton
{
    private readonly Box disc;
    private readonly Icon icon;
    private bool isLit;

    public RoundButton()
    {
        Size = new(Metrics.RoundButton);
        disc = Add(new Box { Anchor = Anchor.Fill, Radius = Metrics.RoundButton, Tone = Tones.ChromeButton });
        icon = Add(new Icon { Anchor = Anchor.Fill, Inset = new(Metrics.RoundButton / 6), Tone = Tones.OnFelt });
    }

    public string Art { get => icon.Art; set => icon.Art = value; }

    public bool IsLit
    {
        get => isLit;
        set
        {
            isLit = value;
            // Lighting up doesn't change the control state, so the look has to be refreshed here.
            ShowState(State, instantly: true);
        }
    }

    protected override void ShowState(ControlState state, bool instantly)
    {
        // Being lit outranks hovering and pressing; being disabled only changes the opacity.
        disc.Tone = isLit ? Tones.OnFelt
            : state is ControlState.Highlighted or ControlState.Pressed ? Tones.ChromePressed : Tones.ChromeButton;
        icon.Tone = isLit ? Tones.ChromeSolid : Tones.OnFelt;
        Opacity = state == ControlState.Disabled ? 0.5f : 1;
    }
}
