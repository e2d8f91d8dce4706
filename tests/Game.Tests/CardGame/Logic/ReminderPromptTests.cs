/*
 * Checks that the congratulations ask for the notification permission at the tenth win, but not at
 * the ninth or eleventh, nor when it is already given.
 */
using Game.Tests.Spider;

namespace Game.Tests.CardGame;

public class ReminderPromptTests
{
    [Theory]
    [InlineData(9, false, false)]
    [InlineData(10, false, true)]
    [InlineData(10, true, false)]
    [InlineData(11, false, false)]
    public void The_tenth_win_asks_for_a_permission_that_is_missing(int wins, bool isAllowed, bool isAsked)
    {
        using var game = new PlayedGame();
        if (!isAllowed)
        {
            KDRNotificationManager.instance!.DestroyNow();
            game.Manager.Add(new KDRNotificationManager());
        }
        SpiderGameLogic logic = game.Deal(KnownGame.Seed, suits: 2).Logic;
        KDRGameWonResult? result = null;
        // Books the wins straight into the statistics without playing them; just the last result
        // reaches ShowCongrats.
        for (int i = 0; i < wins; i++) result = logic.stats.UpdateGameWonStatistics(logic.currDeal!, logic.logicState, score: 500);
        logic.ShowCongrats(result);
        Assert.NoErrors(game.Wait(3).Errors);
        Assert.Equal(isAsked, game.IsShown(KDRLocalization.Get(LocKey.KDR.GREAT_JOB)));
    }
}
