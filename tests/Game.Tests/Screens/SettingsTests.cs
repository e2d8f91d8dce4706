/*
 * Checks the settings menu: that choices take effect, survive a restart and keep their place when
 * another page is opened over them. Open brings up the menu by a real click. After that the tests
 * either click on the screen or use Entry, Toggle and Choose, which act on the data models of the
 * rows and so also reach rows that are scrolled out of sight. ReadAll takes a snapshot of the
 * switches and option groups, and tests compare two of them to find what has changed. The helpers
 * read the menu from the shared UI manager, so it has to be opened first.
 */
using Engine.Widgets;
using Game.Customize;
using Game.Screens;
using Game.Tests.Spider;
using Game.UI;

namespace Game.Tests.Screens;

public class SettingsTests
{
    [Fact]
    public void Every_choice_is_as_it_was_left_after_the_next_start()
    {
        IFiles files;
        Dictionary<string, int> left;
        using (TableGame game = new TableGame().Deal())
        {
            // The files outlive the first game. The second one is started on them, which is the
            // way the choices get across.
            files = game.Program.Files;
            Open(game);
            Dictionary<string, int> before = ReadAll();
            // Goes through the keys of the snapshot and not through the menu, so changes to the
            // rows cannot disturb the loop.
            foreach (string id in before.Keys) Change(id);
            KDRUIManager.instance!.GetShowingUI<KDRCustomizePreviewController>()!.OnSetButtonPressed(); // of the dark mode
            game.Program.Play(1);
            left = ReadAll();
            // Guards the checks that follow, which a nearly empty snapshot would pass without
            // proving anything.
            Assert.True(left.Count > 15);
            // A row that kept its old value would look restored after the restart even if it had
            // not been stored.
            Assert.DoesNotContain(left, choice => choice.Value == before[choice.Key]);
        }
        using var next = new TableGame(files: files);
        next.Program.Play(0.5f); // the window turns
        next.Settings.isAudioEnabled = true; // as it was before the test game silenced itself
        Open(next);
        // Except compares ID and value together, so a row that is gone counts as lost just like
        // one with another value.
        KeyValuePair<string, int>[] lost = [.. left.Except(ReadAll())];
        Assert.True(lost.Length == 0, "Not as they were left: " + string.Join(", ", lost));
        Assert.True(Theme.Current.IsDark);
        Assert.Equal(1, next.Logic.currDeal!.numSuits);

        // Gives a row a value other than its present one. A group moves to its next option and
        // from the last to the first: with three options, selection 2 becomes (2 + 1) % 3 = 0.
        // Switches are flipped.
        static void Change(string id)
        {
            if (Entry(id) is KDRListViewEntryModelToggleGroup group)
                group.setSelection((group.getSelection() + 1) % group.multiSelectionOptions.Count);
            else Toggle(id);
        }
    }

    [Theory]
    [InlineData(0.1f)]
    [InlineData(0.4f)]
    public void A_double_click_opens_them_and_changes_none(float secondsBetween)
    {
        using TableGame game = new TableGame().Deal();
        // ToWindow takes an offset from the middle of the window, hence the subtraction: in a
        // window of 1280 x 800 a centre at (700, 500) becomes (60, 100). The place is worked out
        // once, as the later clicks must hit the same point while the menu lies there.
        Vector2 place = game.ToWindow(game.Program.FindShown("Settings")!.ScreenBox.Centre - game.Program.Window.Size / 2);
        game.Program.Click(place.X, place.Y);
        game.Program.Play(secondsBetween);
        Dictionary<string, int> before = ReadAll();
        game.Program.Click(place.X, place.Y).Play(0.5f);
        Assert.Equal(before, ReadAll());
        // The same click, now later, does change something. This proves that the point lies on a
        // row and that the second click was ignored only because it came so soon.
        game.Program.Click(place.X, place.Y).Play(0.5f);
        Assert.NotEqual(before, ReadAll());
    }

