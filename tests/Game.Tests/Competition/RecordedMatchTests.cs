using Game.Competition;
using Game.Tests.Spider;
using Game.UI;
using Server;

namespace Game.Tests.Competition;

public sealed class RecordedMatchTests : IDisposable
{
    /// <summary>
    /// Outlives a restart of the program, so settings changed on it take effect at the next Start.
    /// </summary>
    private readonly StandInServer server = new();
    private HeadlessGame program;
    private MatchGame game;

    public RecordedMatchTests() => (program, game) = Start();

    private static KDRUIManager UI => KDRUIManager.instance!;

    private static KDRMultiplayerManager Source => KDRMultiplayerManager.instance!;

    private MatchService Service => server.Find<MatchService>();

    /// <summary>
    /// Null until Request has brought a match, and null again once an ordinary game is dealt.
    /// </summary>
    private MatchReplayer Match => game.Match!;

    public void Dispose()
    {
        // The program goes first, while the server it talks to is still there.
        program.Dispose();
        server.Dispose();
    }

    [Fact]
    public void Who_lets_the_time_run_out_loses_and_gets_the_next_opponent()
    {
        Request();
        // Four steps of 1.2 seconds make 4.8, when the cards are still locked. Two seconds later
        // they are free, which is why other tests wait 7 seconds after Request.
        foreach (string shown in new[] { "3", "2", "1", "Go" })
        {
            Assert.Equal(shown, UI.GetShowingUI<KDRCountdownView>()!.countdownLabel.Text);
            Wait(1.2f);
        }
        Assert.False(game.CanCardsBeTouchedRightNow());
        Wait(2);
        Assert.True(game.CanCardsBeTouchedRightNow());
        Assert.Equal(Match.ghostMatch.deckString, game.currDeal!.GetEncodedDealOrder());
        KDRMultiplayerBarElements bar = Match.multiplayerBar!.currentlyDisplayedElement;
        Assert.Equal(("Ada", "Osk"), (bar.leftPlayerBar.nameLabelEditor.Text, bar.rightPlayerBar.nameLabelEditor.Text));

        // One second more than the match lasts, so the time has surely run out.
        Wait(21);
        Assert.Equal((0, KDRMultiplayerPlayerState.PlayerLosing), (Match.GetTimeLeft(), Match.ghostMatch.matchResult));
        // The bar of the player in the lead stands higher than the other.
        Assert.True(bar.rightPlayerBar.AnchoredPosition.Y > bar.leftPlayerBar.AnchoredPosition.Y);
        program.Click("Play Again");
        Assert.Equal(("Tamsin", "0"), (bar.rightPlayerBar.nameLabelEditor.Text, bar.rightPlayerBar.scoreLabel.Text));
        Wait(7);
        game.PerformMiniDeal();
        Wait(1);
        game.DealNewRandomGame();
        // Dealing an ordinary game leaves the second match. Though two matches were begun, the
        // statistics count one loss, and neither match is reported to the server.
        Assert.Equal((null, 1), (game.Match, game.stats.numGamesEverLost));
        Assert.Equal(UI.toolBar.GetHeight(), UI.GetBottomBarHeight());
        Assert.Empty(Service.Reports);
        Assert.NoErrors(program.Log.Errors);
    }

    [Fact]
    public void The_bar_goes_down_with_the_toolbar_and_keeps_its_place_and_names_over_a_resize()
    {
        Request();
        Wait(7);
        KDRMultiplayerBarElements bar = Match.multiplayerBar!.currentlyDisplayedElement;
        UI.ToggleToolbar();
        Wait(1);
        // Zero is the place above the toolbar; with the toolbar hidden the bar sinks by exactly
        // its height.
        Assert.Equal(-TableEdges.ButtonBarHeight(false), bar.AnchoredPosition.Y);

        program.Resize(700, 900);
        Wait(1);
        // The window is now taller than wide, so the other toolbar height applies. The opponent's
        // name must survive the new layout.
        Assert.Equal((-TableEdges.ButtonBarHeight(true), "Osk"), (bar.AnchoredPosition.Y, bar.rightPlayerBar.nameLabelEditor.Text));

        UI.ToggleToolbar();
        Wait(1);
        Assert.Equal(0, bar.AnchoredPosition.Y);
        Assert.NoErrors(program.Log.Errors);
    }

