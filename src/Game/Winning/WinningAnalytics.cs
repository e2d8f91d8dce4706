/*
 * Turns what the player does with the winning show into events for KDRAnalyticsManager. The
 * methods are static and keep no state, so each call stands alone; skips go to TreasureData, while
 * previews and collected animations go to FlurryAndTD.
 */
using Game.Goals;

namespace Game.Winning;

internal static class WinningAnalytics
{
    /// <summary>Only skips of some steps are told.</summary>
    public static void StepSkipped(KDRWinningSequenceQueue queue)
    {
        string? name = queue.currWinningSequence switch
        {
            KDRVictoryAnimationSequence => "SkipWinText",
            KDRVictoryExperienceAnimationSequence => "SkipProgression",
            _ => null,
        };
        if (name is not null) KDRAnalyticsManager.LogEvent(AnalyticsServices.TreasureData, name, ("parameter_SkipTime", queue.winningSequencesTimer?.time ?? 0));
    }

    public static void AnimationSkipped(string description) =>
        KDRAnalyticsManager.LogEvent(AnalyticsServices.TreasureData, "SkipWinAnimation", ("parameter_Animation", description));

    public static void Previewed(string name) =>
        KDRAnalyticsManager.LogEvent(AnalyticsServices.FlurryAndTD, KDRAnalyticsKeys.SETTING_SELECTED, (KDRAnalyticsKeys.SETTING_SELECTION_PARAM_KEY, name));

    /// <param name="packSize">Every pack counts as large as the first one.</param>
    public static void AnimationCollected(string name, int total, int packSize)
    {
        KDRAnalyticsManager.LogEvent(AnalyticsServices.FlurryAndTD, KDRAnalyticsKeys.REWARD_RECEIVED, ("reward", name), ("total", total));
        // A total that is a multiple of the pack size also reports a finished pack: with packs of
        // 5, a total of 10 sends animationpack_2 and 11 sends nothing more. The size is tested
        // first, since a remainder by zero throws.
        if (packSize > 0 && total % packSize == 0)
            KDRAnalyticsManager.LogEvent(AnalyticsServices.FlurryAndTD, KDRAnalyticsKeys.STEP_COMPLETED, ("stepcompleted", $"animationpack_{total / packSize}"));
    }
}
