/*
 * Drives the leaderboard popup through a whole running game, from a win and the question for a
 * name to the boards of a deal, the calendar's days and the solution shown from the popup. Helpers
 * start a game, deal a fixed winning deal and play its solution; Popup and Rows read what is on
 * the screen at that moment. Tests that need a restart or a server dispose of the current game and
 * put another in the field, so everything reads the game through that field. Because much arrives
 * later than the call that asks for it, steps play some time or wait for a condition before they
 * assert.
 */
using Game.Competition;
using Game.Daily;
using Game.Screens;
using Game.Tests.Online;
using Game.Tests.Spider;
using Game.UI;
using Server;

namespace Game.Tests.Competition;

public sealed class LeaderboardTests : IDisposable
{
    /// <summary>
    /// Some tests replace this game, and Dispose closes the one that is current at the end. A test
    /// that replaces it must dispose of the earlier one itself.
    /// </summary>
    private OnlineGame game = Start();

    private static KDRUIManager UI => KDRUIManager.instance!;

    private static KDRLeaderboardElements Popup => UI.GetShowingUI<KDRLeaderboardController>()!.currentlyDisplayedElement;

    /// <summary>
    /// One text for a row, with a star when it is highlighted: "Ada 900 *" is the player's own row
    /// with 900 on the right.
    /// </summary>
    private static string[] Rows => [.. Popup.shownEntries.Select(row => $"{row.middleLabel.Text} {row.rightLabel.Text}{(row.isHighlighted ? " *" : "")}")];

    private SpiderGameLogic Logic => game.Manager.gameLogic;

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_win_asks_for_a_name_and_stands_on_the_deals_boards_from_then_on()
    {
        WinUntilANameIsAsked();
        KDRGameWonResult won = Logic.gameWonResultBase!;
        game.Program.Play(1).Type("Ada").Press(Key.Enter);
        // The win is written some time after the name is entered. A file that cannot be read yet
        // gives null, which fails the pattern and lets the wait go on.
        game.WaitUntil(() => game.Files.Read(LocalDealService.FileName) is { } records && DealRecords.FromJson(records).Wins.Count == 1);
        game.Program.Play(1);

        UI.GetShowingUI<KDRResultsController>()!.currentlyDisplayedElement.leaderboardButton.Clicked!();
        Assert.Equal([$"Ada {won.score:N0} *"], Rows);
        Assert.False(Popup.smhtwButton.Active);
        Assert.NotNull(Popup.leaderboardToggle.GetToggleAtIndex(1)!.Find<KDRBadge>());
        // Opening the board of the fewest moves removes the badge from its toggle, and that board
        // is also the one expected after the restart below.
        game.Program.Play(1).Click("Fewest moves").Click("Close").Play(1);
        UI.OnResultsLeaderboardButtonPressed();
        Assert.Null(Popup.Find<KDRBadge>());
        // Saving is normally held back by a minimum time between saves; skipping that rule gets
        // the chosen board stored before the game is disposed.
        game.Manager.SavePreferences(ignoreMinTimeBetweenSavesRule: true);
        Assert.NoErrors(game.Errors);
        game.Dispose();

        // The new game takes over the files of the one just closed, so the win and the chosen
        // board must come from storage.
        game = Start(game);
        Deal();
        UI.inGameHeader.currentlyDisplayedElement.buttonDealType.Clicked!();
        // The same win is now listed by its moves instead of its score, which proves that the
        // chosen board was remembered.
        Assert.Equal([$"Ada {won.moves} *"], Rows);
        Assert.False(Popup.yourTime.Active || Popup.bestTime.Active);
    }

    [Theory]
    [InlineData(false, "Your best")]
    [InlineData(true, "Best")]
    public void A_place_is_praised_only_on_boards_that_others_can_enter(bool hasServer, string column)
    {
        // The server is created in both cases, but the game is told of it only when hasServer is
        // true.
        using var server = new StandInServer();
        game.Dispose();
        game = Start(server: hasServer ? server : null);

        WinUntilANameIsAsked();
        game.Program.Play(1).Press(Key.Escape).Play(1);

        KDRResultsElements results = UI.GetShowingUI<KDRResultsController>()!.currentlyDisplayedElement;
        // With a server the place is praised in the subheader ("the top"); without one the new
        // record is shown instead. Exactly one of the two is expected.
        Assert.Equal((hasServer, !hasServer), (results.leaderboardSubheaderLabel.Text.Contains("the top"), results.newRecord.Active));
        Assert.NotNull(game.Program.FindShown(column));
        Assert.True(results.leaderboardButton.Active);
    }

