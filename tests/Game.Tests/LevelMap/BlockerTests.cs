/*
 * Tests where blockers stand on the map and how one behaves over time. The rule is first asked
 * alone, for the next blocker and for the list up to a last level; then a whole MapGame is
 * blocked, saved, loaded into a second game and released by moving the clock.
 */
using Game.EventArt;
using Game.LevelMap;

namespace Game.Tests.LevelMap;

public class BlockerTests
{
    /// <summary>
    /// With a distance of 10 and 20 to 25 excluded, 11 is followed by 21, which is not allowed.
    /// NextLevel moves it to 26 and counts on from there to 36; SkipPosition drops it and goes on
    /// with 31. For the next target the order of adjoining ranges matters, as the last two cases
    /// show.
    /// </summary>
    [Theory]
    [InlineData("", BlockerExclusionMode.SkipPosition, 10, 11, "11 21 31 41")]
    [InlineData("", BlockerExclusionMode.SkipPosition, 11, 21, "11 21 31 41")]
    [InlineData("20,25;", BlockerExclusionMode.NextLevel, 11, 26, "11 26 36 46")]
    [InlineData("20,25;", BlockerExclusionMode.SkipPosition, 11, 31, "11 31 41")]
    [InlineData("11,15;16,20;", BlockerExclusionMode.NextLevel, 1, 21, "16 26 36 46")]
    [InlineData("16,20;11,15;", BlockerExclusionMode.NextLevel, 1, 16, "16 26 36 46")]
    public void Blockers_keep_out_of_excluded_levels(string ranges, BlockerExclusionMode mode, int reached, int next, string all)
    {
        var rule = new KDRSagaMapBlockerDefinition
        {
            blockerLevelsDistance = 10, blockerExclusionMode = mode,
            excludedBlockerLevels = KDRSagaMapBlockerDefinition.FormatBlockerExclusionRangesFromString(ranges, ',', ';'),
        };

        Assert.Equal(next, rule.GetBlockerTargetLevel(reached));
        Assert.Equal(all, string.Join(' ', rule.GetBlockerLevelsForFiniteSagaMap(50)));
        Assert.Equal(ranges, rule.CreateFormattedBlockerExclusionRangesString(',', ';'));
    }

    [Fact]
    public void A_blocker_holds_the_player_over_a_restart_until_its_time_is_over_and_then_moves_on()
    {
        var save = new KDRDictionaryStorage();
        // The first game is disposed before the second is built, so what the second knows of the
        // blocker comes from the save.
        using (MapGame first = new MapGame(level: 10, EventKind.Travel, blockerDistance: 10).OpenAfterWin())
        {
            first.Program.Play(3);
            Assert.Equal((1, true, 0), (first.TimesBlocked, first.Map.IsLevelBlocked(11), first.Scroller.levelMarker!.Scale));
            first.Map.SaveMyData(save);
        }

        using var game = new MapGame(level: 11, EventKind.Travel, blockerDistance: 10, save);
        // Open plays half a second, which leaves 61.7 of the 62.2 seconds, shown as 00:01:01.
        game.Program.Clock.Now = new DateTimeOffset(game.Map.blockerUnblockTime.AddSeconds(-62.2));
        game.Open();
        Assert.True(game.Map.IsLevelBlocked(11));
        Assert.NotNull(game.Program.FindShown("00:01:01"));

        game.Program.Clock.Now += TimeSpan.FromMinutes(2);
        game.Program.Play(2);
        Assert.Equal((false, true, 1), (game.Map.IsLevelBlocked(11), game.Map.IsLevelBlocked(21), game.Scroller.levelMarker!.Scale));
    }

    /// <summary>
    /// Travel maps have 30 levels, so the blocker after level 30 would stand at 31 and is left out.
    /// </summary>
    [Theory]
    [InlineData(30, 10)]
    [InlineData(5, 0)]
    [InlineData(5, -1)]
    public void No_blocker_stands_beyond_the_last_level_or_without_a_distance(int level, int distance)
    {
        using var game = new MapGame(level, EventKind.Travel, distance);
        Assert.Equal(-1, game.Map.GetBlockerLevel());
    }
}