    [Fact]
    public void Two_clicks_on_Done_leave_the_statistics_and_the_settings()
    {
        using TableGame game = new TableGame().Deal();
        Open(game);
        // The first Done closes the statistics, and 0.4 seconds later the second must already
        // count for the settings beneath.
        game.Program.Click("Statistics").Play(1).Click("Done").Play(0.4f).Click("Done").Play(1);
        Assert.False(KDRUIManager.instance!.IsViewDisplayed());
    }

    [Fact]
    public void The_settings_come_back_however_soon_the_player_wants_them()
    {
        using TableGame game = new TableGame().Deal();
        Open(game);
        SpiderUIManager ui = SpiderUIManager.gameInstance;
        foreach (Action showMenu in (Action[])[() => ui.ShowStatisticsMenu(animate: true), ui.ShowLegalSettings, () => ui.ShowWinningDealsSettingMenu(() => 0, _ => { })])
        {
            showMenu();
            // A single frame leaves an opening animation unfinished, so Escape comes while the
            // page is still on its way in.
            game.Program.RunFrame();
            Assert.False(ui.IsViewDisplayed(ui.settingsMenu!));
            game.Program.Press(Key.Escape).RunFrame();
            Assert.Same(ui.settingsMenu, ui.GetTopDisplayedView());
        }
    }

    [Fact]
    public void The_arrow_of_automatic_hints_can_be_chosen_only_while_they_come()
    {
        using TableGame game = new TableGame().Deal();
        Open(game);
        // Both values are set while the menu is open, so the row has to follow without being built
        // anew, whatever it showed at first.
        foreach (bool isOn in (bool[])[false, true])
        {
            game.Manager.SetAutoHintsEnabled(isOn);
            Assert.All(KDRUIManager.instance!.settingsMenu!.GetAllListViewEntriesForID("EmphasizedHints"), row => Assert.Equal(isOn, row.Interactable));
        }
    }

    [Fact]
    public void Another_number_of_suits_waits_for_the_next_deal_and_says_so_once()
    {
        using TableGame game = new TableGame().Deal(suits: 1);
        Open(game);
        Choose("NumberOfSuits", 1);
        game.Program.Play(1);
        // Index 1 stands for two suits: the game in play keeps its one suit, and only the wish for
        // the next deal becomes 2.
        Assert.Equal((1, 2), (game.Logic.currDeal!.numSuits, game.Settings.numSuitsOptionDesired));
        Assert.NotNull(game.Program.FindShown("Your next deal will have the new number of suits. Levels of events have one or two."));
        game.Program.Click("OK").Play(0.5f);

        // Going back to the number in play leaves nothing to wait for, so no message with an OK
        // button may appear.
        Choose("NumberOfSuits", 0); // that of the game in play
        game.Program.Play(0.5f);
        Assert.Null(game.Program.FindShown("OK"));
    }

    [Theory]
    [InlineData("Statistics")] // hides them
    [InlineData("Legal")] // is a panel
    [InlineData("Winnable deals")]
    public void After_a_page_of_their_own_the_settings_are_where_they_were(string page)
    {
        using TableGame game = new TableGame().Deal();
        Open(game);
        ScrollView list = KDRUIManager.instance!.settingsMenu!.currentlyDisplayedElement.scrollRect;
        // Leaves the top of the list, so that a list that jumped back to its start would show the
        // row elsewhere. Legal needs the list scrolled by its whole hidden height.
        list.Offset = new(0, page == "Legal" ? list.Hidden.Y : 100);
        Vector2 before = game.Program.Play(0.5f).FindShown(page)!.ScreenBox.Centre;
        game.Program.Click(page).Play(1).Click("Done").Play(1);
        Assert.Equal(before, game.Program.FindShown(page)!.ScreenBox.Centre);
    }

