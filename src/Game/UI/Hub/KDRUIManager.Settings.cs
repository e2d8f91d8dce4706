namespace Game.UI;

public abstract partial class KDRUIManager
{
    /// <summary>The game's settings, once they were opened.</summary>
    public KDRListViewController? settingsMenu { get; set; }

    public virtual void ShowSettingsMenu() { }

    /// <summary>Of the header or a level map. A game that has goals shows them.</summary>
    public virtual void OnGoalsButtonPressed() { }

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

    public KDRListViewController CreateAndShowSettingsMenu(string title, IReadOnlyList<KDRListViewEntryModelBase> entries, Action? onClose)
    {
        KDRListViewController menu = CreateSettingsMenu(title, entries, onClose);
        ShowView(menu);
        return menu;
    }

    /// <summary>On tablets it takes the place of the settings until it is done.</summary>
    public KDRWinningDealsSettingMenuController ShowWinningDealsSettingMenu(Func<float> getter, Action<float> setter)
    {
        KDRWinningDealsSettingMenuController menu = InstantiateMultiLayoutUI(() => new KDRWinningDealsSettingMenuController());
        menu.SetWinningDealsSettingAccessors(getter, setter);
        if (isTablet)
        {
            menu.SetOnDoneButtonPressed(ShowSettingsAgain);
            DismissSettingsMenu();
        }
        ShowView(menu);
        FinishCurrOutTweener(); // a quick player may want the settings again at once
        return menu;
    }

    /// <summary>On tablets the settings leave.</summary>
    public void ShowInPlaceOfSettings(KDRListViewController menu, bool animate = true)
    {
        if (isTablet) DismissASettingsMenu(settingsMenu);
        ShowView(menu, addTweenIfMissing: animate, forceInstantDim: true);
        FinishCurrOutTweener(); // a quick player may want the settings again at once
    }

    /// <summary>The way back from <see cref="ShowInPlaceOfSettings"/>.</summary>
    public void ReturnToSettingsFrom(KDRListViewController? menu)
    {
        DismissASettingsMenu(menu);
        if (isTablet) ShowSettingsAgain();
        FinishCurrOutTweener(); // a quick player may want the menu again at once
    }

    /// <summary>Where the player left them.</summary>
    private void ShowSettingsAgain()
    {
        Vector2? place = settingsMenu?.currentlyDisplayedElement.scrollRect.Offset;
        ShowSettingsMenu();
        Stage.Pointer.HasNewScreen = false; // their Done lies where the one was that has just been clicked
        if (place is { } offset) settingsMenu!.ScrollBackTo(offset);
    }

    /// <summary>Also ends the mark that points to the new dark mode.</summary>
    public void DismissASettingsMenu(KDRListViewController? menu)
    {
        RemoveDarkModeBadgeFromSettings();
        if (menu is not null) DismissView(menu);
    }

    public virtual void DismissSettingsMenu() => DismissASettingsMenu(settingsMenu);

    public void RemoveDarkModeBadgeFromSettings() => settingsMenu?.ForEachEntryWithID("DarkMode", view => view.RemoveBadgeFromButton());
}
