/*
 * Fills the game's ready-made dialogs and screens with sample data and opens them. The public
 * methods share the shape Action<KDRUIManager>, which DialogPage.Of accepts. Message boxes are
 * created and shown through the manager's message box calls, while most other views are made by a
 * factory, filled and then passed to ShowView. Settings that can be changed live in local
 * variables captured by the view's accessors, so each call starts afresh.
 */
using Engine.Layout;
using Game.CardGame;
using Game.Screens;
using Game.UI;
using static Game.UI.KDRMessageBoxController;

namespace Gallery;

/// <summary>One example of every screen and dialog that the interface offers ready-made.</summary>
internal static class Dialogs
{
    /// <summary>
    /// The long compound words leave few places to break a line, which puts the layout under
    /// strain. LongQuestion shows the text once, TextBlock many times over.
    /// </summary>
    private const string LongText =
        "Die Übertragungsgeschwindigkeit Ihrer Internetverbindung reicht zurzeit nicht aus, um den Spielstand abzugleichen. "
        + "Sie können selbstverständlich weiterspielen: Der Abgleich wird nachgeholt, sobald die Verbindung wiederhergestellt ist.";

    /// <summary>
    /// Both buttons get null instead of an action, so pressing them runs no code of the gallery.
    /// </summary>
    public static void Question(KDRUIManager ui) => ui.ShowMessageBox(ui.CreateMessageBox()
        .SetTitle("No more moves")
        .SetImage("Message Box Images/Img_Popup_Icon_MessageBox_Cry_")
        .SetMainText("You're stuck. You can undo a few moves, or start a new deal.")
        .SetCheckBox("Tell me when I'm stuck", true)
        .SetButton1("Keep Playing", null, ButtonColor.Grey)
        .SetButton2("New Deal", null, ButtonColor.Blue));

    public static void Name(KDRUIManager ui)
    {
        KDRMessageBoxController box = ui.CreateMessageBox()
            .SetTitle("Your name")
            .SetMainText("Others see it next to your best games.")
            .SetButton1("Later", null, ButtonColor.Grey)
            .SetButton2("Save", null, ButtonColor.Green);
        box.SetInputFieldActive(true);
        // The error shows only for one or two letters: "Al" brings it up, "Ada" clears it, and an
        // empty field counts as not yet filled in, not as wrong.
        box.SetInputField(ContentType.Any, text => box.SetInputErrorText(text.Length is 0 or > 2 ? "" : "At least three letters"));
        // Comes after the check is set and asks for it to be invoked, so the box opens with the
        // error already visible, as "Al" is too short.
        box.SetInputFieldText("Al", invokeOnValueChanged: true);
        box.SetButton2Badge();
        ui.ShowMessageBox(box);
    }

    public static void LongQuestion(KDRUIManager ui) => ui.ShowMessageBox(ui.CreateMessageBox()
        .SetTitle("Hintergrundbildauswahl zurzeit nicht verfügbar")
        .SetImage(MessageBoxPictures.Warning)
        .SetMainText(LongText)
        .SetCheckBox("Beim nächsten Programmstart selbstverständlich wieder daran erinnern", false)
        .SetTextLink("Datenschutzbestimmungen", null)
        .SetButton1("Rückgängigmachungsversuch", null, ButtonColor.Grey)
        .SetButton2("Verbindungseinstellungen", null, ButtonColor.Green));

    public static void TextBlock(KDRUIManager ui)
    {
        KDRTextBlockMenuController menu = ui.InstantiateMultiLayoutUI(() => new KDRTextBlockMenuController());
        // Twelve copies with a blank line between them make a text long enough to need scrolling.
        menu.PopulateText("Datenschutz", string.Join("\n\n", Enumerable.Repeat(LongText, 12)));
        ui.ShowView(menu);
    }

    public static void Pages(KDRUIManager ui)
    {
        // The pages are built inside the inner factory, so each call makes its own card pictures
        // instead of putting one element into two places. The third page has no picture, to show
        // the text alone.
        KDRFTUEHelpController help = ui.InstantiateMultiLayoutUI(() => new KDRFTUEHelpController(() => new(
            new() { pageText = "Build each column downwards, from king to ace.", Picture = Cards("s13", "s12", "s11") },
            new() { pageText = "A whole run of one suit leaves the table. Eight runs win the game.", Picture = Cards("h13", "h1") },
            new() { pageText = "The stock deals one card to every column." })));
        help.SetHeader("How to play");
        help.SetKeepOpenUntilEnd(true);
        // Closing is left to this handler; without it the close button would have no action from
        // here.
        help.SetOnCloseButtonPressed(help.Dismiss);
        ui.ShowView(help);
    }

