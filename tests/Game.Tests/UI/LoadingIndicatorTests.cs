/*
 * Checks that input is kept away while the program is busy. StartLoading gives each operation an
 * id and StopLoading takes it back; the spinner comes after a delay and stays until no operation
 * is left. The log shows which callbacks ran, and in what order.
 */
using Game.UI;

namespace Game.Tests.UI;

public class LoadingIndicatorTests
{
    private readonly List<string> log = [];

    [Fact]
    public void The_spinner_shows_after_the_delay_and_goes_with_the_last_operation()
    {
        using var game = new UIGame();
        Assert.Equal(1u, Start(game, "first"));
        Assert.Equal(2u, Start(game, "second"));
        // The delay is bracketed: nothing shows after 0.4 seconds, and the spinner is there after
        // 0.6.
        game.Game.Play(0.4f);
        Assert.False(game.UI.IsViewDisplayed());
        game.Game.Play(0.2f);
        Assert.True(game.UI.IsViewDisplayed(game.UI.loadingIndicator));

        game.UI.StopLoading(1);
        // An id that has already been stopped must not count again, or the spinner would go while
        // the second operation still runs.
        game.UI.StopLoading(1);
        Assert.True(game.UI.IsViewDisplayed());
        // The first operation has ended, yet its number is not handed out again.
        Assert.Equal(3u, Start(game, "third"));
        game.UI.StopLoading(2);
        game.UI.StopLoading(3);
        Assert.False(game.UI.IsViewDisplayed());
        Assert.Equal(["first", "second", "third"], log);
    }

    [Fact]
    public void Taps_are_kept_away_from_the_first_moment_on()
    {
        using var game = new UIGame();
        // Inserted at index 0, below the rest, so it hears a click only when nothing above takes
        // it.
        game.UI.uiRoot.Insert(0, new Element { Anchor = Anchor.Fill, TakesInput = true, Clicked = () => log.Add("tap") });
        uint id = Start(game, "done");
        // The spinner is not visible yet, but this tap must already be swallowed.
        game.Game.Click(300, 300);
        game.UI.StopLoading(id);
        game.Game.Click(300, 300);
        Assert.Equal(["done", "tap"], log);
    }

    [Fact]
    public void The_player_can_cancel_everything_unless_one_operation_must_end()
    {
        using var game = new UIGame();
        Start(game, "a");
        Start(game, "b");
        uint must = game.UI.StartLoading(cancelable: false);
        game.Game.Play(0.6f);
        // One operation that cannot be cancelled protects the others too, so neither "a" nor "b"
        // is told.
        game.UI.loadingIndicator.CancelLoading();
        Assert.Empty(log);

        game.UI.StopLoading(must);
        game.UI.loadingIndicator.CancelLoading();
        Assert.Equal(["a", "b"], log);
        Assert.False(game.UI.loadingIndicator.LoadingFrameRateBlocker());
        Assert.False(game.UI.IsViewDisplayed());
    }

    private uint Start(UIGame game, string name) => game.UI.StartLoading(() => log.Add(name), isAdPlacement: false);

    [Fact]
    public void A_blocker_and_the_boot_screens_ground_keep_clicks_away_until_they_are_gone()
    {
        using var game = new UIGame();
        List<string> log = [];
        var blocker = new KDRInputBlocker();
        blocker.SetEnabled(true);
        blocker.SetDimmed(true, () => log.Add("dark"));
        Assert.True(IsBlocked());
        // Cutting the dimming short must not lose its callback: "dark" is still expected in the
        // log.
        blocker.SetEnabled(false); // before it is dark
        Assert.False(IsBlocked());

        game.UI.ShowLoadingScreenBackgroundDummy();
        game.UI.DismissLoadingScreenBackgroundDummy(immediately: false, () => log.Add("faded"));
        Assert.True(IsBlocked() && game.UI.IsLoadingScreenBackgroundDummyVisible());
        game.Game.Play(0.6f);
        Assert.False(IsBlocked() || game.UI.IsLoadingScreenBackgroundDummyVisible());
        Assert.Equal(["dark", "faded"], log);

        bool IsBlocked()
        {
            // Runs a frame first, so every question moves time on a little.
            game.Game.RunFrame();
            return game.UI.IsScreenPointBlockedByUI(new(300));
        }
    }
}
