/*
 * Checks menus that are built from entry models, whose rows read their values through getters and
 * write them through setters. Show builds the menu that several tests share and ties its rows to
 * the fields sounds, suits and log; a test clicks on a row and then reads these fields. The other
 * tests build small menus of their own to look at refreshing and at layout. xUnit makes a new
 * instance for each test, so the fields start afresh.
 */
using Game.UI;

namespace Game.Tests.UI;

public class ListMenuTests
{
    /// <summary>
    /// Takes the reports of the callbacks in the order in which they run. Whole lists are compared,
    /// so one report too many fails a test as well.
    /// </summary>
    private readonly List<string> log = [];
    private bool sounds;
    /// <summary>
    /// An index that counts from zero: 1 stands for the option "2", and a click on "4" gives 3.
    /// </summary>
    private int suits = 1;

    [Fact]
    public void Rows_read_and_write_the_settings_behind_them()
    {
        using var game = new UIGame();
        KDRListViewController menu = Show(game);
        game.Game.Click("Sounds");
        Assert.True(sounds);
        game.Game.Click("4");
        Assert.Equal(3, suits);
        game.Game.Click("How to play").Click("Done");
        Assert.Equal(["sounds True", "suits 3", "help", "done"], log);

        // The setting changes without the menu. Refresh has to fetch it through the getter and
        // must not call the setter, which would add a fifth report.
        sounds = false;
        menu.Refresh();
        Assert.Equal(4, log.Count);
        Assert.False(menu.GetAllListViewEntriesForID("sounds").Single().Find<Switch>()!.IsOn);
    }

    [Fact]
    public void A_section_folds_and_tells_it()
    {
        using var game = new UIGame();
        KDRListViewController menu = Show(game);
        // The section is found by climbing from a row inside it, since the container has no text
        // to search for.
        Element help = game.Game.FindShown("How to play")!, section = help.FindAbove<KDRListViewCollabsibleContainer>()!;
        float full = section.Height;
        Assert.True(full >= Metrics.RowHeight);
        // The second click follows before any time is played. It must neither unfold the section
        // again nor add a second report.
        game.Game.Click("Help").Click("Help").Play(0.5f);
        Assert.Equal(0, section.Height);
        Assert.Equal(["folded True"], log);
        menu.SetHeaderCollapseState("help", false);
        game.Game.Play(0.5f);
        Assert.Equal(full, section.Height);

        // The height is read without another frame, so hiding the row has to take effect at once.
        menu.ToggleEntrySetting("how", false);
        Assert.True(section.Height < full);
    }

    [Fact]
    public void The_first_scroll_of_a_showing_is_reported_once()
    {
        // The low window and forty more rows make the menu longer than its view, otherwise the
        // wheel would have nothing to scroll.
        using var game = new UIGame(600, 500);
        KDRListViewController menu = Show(game, rows: 40);
        menu.delOnFirstScrolled = () => log.Add("scrolled");
        game.Game.Move(300, 300).Wheel(-3).Play(1).Wheel(-3).Play(1);
        Assert.Equal(["scrolled"], log);
    }

    private KDRListViewController Show(UIGame game, int rows = 0)
    {
        KDRListViewController menu = game.UI.InstantiateMultiLayoutUI(() => new KDRListViewController());
        menu.SetLabelStrings("Settings", "Done");
        menu.delOnDoneButtonPressed = () => log.Add("done");
        menu.AddEntries(
        [
            new KDRListViewEntryModelToggle
            {
                // The assignment inside the text stores the new value and yields it for the
                // report, such as "sounds True".
                ID = "sounds", name = "Sounds", getCheckBoxValue = () => sounds,
                setCheckBoxValue = value => log.Add($"sounds {sounds = value}"),
            },
            new KDRListViewEntryModelToggleGroup
            {
                ID = "suits", name = "Suits", multiSelectionOptions = ["1", "2", "3", "4"], getSelection = () => suits,
                setSelection = value => log.Add($"suits {suits = value}"),
            },
            new KDRListViewEntryModelHeader { ID = "help", header = "Help", collapsibleStatusChanged = folded => log.Add($"folded {folded}") },
            new KDRListViewEntryModelLink { ID = "how", name = "How to play", onSelected = () => log.Add("help") },
            .. Enumerable.Range(0, rows).Select(row => new KDRListViewEntryModelStat { name = $"Row {row}", stat = () => "1" }),
        ]);
        game.UI.ShowView(menu);
        game.Game.Play(0.5f);
        return menu;
    }

    [Fact]
    public void A_menu_reads_its_entries_anew_when_a_covering_screen_has_left()
    {
        using var game = new UIGame();
        string value = "before";
        KDRListViewController menu = game.UI.CreateAndShowSettingsMenu("Menu",
            [new KDRListViewEntryModelHeader(), new KDRListViewEntryModelStat { ID = "Row", stat = () => value }], null);
        KDRListViewController cover = game.UI.CreateAndShowSettingsMenu("Cover",
            [.. Enumerable.Range(0, 20).Select(_ => new KDRListViewEntryModelStat { stat = () => "" })], null);
        game.Game.Play(0.5f);
        // Changed while the menu is covered. The test never calls Refresh, so the menu must read
        // the new value by itself when the cover goes.
        value = "after";
        cover.Dismiss();
        Assert.NotNull(game.Game.Play(0.5f).FindShown("after"));

        menu.UpdateEntrySettingName("Row", "Renamed");
        Assert.NotNull(game.Game.FindShown("Renamed"));
    }

    [Fact]
    public void A_value_stays_beside_its_arrow_when_a_small_window_grows()
    {
        // Both windows end at 1280 by 800, one from the start and one grown from 640 by 480. Equal
        // boxes show that nothing of the narrow layout is left behind.
        Assert.Equal(PlaceOfValue(1280, 800), PlaceOfValue(640, 480));

        static Rect PlaceOfValue(int width, int height)
        {
            using var game = new UIGame(width, height);
            game.UI.CreateAndShowSettingsMenu("Menu", [new KDRListViewEntryModelLink { name = "Nickname", getValue = () => "Maximilian" }], null);
            return game.Game.Play(0.5f).Resize(1280, 800).Play(0.5f).FindShown("Maximilian")!.ScreenBox;
        }
    }

    [Fact]
    public void All_sections_fold_and_unfold_together()
    {
        using var game = new UIGame();
        KDRListViewController menu = Show(game);
        Element section = game.Game.FindShown("How to play")!.FindAbove<KDRListViewCollabsibleContainer>()!;
        // Taken before folding, because unfolding has to bring back exactly this height.
        float full = section.Height;
        menu.CollapseAllHeaders();
        game.Game.Play(0.5f);
        Assert.Equal(0, section.Height);
        menu.ExpandAllHeaders();
        game.Game.Play(0.5f);
        Assert.Equal(full, section.Height);
    }
}
