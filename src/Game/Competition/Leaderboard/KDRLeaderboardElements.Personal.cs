/*
 * Fills a layout with the player's own best games of all time, the month or the week.
 * SetUpForLocalLeaderboards stores the type of board, which PopulateWithLocalLeaderboard then
 * needs for each tab. The rows show a date where deal boards show a name.
 */
using static Game.Competition.KDRLocalLeaderboard;

namespace Game.Competition;

// The player's own best games.
public sealed partial class KDRLeaderboardElements
{
    public const int LOCAL_LEADERBOARD_ALL_TIME_TOGGLE_INDEX = 0, LOCAL_LEADERBOARD_MONTH_TOGGLE_INDEX = 1, LOCAL_LEADERBOARD_WEEK_TOGGLE_INDEX = 2;

    private const double SecondsOfSameWin = 5;

    private int localLeaderboardType;

    /// <summary>
    /// An unknown index falls back to all time; without a manager the result is null.
    /// </summary>
    public static KDRLocalLeaderboard? GetLocalLeaderboardForIndex(int type, int index) => KDRLocalLeaderboardsManager.instance?.GetLeaderboard(type, index switch
    {
        LOCAL_LEADERBOARD_WEEK_TOGGLE_INDEX => TimeScope.Week,
        LOCAL_LEADERBOARD_MONTH_TOGGLE_INDEX => TimeScope.Month,
        _ => TimeScope.AllTime,
    });

    public void SetUpForLocalLeaderboards(int type, IReadOnlyList<string> names)
    {
        localLeaderboardType = type;
        // The nickname and the best cards belong to the deal boards.
        nicknameButton.Active = personalBestParent.Active = false;
        leaderboardToggle.Populate(names, 0);
        if (KDRLocalLeaderboardsManager.instance is not { hasUnviewedEntries: true }) return;
        // A board that isn't full gets no badge even if the game just won is on it.
        for (int tab = 0; tab < names.Count; tab++)
            BadgeToggleAtIndex(tab, GetLocalLeaderboardForIndex(type, tab) is { IsFull: true } board && board.shownEntries.Any(IsEntryFromGameJustWon));
    }

    public void PopulateWithLocalLeaderboard(int index)
    {
        leaderboardToggle.SetToggleActive(index);
        KDRLocalLeaderboard? board = GetLocalLeaderboardForIndex(localLeaderboardType, index);
        // Done before the shown entries are read for the rows.
        board?.ClearExtraEntries();
        ShowRows([.. (board?.shownEntries ?? []).Select(entry =>
            (KDRUtil.GetCultureAppropriateDateTimeString(entry.date), entry.score.ToDelimitedString(), IsEntryFromGameJustWon(entry)))], names: null);
    }

    /// <summary>
    /// The entry is recognised by its time alone, in either direction: 4.9 seconds before or after
    /// the win counts, exactly 5 does not. Without a recent win it is false.
    /// </summary>
    private static bool IsEntryFromGameJustWon(KDRLocalLeaderboardEntry entry) =>
        Logic.currGameWonDateTime is { } won && Math.Abs((entry.date - won).TotalSeconds) < SecondsOfSameWin;
}
