/*
 * Tests what the player sees of the leagues: the hub with its show of points and climbing lines,
 * promotion, the change between league and relaxed games, the avatar selectors and the views for
 * results. The constructor accepts the invitation, so a test begins inside a league game. Most
 * drive the interface by button texts and let time pass with Play, because the shows run over many
 * frames. Exact durations therefore matter: they decide whether an assertion meets a show in
 * progress or its end.
 */
using Game.Competition;
using Game.Screens;
using Game.UI;
using static Game.Tests.Competition.LeagueSeason;

namespace Game.Tests.Competition;

public sealed class LeagueScreenTests : IDisposable
{
    private readonly LeagueSeason season = new();

    public LeagueScreenTests() => season.Click("Play Now");

    private HeadlessGame Program => season.Program;

    /// <summary>
    /// The y axis points up, so the largest Bottom is the topmost line. The result runs from 1 to
    /// 10 once the lines stand in the order of their ranks, and differs while they climb.
    /// </summary>
    private static IEnumerable<int> RanksFromTop =>
        Hub.leaderboard.bots.Append(Hub.leaderboard.player).OrderByDescending(line => line.Bottom).Select(line => line.tierRank);

    public void Dispose() => season.Dispose();

    [Fact]
    public void After_a_game_the_points_are_counted_and_the_players_line_climbs()
    {
        season.PlayMoves(LeagueGame.MovesInGame);
        int points = Player.currentPoints;
        // Makes sure that there is something to show: without points and a better rank, the
        // assertions on the climb would be empty.
        Assert.True(points > 0 && Player.currentRankInTier < 10, Standings());
        Program.Click("Standings").Play(1.6f).Press(Key.Escape);
        // The standings already hold the result, but the show starts from the old picture: 0
        // points, and the player's line at the bottom although it carries its new rank.
        Assert.Equal(("0", Player.currentRankInTier), (Hub.leaderboard.player.pointsNumberLabel.Text, RanksFromTop.Last()));
        Assert.True(Hub.IsShowRunning && Leagues.uiManager.leaguesPointsTallyBadge!.isTransitioning);
        Program.Play(0.45f);
        // Caught in the middle of the count, between 0 and the final points. A change to the pace
        // of the show changes this number.
        Assert.Equal("2", Hub.leaderboard.player.pointsNumberLabel.Text);

        Program.Play(8);
        Assert.Equal(Enumerable.Range(1, 10), RanksFromTop);
        Assert.Equal($"{points}", Hub.leaderboard.player.pointsNumberLabel.Text);
        // The first help waits until the show is over, and has to be closed before the hub can be
        // used.
        Assert.IsType<KDRFTUEHelpController>(Interface.GetTopmostUI());
        Program.Press(Key.Escape).Play(1);
        Hub.nextGame.buttonPlay.Clicked!();
        Assert.True(Leagues.IsLeaguesGameActive());
        Assert.NoErrors(Program.Log.Errors);
    }

    [Theory]
    [InlineData("waits")]
    [InlineData("resizes")]
    [InlineData("restarts")]
    public void A_promotion_is_shown_whatever_the_player_does(string impatience)
    {
        // One point short of the 12 for promotion, so the points gained in this game are enough.
        Player.SetPoints(11);
        season.PlayMoves(LeagueGame.MovesInGame);
        season.Click("Standings");
        if (impatience == "resizes") Program.Resize(700, 900);
        if (impatience == "restarts") season.Restart();
        // After a restart the hub is not open by itself; the promotion still has to be shown when
        // it is opened.
        if (impatience == "restarts") Leagues.uiManager.ShowLeaguesHubUI();
        Program.Play(10);
        season.Click("Great").Program.Play(3);

        Assert.Equal((1, false), (Leagues.GetCurrentLeagueTierId(), Hub.IsShowRunning));
        // Whether the first help is on top here depends on the case, so it is closed only if
        // present.
        if (Interface.GetTopmostUI() is KDRFTUEHelpController) Program.Press(Key.Escape).Play(1);
        Assert.NotNull(Program.FindShown("Silver League"));
        Assert.Equal(Enumerable.Range(1, 10), RanksFromTop);
        Assert.NoErrors(Program.Log.Errors);
    }

