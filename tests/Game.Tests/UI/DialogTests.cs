/*
 * Opens help, log and text dialogs in a UIGame and works them by clicks and keys as a player
 * would. Show creates a dialog, presents it and lets a second pass, so tests begin with a dialog
 * that has finished appearing. The log tests read the mail from the addresses that the window was
 * asked to open.
 */
using Game.UI;

namespace Game.Tests.UI;

public sealed class DialogTests : IDisposable
{
    /// <summary>
    /// Not readonly, because the tablet test puts a game with another window size in its place;
    /// Dispose closes whichever is there.
    /// </summary>
    private UIGame game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void Pages_turn_one_at_a_time_and_may_be_cut_short()
    {
        KDRFTUEHelpController help = Show(() => new KDRFTUEHelpController(() => new(
            [.. Enumerable.Range(1, 10).Select(number => new KDRPaginatedPopupPage { pageText = $"Page {number}" })])));
        var turns = new List<int>();
        help.SetOnNextButtonPressed(() => turns.Add(help.GetCurrentPageIndex()));
        // The second click falls into the turning of the page and is ignored, so only index 1 is
        // noted.
        game.Game.Click("Next").Click("Next").Play(0.5f);
        Assert.Equal([1], turns);
        Assert.NotNull(game.Game.FindShown("2/10"));

        // Cutting the help to its first two pages also goes back to page 0. It can't be dismissed
        // then until one more turn reaches the new end.
        help.SetLastPageIndex(1);
        help.SetKeepOpenUntilEnd(true);
        Assert.Equal((0, 2, false), (help.GetCurrentPageIndex(), help.GetPageCount(), help.CanBeDismissed()));
        game.Game.RunFrame().Click("Next").Play(0.5f);
        Assert.True(help.CanBeDismissed());
    }

    [Fact]
    public void The_log_is_searched_sent_and_cleared()
    {
        // The entries come oldest first. The first is long enough to overflow the mail, and the
        // ampersand shows that the text is escaped in the address.
        KDRLogViewController log = Show(() => new KDRLogViewController(() => [new string('x', 40000), "An ERROR & more", "All is well"]));
        log.currentlyDisplayedElement.searchInputField.field.Text = "error";
        game.Game.Click("Search").Play(0.5f);
        Assert.NotNull(game.Game.FindShown("An ERROR & more"));
        Assert.Null(game.Game.FindShown("All is well"));

        game.Game.Click("E-mail").Play(0.5f);
        string body = Uri.UnescapeDataString(Assert.Single(game.Game.Window.OpenedAddresses).Split("&body=")[1]);
        // The mail holds the whole log, newest first, including the entry that the search has
        // hidden.
        Assert.StartsWith("(Sorted by newest first):\n\nAll is well\n\nAn ERROR & more\n\nxxx", body);
        // The length is cut to 32760 characters, counted after unescaping; the oldest entry loses
        // its end.
        Assert.Equal(32760, body.Length);
        game.Game.Click("Clear");
        Assert.Null(game.Game.FindShown("An ERROR & more"));
        game.Game.Click("Done").Play(1);
        Assert.True(log.Destroyed);
    }

    [Fact]
    public void Long_lines_of_the_warehouse_are_cut_for_the_mail_but_keep_their_event()
    {
        const string Event = "td_session_event=Won)";
        string start = KDRLogViewController.WarehousePrefix.PadRight(120, 'x'), early = $"{KDRLogViewController.WarehousePrefix}({Event}".PadRight(120, 'x');
        // Four cases: exactly 100 characters, 120 without an event, an event behind the cut, and
        // an event before it.
        Show(() => new KDRLogViewController(() => [start[..100], start, $"{start}(a=1)({Event}", early]));
        game.Game.Click("E-mail");

        string[] lines = Uri.UnescapeDataString(game.Game.Window.OpenedAddresses.Single().Split("&body=")[1]).Split("\n\n");
        // The order is reversed, newest first. Where the event lies behind the cut, 74 characters
        // of the start, 5 of joining text and the 21 of the event make 100 before the last dots.
        // The line of exactly 100 stays whole. The range leaves out the heading and the empty
        // piece after the last separator.
        Assert.Equal([early[..100] + "...", $"{start[..(95 - Event.Length)]}... ({Event}...", start[..100] + "...", start[..100]], lines[1..^1]);
    }

    [Theory]
    [InlineData(1280, 800, true)]
    [InlineData(300, 500, false)]
    public void A_click_beside_a_block_of_text_closes_it_only_on_a_tablet_and_Escape_everywhere(int width, int height, bool isTablet)
    {
        // The game made with the test object has the default window, so it is closed before the
        // one of the wanted size opens.
        game.Dispose();
        game = new(width, height);
        KDRTextBlockMenuController menu = game.UI.ShowTextBlockMenu("Title", "Text");
        game.Game.Play(1).Click(2, 2).Play(1);
        // On the small window the click leaves the menu open, and Escape has to close it below.
        Assert.Equal((isTablet, isTablet), (game.UI.isTablet, menu.Destroyed));
        game.Game.Press(Key.Escape).Play(1);
        Assert.True(menu.Destroyed);
    }

    [Fact]
    public void Help_that_must_be_read_lights_up_the_way_on_when_the_player_hesitates()
    {
        KDRFTUEHelpController help = Show(() => new KDRFTUEHelpController(() => new(new() { pageText = "One" }, new() { pageText = "Two" })));
        help.SetKeepOpenUntilEnd(true);
        KDRImageFlasher light = help.currentlyDisplayedElement.nextButton.Find<KDRImageFlasher>()!;
        // The light must start between 3.5 and 4.5 seconds of waiting, and turning the page puts
        // it out.
        game.Game.Play(3.5f);
        Assert.False(light.IsFlashing);
        game.Game.Play(1);
        Assert.True(light.IsFlashing);
        game.Game.Click("Next").Play(0.5f);
        Assert.False(light.IsFlashing);
    }

    private T Show<T>(Func<T> create) where T : Element, KDRIPresentableUIView, KDRIMultiLayoutUI
    {
        T view = game.UI.InstantiateMultiLayoutUI(create);
        game.UI.ShowView(view);
        game.Game.Play(1);
        return view;
    }
}
