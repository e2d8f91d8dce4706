/*
 * Converts two JSON files: the boards of the current deal and the archives of the daily
 * challenges. LoadMiscFileData passes each text to ReadJson, which parses it, calls the matching
 * converter and reports what that throws, so bad content in the boards doesn't keep the archives
 * from being tried. It must run when dealType is final, after LoadCurrentDeal and
 * LoadCurrGameCards, because the type decides whether boards are read and how many slots they get.
 */
using System.Text.Json;
using Game.Daily;
using static Game.App.SpiderNativeDataMigrator;
using static Game.Daily.KDRDailyChallengeStatus;
using static Game.Daily.KDRWinDealLeaderboard;

namespace Game.App;

// The boards of the deal in progress, and the history of the daily challenges. Their entries are lists of values.
public sealed partial class SpiderAndroidDataLoader
{
    private const int SlotsOfDailyBoard = 25;

    private void LoadMiscFileData()
    {
        if (dealType is KDRDealBase.Type.Winning or KDRDealBase.Type.Daily)
            ReadJson(KDRUtil.DecodeStringFromAndroidJava(SpiderNativeDataLoader.GetWinningDealScoresData()), "winning deal scores", MigrateWinningDealScoresData);
        // Both lists are parsed in full before the migration is called, so a single bad entry
        // means that no archive is handed over.
        ReadJson(SpiderNativeDataLoader.GetDailyChallengeData(), "daily challenge data", archives => MigrateDailyChallengeData(
            [.. archives.GetProperty("dayArchives").EnumerateArray().Select(ParseDailyChallengeArchive)],
            [.. archives.GetProperty("monthArchives").EnumerateArray().Select(ParseTrophyArchive)], data));
    }

    private static void ReadJson(string? text, string subject, Action<JsonElement> migrate)
    {
        try
        {
            if (!string.IsNullOrEmpty(text)) migrate(JsonElement.Parse(text));
        }
        catch (Exception error)
        {
            OnMigrationError($"An exception occurred while migrating {subject}", error);
        }
    }

    private void MigrateWinningDealScoresData(JsonElement boards)
    {
        // Each board is saved before the next is looked up; a missing property ends the method but
        // keeps the boards already done.
        MigrateLeaderboard(boards.GetProperty("bestScores"), "ScoreTable", LeaderboardType.BestScore);
        MigrateLeaderboard(boards.GetProperty("firstPlays"), "FirstPlayTable", LeaderboardType.FirstPlay);
        MigrateLeaderboard(boards.GetProperty("fewestMoves"), "MovesTable", LeaderboardType.BestMoves);
    }

    private void MigrateLeaderboard(JsonElement entries, string prefix, LeaderboardType type)
    {
        var board = new KDRWinDealLeaderboard(type) { numSlots = dealType == KDRDealBase.Type.Daily ? SlotsOfDailyBoard : DefaultSlots };
        foreach ((int index, JsonElement entry) in entries.EnumerateArray().Index())
        {
            try
            {
                // The older order is name, score, moves, time: ["A", 500, 120, 300] gives 120
                // moves and a time of 300. The four values are read before the entry is added, so
                // a bad one is left out whole and the loop goes on.
                board.entries.Add(new($"{entry[0]}", score: entry[1].GetInt32(), time: entry[3].GetInt32(), moves: entry[2].GetInt32()));
            }
            catch (Exception error) when (error is InvalidOperationException or IndexOutOfRangeException or FormatException)
            {
                OnMigrationError($"An exception occured while migrating winning deals leaderboard with prefix {prefix} at entry {index}", error);
            }
        }
        data.SaveMyDataWithPrefix(board, CurrDeal + prefix);
    }

    private static ParsedDailyChallengeArchive ParseDailyChallengeArchive(JsonElement entry)
    {
        int[] played = [.. Enumerable.Range(8, NumDealTypes).Select(At)];
        (bool isWon, bool isOnTime) = (entry[3].GetBoolean(), entry[4].GetBoolean());
        // A win counts as on time or late by the second flag; without a win, a single play of any
        // deal type makes it Attempted.
        KDRDailyChallengeStatus status = isWon ? isOnTime ? CompletedOnTime : CompletedLate : played.Sum() > 0 ? Attempted : NeverAttempted;
        // Older months count from 0, so 0 becomes 1 and 11 becomes 12; ParseTrophyArchive shifts
        // them likewise.
        return new(status, score: At(5), moves: At(7), time: At(6), day: At(2), month: At(1) + 1, year: At(0), played);

        int At(int index) => entry[index].GetInt32();
    }

    private static ParsedTrophyArchive ParseTrophyArchive(JsonElement entry) => new(entry[0].GetInt32(), entry[1].GetInt32() + 1, entry[2].GetInt32());
}
