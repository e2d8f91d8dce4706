/*
 * Plays a simulated game through its screens and checks when the player is asked before a begun
 * deal is given up. The tests first deal a game and, where there must be something to lose, wait
 * until cards can be touched and make one Deal move. They then go through a screen with Open and
 * ClickOnTop, or call AskToLeaveGame directly, and read whether the question shows, the callback
 * has run or movesMade has changed. Several of them send clicks at close intervals, because a
 * press that was meant for something else must not count as agreement.
 */
using Game.Daily;
using Game.Events;
using Game.Tests.Events;
using Game.Tests.Spider;

namespace Game.Tests.UI;

public class LeavingGameTests
{
    /// <summary>Only buttons that speak of a new deal, or of the same one again, end it at once.</summary>
    [Theory]
    [InlineData("an event's prompt", "Play Now")]
    [InlineData("the events", "Play Now")]
    [InlineData("the map", "Play Level 1")]
    [InlineData("the calendar", "Play")]
    [InlineData("the end of a month", "Play")]
    [InlineData("the first challenge", "Play Now")]
    [InlineData("the reminder", "Play")]
    [InlineData("the play menu", "Daily Challenge")]
    [InlineData("the play menu", "Spiderette")]
    [InlineData("the help with a challenge", "Show Me")]
    public void No_friendly_button_ends_a_begun_game_without_a_question(string place, string button)
    {
        using var game = new HolidayGame();
        game.Logic.DealNewRandomGame();
        game.Until(game.Logic.CanCardsBeTouchedRightNow).Logic.Make(SpiderMove.Deal);
        // Kept for Assert.Same below, which compares references: a second deal of the very same
        // cards would be another object and fail.
        KDRDealBase begun = game.Wait(2).Logic.currDeal!;

        Open(game, place);
        ClickOnTop(game.Wait(1), button);
        Assert.True(game.Wait(1).IsShown("Leave this deal?")); // also when the player has clicked twice
        // Escape declines the question, after which the begun deal has to go on untouched.
        game.Program.Press(Key.Escape);
        game.Wait(2);
        Assert.Same(begun, game.Logic.currDeal);
        // These three places still show their view once the question is declined. With the others
        // nothing may be left on display.
        Assert.Equal(place is "the events" or "the map" or "the calendar", game.UI.IsViewDisplayed());
        Assert.Equal((true, 1, false), (game.Logic.IsGameInProgress(), game.Logic.logicState.movesMade, game.Logic.IsGameBeingReplayed()));
    }

    [Fact]
    public void A_hand_that_goes_on_clicking_in_its_place_does_not_agree_to_the_end_of_a_game()
    {
        using var game = new HolidayGame();
        int timesLeft = 0;
        game.Logic.DealNewRandomGame();
        game.Until(game.Logic.CanCardsBeTouchedRightNow).Logic.Make(SpiderMove.Deal);
        game.Wait(2).UI.AskToLeaveGame(() => timesLeft++);
        // Three clicks 0.4 seconds apart must add up to exactly one agreement: at least one is
        // accepted, and the rest must not run the callback again.
        for (int click = 0; click < 3; click++) game.Program.Click("New Deal").Play(0.4f);
        Assert.Equal(1, timesLeft); // one that has moved to the button means it, however impatient

        game.UI.AskToLeaveGame(() => timesLeft++);
        // The pointer already rests where the button appears, so these five clicks, spread over
        // two seconds, may all belong to what was there before and must not count.
        for (int click = 0; click < 5; click++) game.Program.Click("New Deal").Play(0.4f);
        Assert.Equal(1, timesLeft);
        // With the 0.4 seconds after the last click this makes a pause of 0.9 seconds, long enough
        // for the next click to be meant for the button.
        game.Program.Play(0.5f).Click("New Deal");
        Assert.Equal(2, timesLeft);
    }

    [Fact]
    public void A_finger_that_goes_on_tapping_in_its_place_does_not_agree_to_it_either()
    {
        using var game = new HolidayGame();
        bool hasLeft = false;
        game.Logic.DealNewRandomGame();
        game.Until(game.Logic.CanCardsBeTouchedRightNow).Logic.Make(SpiderMove.Deal);
        game.Wait(2).UI.AskToLeaveGame(() => hasLeft = true);
        // The place of the button is measured while the question is open. Escape then closes it,
        // so that the tapping can begin before the question comes back.
        Vector2 place = game.Wait(1).Program.FindShown("New Deal")!.ScreenBox.Centre;
        game.Program.Press(Key.Escape).Play(1);

        Tap(0);
        game.UI.AskToLeaveGame(() => hasLeft = true);
        // The sideways shift is 12, 0, 12, 0, 12 for the taps 1 to 5. A finger never hits the same
        // spot twice, and so small a shift must still pass for the same place.
        for (int tap = 1; tap < 6; tap++) Tap(tap % 2 * 12);
        Assert.False(hasLeft);

        void Tap(float beside)
        {
            // Raw events go to the window because Click gives no way here to mark a press as a
            // touch.
            foreach (InputKind kind in (InputKind[])[InputKind.PointerDown, InputKind.PointerUp])
                game.Program.Window.Send(new(kind) { Position = place + new Vector2(beside, 0), IsTouch = true });
            game.Program.Play(0.4f);
        }
    }