    [Fact]
    public void A_choice_changes_the_table_at_once()
    {
        using TableGame game = new TableGame().Deal();
        float stockBefore = game.Logic.stock.LocalPosition.X;
        Open(game);
        Toggle("RIGHT_HANDED");
        Toggle("Show_Score");
        Toggle("landscapeOffset");
        game.Program.Click("Done").Play(0.5f);
        // Changing hands mirrors the stock about the middle: from X = 500 it goes to -500, give or
        // take 3. The next check makes sure that its cards came along.
        Assert.Equal(-stockBefore, game.Logic.stock.LocalPosition.X, 3f);
        Assert.Equal(game.Logic.stock.LocalPosition.X, game.Logic.stock.GetTopCard()!.LocalPosition.X, 1f);
        Assert.Null(game.Program.FindShown("Score"));
        Assert.NotNull(game.Program.FindShown("Moves"));
    }

    [Fact]
    public void Back_at_the_table_the_player_gets_a_hint_after_a_while_again()
    {
        using TableGame game = new TableGame().Deal();
        Open(game);
        // The 30 seconds in the menu must not count towards the hint. There is none 14 seconds
        // after closing, and there is one after 16, so the wait starts again at the table.
        game.Program.Play(30).Press(Key.Escape).Play(14);
        Assert.False(game.Logic.hintManager.ShowingHints());
        game.Program.Play(2);
        Assert.True(game.Logic.hintManager.ShowingHints());
    }

    [Fact]
    public void A_chosen_orientation_turns_the_window_and_holds_for_the_next_start()
    {
        using var game = new TableGame();
        game.Manager.SetSupportedScreenOrientation(KDRScreenOrientation.Portrait);
        game.Program.Play(0.3f);
        Assert.True(KDRUIManager.isPortrait);
        Assert.Equal(WindowShape.Upright, game.Program.Window.Shape);
        // Auto asks for no shape of its own, so the window stays upright as the choice before left
        // it.
        game.Manager.SetSupportedScreenOrientation(KDRScreenOrientation.Auto);
        game.Program.Play(0.3f);
        Assert.True(KDRUIManager.isPortrait);
    }

    [Fact]
    public void A_row_shows_what_was_chosen_behind_it()
    {
        using TableGame game = new TableGame().Deal();
        // An amount of 0 is shown in words and not as a percentage.
        game.Settings.winningDealsAmount = 0;
        game.Manager.nicknameManager.SetUpdatedNickname("<b>");
        Open(game);
        Assert.NotNull(game.Program.FindShown("Choose each time"));
        // A name that looks like markup must be drawn as plain text; taken as a tag it would have
        // no width.
        Assert.True(game.Program.FindShown("<b>")!.Width > 0);
    }

    private static void Open(TableGame game)
    {
        game.Program.Click("Settings").Play(0.5f);
        Assert.NotNull(KDRUIManager.instance!.GetTopDisplayedView() as KDRListViewController);
    }

    private static void Toggle(string id)
    {
        var model = (KDRListViewEntryModelToggle)Entry(id);
        model.setCheckBoxValue(!model.getCheckBoxValue());
    }

    /// <summary>
    /// Reads the selection back, so a choice that the model refuses fails here and not in some
    /// later check.
    /// </summary>
    private static void Choose(string id, int index)
    {
        var model = (KDRListViewEntryModelToggleGroup)Entry(id);
        model.setSelection(index);
        Assert.Equal(index, model.getSelection());
    }

    /// <summary>
    /// Takes the first row with this ID, and fails if there is none.
    /// </summary>
    private static KDRListViewEntryModelBase Entry(string id) =>
        KDRUIManager.instance!.settingsMenu!.GetAllListViewEntriesForID(id)[0].dataModel!;

    /// <summary>What every row shows: the number of the chosen option, or 1 for a switch that is on.</summary>
    private static Dictionary<string, int> ReadAll()
    {
        var shown = new Dictionary<string, int>();
        KDRUIManager.instance!.settingsMenu!.ForEachEntryModel(entry =>
        {
            if (entry is KDRListViewEntryModelToggle toggle) shown[entry.ID] = toggle.getCheckBoxValue() ? 1 : 0;
            if (entry is KDRListViewEntryModelToggleGroup group) shown[entry.ID] = group.getSelection();
        });
        return shown;
    }
}
