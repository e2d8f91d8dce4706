namespace Game.UI;

/// <summary>Buttons of the same width side by side: the safe choice left, the action right.</summary>
public sealed class ButtonRow : Row
{
    public ButtonRow() => Spacing = Metrics.ButtonGap;

    protected override void Created()
    {
        foreach (Node child in Children)
            if (child is Element button) (button.PreferredWidth, button.FlexibleWidth) = (0, 1);
    }
}
