namespace Game.Screens;

public partial class SpiderUIManager
{
    /// <summary>Spider's settings are in the toolbar; the header's button is that of the goals.</summary>
    protected override bool HasSettingsInHeader => false;

    /// <summary>An answer from support is waiting: the whole way to it is marked.</summary>
    public void UpdateCustomerServiceBadging(bool show)
    {
        UpdateSettingsMenuBadging(show);
        SetSettingsButtonBadgeVisible(show);
    }

    public void ShowPlayMenuBadge() => toolBar.ShowBadge(KDRToolbarButtons.Play, true);
}