    /// <summary>The second click was made before there was a menu. A quick hand means it, but not one that the program lets wait.</summary>
    [Theory]
    [InlineData(1, 1)]
    [InlineData(0.1f, 0)]
    public void A_click_on_the_table_is_not_taken_for_one_on_the_menu_that_was_to_come(float heldUp, int movesLeft)
    {
        using var game = new HolidayGame();
        game.Logic.DealNewRandomGame();
        game.Until(game.Logic.CanCardsBeTouchedRightNow).Logic.Make(SpiderMove.Deal);
        // Both spots have to be known before the clicks are sent, as the menu does not exist by
        // then. So it is opened once just to measure the button, and dismissed again.
        Vector2 play = game.Wait(2).Program.FindShown("Play")!.ScreenBox.Centre;
        game.UI.ShowPlayMenu();
        Vector2 newDeal = game.Wait(1).Program.FindShown("New Deal")!.ScreenBox.Centre - new Vector2(0, 20); // it comes from below
        game.UI.DismissPlayMenu();
        game.Wait(2);

        // Down and up of both clicks are sent before another frame runs. The second click
        // therefore hits the table, at the place where the menu will have its button.
        foreach (Vector2 place in (Vector2[])[play, newDeal])
            foreach (InputKind kind in (InputKind[])[InputKind.PointerDown, InputKind.PointerUp])
                game.Program.Window.Send(new(kind) { Position = place });
        // The length of this frame decides. After 0.1 seconds the second click passes for a quick
        // hand and deals anew, which leaves 0 moves; after a whole second it is dropped and the 1
        // move stays.
        game.Program.RunFrame(heldUp).Play(0.1f);
        Assert.Equal(movesLeft, game.Wait(2).Logic.logicState.movesMade);
        // In the other case the menu is still open, and a fresh click on its button has to work.
        if (movesLeft == 0) return;
        game.Program.Click("New Deal");
        Assert.Equal(0, game.Wait(2).Logic.logicState.movesMade);
    }

    [Fact]
    public void Nobody_is_asked_when_there_is_nothing_to_lose()
    {
        using var game = new HolidayGame();
        game.Logic.DealNewRandomGame();
        game.Until(game.Logic.CanCardsBeTouchedRightNow);
        Open(game, "an event's prompt");
        Assert.True(game.Click("Play Now").Holidays.IsPlayingEventDeal());
        Assert.True(game.Until(game.Logic.CanCardsBeTouchedRightNow).Holidays.IsPlayingEventDeal());
        bool isLeft = false;
        // No frame runs between this call and the assertion, so the callback must be called before
        // AskToLeaveGame returns.
        game.UI.AskToLeaveGame(() => isLeft = true);
        Assert.True(isLeft); // an untouched level, too

        game.Logic.Make(SpiderMove.Deal);
        Open(game.Wait(2), "the map");
        // The map offers the level that is being played already. The count of 1 shows that it was
        // neither dealt again nor held up by the question.
        Assert.Equal(1, game.Click("Play Level 1").Logic.logicState.movesMade); // it only goes on
        Assert.False(game.UI.IsViewDisplayed());
    }

    [Fact]
    public void Nobody_is_asked_during_a_solution()
    {
        using var game = new HolidayGame();
        game.Logic.ReplaySolutionForDeal(KnownGame.WinnableDeal());
        game.Wait(8);
        bool isLeft = false;
        game.UI.AskToLeaveGame(() => isLeft = true);
        // The replay still runs although the callback was called: asking does not itself stop
        // anything, that is left to the callback.
        Assert.Equal((true, true), (game.Logic.IsGameBeingReplayed(), isLeft));
    }

    /// <summary>Twice, as an impatient player does. The toolbar has a "Play", too.</summary>
    private static void ClickOnTop(HolidayGame game, string button)
    {
        List<Element> shown = [];
        ((Element)game.UI.GetTopmostUI()!).FindAll(shown, withInactive: false);
        // Measured once, before the first click. The second click goes to the same point, whatever
        // has appeared there by then.
        Vector2 middle = shown.First(element => element is IShowsText { Text: var text } && text == button).ScreenBox.Centre;
        // ScreenBox counts upwards from the bottom and Click downwards from the top. In a window
        // 800 high, a centre at 300 is clicked at 500.
        for (int clicks = 0; clicks < 2; clicks++) game.Program.Click(middle.X, game.Program.Window.Size.Y - middle.Y).Play(0.6f);
    }

    private static void Open(HolidayGame game, string place)
    {
        // A name that is not listed here opens nothing and raises no error, so a new row of the
        // theory needs its own case.
        switch (place)
        {
            case "an event's prompt": game.Holidays.AttemptToShowStartupPrompt(); break;
            case "the events": KDREventsHubManager.instance!.ShowEventsHub(showInstantly: false); break;
            case "the map": game.Holidays.ShowSagaMap(shouldUnlockNextLevel: false); break;
            case "the calendar":
                KDRDailyChallengesManager.instance!.hasViewedDailyChallengeMenu = true;
                game.UI.ShowDailyChallengesUI();
                break;
            case "the end of a month": new KDRDailyChallengeMonthExpirationNotification().Show(); break;
            case "the first challenge": new KDRDailyChallengesIntroPrompter().ShowDailyChallengeIntroPrompt(); break;
            case "the reminder": new KDRDailyChallengeInGameReminder().Show(); break;
            case "the play menu": game.UI.ShowPlayMenu(); break;
            case "the help with a challenge": new KDRDailyChallengeStuckPrompt().Show(KDRDailyChallengeStuckPrompt.Trigger.Hint); break;
        }
    }
}