    [Fact]
    public void After_a_change_of_his_name_the_player_is_still_himself_on_the_boards_of_his_deal()
    {
        game.Manager.nicknameManager.SetUpdatedNickname("Ada");
        Deal();
        // The entries go straight into the deal before the popup opens, so no win has to be
        // played. The numbers are score, seconds and moves.
        Logic.currDeal!.scoreLeaderboard.entries.AddRange([new("Bo", 1000, 200, 90), new("Ada", 900, 200, 90)]);
        UI.OnHeaderLeaderboardButtonPressed();
        game.Program.Play(1).Click("Best score").Play(0.5f).Click(Popup.nicknameButton.Text).Play(1).Type("Eve").Press(Key.Enter).Play(1);
        game.WaitUntil(() => game.Manager.GetPlayerAlias().EndsWith("Eve"));
        // The alias is only required to end with what was typed, so its full text is read back
        // before it is compared with the row.
        string name = game.Manager.GetPlayerAlias();
        // The entry was made as "Ada", yet it carries the new name and the star, so the player's
        // entries must follow a change of name.
        Assert.Equal(["Bo 1,000", $"{name} 900 *"], Rows);

        game.Program.Play(1).Click("Close").Play(1);
        UI.OnHeaderLeaderboardButtonPressed();
        // Opening the popup again reads the boards afresh, which shows that the renaming was not
        // just a change to the visible row.
        Assert.Equal(["Bo 1,000", $"{name} 900 *"], Rows);
        Assert.Equal("900", Popup.personalBest.Value);
    }

