/*
 * Checks the dark layer behind popups, first the one that popups share and then a single
 * KDRBackgroundDimmer. Popup is a bare view that lets itself be dismissed by a click on the
 * dimmer, and Order reads how popups and dimmer are stacked in the UI root. The single dimmer is
 * interrupted halfway by Dim or Clear, with frames played between the calls to let its opacity
 * move.
 */
using Game.UI;

namespace Game.Tests.UI;

public class DimmerTests
{
    private sealed class Popup : Element, KDRIPresentableUIView, KDRIDimmableViewShared
    {
        public KDRBackgroundDimmer? dimmer { get; } = new();
        public bool onlyDimTablet => false;
        public bool clickingDimmerDismissesView => true;
        /// <summary>
        /// The click only reports to the view, which has to ask the manager for its own dismissal.
        /// </summary>
        public void ViewDismissedByClickingDimmer() => KDRUIManager.instance!.DismissView(this);
        public void ViewWillBeShown() { }
        public void ViewWasShown() { }
        public void ViewWillBeDismissed() { }
        public void ViewWasDismissed() { }
        public KDRPresentationParams? GetPresentationParams() => new();
        public Element? GetPresentationTarget() => null;
    }

    [Fact]
    public void The_shared_dimmer_stands_behind_the_last_popup_and_goes_with_the_first()
    {
        using var game = new UIGame();
        KDRBackgroundDimmerShared dimmer = game.UI.sharedBackgroundDimmer;
        Popup first = game.UI.uiRoot.Add(new Popup { Name = "first" }), second = game.UI.uiRoot.Add(new Popup { Name = "second" });
        game.UI.ShowView(first);
        game.UI.ShowView(second);
        game.Game.Play(0.3f);
        // Later children lie in front, so the dimmer covers the first popup but not the second.
        Assert.Equal(["first", "Shared dimmer", "second"], Order(game));

        game.Game.Click(5, 5).Play(0.3f);
        // The click in the corner dismisses the second popup, and the dimmer moves down behind the
        // first. The second stays a child of the root, so Order still lists it.
        Assert.Equal(["Shared dimmer", "first", "second"], Order(game));
        Assert.True(dimmer.isVisible);
        game.Game.Click(5, 5).Play(0.3f);
        Assert.False(dimmer.isVisible);
        Assert.False(game.UI.IsViewDisplayed());
    }

    private static IEnumerable<string> Order(UIGame game) =>
        game.UI.uiRoot.Children.Where(child => child is Popup or KDRBackgroundDimmer).Select(child => child.Name);

    [Fact]
    public void Dimming_again_while_it_clears_ends_dark()
    {
        using var game = new UIGame();
        var dimmer = game.UI.uiRoot.Add(new KDRBackgroundDimmer());
        dimmer.Dim();
        game.Game.Play(0.1f);
        // A tenth of a second is halfway; if the dimming were already over, the rest would test no
        // interruption.
        Assert.InRange(dimmer.target.Opacity, 0.1f, 0.9f);
        dimmer.Clear();
        game.Game.Play(0.1f);
        dimmer.Dim();
        // Long enough for the interrupted clearing to have ended as well: it must neither lower
        // the opacity nor switch the target off after the second Dim.
        game.Game.Play(0.3f);
        Assert.Equal(1, dimmer.target.Opacity);
        dimmer.Clear();
        game.Game.Play(0.3f);
        Assert.False(dimmer.target.Active);
    }

    [Fact]
    public void Clearing_while_it_dims_never_darkens()
    {
        using var game = new UIGame();
        var dimmer = game.UI.uiRoot.Add(new KDRBackgroundDimmer());
        dimmer.Dim();
        game.Game.Play(0.05f);
        float darkness = dimmer.target.Opacity;
        Assert.InRange(darkness, 0.1f, 0.9f);

        dimmer.Clear();

        // Read before any frame runs, so a jump to full darkness inside Clear itself would be
        // caught.
        Assert.Equal(darkness, dimmer.target.Opacity);
        game.Game.RunFrame();
        // The first frame of clearing may only keep or lower the opacity that was reached.
        Assert.InRange(dimmer.target.Opacity, 0, darkness);
    }
}
