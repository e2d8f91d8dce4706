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
        Assert.False(game.UI.EnqueueToast(ToastType.DealInfo, Toast("one", seconds: 1)));
        game.Game.Play(1);
        Assert.Equal(["one shows", "one gone", "two shows"], log);
        Assert.True(game.UI.EnqueueToast(ToastType.DealInfo, Toast("one", seconds: 1)));
    }

    [Fact]
    public void A_toast_that_slides_in_goes_only_when_forced()
    {
        using var game = new UIGame();
        game.UI.EnqueueToast(ToastType.DealInfo, Toast("one", seconds: 3));
        game.Game.Play(0.1f);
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
        game.UI.DismissToastsOfType(ToastType.DailyChallenge);
        game.Game.Play(3);
        Assert.Equal(["DealInfo shows", "DealInfo gone"], log);
    }

    private KDRToastConfig Toast(string text, float seconds) =>
        new(text, showDuration: seconds, showingCB: () => log.Add($"{text} shows"), dismissedCB: () => log.Add($"{text} gone"));
}
