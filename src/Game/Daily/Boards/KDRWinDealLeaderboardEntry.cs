/*
 * Adds a name to the score, time and moves that the base class keeps and stores. Names from the
 * constructors, from updates and from storage pass through UpdateName, so the stored name holds no
 * line breaks or tabs.
 */
namespace Game.Daily;

/// <summary>One player's result on a deal.</summary>
public sealed class KDRWinDealLeaderboardEntry : KDRLeaderboardEntry
{
    private static readonly char[] INVALID_ALIAS_CHARS = ['\n', '\t', '\r'];

    /// <summary>
    /// For loading: the board adds a blank entry and then lets LoadMyData fill it.
    /// </summary>
    public KDRWinDealLeaderboardEntry() { }

    public KDRWinDealLeaderboardEntry(string? name, int score, int time, int moves) => Update(name, score, time, moves);

    public KDRWinDealLeaderboardEntry(KDRWinDealLeaderboardEntry copyFrom) : this(copyFrom.name, copyFrom.score, copyFrom.time, copyFrom.moves) { }

    public string name { get; private set; } = "";

    /// <summary>
    /// Splitting at the unwanted characters and joining the pieces removes them without leaving a
    /// space, so "A\tB\n" becomes "AB".
    /// </summary>
    [return: System.Diagnostics.CodeAnalysis.NotNullIfNotNull(nameof(nickname))]
    public static string? GetSanitizedNicknameString(string? nickname) => nickname is null ? null : string.Concat(nickname.Split(INVALID_ALIAS_CHARS));

    public void Update(string? newName, int newScore, int newTime, int newMoves)
    {
        UpdateName(newName);
        Update(newScore, newTime, newMoves);
    }

    /// <summary>Null changes nothing.</summary>
    public void UpdateName(string? newName) => name = GetSanitizedNicknameString(newName) ?? name;

    public override string ToString() => $"<[Name]: {name} | [Score]: {score} | [Time]: {time} | [Moves]: {moves}>";

    public override void SaveMyData(KDRIStorageWriter writer)
    {
        base.SaveMyData(writer);
        writer.SetString("Name", name);
    }

    public override void LoadMyData(KDRIStorageReader reader)
    {
        base.LoadMyData(reader);
        UpdateName(reader.GetString("Name", ""));
    }
}
