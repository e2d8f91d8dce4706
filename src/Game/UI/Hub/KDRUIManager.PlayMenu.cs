namespace Game.UI;

public abstract partial class KDRUIManager
{
    private KDRPlayMenuController? builtPlayMenu;

    /// <summary>Built when it is first asked for, and kept.</summary>
    public KDRPlayMenuController playMenu
    {
        get
        {
            if (builtPlayMenu is not null) return builtPlayMenu;
            builtPlayMenu = InstantiateMultiLayoutUI(CreatePlayMenu);
            InitPlayMenu();
            return builtPlayMenu;
        }
    }

    /// <summary>Shows the menu from which the player starts the next game.</summary>
    public virtual void ShowPlayMenu(Action? onShown = null)
    {
        PauseGameplayTimer();
        if (!IsViewDisplayed(playMenu)) DismissViewImmediately(playMenu); // it may still be leaving
        playMenu.HandleScreenSizeChanged(currentLayout);
        ShowView(playMenu, onShown);
    }

    /// <summary>Once a second while the menu is open.</summary>
    public virtual void RefreshPlayMenu() { }

    public virtual void DismissPlayMenu()
    {
        if (builtPlayMenu is not null) DismissView(builtPlayMenu);
        if (KDRGameManagerBase.instance?.gameLogicBase.ShouldGlowPlayButton() == true) StartPlayButtonGlow();
        ShowHUD(true);
    }

    protected virtual KDRPlayMenuController CreatePlayMenu() => new();

    protected virtual void InitPlayMenu() => playMenu.SetPlayMenuButtonCallback(PlayMenuButtons.Close, DismissPlayMenu);
}
