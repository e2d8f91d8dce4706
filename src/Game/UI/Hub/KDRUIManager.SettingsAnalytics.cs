/*
 * Adds logging to a list menu by appending handlers to its entry models, chosen by the kind of
 * model, and to its first scroll. The entries must be in the menu before the call, and one call
 * per menu is enough, since handlers added twice would log twice.
 */
using static Game.Online.KDRAnalyticsKeys;

namespace Game.UI;

public abstract partial class KDRUIManager
{
    /// <summary>Reports what the player chooses in a menu, and that he scrolls it.</summary>
    public void AddInteractionAnalyticsEventsToSettingsMenu(KDRListViewController menu, string menuName)
    {
        menu.ForEachEntryModel(model =>
        {
            switch (model)
            {
                case KDRListViewEntryModelLink link:
                    link.onSelected += () => KDRAnalyticsManager.LogEvent(AnalyticsServices.FlurryAndTD, SETTING_SELECTED, (SETTING_SELECTION_PARAM_KEY, link.ID));
                    break;
                // A toggle link is kept out of this case, so its value isn't logged here; others
                // send "True" or "False".
                case KDRListViewEntryModelToggle toggle and not KDRListViewEntryModelToggleLink:
                    toggle.setCheckBoxValue += isOn => LogValue(toggle.ID, isOn.ToString());
                    break;
                // What is logged is the index as text, not the label, so reordering a group's
                // choices changes what the logged number means.
                case KDRListViewEntryModelToggleGroup group:
                    group.setSelection += index => LogValue(group.ID, index.ToString());
                    break;
            }
        });
        menu.delOnFirstScrolled += () => KDRAnalyticsManager.LogEvent(AnalyticsServices.FlurryAndTD, SETTING_SCROLL, ("MenuName", menuName));

        static void LogValue(string id, string value) => KDRAnalyticsManager.LogEvent(AnalyticsServices.FlurryAndTD, SETTING_SELECTED,
            (SETTING_SELECTION_PARAM_KEY, id), (SETTING_SELECTION_VALUE_PARAM_KEY, value));
    }
}
