/*
 * Checks what a player meets at the first start and at later ones: the boot screen, the saved
 * game, early clicks and keys, and the prompts for dark mode, terms, new versions and tips. The
 * private Start ends the current run and begins another over the same files, with the version,
 * date, hour and settings that the test gives. So state passes from run to run through what was
 * saved. Start runs sixty frames by default; with fewer, a test can look at the program while it
 * is still starting. Objects of an ended run are stale, so the tests fetch the managers again.
 */
using Engine.Files;
using Game.Screens;
using Game.Tests.Services;
using Game.Tests.Spider;
using Game.UI;

namespace Game.Tests.App;

public sealed class StartTests : IDisposable
{
    /// <summary>
    /// One object for the whole test, handed to each run: this is how a start finds what an earlier
    /// one has saved. The game's content is read from the folder beside the test program.
    /// </summary>
    private readonly MemoryFiles files =
        new(content: new DiskFiles(Path.Combine(AppContext.BaseDirectory, "content"), dataFolder: AppContext.BaseDirectory));

    /// <summary>
    /// Null until the first Start, and afterwards the run to be ended by the next Start or by
    /// Dispose.
    /// </summary>
    private HeadlessGame? running;

    public void Dispose() => running?.Dispose();

    [Fact]
    public void The_first_picture_comes_before_the_game_is_built_and_leaves_when_the_table_stands()
    {
        HeadlessGame game = Start(frames: 1);
        Assert.True(KDRLoadingScreenController.isLoadingScreenVisible);
        Assert.Null(KDRGameManagerBase.instance);
        Assert.Equal(1, game.Graphics.PicturesDrawn);

        game.RunFrame();
        Assert.True(KDRGameManagerBase.instance!.isInitialized);
        Assert.False(KDRLoadingScreenController.isLoadingScreenVisible);
        game.Play(0.4f);
        Assert.Null(KDRLoadingScreenController.instance);
    }

    [Fact]
    public void A_game_is_found_again_at_the_next_start_and_after_its_end_the_player_chooses_another_one()
    {
        Start().Play(8);
        // The spread copies the order, so the comparison doesn't lean on the list of a run that
        // has ended.
        KDRDealBase.CardRankSuit[] order = [.. SpiderGameManager.AsGM!.gameLogic.currDeal!.cardOrderList];

        HeadlessGame game = Start();
        Assert.Equal(order, SpiderGameManager.AsGM!.gameLogic.currDeal!.cardOrderList);
        Assert.False(KDRUIManager.instance!.IsViewDisplayed());
        // Clearing the flag is all it takes to end the game here. It goes into the save, and the
        // next start offers "New Deal" instead of the old cards.
        SpiderGameManager.AsGM.gameLogic.playerLogicState.gameInProgress = false;

        game = Start();
        game.Click("New Deal").Play(8);
        Assert.True(SpiderGameManager.AsGM!.gameLogic.CanCardsBeTouchedRightNow());
    }

    [Fact]
    public void A_game_that_was_left_with_its_last_move_is_won_at_the_next_start()
    {
        files.AddContent("deals/tutorial.txt", []);
        Start();
        SpiderGameLogic logic = SpiderGameManager.AsGM!.gameLogic;
        // The recorded moves fit only the deal of this seed.
        logic.DealNewRandomGameWithSeed(KnownGame.Seed);
        running!.Play(5);
        foreach (SpiderMove move in KnownGame.Moves)
        {
            logic.playfield.PositionAllCards(); // at once where they belong
            logic.Make(move);
        }
        // No frame has run since the last move, so the win isn't booked yet. The run ends in this
        // state, and the next start must count one win and no loss.
        Assert.True(logic.IsGameInProgress());

        Start();
        logic = SpiderGameManager.AsGM!.gameLogic;
        Assert.Equal((1, 0), (logic.stats.numGamesEverWon, logic.stats.numGamesEverLost));
        Assert.False(logic.IsGameInProgress());
    }

