/*
 * Checks how the UI manager stacks views: the order of their callbacks, what a covering view
 * hides, and who gets taps while views move. Each test makes its own UIGame, adds views under
 * uiRoot and shows or dismisses them. Every View writes its callbacks into the log of the test
 * class, and the tests compare that log as an ordered list. xUnit creates a new instance per test,
 * so the log starts empty.
 */
using Game.UI;

namespace Game.Tests.UI;

public class ViewStackTests
{
    private readonly List<string> log = [];

    /// <summary>
    /// With moves set to false, GetPresentationParams returns null and the view is in place at
    /// once; tests use that where no time is to be played.
    /// </summary>
    private sealed class View(string name, List<string> log, bool covers = false, bool moves = true)
        : Element, KDRIPresentableUIView, KDRIFullScreenCover
    {
        public bool Fails { get; init; }

        public void ViewWillBeShown() => Log("will be shown");
        public void ViewWasShown() => Log("was shown");
        public void ViewWillBeDismissed() => Log("will be dismissed");
        public void ViewWasDismissed() => Log("was dismissed");
        public KDRPresentationParams? GetPresentationParams() => moves ? new() : null;
        public Element? GetPresentationTarget() => null;
        public bool IsCovering() => covers;

        /// <summary>
        /// The entry is written before the throw, so a failing view still leaves one line for each
        /// callback that was called.
        /// </summary>
        private void Log(string what)
        {
            log.Add($"{name} {what}");
            if (Fails) throw new InvalidOperationException("broken on purpose");
        }
    }

    private sealed class Header : Element, KDRIPersistentUI;

    /// <summary>
    /// Keeps the hook of each request that gets as far as DoPlayRequest, so a test can count sounds
    /// without playing them.
    /// </summary>
    private sealed class Listener : KDRAudioManager
    {
        public List<KDRAudioHook> Heard { get; } = [];

        public override KDRCoreAudioHooks coreAudioHooks { get; } = new();

        protected override void DoPlayRequest(KDRAudioRequest request) => Heard.Add(request.requestedHook!);
    }

    [Fact]
    public void A_view_dismissed_while_it_is_being_shown_is_shown_to_the_end_first()
    {
        using var game = new UIGame();
        View view = game.UI.uiRoot.Add(new View("A", log));
        game.UI.OnViewDismissed.Subscribe(() => log.Add("OnViewDismissed"));
        game.UI.ShowView(view, onViewTweenComplete: () => log.Add("show callback"));
        // 0.1 seconds stops in the middle of the entrance; a height between -1000 and -100 proves
        // that the view has not yet arrived at zero.
        game.Game.Play(0.1f);
        float height = view.LocalPosition.Y;
        Assert.InRange(height, -1000, -100);

        Assert.True(game.UI.DismissView(view, onViewTweenComplete: () => log.Add("dismiss callback")));
        // The view is already leaving, so a second dismissal is refused and adds nothing to the
        // log.
        Assert.False(game.UI.DismissView(view));
        Assert.Equal(height, view.LocalPosition.Y, 0); // it leaves from where it stands
        game.Game.Play(0.3f);
        Assert.Equal(
            ["A will be shown", "A was shown", "show callback",
                "A will be dismissed", "A was dismissed", "dismiss callback", "OnViewDismissed"], log);
        Assert.False(view.Active);
        Assert.False(game.UI.IsViewDisplayed());
    }

    [Fact]
    public void A_second_view_brings_the_first_one_to_its_place()
    {
        using var game = new UIGame();
        View first = game.UI.uiRoot.Add(new View("A", log)), second = game.UI.uiRoot.Add(new View("B", log));
        game.UI.ShowView(first);
        game.UI.ShowView(second);
        // Showing B ends A's entrance at once, which is why A is logged as shown and stands at
        // zero although no time was played. Showing A again adds no entry.
        game.UI.ShowView(first);
        Assert.Equal(["A will be shown", "A was shown", "B will be shown"], log);
        Assert.Equal(Vector3.Zero, first.LocalPosition);
        // A is refused here because the state is respected: B lies above it and is still coming
        // in.
        Assert.False(game.UI.DismissView(first, ignoreViewState: false));
        game.UI.DismissAllViewsImmediately();
        // The first three entries were checked above. B was still moving, yet it gets its "was
        // shown" before it is dismissed, so callbacks stay paired.
        Assert.Equal(["A will be dismissed", "A was dismissed", "B was shown", "B will be dismissed", "B was dismissed"], log[3..]);
        Assert.False(game.UI.IsViewAnimating());
    }

