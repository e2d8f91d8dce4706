/*
 * Tests the rules of the leagues on the live manager of a LeagueSeason: ranking, points,
 * opponents, promotion, overnight play, restoring by link and repair of saved standings. Finish
 * ends a game with one score for each of the four seats, the player's first, and from the
 * resulting places the manager gives 6, 3, 0 or -2 points. SetPoints prepares a standing, and
 * UpdateRanking has to follow where ranks matter before the next game ends. Restarts check that
 * the same standings come back from storage.
 */
using Game.Competition;
using static Game.Tests.Competition.LeagueSeason;

namespace Game.Tests.Competition;

public sealed class LeagueRulesTests : IDisposable
{
    private readonly LeagueSeason season = new();

    /// <summary>
    /// Read from the manager at each use, because a promotion or a restart changes who is in the
    /// tier.
    /// </summary>
    private static List<ZRKLeaguesParticipantData> Tier => Leagues.sortedParticipantsInTier;

    /// <summary>
    /// Two tests close this season themselves before they open another, so LeagueSeason.Dispose has
    /// to bear a second call.
    /// </summary>
    public void Dispose() => season.Dispose();

    [Fact]
    public void A_new_player_is_last_of_ten_and_meets_the_bots_of_the_starting_deal()
    {
        Assert.Equal((10, 10, 0), (Tier.Count, Player.currentRankInTier, Player.currentPoints));
        Assert.Equal([1, 100, 101, 102], Leagues.activeLeaguesPlayers.Select(one => one.participantDefinition.uniqueId));
        Finish(0, 1, 2, 3);
        Assert.False(Leagues.ShouldGiveStartingDeal());
        // Last place costs 2 points, but the total does not fall below 0: the loss is recorded and
        // the points stay at 0.
        Assert.Equal((0, -2), (Player.currentPoints, Player.pointsReceivedInLastGame));
    }

    [Fact]
    public void The_way_to_the_next_tier_is_a_share_and_the_starting_deals_end_with_the_first_game()
    {
        Leagues.StartGame();
        season.Program.Play(3);
        // Compared while the first game is in play, since finishing it ends the starting deals.
        Assert.Same(Leagues.leaguesStartingDeals[0], Leagues.GetCurrentLeaguesStartingDealsParams<ZRKDealAsset>());

        Finish(9, 3, 2, 1);

        // A win gives 6 of the 12 points that the next tier needs, hence 0.5.
        Assert.Equal((true, 0.5f), (Leagues.AreAllFTUEDealsCompleted(), Leagues.GetPercentageProgressForNextTier()));
        Assert.Same(Player, Leagues.GetActiveParticipant(Player.currentRankInTier));
    }

    [Theory]
    [InlineData(false, new[] { 1, 2, 0, 3 })]
    [InlineData(true, new[] { 0, 3, 1, 2 })]
    public void The_player_wins_his_ties_and_the_lower_seat_those_of_bots(bool lowestWins, int[] seats)
    {
        // A manager of its own with a changed copy of the configuration leaves the running season
        // as it is.
        var leagues = new ZRKLeaguesManager(Leagues.leaguesConfiguration with { doesLowestScoreWin = lowestWins });
        leagues.SetActivePlayers(Leagues.activeLeaguesPlayers);
        LeagueGame.Seat[] players = Seats(90, 120, 120, 90);
        // Scores of 90, 120, 120, 90: when the highest wins, seats 1 and 2 lead and the player in
        // seat 0 comes third, ahead of seat 3, for 0 points. When the lowest wins he is first and
        // gets 6.
        Assert.Equal(seats, leagues.GetRankedLeaguesPlayersByTotalScores(players).Select(one => leagues.activeLeaguesPlayers.IndexOf(one)));
        Assert.Equal(lowestWins ? 6 : 0, leagues.GetPointsForPlayer(players[0], players));
    }

    [Fact]
    public void In_the_lower_tiers_nobody_is_met_who_is_just_ahead()
    {
        // Ends the starting deals, whose opponents are fixed; from here on opponents are drawn
        // from the tier.
        Finish(0, 1, 2, 3);
        // The nine bots get 11 down to 3 points. With 6 the player ties with one of them and wins
        // the tie, so five bots are ahead and he is sixth.
        foreach ((int place, ZRKLeaguesParticipantData one) in Tier.Where(one => one != Player).Index()) one.SetPoints(11 - place);
        Player.SetPoints(6);
        Leagues.UpdateRanking();
        Assert.Equal(6, Player.currentRankInTier);
        // Ranks 4 and 5, just ahead of him, must not turn up. A hundred draws make it very likely
        // that every permitted rank does; the player himself is skipped as the first of each draw.
        Assert.Equal([1, 2, 3, 7, 8, 9, 10],
            Enumerable.Range(0, 100).SelectMany(_ => Leagues.GetNewActiveLeaguesPlayers()[1..]).Select(one => one.currentRankInTier).Distinct().Order());
    }