    [Fact]
    public void Ten_places_are_shown_and_the_first_of_the_players_names_is_marked()
    {
        Deal();
        // Twelve entries, two more than are shown. A "." stands for the player while he has no
        // name, and an empty name for some other guest.
        string[] names = ["<b>Bo", "", ".", ".", .. Enumerable.Repeat("Cy", 8)];
        Logic.currDeal!.scoreLeaderboard.entries.AddRange(names.Select((name, i) => new KDRWinDealLeaderboardEntry(name, 1100 - i, 200 - i, 90)));
        UI.OnHeaderLeaderboardButtonPressed();
        // The second press must not stack another popup: a single Escape at the end has to leave
        // no view displayed.
        UI.OnHeaderLeaderboardButtonPressed();
        Assert.Equal(10, Rows.Length);
        Assert.Equal(["<b>Bo 1,100", "Guest 1,099", "Guest 1,098 *", "Guest 1,097"], Rows[..4]);
        // The best time comes from the twelfth entry, which is not among the rows: 200 - 11 = 189
        // seconds, or 3:09. It is therefore taken over the whole board, while 1,098 is the score
        // of the first "." entry.
        Assert.Equal(("1,098", "3:09", "Best time"), (Popup.personalBest.Value, Popup.bestTime.Value, Popup.bestTime.Caption));

        game.Program.Play(1).Click("Nickname").Play(1).Type("Ada").Press(Key.Enter);
        game.WaitUntil(game.Manager.PlayerHasValidAlias);
        Assert.Equal("Ada 1,098 *", Rows[2]);
        game.Program.Play(1).Resize(700, 900).Play(1).Click("First try");
        // The entries were added to the score board alone, so this board is empty and shows its
        // text instead of rows.
        Assert.Empty(Rows);
        Assert.NotNull(game.Program.FindShown("No games are listed here."));
        game.Program.Press(Key.Escape).Play(1);
        Assert.False(UI.IsViewDisplayed());
        Assert.NoErrors(game.Errors);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_solution_is_shown_unless_the_rules_were_changed(bool isChanged)
    {
        Deal();
        Logic.unrestrictedDealWasChangedThisDeal = isChanged;
        UI.OnHeaderLeaderboardButtonPressed();
        game.Program.Play(1).Click("Show Me How to Win").Play(1);
        // With changed rules a message box comes up in place of the replay, so exactly one of the
        // two is true in both cases.
        Assert.Equal((!isChanged, isChanged), (Logic.IsGameBeingReplayed(), UI.IsShowingUI<KDRMessageBoxController>()));
    }

    [Fact]
    public void A_solution_that_would_end_the_game_in_play_waits_for_an_answer()
    {
        Deal();
        // One move is enough to make this a game in play, which the solution would end; hence the
        // question that an untouched deal does not get.
        Logic.Make(SpiderMove.Deal);
        UI.OnHeaderLeaderboardButtonPressed();
        game.Program.Play(1).Click("Show Me How to Win").Play(1).Press(Key.Escape).Play(1);
        // Escape closes the question but leaves the popup open, so the same button can be clicked
        // again. The game still has its one move.
        Assert.Equal((1, false), (Logic.playerLogicState.movesMade, Logic.IsGameBeingReplayed()));
        game.Program.Click("Show Me How to Win").Play(1).Click("Show Me").Play(1);
        Assert.True(Logic.IsGameBeingReplayed());
    }

    [Fact]
    public void From_the_calendar_the_days_are_stepped_through_and_the_one_in_play_is_solved()
    {
        DateTime today = KDRDateTime.Today;
        Logic.DealDailyChallenge(today);
        // The daily deal arrives later than the call, so currDeal is null for a while.
        game.WaitUntil(() => Logic.currDeal is not null);
        game.Program.Play(3);
        UI.inGameHeader.currentlyDisplayedElement.buttonDealType.Clicked!();
        game.Program.Play(1);
        UI.dailyChallengesMenu!.currentlyDisplayedElement.details.leaderboardButton.Clicked!();
        KDRLeaderboardController popup = UI.GetShowingUI<KDRLeaderboardController>()!;
        game.Program.Play(1);
        // Kept for comparison after seven steps: the arrow must stay under the mouse although the
        // contents of the popup change.
        var arrowBox = Popup.nextLeaderboardButton.ScreenBox;
        Assert.NotNull(game.Program.FindShown("You haven't solved this deal yet."));
        // Just the seventh day ahead gets a crown. There the popup says that no games are listed,
        // while today, still unsolved, says so.
        KDRDailyChallengesCrownRestore.RestoreCrownsBetweenDates(KDRDailyChallengesManager.instance!.archives, today.AddDays(7), today.AddDays(7));

        for (int day = 1; day <= 7; day++) Step(popup.ShowNextLeaderboard, day);
        game.Program.Play(1);
        Assert.NotNull(game.Program.FindShown("No games are listed here."));
        Assert.Equal(arrowBox, Popup.nextLeaderboardButton.ScreenBox);
        Assert.Equal((false, true), (Popup.smhtwButton.Active, Popup.nextLeaderboardButton.showDisabled));
        // Seven days ahead is the last that can be reached. The arrow already looks disabled, but
        // a further step still answers with a message and keeps the day.
        popup.ShowNextLeaderboard();
        Assert.NotNull(game.Program.Play(1).FindShown("This challenge hasn't started yet."));
        game.Program.Click("OK").Play(1);
        // From day 7 the seven steps back run from 6 to 0, which is today, the deal on the table;
        // its solution can start at once.
        for (int day = 6; day >= 0; day--) Step(popup.ShowPreviousLeaderboard, day);
        game.Program.Play(1).Click("Show Me How to Win").Play(2);
        Assert.True(Logic.IsGameBeingReplayed());
        Assert.False(UI.IsViewDisplayed());
        Assert.NoErrors(game.Errors);

        void Step(Action step, int daysAhead)
        {
            // A step asks for the deal of another day, which comes later. Without the wait, the
            // next step could start from the old day.
            step();
            game.WaitUntil(() => popup.currentDeal!.date == today.AddDays(daysAhead));
        }
    }

    [Fact]
    public void A_day_that_does_not_come_shows_no_numbers_of_another()
    {
        using var server = new StandInServer();
        game.Dispose();
        game = Start(server: server);
        Logic.DealDailyChallenge(KDRDateTime.Today);
        game.WaitUntil(() => Logic.currDeal is not null);
        Logic.currDeal!.scoreLeaderboard.entries.Add(new(".", 900, 200, 90));
        game.Program.Play(3);
        UI.inGameHeader.currentlyDisplayedElement.buttonDealType.Clicked!();
        game.Program.Play(1);
        UI.dailyChallengesMenu!.currentlyDisplayedElement.details.leaderboardButton.Clicked!();
        game.Program.Play(1).Click("Best score").Play(0.5f);
        // The entry of 200 seconds is shown as 3:20. These values must be there first, or their
        // disappearance below would prove nothing.
        Assert.Equal(("900", "3:20"), (Popup.personalBest.Value, Popup.bestTime.Value));

        // The fault begins after today's deal has loaded, so it hits the step to the previous day.
        server.Fault = Fault.Status500;
        UI.GetShowingUI<KDRLeaderboardController>()!.ShowPreviousLeaderboard();
        game.WaitUntil(UI.IsShowingUI<KDRMessageBoxController>);
        // The popup has moved on from today without getting a deal, so it shows dashes rather than
        // today's numbers.
        Assert.Equal(("-", "-:--"), (Popup.personalBest.Value, Popup.bestTime.Value));
    }

    [Fact]
    public void A_random_deal_has_no_boards()
    {
        Deal();
        // A deal with boards comes first, so the random one has to take the button away and not
        // merely start without it.
        Logic.DealNewRandomGameWithSeed(8);
        game.Program.Play(3);
        UI.OnHeaderLeaderboardButtonPressed();
        Assert.False(UI.IsViewDisplayed() || UI.inGameHeader.currentlyDisplayedElement.buttonDealType.Active);
    }

    /// <summary>The name is asked for only once.</summary>
    [Theory]
    [InlineData(0.3f)]
    [InlineData(2)]
    public void Whoever_ends_the_show_with_two_Escapes_while_the_program_is_held_up_is_still_asked_for_a_name(float secondsToDrawNext)
    {
        Deal();
        AlmostWonGame.Lay(Logic);
        AlmostWonGame.Win(Logic);
        Assert.True(game.Program.PlayUntil(Logic.IsDoingWinningSequence, seconds: 10));
        game.Program.Play(4);
        // Both presses are sent before another frame runs, so they arrive together in the long
        // frame that follows. The second Escape must not close the question for a name unseen.
        foreach (InputKind kind in (InputKind[])[InputKind.KeyDown, InputKind.KeyUp, InputKind.KeyDown, InputKind.KeyUp])
            game.Program.Window.Send(new(kind) { Key = Key.Escape });
        game.Program.RunFrame(2).RunFrame(secondsToDrawNext).Play(1);
        Assert.True(UI.IsShowingUI<KDRNicknameDialog>());
    }

    private static OnlineGame Start(OnlineGame? before = null, StandInServer? server = null)
    {
        var started = new OnlineGame(server?.Settings.Where(setting => setting.Key.Contains("Deal")).ToDictionary(), before?.Files,
            prepare: _ => SpiderGameManager.AsGM!.WithoutGoals(), usesDealServer: server is not null);
        started.Manager.KnowTheGame();
        started.Manager.gameSettings.isAudioEnabled = false;
        return started;
    }

    private void Deal()
    {
        // Turns the callback of DealWinningGame into a result and fails here if no deal came,
        // before later steps trip over a missing currDeal.
        Assert.True(game.Await<bool>(answer => Logic.DealWinningGame(5, answer)));
        game.Program.Play(3);
    }

    private void WinUntilANameIsAsked()
    {
        Deal();
        foreach (KDRMoveData move in Logic.currDeal!.GetSolutionMoves()!)
        {
            Logic.HandleMoveMade(move);
            // Eight frames of 0.2 seconds give a move 1.6 seconds to finish before the next one is
            // made.
            for (int frame = 0; frame < 8; frame++) game.Program.RunFrame(0.2f);
        }
        // Waits at most 500 frames, or 100 seconds of play. If the dialog does not come, the loop
        // ends silently and the caller's next steps fail.
        for (int frame = 0; frame < 500 && !UI.IsShowingUI<KDRNicknameDialog>(); frame++) game.Program.RunFrame(0.2f);
    }
}