    /// <summary>The game is built in the second frame, which can take long; the third one's picture is the first with something of it.</summary>
    [Theory]
    [InlineData(2, 0)]
    [InlineData(3, 0)]
    [InlineData(4, 1)]
    public void A_click_is_for_the_table_once_that_is_seen(int frames, int moves)
    {
        // The first run leaves a dealt game behind; the second finds it and is clicked after the
        // given number of frames.
        Start().Play(8);
        HeadlessGame game = Start(frames: frames);
        SpiderGameLogic logic = SpiderGameManager.AsGM!.gameLogic;
        KDRCardStack stock = Array.Find(logic.playfield.allStacks, stack => stack is SpiderStockCardStack)!;
        Vector2 place = game.Stage.WorldToScreen(stock.GetTopCard()!.WorldPosition);
        // Both halves of the click are sent between two frames. After two or three frames it is
        // dropped, after four it reaches the stock and makes one move.
        foreach (InputKind kind in (InputKind[])[InputKind.PointerDown, InputKind.PointerUp]) game.Window.Send(new(kind) { Position = place });
        game.RunFrame(0.4f).Play(1);
        Assert.Equal(moves, logic.logicState.movesMade);
    }

    [Fact]
    public void Escape_closes_nothing_behind_the_first_screen_but_F11_fills_the_display()
    {
        Start();
        // The start on day 17 brings a screen with "Play Now". The keys come after just two
        // frames: Escape must leave that screen standing, while F11 takes effect.
        HeadlessGame game = Start(day: 17, frames: 2).Press(Key.Escape).Press(Key.F11).Play(1);
        Assert.NotNull(game.FindShown("Play Now"));
        Assert.True(game.Window.FullScreen);
    }

    [Theory]
    [InlineData("1.0.0", 23, false)] // has never played an older version
    [InlineData("2.0.0", 19, false)]
    [InlineData("2.0.0", 20, true)]
    [InlineData("2.0.0", 5, true)]
    [InlineData("2.0.0", 6, false)]
    public void The_dark_mode_is_offered_once_at_night(string nextVersion, int hour, bool isOffered)
    {
        // Makes 1.0.0 the version played before, so that 2.0.0 is an update. The cases mark the
        // edges of the night: it begins at 20 and still holds at 5, but not at 19 or 6. The last
        // line starts again at the same hour and finds no second offer.
        Start();
        Assert.Equal(isOffered, Start(nextVersion, hour).FindShown("Playing late?") is not null);
        Assert.Null(Start(nextVersion, hour).FindShown("Playing late?"));
    }

    [Fact]
    public void Who_plays_in_the_dark_already_is_not_offered_the_dark_mode()
    {
        Start();
        // The look and the option are separate states, and both are set to resemble a player who
        // has turned the dark mode on.
        SpiderGameManager.AsGM!.gameLogic.ChangeToDarkLook();
        SpiderGameManager.AsGM.SetDarkModeOption(true);
        HeadlessGame game = Start("2.0.0", hour: 23);
        Assert.True(Theme.Current.IsDark);
        Assert.Null(game.FindShown("Playing late?"));
    }

    [Fact]
    public void The_offer_leads_to_the_setting_and_the_morning_reminds_of_it()
    {
        Start();
        HeadlessGame game = Start("2.0.0", hour: 23);
        // Calls the second button's handler directly; it leads to the settings, where the clicks
        // below go on. The pauses between them run the frames in which the next screen comes up.
        KDRUIManager.instance!.GetShowingUI<KDRMessageBoxController>()!.currentlyDisplayedElement.button2.Clicked!();
        game.Play(0.5f).Click("Dark mode").Play(0.5f).Click("Set").Play(1.2f).Click("Done").Play(0.5f);
        Assert.True(Theme.Current.IsDark);
        Assert.NotNull(Start("2.0.0", hour: 9).FindShown("It's light outside"));
        Assert.Null(Start("2.0.0", hour: 9).FindShown("It's light outside"));
    }

