/*
 * Adds a date to the score, time and moves of the base class, and defines how wins are ranked and
 * when two are the same. Both rest on date and score alone: KDRLocalLeaderboard uses the order for
 * its binary search and the equality to skip doubles on loading.
 */
namespace Game.Competition;

/// <summary>One of the player's own wins. The higher score comes first, and of equal ones the later.</summary>
public sealed class KDRLocalLeaderboardEntry() : KDRLeaderboardEntry, IEquatable<KDRLocalLeaderboardEntry>
{
    /// <summary>
    /// The operands are swapped to sort downwards: 500 against 400 compares 400 with 500, which is
    /// negative and puts 500 first.
    /// </summary>
    public static readonly Comparer<KDRLocalLeaderboardEntry> BoardOrder =
        Comparer<KDRLocalLeaderboardEntry>.Create((one, other) => (other.score, other.date).CompareTo((one.score, one.date)));

    public KDRLocalLeaderboardEntry(DateTime date, int score, int time, int moves) : this()
    {
        this.date = date;
        Update(score, time, moves);
    }

    /// <summary>By the local clock.</summary>
    public DateTime date { get; set; }

    public bool Equals(KDRLocalLeaderboardEntry? other) => other is not null && (date, score) == (other.date, other.score);

    public override bool Equals(object? obj) => Equals(obj as KDRLocalLeaderboardEntry);

    public override int GetHashCode() => HashCode.Combine(date, score);

    public override string ToString() => $"<[Date]: {date} | [Score]: {score} | [Time]: {time} | [Moves]: {moves}>";

    public override void SaveMyData(KDRIStorageWriter writer)
    {
        base.SaveMyData(writer);
        writer.SetDateTime("Date", date);
    }

    public override void LoadMyData(KDRIStorageReader reader)
    {
        base.LoadMyData(reader);
        // A missing date counts as the oldest, which the week and month boards drop at their next
        // cleaning.
        date = reader.GetDateTime("Date", DateTime.MinValue);
    }
}
