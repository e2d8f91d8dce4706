namespace Game.Screens;

public partial class SpiderUIManager
{
    /// <summary>When a reply waits, the settings open at the row that leads to it.</summary>
    private void PointToSupportReply(bool isWaiting)
    {
        if (!isWaiting || settingsMenu is null) return;
        UpdateSettingsMenuBadging(true);
        settingsMenu.ForEachEntryWithID("Information", header => header.FindAbove<ScrollView>()?.AutoPositionToItem(header));
    }
}
