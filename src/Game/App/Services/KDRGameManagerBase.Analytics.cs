namespace Game.App;

public abstract partial class KDRGameManagerBase
{
    /// <summary>The columns that every row of the warehouse has from the game manager.</summary>
    public void PopulateInstallData(Dictionary<string, object?> columns) =>
        columns[KDRAnalyticsKeys.GAME_OVER_PROMPT_ENABLED_PARAM_KEY] = baseSettings.outOfMovesDetectionEnabled;
}
