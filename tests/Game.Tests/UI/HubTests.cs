/*
 * Checks three parts of the interface in a UIGame: the question before a new deal, a panel that
 * slides in and out, and paged help. Results are gathered through callbacks, as a count of deals
 * or a log of finished slides, and compared after enough time for the animations has been played.
 */
using Game.UI;

namespace Game.Tests.UI;

public class HubTests
{
    [Fact]
    public void A_new_deal_is_dealt_only_after_the_question()
    {
        using var game = new UIGame();
        int deals = 0;
        // The callback stands for the deal itself, so the count shows whether an answer led to
        // one.
        game.UI.ShowDealForfeitPopup(() => deals++, goalsRedeal: false);
        game.Game.Play(1).Click("Cancel").Play(0.5f);
        Assert.Equal(0, deals);
        game.UI.ShowDealForfeitPopup(() => deals++, goalsRedeal: false);
        game.Game.Play(1).Click("New Deal").Play(0.5f);
        Assert.Equal(1, deals);
        Assert.False(game.UI.IsViewDisplayed());
    }

    [Fact]
    public void A_panel_slides_on_from_where_it_stands()
    {
        using var game = new UIGame();
        var log = new List<string>();
        var bar = new KDRToggleableContainer
        {
            Size = new(400, 200), Anchor = Anchor.Bottom,
            showParameters = new(PivotPreset.BottomCenter, PivotPreset.BottomCenter),
            hideParameters = new(PivotPreset.TopCenter, PivotPreset.BottomCenter),
        };
        game.UI.uiRoot.Add(bar);
        bar.SetVisibility(false, onComplete: () => log.Add("hidden"));
        // Stopped in the middle of hiding, which the range below confirms, so that showing has a
        // halfway place to start from.
        game.Game.Play(0.15f);
        float half = bar.ScreenBox.Bottom;
        Assert.InRange(half, -70, -10);
        bar.SetVisibility(true, onComplete: () => log.Add("shown"));
        // No frame has run since the call, so the panel must not have jumped.
        Assert.Equal(half, bar.ScreenBox.Bottom);
        game.Game.Play(0.4f);
        Assert.Equal(0, bar.ScreenBox.Bottom, 1f);
        // The hiding was overtaken, so its callback must not come, even late.
        Assert.Equal(["shown"], log);
        bar.SetVisibility(false, animate: false);
        // Without animation the end state is there at once. The panel's 200 units at 2.56 units to
        // a pixel are 78.125 pixels below the edge.
        Assert.Equal((0f, -78.125f), (bar.Opacity, bar.ScreenBox.Bottom));
    }

    [Fact]
    public void Pages_turn_one_at_a_time_and_the_last_one_opens_the_way_out()
    {
        using var game = new UIGame();
        var help = game.UI.InstantiateMultiLayoutUI(() => new KDRFTUEHelpController(
            () => new(new() { pageText = "one" }, new() { pageText = "two" }, new() { pageText = "three" })));
        help.SetKeepOpenUntilEnd(true);
        help.SetOnCloseButtonPressed(help.Dismiss);
        game.UI.ShowView(help);
        // The second click comes while the page turns and is ignored, and Escape is refused
        // because the last page has not been reached.
        game.Game.Play(1).Click("Next").Click("Next").Press(Key.Escape).Play(0.5f);
        Assert.Equal((1, 3), (help.GetCurrentPageIndex(), help.GetPageCount()));
        Assert.True(game.UI.IsViewDisplayed());

        // A swipe to the left turns to the last page just as Next would.
        game.Game.Press(640, 400).Move(600, 400).Move(200, 400).Release().Play(0.5f);
        Assert.Equal(2, help.GetCurrentPageIndex());
        // Index 5 is beyond the three pages and must do no harm. The end has been seen by now, so
        // Escape closes the help even after the call for page 0.
        help.ShowPage(5);
        help.ShowPage(0);
        game.Game.Press(Key.Escape).Play(0.5f);
        Assert.False(game.UI.IsViewDisplayed());
    }
}
