namespace Game.UI;

public abstract partial class KDRUIManager
{
    /// <summary>Shows the menu from which the player starts the next game.</summary>
    public virtual void ShowPlayMenu(Action? onShown = null) { }
}
