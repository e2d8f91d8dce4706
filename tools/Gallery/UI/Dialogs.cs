using Engine.Layout;
using Game.UI;
using static Game.UI.KDRMessageBoxController;

namespace Gallery;

/// <summary>One example of every screen and dialog that the interface offers ready-made.</summary>
internal static class Dialogs
{
    private const string LongText = "Die Übertragungsgeschwindigkeit Ihrer Internetverbindung reicht zurzeit nicht aus, um den Spielstand abzugleichen. "
        + "Sie können selbstverständlich weiterspielen: Der Abgleich wird nachgeholt, sobald die Verbindung wiederhergestellt ist.";

    public static void Question(KDRUIManager ui) => ui.ShowMessageBox(ui.CreateMessageBox()
        .SetTitle("No more moves")
        .SetMainText("This deal is stuck. You can undo a few moves, or start a new one.")
        .SetCheckBox("Tell me when I am stuck", true)
        .SetButton1("Keep Trying", null, ButtonColor.Grey)
        .SetButton2("New Deal", null, ButtonColor.Blue));

    public static void LongQuestion(KDRUIManager ui) => ui.ShowMessageBox(ui.CreateMessageBox()
        .SetTitle("Hintergrundbildauswahl zurzeit nicht verfügbar")
        .SetMainText(LongText)
        .SetCheckBox("Beim nächsten Programmstart selbstverständlich wieder daran erinnern", false)
        .SetTextLink("Datenschutzbestimmungen", null)
        .SetButton1("Rückgängigmachungsversuch", null, ButtonColor.Grey)
        .SetButton2("Verbindungseinstellungen", null, ButtonColor.Green));

    public static void Settings(KDRUIManager ui)
    {
        bool dealEmpty = false, hints = true, sounds = true;
        int suits = 1, game = 0;
        KDRListViewController menu = ui.InstantiateMultiLayoutUI(() => new KDRListViewController());
        menu.SetLabelStrings("Settings", "Done");
        menu.destroyOnDismiss = true;
        menu.delOnDoneButtonPressed = () => ui.DismissView(menu);
        menu.AddEntries(
        [
            new KDRListViewEntryModelHeader { header = "Game" },
            new KDRListViewEntryModelToggleGroup { name = "Suits", icon = "icons/cards", multiSelectionOptions = ["1", "2", "3", "4"], getSelection = () => suits, setSelection = index => suits = index },
            new KDRListViewEntryModelToggleGroup { name = "Game", icon = "icons/spider", multiSelectionOptions = ["Spider", "Spiderette"], getSelection = () => game, setSelection = index => game = index },
            new KDRListViewEntryModelLink { name = "Winning deals", description = "Share of new deals that can surely be won", icon = "icons/share-of-wins", getValue = () => "50 %" },
            new KDRListViewEntryModelToggle { name = "Deal with empty columns", icon = "icons/new-deal", getCheckBoxValue = () => dealEmpty, setCheckBoxValue = on => dealEmpty = on },
            new KDRListViewEntryModelHeader { header = "Table" },
            new KDRListViewEntryModelLink { name = "Card backs, faces, table", icon = "icons/customise" },
            new KDRListViewEntryModelToggle { name = "Dark mode", icon = "icons/dark-mode", getCheckBoxValue = () => Theme.Current.IsDark, setCheckBoxValue = on => Theme.Current.Switch(on) },
            new KDRListViewEntryModelToggle { name = "Hint arrow", icon = "icons/arrow-down", getCheckBoxValue = () => hints, setCheckBoxValue = on => hints = on },
            new KDRListViewEntryModelHeader { header = "Sound and motion" },
            new KDRListViewEntryModelToggle { name = "Sounds", icon = "icons/sound", getCheckBoxValue = () => sounds, setCheckBoxValue = on => sounds = on },
            new KDRListViewEntryModelHeader { header = "Help", isCollapsed = true },
            new KDRListViewEntryModelLink { name = "How to play", icon = "icons/help" },
        ]);
        ui.ShowView(menu);
    }

    public static void Menu(KDRUIManager ui) => ui.ShowView(ui.InstantiateMultiLayoutUI(() => new ExampleMenu()));

    public static void Toast(KDRUIManager ui) =>
        ui.EnqueueToast(KDRToastManager.ToastType.DailyChallenge, new("Daily challenge of 18 December", ToastImages.DailyChallenge));

    public static void Waiting(KDRUIManager ui)
    {
        if (!ui.loadingIndicator.LoadingFrameRateBlocker()) ui.StartLoading();
    }
}
