/*
 * Adds the last known chance of winning to the player's row, or "NULL" while it is negative.
 */
using System.Globalization;

namespace Game.Spider;

public partial class SpiderGameLogic
{
    public override void PopulatePlayerData(Dictionary<string, object?> columns)
    {
        base.PopulatePlayerData(columns);
        columns.TryAdd("deal_win_percent", lastKnownWinPercentage >= 0 ? lastKnownWinPercentage.ToString(CultureInfo.InvariantCulture) : "NULL");
    }
}
