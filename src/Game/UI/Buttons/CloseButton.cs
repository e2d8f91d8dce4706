namespace Game.UI;

/// <summary>A cross in the upper right corner of a panel.</summary>
public sealed class CloseButton : IconButton
{
    public CloseButton() : base("icons/close") => InCorner = true;
}
