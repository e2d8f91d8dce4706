/*
 * Passes the value of an integer statistic to KDRSocialManager as the measure of achievements, and
 * does nothing when the record holds no valid data or there is no manager.
 */
using Game.Competition;

namespace Game.CardGame;

// For games whose achievements are measured by their statistics.
public abstract partial class KDRStatistics
{
    /// <summary>
    /// One value is tested against each target: 12 completes a target of 10 but not one of 50.
    /// </summary>
    public void SetIntStatisticAchievementCompleted(string key, params KDRSocialAchievementDefinition[] definitions)
    {
        if (GetRecord<SingleIntRecord>(key) is { hasValidData: true } record) KDRSocialManager.instance?.SetAchievementsCompleted(record.value, definitions);
    }

    public void SetIntStatisticAchievementProgress(string key, params KDRSocialAchievementDefinition[] definitions)
    {
        if (GetRecord<SingleIntRecord>(key) is { hasValidData: true } record) KDRSocialManager.instance?.SetAchievementsProgress(record.value, definitions);
    }
}
