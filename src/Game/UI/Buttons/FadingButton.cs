namespace Game.UI;

/// <summary>A quiet button that fades when it is disabled: the disabled fill alone is stronger than its own.</summary>
internal sealed class FadingButton : KDRTMPButton
{
    protected override void ShowState(ControlState state, bool instantly)
    {
        base.ShowState(state, instantly);
        Opacity = showDisabled || state == ControlState.Disabled ? 0.4f : 1;
    }
}