    [Fact]
    public void Views_that_come_or_leave_together_sound_like_one()
    {
        using var game = new UIGame();
        var audio = game.Game.Add(new Listener { settings = new() { isAudioEnabled = true } });
        View[] views = [game.UI.uiRoot.Add(new View("A", log)), game.UI.uiRoot.Add(new View("B", log))];
        // Two views per round give one sound in and one out, so two rounds make four requests
        // instead of eight. The second round proves that later views are heard again.
        for (int time = 0; time < 2; time++)
        {
            foreach (View view in views) game.UI.ShowView(view);
            game.Game.Play(1);
            foreach (View view in views) game.UI.DismissView(view);
            game.Game.Play(1);
        }
        Assert.Equal([audio.coreAudioHooks.windowInSound, audio.coreAudioHooks.windowOutSound,
            audio.coreAudioHooks.windowInSound, audio.coreAudioHooks.windowOutSound], audio.Heard);
    }

    [Fact]
    public void What_lies_below_a_covering_view_comes_back_when_that_starts_to_leave()
    {
        using var game = new UIGame();
        var header = game.UI.uiRoot.Add(new Header());
        game.UI.persistentViews.Add(header);
        View below = game.UI.uiRoot.Add(new View("A", log, moves: false));
        View cover = game.UI.uiRoot.Add(new View("B", log, covers: true)), above = game.UI.uiRoot.Add(new View("C", log, moves: false));
        game.UI.ShowView(below);
        game.UI.ShowView(cover);
        Assert.True(below.Active); // still seen behind the cover that moves in
        // A third view ends the entrance of the cover at once, and only then do the view and the
        // header below it go inactive.
        game.UI.ShowView(above);
        Assert.Equal((false, false), (below.Active, header.Active));

        // No time is played after this call, so the views below must be back as soon as the exit
        // starts, not when it ends.
        game.UI.DismissView(cover);
        Assert.Equal((true, true, true), (below.Active, header.Active, above.Active));
    }

    [Fact]
    public void A_view_that_leaves_below_a_cover_does_not_uncover_the_rest()
    {
        using var game = new UIGame();
        View lowest = game.UI.uiRoot.Add(new View("A", log, moves: false)), middle = game.UI.uiRoot.Add(new View("B", log));
        // This cover does not move, so it hides the others as soon as it is shown.
        View cover = game.UI.uiRoot.Add(new View("C", log, covers: true, moves: false));
        game.UI.ShowView(lowest);
        game.UI.ShowView(middle);
        game.UI.ShowView(cover);
        game.UI.DismissView(middle);
        Assert.False(lowest.Active);
        // Lets the exit of the middle view finish, since its end could uncover the lowest view as
        // well as its start.
        game.Game.Play(0.3f);
        Assert.Equal(cover, game.UI.GetTopmostUI());
        Assert.False(game.UI.IsViewTypeDisplayed(typeof(Header)));
    }

    [Fact]
    public void A_failing_view_is_logged_and_stops_nothing()
    {
        using var game = new UIGame();
        View view = game.UI.uiRoot.Add(new View("A", log) { Fails = true });
        game.UI.ShowView(view);
        game.UI.DismissViewImmediately(view);
        // Showing and dismissing call four callbacks, and each throws. Four entries and four
        // errors mean that each exception was caught by itself and the next callback still ran.
        Assert.Equal(4, log.Count);
        Assert.Equal(4, game.Game.Log.Errors.Count());
        Assert.False(game.UI.IsViewDisplayed());
    }

    [Fact]
    public void Taps_reach_neither_a_leaving_view_nor_what_lies_below_it()
    {
        using var game = new UIGame();
        game.UI.uiRoot.Add(new Element { Anchor = Anchor.Fill, TakesInput = true, Clicked = () => log.Add("table") });
        View view = game.UI.uiRoot.Add(new View("A", log) { Anchor = Anchor.Fill });
        view.Add(new Element { Anchor = Anchor.Fill, TakesInput = true, Clicked = () => log.Add("button") });
        game.UI.ShowView(view);
        game.Game.Play(0.3f).Click(640, 400);
        game.UI.DismissView(view);
        // (640, 400) is the middle of the window. The first click hits the button, the second
        // falls into the exit and reaches nobody, and the third comes after the exit and reaches
        // the table.
        game.Game.Click(640, 400).Play(0.5f).Click(640, 400);
        // Leaves out the callbacks of view A, which share the log with the clicks.
        Assert.Equal(["button", "table"], log.Where(entry => !entry.StartsWith('A')));
    }

    [Fact]
    public void A_view_whose_entrance_sends_it_away_leaves_only_once()
    {
        using var game = new UIGame();
        KDRMessageBoxController box = game.UI.CreateMessageBox();
        int dismissals = 0;
        box.SetOnDismissedAction(() => dismissals++);
        // Dismiss is called twice: by hand while the box is still coming in, and again by the
        // callback at the end of that entrance. The action must still run once.
        game.UI.ShowView(box, onViewTweenComplete: box.Dismiss);
        box.Dismiss();
        game.Game.Play(1);
        Assert.Equal((1, false), (dismissals, game.UI.IsViewDisplayed()));
    }
}
