namespace Game.UI;

public abstract partial class KDRUIManager
{
    /// <summary>The game's settings, once they were opened.</summary>
    public KDRListViewController? settingsMenu { get; set; }

    public virtual void ShowSettingsMenu() { }

    /// <summary>A list menu, to be shown. Its Done button says "Done" unless told otherwise.</summary>
    public KDRListViewController CreateSettingsMenu(string title, IReadOnlyList<KDRListViewEntryModelBase> entries,
        Action? onClose, string buttonText = "", bool destroyOnDismiss = false)
    {
        KDRListViewController menu = InstantiateMultiLayoutUI(() => new KDRListViewController());
        menu.SetLabelStrings(title, buttonText.Length > 0 ? buttonText : KDRLocalization.Get(LocKey.KDR.DONE));
        menu.AddEntries(entries);
        menu.delOnDoneButtonPressed = onClose;
        menu.destroyOnDismiss = destroyOnDismiss;
        return menu;
    }

    /// <summary>Also ends the mark that points to the new dark mode.</summary>
    public void DismissASettingsMenu(KDRListViewController? menu)
    {
        settingsMenu?.ForEachEntryWithID("DarkMode", view => view.RemoveBadgeFromButton());
        if (menu is not null) DismissView(menu);
    }

    public void DismissSettingsMenu() => DismissASettingsMenu(settingsMenu);
}