    [Fact]
    public void A_relaxed_game_puts_the_leagues_aside_over_a_restart()
    {
        season.PlayMoves(3);
        Logic.PerformMiniDeal();
        Program.Play(2);
        // Identifies the layout of the league game, to be compared once it has been put aside,
        // carried over a restart and resumed.
        ulong table = SpiderBoard.Read(Logic.tableaus, Logic.stock).Fingerprint;
        // The button in the place of Undo reads "League" during a league game; in the relaxed game
        // below it undoes moves.
        Assert.Equal("League", Interface.toolBar.GetToolbarButton(KDRToolbarButtons.Undo)!.Text);
        season.Click("Play").Click("Relaxed Game").PlayMoves(1);
        // Setting the league game aside does not count as a loss.
        Assert.Equal(0, Logic.stats.numGamesEverLost);
        season.Click("Undo");
        Assert.Equal(1, Logic.totalUndosUsed);

        season.Restart();
        // "Give Up" here refers to the relaxed game; the league game waits in the hub behind
        // "Resume".
        season.Click("Play").Click("League Game").Click("Give Up").Program.Press(Key.Escape).Play(1);
        season.Click("Resume");
        // Three moves and the deal from the stock make four, so nothing of the relaxed game has
        // leaked into the count.
        Assert.Equal((table, 4), (SpiderBoard.Read(Logic.tableaus, Logic.stock).Fingerprint, Logic.logicState.movesMade));
        Assert.False(Leagues.HasSuspendedLeaguesGameSaved());
        Assert.NoErrors(Program.Log.Errors);
    }

    [Fact]
    public void Who_forfeits_is_asked_first_and_is_last()
    {
        Player.SetPoints(5);
        season.PlayMoves(1);
        season.Click("Play").Click("League Game").Click("Cancel");
        Assert.True(Leagues.IsLeaguesGameActive());
        season.Click("Play").Click("League Game").Click("Give Up");
        // A forfeit counts as last place: 5 - 2 = 3. The earlier Cancel must have cost nothing.
        Assert.Equal((3, false), (Player.currentPoints, Leagues.IsLeaguesGameActive()));
        Assert.Equal("3", Hub.leaderboard.player.pointsNumberLabel.Text);
    }

