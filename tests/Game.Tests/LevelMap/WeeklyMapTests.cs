/*
 * Checks the weekly level map at two depths. One test runs a whole TableGame, shows a configured
 * map through the KDRUIManager and reads its nodes, blocker and background back. The other two
 * call the image holder logic and the star row directly in a HeadlessGame and read which children
 * are active.
 */
using Game.EventArt;
using Game.LevelMap;
using Game.Tests.Spider;
using Game.UI;

namespace Game.Tests.LevelMap;

public class WeeklyMapTests
{
    [Fact]
    public void Badges_win_over_cards_the_week_may_move_the_blocker_and_home_leads_to_the_play_menu()
    {
        using var game = new TableGame();
        KDRUIManager ui = KDRUIManager.instance!;
        KDRSagaMapWorldSpaceController map = game.Program.Add(new KDRSagaMapWorldSpaceController());
        // The lambda below captures this variable, so a later change reaches the map without a
        // second Configure. At 0 the definitions' distance of 10 puts the blocker at 11; at 6 it
        // stands at 7.
        int remoteDistance = 0;
        var definitions = new KDRSagaMapDefinitions { blockerLevelsDistance = 10, runningEventValues = () => (remoteDistance, []) };
        map.Configure(new KDRSagaMapWeeklyEventsConfigData(map, definitions, new(EventThemes.Holiday(2)), 20, [3], [3, 5]), 4, null, null);
        Assert.Equal(11, map.GetBlockerLevel());

        remoteDistance = 6;
        KDRSagaMapScreenController screen = ui.InstantiateMultiLayoutUI(() => new KDRSagaMapScreenController());
        screen.Configure(map, onDismissed: null);
        ui.ShowView(screen);
        game.Program.Play(0.5f);

        Assert.Equal(7, map.GetBlockerLevel());
        // Level 3 is in both lists given above and shows 1, level 5 is only in the second and
        // shows 2, level 4 is in neither and shows 0.
        Assert.Equal([1, 0, 2], Enumerable.Range(3, 3).Select(level => (int)((KDRSagaMapLevelNode)map.scroller!.GetNodeForLevel(level)!).buttonType!));
        Assert.NotNull(game.Program.FindShown("Snowed In"));

        var otherHills = new Scenery(EventThemes.Holiday(7));
        map.UpdateBackgroundSprite(otherHills);
        Assert.Same(otherHills, ((KDRSagaMapBackground)map.background).backgroundSprite);

        game.Program.Click("Home").Play(0.5f);
        Assert.Same(ui.playMenu, ui.GetTopDisplayedView());
        Assert.NoErrors(game.Program.Log.Errors);
    }

    [Fact]
    public void Image_holders_dress_an_element_alike_each_time_and_leave_masked_ones_bare()
    {
        using var game = new HeadlessGame();
        var config = new KDRSagaMapImageHolderConfiguration { emptySpaceMask = [false, false, true] };
        config.sprites[SagaMapImageHolderType.A] = [EventPicture.Of("props/oak"), EventPicture.Of("props/pine")];
        var group = new KDRSagaMapImageHolderGroupLogic(config);
        KDRSagaMapImageHolder[] holders = [.. Enumerable.Range(0, 5).Select(_ => group.Add(new KDRSagaMapImageHolder(SagaMapImageHolderType.A)))];
        group.imageHolderDefinitions.Add(new(holders, minPrimaryVisible: 2, maxPrimaryVisible: 3));

        // Index 4 comes first and last, so equal results show that the choice hangs on the index,
        // not on the calls between. Index 5 meets the mask's true entry (5 % 3 = 2).
        string?[][] dressed = [.. new[] { 4, 5, 6, 4 }.Select(Dress)];

        Assert.Equal(dressed[0], dressed[3]);
        Assert.NotEqual(dressed[0], dressed[2]);
        Assert.InRange(dressed[0].Count(art => art is not null), 2, 3);
        Assert.All(dressed[1], Assert.Null);

        string?[] Dress(int index)
        {
            // Each call dresses the same five holders anew, so their art is copied out before the
            // next index.
            group.Randomize(index);
            return [.. holders.Select(holder => holder.Active ? holder.Picture!.Layers[0].Art : null)];
        }
    }

    /// <summary>
    /// One possible star takes the middle place, two the outer ones, three fill from the left.
    /// Three won light the whole row even where one is possible.
    /// </summary>
    [Theory]
    [InlineData(1, 1, "-*-")]
    [InlineData(1, 2, "*--")]
    [InlineData(2, 2, "*-*")]
    [InlineData(2, 3, "**-")]
    [InlineData(3, 1, "***")]
    [InlineData(0, 3, "---")]
    public void Stars_fill_the_places_of_as_many_as_the_level_can_give(int won, int possible, string seen)
    {
        using var game = new HeadlessGame();
        StarRow stars = new KDRSagaMapLevelNode().starGroupContainer;
        stars.SetStarsRewardedCount(possible);
        stars.SetNumStarsVisible(won);
        Assert.Equal(seen, string.Concat(stars.Children.Select(star => star.Active ? '*' : '-')));
    }
}