    [Fact]
    public void Bots_that_reach_the_points_in_the_players_game_come_along_and_others_go_ahead()
    {
        ZRKLeaguesParticipantData early = Leagues.activeLeaguesPlayers[1];
        // One bot stands a point short of the 12 for promotion and wins the game below without the
        // player reaching them, so it goes ahead alone.
        foreach (ZRKLeaguesParticipantData one in Tier) one.SetPoints(one == early ? 11 : 1);
        Finish(0, 3, 2, 1);
        Assert.Equal([early.participantDefinition], Leagues.botsPromotedSeenByPlayer);
        // A newcomer with 0 points fills the free place. Its previous rank of 11, one past the end
        // of a tier of ten, tells it from the others.
        Assert.Equal(0, Assert.Single(Tier, one => one.previousRankInTier == 11).currentPoints);

        // Opponents were drawn anew when the last game ended, so the companion has to be fetched
        // again.
        ZRKLeaguesParticipantData companion = Leagues.activeLeaguesPlayers[1];
        Player.SetPoints(11);
        companion.SetPoints(11);
        Finish(3, 2, 1, 0);
        Leagues.UpdateLeaguesPromotionParticipantLogic();
        // First and second place give 11 + 6 = 17 and 11 + 3 = 14, so both pass 12 and move up
        // together.
        Assert.Equal((1, 17, 14), (Leagues.GetCurrentLeagueTierId(), Player.currentPoints, companion.currentPoints));
        Assert.Equal([Player, companion], Tier.Where(one => one.isPromoting));
        Assert.Contains(early.participantDefinition, Tier.Select(one => one.participantDefinition));
        // Of the ten in the old tier, the player and his companion moved on; the other eight
        // become bots he has already seen.
        Assert.Equal((10, 8), (Tier.Count, Leagues.botsSeenByPlayer.Count));
        Assert.All(Tier, one => Assert.InRange(one.currentPoints, 12, 35));
    }

    [Fact]
    public void Through_a_whole_career_no_bot_is_lost_or_met_twice_and_each_restart_keeps_the_standings()
    {
        for (int game = 1; game <= 36; game++)
        {
            Finish(game % 4 == 0 ? 0 : 9, 3, 2, 1);
            if (Player.ShouldPromote()) Leagues.UpdateLeaguesPromotionParticipantLogic();
            ZRKLeaguesParticipantDefinition[] met = [.. Tier.Select(one => one.participantDefinition), .. Leagues.botsSeenByPlayer, .. Leagues.botsPromotedSeenByPlayer];
            // A bot may be in the tier, among those seen or among those promoted ahead, but in
            // just one of them. A duplicate would make the distinct count smaller.
            Assert.Equal(met.Length, met.Distinct().Count());
            Assert.Equal(Leagues.NUM_PARTICIPANTS_IN_LEAGUE_TIER, Tier.Count);
            Assert.Subset(Tier.ToHashSet(), Leagues.activeLeaguesPlayers.ToHashSet());
            if (game % 12 != 0) continue;
            string before = Standings();
            season.Restart();
            Assert.Equal(before, Standings());
        }
        // Every fourth game is lost: 27 wins give 162 points, and the eight losses before the last
        // win cost 16. The peak is therefore 146, although the last loss leaves 144.
        Assert.Equal((4, 20, 146), (Leagues.GetCurrentLeagueTierId(), Tier.Count, Leagues.GetPlayersHighestEarnedRating()));
    }

    [Fact]
    public void Bots_play_overnight_only_after_the_player_has_and_never_his_next_opponents()
    {
        season.Restore("3");
        // The player has to finish a game first, or the bots would not play overnight at all.
        Finish(0, 1, 2, 3);
        foreach (ZRKLeaguesParticipantData one in Tier) one.SetPoints(80);
        season.Restart(daysLater: 1);
        // The sum shows two games among bots, each adding 6 + 3 + 0 - 2 = 7 points to the 800 of
        // the tier.
        Assert.Equal(10 * 80 + 2 * (6 + 3 - 2), Tier.Sum(one => one.currentPoints));
        Assert.All(Leagues.activeLeaguesPlayers, one => Assert.Equal(80, one.currentPoints));
        string before = Standings();
        season.Restart(daysLater: 2);
        // He has not played since the last restart, so another night changes nothing.
        Assert.Equal(before, Standings());
    }

