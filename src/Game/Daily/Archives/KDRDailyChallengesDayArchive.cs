/*
 * Holds the best status, score, time and moves of one day and counts how often each deal type was
 * begun. Improve is where new results come in, and each value is judged alone, so the best score
 * and the best time may stem from different games. Copying and merging both run through Take,
 * which improves a fresh record with another's values and adds its attempts.
 */
using static Game.Daily.KDRDailyChallengeStatus;

namespace Game.Daily;

/// <summary>The player's best on one day's challenge.</summary>
public sealed class KDRDailyChallengesDayArchive : KDRISaveable
{
    /// <summary>
    /// Below any real result, so Math.Max discards it for scores; for time and moves Fewer has to
    /// treat it apart.
    /// </summary>
    public const int NoResult = -1;

    // years of days are written with every save
    private static readonly string[] AttemptKeys = [.. Enumerable.Range(0, 16).Select(type => $"GAME_TYPE{type}")];

    public int score { get; private set; } = NoResult;

    /// <summary>In seconds.</summary>
    public int time { get; private set; } = NoResult;

    public int moves { get; private set; } = NoResult;

    /// <summary>How often the day was begun, for each deal type.</summary>
    public int[] attemptedGameTypes { get; } = new int[KDRDailyChallengesManager.instance?.GetNumDailyChallengeDealTypes() ?? 1];

    public KDRDailyChallengeStatus status { get; private set; }

    public bool hasBeenCompleted => status.IsCompleted;

    /// <summary>
    /// A day that was only viewed does not count.
    /// </summary>
    public bool hasBeenAttempted => status == Attempted || hasBeenCompleted;

    /// <summary>
    /// Works on a copy of the first, so neither record is changed.
    /// </summary>
    public static KDRDailyChallengesDayArchive Merge(KDRDailyChallengesDayArchive a, KDRDailyChallengesDayArchive b) => a.GetCopy().Take(b);

    public KDRDailyChallengesDayArchive GetCopy() => new KDRDailyChallengesDayArchive().Take(this);

    /// <summary>Keeps the better of each value.</summary>
    public void Improve(KDRDailyChallengeStatus newStatus, int newScore = NoResult, int newTime = NoResult, int newMoves = NoResult)
    {
        // Only a status of greater worth replaces the old one: Attempted, at 1, gives way to
        // CompletedLate, at 2, but not the other way round.
        if (Worth(newStatus) > Worth(status)) status = newStatus;
        (score, time, moves) = (Math.Max(score, newScore), Fewer(time, newTime), Fewer(moves, newMoves));
    }

    public void SaveMyData(KDRIStorageWriter writer)
    {
        writer.SetInt("SCORE", score);
        writer.SetInt("TIME", time);
        writer.SetInt("MOVES", moves);
        // Stored as its number, so the order of the enum is part of the saved format.
        writer.SetInt("STATUS", (int)status);
        for (int type = 0; type < attemptedGameTypes.Length; type++) writer.SetInt(AttemptKeys[type], attemptedGameTypes[type]);
    }

    public void LoadMyData(KDRIStorageReader reader)
    {
        status = (KDRDailyChallengeStatus)reader.GetInt("STATUS", 0);
        // Nothing stored reads as 0, which is this status; the values stay at NoResult, and the
        // month archive drops the record.
        if (status == NeverAttempted) return;
        (score, time, moves) = (reader.GetInt("SCORE", 0), reader.GetInt("TIME", 0), reader.GetInt("MOVES", 0));
        for (int type = 0; type < attemptedGameTypes.Length; type++)
            attemptedGameTypes[type] = Math.Max(0, reader.GetInt(AttemptKeys[type], status == Viewed ? 0 : 1));
    }

    /// <summary>
    /// Attempts are added, not compared: 2 and 3 make 5. If the lengths differ, only the deal types
    /// known to both are added.
    /// </summary>
    private KDRDailyChallengesDayArchive Take(KDRDailyChallengesDayArchive other)
    {
        Improve(other.status, other.score, other.time, other.moves);
        for (int type = 0; type < Math.Min(attemptedGameTypes.Length, other.attemptedGameTypes.Length); type++)
            attemptedGameTypes[type] += other.attemptedGameTypes[type];
        return this;
    }

    // by their numbers, but a look at the day is the least that can happen to it
    private static float Worth(KDRDailyChallengeStatus status) => status == Viewed ? 0.5f : (int)status;

    /// <summary>
    /// A plain minimum would let -1 win. So -1 and 120 give 120, 90 and 120 give 90, and two
    /// missing results stay -1.
    /// </summary>
    private static int Fewer(int one, int other) => one == NoResult ? other : other == NoResult ? one : Math.Min(one, other);
}
