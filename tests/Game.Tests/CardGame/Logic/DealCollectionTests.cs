/*
 * Plays random deals against a server inside the test and reads the reports it has received. Just
 * the settings beginning with DealCollection are handed to the game. Reports arrive on their own
 * time, so the test waits for each by the real clock, not by game time.
 */
using Game.Tests.Spider;
using Server;

namespace Game.Tests.CardGame;

public class DealCollectionTests
{
    [Fact]
    public void Random_deals_reach_the_server_signed_and_whole_when_they_are_lost_or_won()
    {
        using var server = new StandInServer();
        using var game = new PlayedGame(settings: server.Settings.Where(pair => pair.Key.StartsWith("DealCollection")).ToDictionary());
        var reports = server.Find<DealCollectionService>().Reports;

        game.Deal(3, suits: 2).Play(SpiderMove.Deal).Deal(4, suits: 4); // other suits were chosen meanwhile: not told
        game.Play(SpiderMove.Deal).Logic.DealGame(KnownGame.WinnableDeal(), isReplay: false);
        Assert.True(SpinWait.SpinUntil(() => reports.Count == 1, TimeSpan.FromSeconds(60)));
        game.Wait(3).Play(KnownGame.Moves[0]).Deal(KnownGame.Seed); // no random deal: not told
        game.Play(KnownGame.Moves);
        Assert.True(SpinWait.SpinUntil(() => reports.Count == 2, TimeSpan.FromSeconds(60)));

        // Seed 3 is missing because the suits changed; the single dealt row of seed 4 is reported
        // as 11 moves.
        Assert.Equal([(4, false, 4, 11), (KnownGame.Seed, true, 1, game.Logic.totalMovesMade)],
            reports.Select(report => (report.Seed, report.IsWon, report.Suits, report.Moves)));
        Assert.Equal(game.Logic.currDeal!.GetEncodedDealOrder(), reports.Last().Deck);
    }
}
