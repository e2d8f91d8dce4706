/*
 * Follows the way into the leagues for a player who declines the invitation: the hint where to
 * find them, and the hub, whose footer depends on the shape of the window and whose play button
 * starts the game.
 */
using Game.Competition;
using static Game.Tests.Competition.LeagueSeason;
using static Game.UI.KDRLayout;

namespace Game.Tests.Competition;

public sealed class LeagueEntranceTests
{
    [Fact]
    public void Who_declines_the_invitation_is_told_where_to_find_the_leagues()
    {
        using LeagueSeason season = new LeagueSeason().Click(KDRLocalization.Get(LocKey.KDR.NO_THANKS));
        Assert.NotNull(season.Program.Press(Key.Escape).Play(1).FindShown("You find the leagues under Play."));

        season.Click("OK");

        Assert.False(Interface.IsViewDisplayed() || Leagues.IsLeaguesGameActive());
    }

    [Fact]
    public void The_hub_takes_the_footer_of_the_windows_shape_and_that_starts_the_game()
    {
        ZRKLeaguesLazyLoadingDefinitions templates = LeagueVariant.DefaultTemplates with
        {
            leaguesHubFooterTemplates = [new(new(orientation: LayoutOrientations.Portrait), () => new ZRKLeaguesHub1v1NextGameView()), new(new(), () => new())],
        };
        using LeagueSeason season = new LeagueSeason(variant: new() { Templates = templates }).Click(KDRLocalization.Get(LocKey.KDR.NO_THANKS)).Click("OK");
        Leagues.uiManager.ShowLeaguesHubUI();
        season.Program.Play(1).Press(Key.Escape).Play(1); // the first help
        Assert.IsType<ZRKLeaguesHubNextGameView>(Hub.Find<ZRKLeaguesHubNextGameView>());

        season.Program.Resize(700, 900).Play(1);
        // Find looks for the base type, which the 1v1 view also satisfies; IsType compares the
        // exact type and so tells the two footers apart.
        Assert.IsType<ZRKLeaguesHub1v1NextGameView>(Hub.Find<ZRKLeaguesHubNextGameView>());
        Hub.nextGame.buttonPlay.Clicked!();
        season.Program.Play(1);

        Assert.Equal((true, false), (Leagues.IsLeaguesGameActive(), Interface.IsShowingUI<ZRKLeaguesHubController>()));
        Assert.NoErrors(season.Program.Log.Errors);
    }
}