    /// <summary>
    /// Three cards of 188 with two gaps of 24 take 612 in width. The names pair a letter for the
    /// suit with the rank, so "s13" to "s11" run downwards from the king.
    /// </summary>
    private static Row Cards(params string[] names)
    {
        var row = new Row { Spacing = 24 };
        foreach (string name in names) row.Add(new CardPicture(name, width: 188));
        return row;
    }

    public static void Settings(KDRUIManager ui)
    {
        // These hold the choices while the menu exists, since the accessors below capture them.
        // They are forgotten when Settings is called again.
        bool dealEmpty = false, hints = true, sounds = true;
        // Both are indexes into the options and not the values shown: suits = 1 selects "2", and
        // game = 0 selects "Spider".
        int suits = 1, game = 0;
        KDRListViewController menu = ui.InstantiateMultiLayoutUI(() => new KDRListViewController());
        menu.SetLabelStrings("Settings", "Done");
        // Each call creates a new menu, so a dismissed one is of no more use and need not be kept.
        menu.destroyOnDismiss = true;
        menu.delOnDoneButtonPressed = () => ui.DismissView(menu);
        // The order of the entries is their order in the menu, and a header stands before the
        // entries of its group. Dark mode is the one toggle that reaches beyond the sample: it
        // reads and switches the theme of the whole gallery, so its state outlasts the menu.
        menu.AddEntries(
        [
            new KDRListViewEntryModelHeader { header = "Game" },
            new KDRListViewEntryModelToggleGroup
            {
                name = "Suits", icon = "icons/cards", multiSelectionOptions = ["1", "2", "3", "4"],
                getSelection = () => suits, setSelection = index => suits = index,
            },
            new KDRListViewEntryModelToggleGroup
            {
                name = "Game", icon = "icons/spider", multiSelectionOptions = ["Spider", "Spiderette"],
                getSelection = () => game, setSelection = index => game = index,
            },
            new KDRListViewEntryModelLink
            {
                name = "Winning deals",
                description = "Share of new deals that can surely be won", icon = "icons/share-of-wins", getValue = () => "50 %",
            },
            new KDRListViewEntryModelToggle
            {
                name = "Deal while columns are empty", icon = "icons/new-deal",
                getCheckBoxValue = () => dealEmpty, setCheckBoxValue = on => dealEmpty = on,
            },
            new KDRListViewEntryModelHeader { header = "Table" },
            new KDRListViewEntryModelLink { name = "Card backs, faces, table", icon = "icons/customise" },
            new KDRListViewEntryModelToggle
            {
                name = "Dark mode", icon = "icons/dark-mode",
                getCheckBoxValue = () => Theme.Current.IsDark, setCheckBoxValue = on => Theme.Current.Switch(on),
            },
            new KDRListViewEntryModelToggle
            {
                name = "Hint arrow", icon = "icons/arrow-down",
                getCheckBoxValue = () => hints, setCheckBoxValue = on => hints = on,
            },
            new KDRListViewEntryModelHeader { header = "Sound and motion" },
            new KDRListViewEntryModelToggle
            {
                name = "Sounds", icon = "icons/sound",
                getCheckBoxValue = () => sounds, setCheckBoxValue = on => sounds = on,
            },
            new KDRListViewEntryModelHeader { header = "Help", isCollapsed = true },
            new KDRListViewEntryModelLink { name = "How to play", icon = "icons/help" },
        ]);
        ui.ShowView(menu);
    }