    [Fact]
    public void Names_that_are_given_as_labels_take_the_place_of_the_pictures()
    {
        Request();
        Wait(7);
        KDRMultiplayerPlayerBar opponent = Match.multiplayerBar!.currentlyDisplayedElement.rightPlayerBar;
        // The label already holds the name, but it stays inactive as long as a picture shows it.
        Assert.False(opponent.nameLabelEditor.Active);

        Match.multiplayerBar.UpdatePlayerNameLabels("Ada", "Bea");

        Assert.Equal(("Bea", true), (opponent.nameLabelEditor.Text, opponent.nameLabelEditor.Active));
        // Nothing beside the label may remain active, or picture and text would lie on top of each
        // other.
        Assert.DoesNotContain(opponent.nameLabelEditor.Parent!.Children, child => child != opponent.nameLabelEditor && child.Active);
    }

    [Fact]
    public void Who_clears_the_table_wins_and_his_game_is_reported()
    {
        Request();
        Wait(7);
        ClearTheTable();
        Assert.Equal((KDRMultiplayerPlayerState.PlayerWinning, 1480), (Match.ghostMatch.matchResult, Match.GetPlayersScore()));
        Assert.True(Match.IsShowPlaying);
        // The hint has to keep clear of the match bar below it.
        Assert.True(program.FindShown("Click to skip")!.ScreenBox.Y >= Match.multiplayerBar!.currentlyDisplayedElement.leftPlayerBar.ScreenBox.Top);
        program.Click(640, 400).Play(2);
        Assert.NotNull(program.FindShown("You won"));
        program.WaitUntil(() => !Service.Reports.IsEmpty);
        // The reported moves are compared with those the game yields for the match just played, so
        // the report must describe this game and not the opponent's.
        Assert.Equal(("Ada", 1001, KDRMiniMoveData.ConvertListToJson(game.GetGhostMatchFromCurrentGame()!.opponentMiniMoves!)), Service.Reports.Single());
        program.Click("Menu").Play(1);
        Assert.Null(Source.multiplayerMatches);
        Assert.NoErrors(program.Log.Errors);
    }

    [Fact]
    public void The_dance_after_a_match_begins_again_in_a_larger_window()
    {
        Request();
        Wait(7);
        ClearTheTable();
        KDRIWinningSequence? dance = Match.endGameSequences.currWinningSequence;
        program.Resize(1400, 900);
        Assert.IsType(dance!.GetType(), Match.endGameSequences.currWinningSequence);
        // The dance is laid out anew for the larger window: the same kind of sequence, but another
        // object.
        Assert.NotSame(dance, Match.endGameSequences.currWinningSequence);
    }

    [Fact]
    public void The_opponent_keeps_his_pace_through_long_frames_and_a_pause()
    {
        // Four moves with a time scale of 1.5. The gaps between the recorded times are 0, 0.05, 3
        // and 10 seconds; scaled they are 0, 0.075, 4.5 and 15, and the first two are raised to
        // the shortest wait of 0.1.
        Service.Tamper = match => (match.timeScale, match.opponentMiniMoves) =
            (1.5f, [.. new[] { "0.00", "0.05", "3.05", "13.05" }.Select(time => new KDRMiniMoveData(0, 0, 1, -1, 'f', time))]);
        Request();
        Assert.Equal([0.1f, 0.1f, 4.5f], Enumerable.Range(0, 3).Select(i => MathF.Round(Match.GetWaitTimeForMove(Match.ghostMatch, i), 3)));
        while (!Match.IsPlayingMatch) program.RunFrame();
        // The waits add up to 4.7 for the third move. At 4.6 only two moves have been made, and at
        // 4.75 the third has too, although a single long update covered the way.
        Match.DoUpdate(new(4.6f - Match.matchTime, 0));
        Assert.Equal(2, Match.currentOpponentMoveIndex);
        Match.DoUpdate(new(0.15f, 0));
        Assert.Equal(3, Match.currentOpponentMoveIndex);

        game.OnPause();
        // A minute passes during the pause and the match does not stand still: its time ends at
        // 20, and the fourth move, due at 19.7, still counts in the score of 40.
        program.RunFrame(60);
        game.OnResume();
        Assert.Equal((20, 40, true), (Match.matchTime, Match.GetOpponentsScore(), Match.HasMatchEnded()));
    }

