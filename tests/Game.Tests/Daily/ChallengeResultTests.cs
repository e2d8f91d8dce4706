/*
 * Follows the result of a won challenge to the leaderboard that players see, with a server and
 * without one. In the first test a win goes to a StandInServer, whose recorded requests are
 * inspected and whose answer a second game reads. In the second, two games share MemoryFiles, so
 * the result has to survive in local data. Best is how both tests read the leaderboard.
 */
using Engine.Files;
using Game.Competition;
using Game.Daily;
using Game.Tests.Spider;
using Server;
using static Game.Tests.Daily.ChallengeGame;

namespace Game.Tests.Daily;

public class ChallengeResultTests
{
    [Fact]
    public void A_server_hears_of_a_won_challenge_only_with_a_nickname_and_shows_it_to_other_players()
    {
        using var server = new StandInServer();
        int score;
        using (ChallengeGame game = Connect())
        {
            Assert.Equal(KDRDailyChallengeStatus.CompletedOnTime, game.Deal(Today).Win().Click("Cancel").Archives.GetStatusForDay(Today));
            // The win without a nickname stays on this machine; only the next one, after the name
            // was typed, is reported.
            Assert.Empty(Reports());

            game.Program.Click("Next Deal");
            game.WaitUntil(() => game.Logic.currDeal!.date != Today).Wait(3).Win().Program.Type("Ada").Press(Key.Enter);
            score = game.WaitUntil(() => Reports().Any()).Logic.gameWonResultBase!.score;
            Assert.Contains($"&s={score}&z=True&n=1&f=1&c=&dc=1&signature=", Assert.Single(Reports()).Query);
        }

        using ChallengeGame other = Connect();
        // Asks again until the server has the result, as the report and the question travel
        // separately.
        other.WaitUntil(() => Best(other, Today.AddDays(1)) is not null);
        Assert.Equal(("Ada", score), Best(other, Today.AddDays(1)));
        Assert.Null(Best(other, Today));

        ChallengeGame Connect()
        {
            var game = new ChallengeGame(settings: new(server.Settings) { ["TimeBaseUrl"] = "" });
            return game.WaitUntil(game.Challenges.IsCacheFull);
        }

        IEnumerable<SeenRequest> Reports() => server.Requests.Where(request => request.Path == "/deals/results");
    }

    [Fact]
    public void Without_a_server_a_nickname_is_offered_once_and_nameless_wins_are_kept()
    {
        MemoryFiles files = PlayedGame.NewFiles();
        int score;
        using (var first = new ChallengeGame(files: files))
        {
            score = first.Deal(Today).Win().Click("Cancel").Logic.gameWonResultBase!.score;
            first.Manager.SavePreferences(ignoreMinTimeBetweenSavesRule: true);
        }

        using var game = new ChallengeGame(Today.AddDays(1), files);
        // A win without a nickname is kept under a dot as its name.
        Assert.Equal((".", score), Best(game, Today));
        game.UI.DismissAllViewsImmediately();
        game.Deal(Today.AddDays(1)).Win();
        Assert.False(game.UI.IsShowingUI<KDRNicknameDialog>());
        Assert.True(game.Click("Remind Me").Challenges.notificationsEnabled);

        KDRNicknameConfig.AttemptToSetNickname("Ada");
        // The name given later also appears on the win that was stored before it.
        Assert.Equal(("Ada", score), Best(game.WaitUntil(game.Manager.PlayerHasValidAlias), Today));
        Assert.NoErrors(game.Program.Log.Errors);
    }

    /// <summary>
    /// Gets the leading entry of a day's score board, or null if the board is empty. The answer may
    /// come at once or later, so it is collected in a list and the game runs until it has arrived;
    /// an answer without a deal would throw here.
    /// </summary>
    private static (string Name, int Score)? Best(ChallengeGame game, DateTime day)
    {
        List<KDRDealBase?> answers = [];
        game.Challenges.GetChallengeForDay(day, answers.Add);
        game.WaitUntil(() => answers.Count > 0);
        return answers[0]!.scoreLeaderboard[0] is { } best ? (best.name, best.score) : null;
    }
}