    [Fact]
    public void The_last_bot_of_the_top_tier_becomes_another_one_on_Sunday()
    {
        season.Restore("4");
        // Gives 1 to 7 and never 0: on a Sunday, where DayOfWeek is 0, it aims at the next one.
        int daysToSunday = 7 - (int)KDRDateTime.Today.DayOfWeek;
        Finish(9, 3, 2, 1);
        // Current opponents are left out, so the bot pushed to the end of the table is one the
        // player is not about to meet.
        ZRKLeaguesParticipantData last = Tier.Except(Leagues.activeLeaguesPlayers).First();
        last.SetPoints(1);
        Leagues.UpdateRanking();
        int id = last.participantDefinition.uniqueId;
        season.Restart(daysToSunday);
        // The place keeps its 1 point while the bot in it changes; the one replaced joins those
        // already seen.
        Assert.Equal((1, id), (Tier[^1].currentPoints, Leagues.botsSeenByPlayer[0].uniqueId));
        Assert.NotEqual(id, Tier[^1].participantDefinition.uniqueId);
    }

    [Fact]
    public void A_link_restores_a_higher_tier_once()
    {
        season.Restore("3");
        Assert.Equal((3, 72, true), (Leagues.GetCurrentLeagueTierId(), Player.currentPoints, Leagues.IsLeaguesGameActive()));
        string before = Standings();
        // The same tier, a lower one, one beyond the top and one that is no number must all leave
        // the standings alone.
        foreach (string tier in new[] { "3", "1", "5", "x" }) season.Restore(tier);
        season.Restore("4", secret: "guessed");
        Assert.Equal(before, Standings());
        // Of the five refused links, three log an error about the leagues.
        Assert.Equal(3, season.Program.Log.Errors.Count(error => error.Contains("Leagues")));
    }

    [Fact]
    public void The_deal_of_a_restore_is_the_only_one_without_an_advert()
    {
        // The managers are reached through static instances, so the first season is closed before
        // another starts.
        season.Dispose();
        using var withAds = new LeagueSeason(hasAds: true);
        withAds.Program.Play(1);
        withAds.Restore("3");
        Assert.False(KDRAdManager.instance!.isShowingAd);

        // The exemption is used up by the restored deal; dealing the same cards again brings the
        // advert.
        SpiderGameManager.AsGM!.gameLogic.DealReplay();
        Assert.True(KDRAdManager.instance.isShowingAd);
    }

    [Fact]
    public void Without_a_secret_no_link_is_taken()
    {
        season.Dispose();
        using var open = new LeagueSeason(secret: "");
        open.Restore("3", secret: "");
        Assert.Equal(0, Leagues.GetCurrentLeagueTierId());
    }

    [Theory]
    [InlineData("CurrentTierParticipantData_0ParticipantID", 9999)]
    [InlineData("CurrentTierParticipantData_9IsHumanPlayer", null)]
    [InlineData("CurrentLeaguesGamePlayerIDs_2", null)]
    [InlineData("CurrentTierIndex", 77)]
    public void Damaged_standings_are_repaired(string key, int? value)
    {
        var save = new KDRDictionaryStorage();
        Leagues.SaveMyData(save);
        // Guards the test itself: if a key were renamed, deleting it would damage nothing and the
        // case would pass for no reason.
        Assert.True(save.HasKey(key));
        save.DeleteKey(key);
        // With null the key stays missing; a number puts a wrong value in its place.
        if (value is { } number) save.SetInt(key, number);
        Leagues.LoadMyData(save);
        // A repaired tier has ranks from 1 upwards without gaps or duplicates, still holds the
        // player, and seats him first among four.
        Assert.Equal(Enumerable.Range(1, Leagues.NUM_PARTICIPANTS_IN_LEAGUE_TIER), Tier.Select(one => one.currentRankInTier));
        Assert.Contains(Player, Tier);
        Assert.Equal((4, Player), (Leagues.activeLeaguesPlayers.Count, Leagues.activeLeaguesPlayers[0]));
    }
}