    [Theory]
    [InlineData("no moves")]
    [InlineData("a missing move")]
    [InlineData("a wrong card")]
    [InlineData("a wrong stack")]
    [InlineData("fewer cards than none")]
    [InlineData("no pace")]
    [InlineData("a failure")]
    public void A_bad_reply_ends_in_the_network_message(string fault)
    {
        // Spoils one thing in an otherwise good reply. Whatever it is, no match may begin, the
        // player gets a message, and exactly one error is logged.
        Service.Tamper = match =>
        {
            if (fault == "no moves") match.opponentMiniMoves = null;
            if (fault == "a missing move") match.opponentMiniMoves![3] = null!;
            // Two characters are exchanged for two others, so the length of the deck stays right
            // and only the card is unknown.
            if (fault == "a wrong card") match.deckString = "??" + match.deckString[2..];
            if (fault == "a wrong stack") match.opponentMiniMoves![3] = match.opponentMiniMoves[3] with { o = 99 };
            if (fault == "fewer cards than none") match.opponentMiniMoves![3] = match.opponentMiniMoves[3] with { c = -1 };
            if (fault == "no pace") match.timeScale = -1;
            if (fault == "a failure") throw new InvalidOperationException();
        };
        Request();
        Assert.Null(game.Match);
        Assert.IsType<KDRMessageBoxController>(UI.GetTopmostUI());
        Assert.Contains("Error when parsing multiplayer match", Assert.Single(program.Log.Errors));
    }

    [Fact]
    public void Giving_up_on_a_name_ends_the_prerequisites_also_after_a_retry()
    {
        // A single dot is refused, and the retry asks again. The prerequisites must stay open
        // during that second question and end only with Cancel.
        program.Click("Play Against Others").Play(1).Type(".").Click("OK").Play(1).Click("Try Again").Play(1);
        Assert.True(Source.handlingMultiplayerPrerequisites);
        program.Click("Cancel");
        Assert.False(Source.handlingMultiplayerPrerequisites);
    }

    [Fact]
    public void A_second_request_takes_over_the_reply_which_is_kept_for_the_next_start()
    {
        Request();
        List<string> callers = [];
        // Both requests are made before a frame runs. The later caller replaces the earlier, so
        // the reply reaches one of them only.
        Source.RequestMultiplayerMatch(_ => callers.Add("first"));
        Source.RequestMultiplayerMatch(_ => callers.Add("second"));
        program.WaitUntil(() => callers.Count > 0);
        Assert.Equal(["second"], callers);
        Assert.False(UI.loadingIndicator.LoadingFrameRateBlocker());

        var save = new KDRDictionaryStorage();
        // A match that has not been started goes through the storage and comes back as the
        // unfinished one, with the same moves.
        Source.SaveMyData(save);
        Source.LoadMyData(save);
        Assert.Equal(Source.multiplayerMatches!.PeekMatch()!.opponentMiniMoves, Source.unfinishedMPMatch!.PeekMatch()!.opponentMiniMoves);
    }

    [Fact]
    public void An_advert_comes_before_a_match_but_not_straight_after_the_question_for_a_name()
    {
        RestartWithAdverts();
        Request();
        Assert.True(UI.IsShowingUI<KDRCountdownView>());

        // Countdown and match take about 27 seconds together, so the match is over by then and
        // "Play Again" can be clicked.
        Wait(30);
        program.Click("Play Again").Play(1);
        Assert.False(UI.IsShowingUI<KDRCountdownView>());
        program.Click("Close Ad");
        Wait(7);

        Assert.True(game.CanCardsBeTouchedRightNow());
        // One advert in two matches: the first match followed the question for a name and had
        // none.
        Assert.Equal(1, KDRAdManager.instance!.adsShownInSession);
    }