    [Fact]
    public void The_avatar_is_turned_by_clicks_on_the_sides_and_kept()
    {
        Program.Play(3);
        season.Click("League").Program.Press(Key.Escape).Play(1);
        season.Click("Edit");
        Rect carousel = Interface.GetShowingUI<KDRAvatarSelectorControllerV2>()!.currentlyDisplayedElement.carousel.ScreenBox;
        // Three clicks on the left and one on the right turn the avatars back by two, and the one
        // in the middle turns nothing. From 0 that wraps round to Length - 2. ScreenBox counts y
        // from the bottom but Click from the top, hence the subtraction.
        foreach (float place in new[] { 0.2f, 0.2f, 0.5f, 0.2f, 0.85f }) Program.Click(carousel.X + place * carousel.Width, Program.Window.Size.Y - carousel.Centre.Y);
        season.Click("Done").Restart();
        Assert.Equal(SampleAvatars.Create().Length - 2, ZRKGameManager.zrkInstance!.GetSubManager<ZRKIAvatarManager>()!.GetUsersCurrAvatarId());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_jump_of_the_avatars_ticks_only_when_it_is_asked_to(bool playTick)
    {
        KDRAvatarSelectorElementsV2 selector = ZRKGameManager.zrkInstance!.GetSubManager<ZRKIAvatarManager>()!.ShowAvatarSelectorView().currentlyDisplayedElement;
        Program.Play(1);

        selector.JumpToDataIndex(2, seconds: 0.5f, playTick);
        Program.Play(0.5f);

        // The clip being loaded serves as the sign that the tick was played, so no sound has to be
        // heard.
        Assert.Equal(playTick, KDRAudioManager.instance!.coreAudioHooks.carouselScrollTick.IsClipLoaded());
    }

    [Theory]
    [InlineData(true, true, true)]
    [InlineData(true, false, false)]
    [InlineData(false, true, false)]
    public void The_selector_can_show_the_name_without_its_button_or_neither(bool showsName, bool isEditable, bool showsButton)
    {
        KDRAvatarSelectorControllerV2 selector = ZRKGameManager.zrkInstance!.GetSubManager<ZRKIAvatarManager>()!.ShowAvatarSelectorView();
        selector.SetEditNameText("Ada");
        // Hiding the name hides its button too, even if editing is still allowed; forbidding
        // editing takes away the button alone.
        selector.SetEditNameVisible(showsName);
        if (!isEditable) selector.DisablePlayerNameEditBox();

        Program.Play(1);

        Assert.Equal((showsName, showsButton), (Program.FindShown("Ada") is not null, Program.FindShown("Nickname") is not null));
    }

    [Fact]
    public void Escape_leaves_the_selector_without_a_choice()
    {
        ZRKIAvatarManager avatars = ZRKGameManager.zrkInstance!.GetSubManager<ZRKIAvatarManager>()!;
        KDRAvatarSelectorElementsV2 selector = avatars.ShowAvatarSelectorView().currentlyDisplayedElement;
        Program.Play(1);
        // Turns the carousel without confirming, so the stored avatar must still be 0 after
        // Escape.
        selector.OnMoveArrowTapped(1);

        Program.Press(Key.Escape).Play(1);

        Assert.Equal((false, 0), (Interface.IsViewDisplayed(), avatars.GetUsersCurrAvatarId()));
    }

    [Fact]
    public void The_cards_of_a_finished_game_follow_a_resize()
    {
        season.PlayMoves(LeagueGame.MovesInGame);

        Program.Resize(700, 900);
        Program.Play(1);

        // Cards are placed separately from their columns, so a resize after the game has to move
        // them along; a difference of one unit is tolerated.
        Assert.All(Logic.tableaus, column => Assert.All(column.cards, card => Assert.Equal(column.LocalPosition.X, card.LocalPosition.X, tolerance: 1f)));
    }

    [Fact]
    public void The_plain_selector_opens_on_the_last_choice_until_the_player_goes_back()
    {
        Assert.Equal(2, Choose("Done", turnTo: 2));
        Assert.Equal(2, Choose("Done"));
        // Back reports no choice and also forgets the last one, so the next selector opens on 0
        // again.
        Assert.Equal(-1, Choose("Back"));
        Assert.Equal(0, Choose("Done"));

        int Choose(string button, int? turnTo = null)
        {
            // Stays -1 if the callback is not run, which is how Back is recognised.
            int chosen = -1;
            KDRAvatarSelectorController selector = Interface.InstantiateMultiLayoutUI(() => new KDRAvatarSelectorController());
            selector.LoadWithAvatarDefinitions(SampleAvatars.Create());
            selector.SetOnDoneButtonPressed(id => chosen = id);
            Interface.ShowView(selector);
            Program.Play(1);
            // The button is clicked without playing the five seconds of the jump, so Done must
            // take the avatar aimed at.
            if (turnTo is { } index) selector.currentlyDisplayedElement.carousel.JumpToDataIndex(index, seconds: 5);
            Program.Click(button);
            Interface.DismissViewImmediately(selector);
            return chosen;
        }
    }

    [Fact]
    public void Done_takes_the_avatar_that_is_still_on_its_way_to_the_middle()
    {
        ZRKIAvatarManager avatars = ZRKGameManager.zrkInstance!.GetSubManager<ZRKIAvatarManager>()!;
        KDRAvatarSelectorElementsV2 selector = avatars.ShowAvatarSelectorView().currentlyDisplayedElement;
        Program.Play(1);

        selector.OnMoveArrowTapped(1);
        selector.OnMoveArrowTapped(1);
        // One frame is far too short for the two turns to finish, so the carousel is still moving
        // when Done is pressed.
        Program.RunFrame();
        selector.doneButton.Clicked!();

        Assert.Equal(2, avatars.GetUsersCurrAvatarId());
    }

    [Fact]
    public void The_first_help_follows_a_show_that_a_resize_has_cut_short()
    {
        season.PlayMoves(LeagueGame.MovesInGame);
        // The resize comes right after the hub opens, so the show is cut short and cannot bring up
        // the help at its normal end.
        season.Click("Standings").Program.Resize(700, 900);
        Program.Play(1);

        Assert.False(Hub.IsShowRunning);
        Assert.IsType<KDRFTUEHelpController>(Interface.GetTopmostUI());
    }

    [Fact]
    public void The_footer_for_two_sides_puts_the_player_before_his_opponents()
    {
        ZRKLeaguesHub1v1NextGameView footer = Interface.uiRoot.Add(new ZRKLeaguesHub1v1NextGameView());
        List<ZRKLeaguesHubAvatarView> pictures = [];

        footer.Populate();

        // Pictures are collected in the order of the view's tree, so the comparison checks the
        // order as well as the art.
        footer.FindAll(pictures);
        Assert.Equal(
            [SampleAvatars.Create()[0].Art, .. Leagues.activeLeaguesPlayers.Skip(1).Select(bot => bot.participantDefinition.avatar)],
            pictures.Select(picture => picture.Art));
    }

    [Fact]
    public void Results_of_two_pages_show_the_tier_and_the_arrow_to_the_other_page()
    {
        Program.Play(3);
        ZRKResultsHeaderView header = Interface.overlayCanvas.Add(new ZRKResultsHeaderView(hasArrowButtons: true) { Size = new(1200, 500) });
        // The header gets its own method as the callback for the arrows, so a click turns the page
        // in the header without a results screen.
        header.Populate(header.SetArrowButtonInteraction);
        Assert.NotNull(Program.FindShown("Bronze League"));

        foreach ((string arrow, string other) in new[] { ("previous", "next"), ("next", "previous") })
        {
            // Each page offers just the arrow to the other one. Half a second lets the last click
            // take effect before the missing arrow is looked for.
            Assert.Null(Program.Play(0.5f).FindShown(other));
            Program.Click(arrow);
        }
    }
}