    [Fact]
    public void New_terms_are_asked_for_until_they_are_accepted_and_a_stray_brace_does_no_harm()
    {
        // string.Format would throw on the first brace. The expected text keeps it and still has
        // the link in place of {1} and the game's name in place of {0}.
        var terms = new Dictionary<string, string>
        {
            ["TermsOfServiceUpdatePromptVersion"] = "2027",
            ["TermsOfServiceUpdatePromptMainText"] = "{ New {1} for {0}",
            ["HomePage"] = "https://example.org/",
        };
        // A start without terms comes first, because a new player isn't asked about those he
        // begins with.
        Start();
        Assert.NotNull(Start(settings: terms).FindShown("Accept"));
        HeadlessGame game = Start(settings: terms);
        Assert.NotNull(game.FindShown("{ New <link=\"TOS\"><color=blue><u>Terms of Service</u></color></link> for Spider"));
        KDRGameManagerBase.ShowQuorvaneTermsOfService();
        Assert.Equal(["https://example.org/terms-and-service"], game.Window.OpenedAddresses);
        game.Click("Accept").Play(0.5f);
        Assert.Null(Start(settings: terms).FindShown("Accept"));
    }

    [Fact]
    public void A_newer_version_is_offered_three_times_on_different_days_until_there_is_another()
    {
        Start(day: 12);
        Start(day: 15); // the week's holiday is announced first
        Assert.False(IsOffered("10000", day: 15, "Not Now")); // the version that runs
        // The second look on day 15 finds nothing, as there is one offer a day. Days 15, 16 and 17
        // use up the three, so 18 has none. A higher number starts afresh, on day 18 too, and
        // after "Update" day 19 stays quiet.
        Assert.Equal([true, false, true, true, false], new[] { 15, 15, 16, 17, 18 }.Select(day => IsOffered("10100", day, "Not Now")));
        Assert.Equal([true, false], new[] { 18, 19 }.Select(day => IsOffered("20000", day, "Update")));

        // Starts the program, and if the button is there answers with it, so a call that returns
        // true also uses up an offer. Only "Update" may open the store page, with the id put in
        // place of {0}.
        bool IsOffered(string newest, int day, string answer)
        {
            HeadlessGame game = Start(day: day, settings: new()
            {
                ["UpdatePromptVersionNumber"] = newest, ["AppStorePageUrl"] = "https://example.org/{0}", ["AppStoreID"] = "spider",
                ["travel_events_enabled"] = "false", // a journey would be announced first, too
            });
            if (game.FindShown(answer) is null) return false;
            game.Click(answer).Play(0.5f);
            Assert.Equal(answer == "Update" ? ["https://example.org/spider"] : [], game.Window.OpenedAddresses);
            return true;
        }
    }

    [Fact]
    public void Tips_take_turns_from_the_next_start_on()
    {
        var tips = new Dictionary<string, string> { ["Hints"] = "One{Two" };
        // The brace separates the tips. The text is read after one frame, when the first run has
        // none yet; the half second that follows lets the run take in the settings for the next
        // start. After the last tip the first one comes again.
        Assert.Equal(["", "One", "Two", "One"], Enumerable.Range(0, 4).Select(_ =>
        {
            string shown = Start(frames: 1, settings: tips).Stage.Root.Find<KDRTextHintsLoader>()!.Text;
            running!.Play(0.5f);
            return shown;
        }));
    }

    /// <summary>Ends the game that runs and starts the program anew.</summary>
    private HeadlessGame Start(string version = "1.0.0", int hour = 12, Dictionary<string, string>? settings = null, int frames = 60, int day = 14)
    {
        // The old run has to end before the new one is made, as both use the same files and static
        // managers.
        running?.Dispose();
        running = new(files: files, facts: new() { Version = version, Settings = settings ?? [] });
        // A local time, so the hour is the one on the wall in whatever zone the tests run. The
        // clock is set before the program starts.
        running.Clock.Now = new DateTimeOffset(new DateTime(2026, 3, day, hour, 0, 0, DateTimeKind.Local));
        running.StartWithConsent();
        for (int i = 0; i < frames; i++) running.RunFrame();
        return running;
    }
}