    [Fact]
    public void A_match_for_which_another_is_left_waits_for_the_end_of_the_advert_between_them()
    {
        RestartWithAdverts();
        Request();
        Wait(7);

        program.Click("Play").Play(1).Click("Play Against Others");
        program.WaitUntil(() => game.Match is not null);
        Wait(10);
        // After 10 seconds behind the advert the full time is still left: neither countdown nor
        // match clock has begun.
        Assert.Equal((false, Match.GetMultiplayerMatchDuration()), (UI.IsShowingUI<KDRCountdownView>(), Match.GetTimeLeft()));

        program.Click("Close Ad").Play(1);
        Assert.True(UI.IsShowingUI<KDRCountdownView>());
        Wait(6);
        Assert.True(game.CanCardsBeTouchedRightNow());
        Assert.Equal(1, KDRAdManager.instance!.adsShownInSession);
    }

    [Fact]
    public void The_banner_leaves_before_the_cards_dance()
    {
        RestartWithAdverts();
        Request();
        Wait(7);
        Assert.NotNull(program.FindShown("Banner strip"));

        ClearTheTable();

        Assert.True(Match.IsShowPlaying);
        Assert.Null(program.FindShown("Banner strip"));
    }

    private void RestartWithAdverts()
    {
        // The old program has to end before the settings change, because the new values are meant
        // for the program that Start creates. Zero seconds between adverts keeps the interval from
        // holding one back.
        program.Dispose();
        (server.Settings["AdvertisingEnabled"], server.Settings["AdStandInSecondsBetweenAds"]) = ("true", "0");
        (program, game) = Start();
    }

    private void ClearTheTable()
    {
        // Repeats the recorded moves that end on a tableau stack, without those from a stack to
        // itself. Moves to other kinds of stack are left out, and the game still ends as won.
        foreach (KDRMoveData move in Match.ghostMatch.opponentMoves!.Where(move => move.toStack is SpiderTableauCardStack && move.fromStackIdx != move.toStackIdx))
        {
            // A deal from the stock is recorded as one move for each tableau stack, but
            // PerformMiniDeal serves them all at once. Only the move to stack 0 therefore triggers
            // it, and the others are passed over.
            if (move.fromStack != game.stock) game.HandleMoveMade(new(move.fromStackIdx, move.toStackIdx, move.numCards, game.gameplayTime));
            else if (move.toStackIdx == 0) game.PerformMiniDeal();
            // No frame runs between the moves, so the cards are put in their places here.
            game.playfield.PositionAllCards();
        }
        Wait(3);
    }

    private (HeadlessGame, MatchGame) Start()
    {
        // New files at each start mean that no name is known yet, which is what Request relies on.
        var started = new HeadlessGame(files: PlayedGame.NewFiles(), facts: new() { Settings = server.Settings, HasNetwork = () => true });
        var logic = new MatchGame { MatchSeconds = 20 };
        SpiderGameManager manager = MatchGame.Build(started.Stage, logic).WithoutGoals();
        started.Play(1);
        manager.gameSettings.isAudioEnabled = false;
        return (started, logic);
    }

    private void Request()
    {
        program.Click("Play Against Others").Play(1).Type("Ada").Press(Key.Enter);
        // A spoilt reply brings a message box instead of a match, so either of them ends the wait.
        program.WaitUntil(() => game.Match is not null || UI.IsShowingUI<KDRMessageBoxController>());
    }

    private void Wait(float seconds)
    {
        // Time passes in frames of 0.05 seconds, so a wait of 7 seconds takes 140 frames and does
        // not depend on the real clock.
        for (int frame = 0; frame < seconds * 20; frame++) program.RunFrame(0.05f);
    }
}
