/*
 * Drives the toast queue through game time and looks at what became of each toast. Most tests give
 * their toasts callbacks that write to a shared log, so the order of its lines shows what came,
 * what left and what still waits. xUnit creates a new instance for each test, so the log starts
 * empty. Panels are shown and dismissed in between because they hold the queue back.
 */
using Game.UI;
using static Game.UI.KDRToastManager;

namespace Game.Tests.UI;

public class ToastTests
{
    private readonly List<string> log = [];

    [Fact]
    public void Toasts_come_one_after_the_other_while_no_screen_covers_the_game()
    {
        using var game = new UIGame();
        KDRMessageBoxController box = game.UI.CreateMessageBox();
        game.UI.ShowMessageBox(box);
        game.UI.EnqueueToast(ToastType.DealInfo, Toast("one", seconds: 1));
        game.UI.EnqueueToast(ToastType.DealInfo, Toast("two", seconds: 1));
        game.Game.Play(1);
        Assert.Empty(log);

        box.Dismiss();
        game.Game.Play(1);
        Assert.Equal(["one shows"], log);
        // A toast equal to the one on show is refused; once that has gone, the same text is
        // accepted again.
        Assert.False(game.UI.EnqueueToast(ToastType.DealInfo, Toast("one", seconds: 1)));
        game.Game.Play(1);
        Assert.Equal(["one shows", "one gone", "two shows"], log);
        Assert.True(game.UI.EnqueueToast(ToastType.DealInfo, Toast("one", seconds: 1)));
    }

    [Theory]
    [InlineData(0.1f)]
    [InlineData(1)]
    public void A_toast_leaves_when_a_panel_comes_and_the_next_waits_for_it_to_go(float seconds)
    {
        using var game = new UIGame();
        // Nine seconds outlast the test, so a toast that leaves early does so because of the
        // panel. The two pauses catch it soon after its start and after a full second.
        game.UI.EnqueueToast(ToastType.DealInfo, Toast("one", seconds: 9));
        game.UI.EnqueueToast(ToastType.DealInfo, Toast("two", seconds: 9));
        game.Game.Play(seconds);
        KDRMessageBoxController box = game.UI.CreateMessageBox();
        game.UI.ShowMessageBox(box);
        game.Game.Play(1);
        Assert.Equal(["one shows", "one gone"], log);
        box.Dismiss();
        game.Game.Play(1);
        Assert.Equal("two shows", log[^1]);
    }

    [Fact]
    public void A_toast_that_slides_in_goes_only_when_forced()
    {
        using var game = new UIGame();
        game.UI.EnqueueToast(ToastType.DealInfo, Toast("one", seconds: 3));
        game.Game.Play(0.1f);
        // This call comes while the toast is still sliding in and has no effect. The second one
        // ends it well before its three seconds are over.
        game.UI.DismissCurrentToast();
        game.Game.Play(1);
        Assert.Equal(["one shows"], log);
        game.UI.DismissCurrentToast();
        game.Game.Play(0.5f);
        Assert.Equal(["one shows", "one gone"], log);
    }

    [Fact]
    public void Waiting_toasts_of_a_type_can_be_dropped()
    {
        using var game = new UIGame();
        foreach (ToastType type in new[] { ToastType.DailyChallenge, ToastType.DealInfo, ToastType.DailyChallenge })
            game.UI.EnqueueToast(type, Toast($"{type}", seconds: 0.1f));
        // No frame has run since the toasts were queued, so even the first is still waiting and
        // can be dropped.
        game.UI.DismissToastsOfType(ToastType.DailyChallenge);
        game.Game.Play(3);
        Assert.Equal(["DealInfo shows", "DealInfo gone"], log);
    }

    private KDRToastConfig Toast(string text, float seconds) =>
        new(text, showDuration: seconds, showingCB: () => log.Add($"{text} shows"), dismissedCB: () => log.Add($"{text} gone"));

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_toast_stands_at_its_given_height_and_takes_presses_only_for_an_answer(bool isAnswered)
    {
        using var game = new UIGame(1024, 1366, new(0, 20, 0, 0));
        game.UI.EnqueueToast(KDRToastManager.ToastType.DealInfo, new("Deal 7", tappedCB: isAnswered ? () => { } : null) { portraitYPosition = 300 });
        Vector2 middle = game.Game.Play(1).FindShown("Deal 7")!.ScreenBox.Centre;
        // The height is the distance of the toast's lower edge from the bottom of the window, in
        // units; the inset of 20 does not enter into it.
        Assert.Equal((300 + Metrics.ToastHeight / 2) / 2, middle.Y, 1f); // a pixel is two units
        Assert.Equal(isAnswered, game.UI.IsScreenPointBlockedByUI(middle));
    }

    [Fact]
    public void Low_memory_is_told_once_in_five_seconds()
    {
        using var game = new UIGame();
        game.UI.debugShowLowMemoryWarnings = true;
        // Each round also plays half a second, so the calls come at 0, 4 and 5.5 seconds. The one
        // at 4 is ignored and must not restart the five seconds, or the last would be ignored too.
        foreach ((float pause, bool isTold) in ((float, bool)[])[(0, true), (3.5f, false), (1, true)])
        {
            game.Game.Play(pause);
            game.UI.HandleLowMemoryCallback();
            Assert.Equal(isTold, game.Game.Play(0.5f).FindShown("LOW MEMORY WARNING") is not null);
        }
    }
}
