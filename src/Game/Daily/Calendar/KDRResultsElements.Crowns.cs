/*
 * Picks the result icon for a challenge's status, keeping late from on time and perfect from
 * plain; a status without a crown of its own falls back to the stars.
 */
using Game.Daily;

namespace Game.Screens;

public sealed partial class KDRResultsElements
{
    public static KDRResultIcons DailyChallengeStatusToIcon(KDRDailyChallengeStatus status) => status switch
    {
        KDRDailyChallengeStatus.CompletedLate => KDRResultIcons.Crown,
        KDRDailyChallengeStatus.CompletedOnTime => KDRResultIcons.JeweledCrown,
        KDRDailyChallengeStatus.CompletedLatePerfect => KDRResultIcons.CrownPerfectLate,
        KDRDailyChallengeStatus.CompletedOnTimePerfect => KDRResultIcons.CrownPerfectOnTime,
        _ => KDRResultIcons.Stars,
    };
}
