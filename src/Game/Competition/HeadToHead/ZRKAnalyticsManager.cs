/*
 * Writes the league columns after those of the base class, taking the tier, points and rank from
 * ZRKLeaguesManager; without that manager the columns are absent, not null.
 */
namespace Game.Competition;

/// <summary>Adds the player's standing to every row of the warehouse.</summary>
public abstract class ZRKAnalyticsManager : SpiderAnalytics
{
    protected override void PopulatePlayerData(Dictionary<string, object?> columns)
    {
        base.PopulatePlayerData(columns);
        if (ZRKLeaguesManager.instance is not { } leagues) return;
        columns["parameter_leaguetier"] = leagues.GetCurrentLeagueTierId();
        columns["parameter_competetivepoints"] = leagues.humanPlayerParticipantData.currentPoints;
        columns["parameter_leagueposition"] = leagues.humanPlayerParticipantData.currentRankInTier;
    }
}
