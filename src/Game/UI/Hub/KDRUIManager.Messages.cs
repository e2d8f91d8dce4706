namespace Game.UI;

// message boxes and long texts
public abstract partial class KDRUIManager
{
    /// <summary>A new message box, to be configured and shown.</summary>
    public KDRMessageBoxController CreateMessageBox() => InstantiateMultiLayoutUI(() => new KDRMessageBoxController());

    /// <summary>The play time stands still from now on.</summary>
    public void ShowMessageBox(KDRMessageBoxController box)
    {
        ShowView(box);
        PauseGameplayTimer();
    }

    public void ShowMessageBox(KDRMessageBoxController box, string analyticsPopupName)
    {
        ShowMessageBox(box);
        KDRAnalyticsManager.FirePopupShownEvent(analyticsPopupName);
    }

    public void DismissMessageBox(KDRMessageBoxController box)
    {
        DismissView(box);
        HandleStartupPopupDismissed();
    }

    /// <summary>A question has been answered: whoever waits with the next one may go on.</summary>
    public virtual void HandleStartupPopupDismissed() { }

    public KDRTextBlockMenuController ShowTextBlockMenu(string title, string description)
    {
        KDRTextBlockMenuController menu = InstantiateMultiLayoutUI(() => new KDRTextBlockMenuController());
        menu.PopulateText(title, description);
        ShowView(menu);
        return menu;
    }
}