    public static void Statistics(KDRUIManager ui)
    {
        // Assigned before the real value because the onClose lambda below uses the variable inside
        // the very call that creates the menu, which the compiler would otherwise refuse. The
        // lambda captures the variable and not its value, so on closing it finds the finished
        // menu.
        KDRListViewController menu = null!;
        menu = ui.CreateSettingsMenu("Statistics",
        [
            new KDRListViewEntryModelHeader { header = "1 suit", isCollapsed = true },
            new KDRListViewEntryModelStat { name = "Games played", stat = () => "12" },
            new KDRListViewEntryModelHeader { header = "2 suits" },
            new KDRListViewEntryModelStat { name = "Games played", stat = () => "186" },
            new KDRListViewEntryModelStat { name = "Games won", stat = () => "97" },
            new KDRListViewEntryModelStat { name = "Best score", stat = () => "16,214" },
            new KDRListViewEntryModelStat { name = "Shortest time", stat = () => "6:42" },
            new KDRListViewEntryModelHeader { header = "4 suits", isCollapsed = true },
            new KDRListViewEntryModelStat { name = "Games played", stat = () => "3" },
        ], onClose: () => ui.DismissView(menu), destroyOnDismiss: true);
        // The button appears, but its action is empty, so the sample figures stay as they are.
        menu.ConfigureResetButton("Reset Statistics", () => { });
        // The choice is created inside the lambda, so each layout gets its own element. One
        // created outside would have to serve all layouts at once.
        menu.ForEachLayout(elements => elements.AttachUIAtBottomOfHeader(PiecesPage.Choice(asTabs: true, "Spider", "Spiderette")));
        // The cards are built anew for each layout for the same reason, and have to be attached
        // through ForEachLayout to appear in all of them.
        menu.ForEachLayout(elements => elements.AttachUIAboveEntries(new Row
        {
            Spacing = Metrics.ButtonGap,
            Children =
            [
                new ValueCard { Value = "214", Caption = "games won" }, new ValueCard { Value = "58 %", Caption = "of all games" },
                new ValueCard { Value = "9", Caption = "wins in a row" },
            ],
        }));
        ui.ShowView(menu);
    }

    /// <summary>After a daily challenge, with places among other players.</summary>
    public static void Results(KDRUIManager ui)
    {
        // Unlike the other screens, this one is shown first and filled afterwards, because the
        // call that shows it also returns the controller. The lines below must therefore run in
        // the same go, or the screen would be seen unfinished.
        KDRResultsController results = ui.ShowResultsUI(performNewRecordAnimations: true);
        results.SetHeaderText("Daily Challenge");
        results.SetInfoText("Friday, 18 December");
        results.SetSubHeaderText("You made the top 25", newHighScore: true);
        results.SetVariantText("2 suits");
        results.SetupLeaderboardButton(1, null, LeaderboardImages.Winning);
        results.SetResultIcon(KDRResultIcons.JeweledCrown);
        results.SetCompletedRuns([KDRCard.Suit.Hearts, KDRCard.Suit.Spades, KDRCard.Suit.Clubs, KDRCard.Suit.Diamonds]);
        // Both buttons only dismiss the results; no menu opens and no deal starts.
        results.SetupButtonOne("Menu", () => ui.DismissResultsUI());
        results.SetupButtonTwo("Next Deal", () => ui.DismissResultsUI());
        // The score is passed as a number with a formatter, so that the values on the way up can
        // be formatted like the last one: 16214 becomes 16,214 in an English culture. The other
        // values are ready-made strings. The record flags are set by hand and not worked out from
        // the two columns.
        results.InsertTableEntries(new("You", "Best",
            new("Score", new KDRResultsTweenedValue(16214, score => score.ToString("N0")), new KDRResultsStaticValue("17,020"), newPersonalRecord: true, leaderboardRank: 12),
            new("Time", "6:42", "5:10", newPersonalRecord: true),
            new("Moves", "134", "98", newPersonalRecord: false)));
    }

    public static void WinnableDeals(KDRUIManager ui)
    {
        // Stands in for the stored setting: the menu reads it through the first accessor and
        // writes it through the second, and the next call begins at 0.15 again.
        float amount = 0.15f;
        KDRWinningDealsSettingMenuController menu = ui.InstantiateMultiLayoutUI(() => new KDRWinningDealsSettingMenuController());
        menu.SetWinningDealsSettingAccessors(() => amount, value => amount = value);
        ui.ShowView(menu);
    }

    public static void Menu(KDRUIManager ui) => ui.ShowView(ui.InstantiateMultiLayoutUI(() => new ExampleMenu()));

    /// <summary>
    /// A toast goes into the manager's queue and not through ShowView, so there is no view here to
    /// keep or to dismiss.
    /// </summary>
    public static void Toast(KDRUIManager ui) =>
        ui.EnqueueToast(KDRToastManager.ToastType.DailyChallenge, new("Daily challenge of 18 December", ToastImages.DailyChallenge));

    public static void Waiting(KDRUIManager ui)
    {
        // A press on the felt of a DialogPage runs its action again, so loading is started only if
        // the indicator is not blocking already. Nothing in this method ends it.
        if (!ui.loadingIndicator.LoadingFrameRateBlocker()) ui.StartLoading();
    }
}
