/*
 * Checks what the game records about play: events written to a file, and a daily count of skipped
 * winning shows. The first test reads the event file back line by line as JSON, so the order of
 * lines is the order of events. The second opens two games on the same files to see that the count
 * outlives a restart.
 */
using System.Text;
using System.Text.Json.Nodes;
using Engine.Files;
using Game.Tests.Spider;
using Game.Tests.Winning;

namespace Game.Tests.CardGame;

public class GameAnalyticsTests
{
    [Fact]
    public void A_lost_game_and_a_won_one_are_told_in_their_order()
    {
        MemoryFiles files = PlayedGame.NewFiles();
        using var game = new PlayedGame(files, settings: new() { ["EventAnalyticsKey"] = "key" });
        // The undone move still counts as a first move, and the next deal turns this game into a
        // lost one.
        game.Deal(3, suits: 2, isSpiderette: true).Play(SpiderMove.Deal).Logic.PerformUndo();
        game.Deal(KnownGame.Seed).Play(KnownGame.Moves);

        JsonNode[] events =
        [
            .. Encoding.UTF8.GetString(files.Read("analytics/events.jsonl")!).Split('\n', StringSplitOptions.RemoveEmptyEntries)
                .Select(line => JsonNode.Parse(line)!).Where(one => $"{one["name"]}".StartsWith("Game", StringComparison.Ordinal)),
        ];
        Assert.Equal(
            ["Game dealt", "Game first move", "Game lost", "Game dealt", "Game first move", "Game won", "Games Won: 1"],
            events.Select(one => $"{one["name"]}"));
        Assert.Equal("Spiderette 2 3 Random", Values(events[0], "parameter_game_mode", "suits", "GameId", "shuffle"));
        // Two suits, one undo, no hints.
        Assert.Equal("2 1 0", Values(events[2], "suits", "Undos", "Hints"));
        Assert.Equal($"1 0 {game.Logic.gameWonResult!.time}", Values(events[5], "suits", "Undos", "deal_time"));

        static string Values(JsonNode one, params string[] keys) => string.Join(' ', keys.Select(key => one["parameters"]![key]));
    }

    [Fact]
    public void Skips_of_the_show_are_counted_by_the_day_and_kept()
    {
        MemoryFiles files = PlayedGame.NewFiles();
        using (var before = new TableGame(files: files))
        {
            // A click without a running show must not count; the one after the win does.
            before.Program.Click(640, 200); // nothing plays
            before.Win().Program.Play(1).Click(640, 200);
            Assert.Equal(1, before.Logic.GetDailyTapToSkips());
        }
        using var game = new TableGame(files: files);
        Assert.Equal(1, game.Logic.GetDailyTapToSkips());
        // The stored 1 belongs to yesterday, so a further skip gives 1 again, not 2.
        game.Program.Clock.Now += TimeSpan.FromDays(1);
        game.Logic.RecordTapToSkip();
        Assert.Equal(1, game.Logic.GetDailyTapToSkips());
    }
}
