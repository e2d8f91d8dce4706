/*
 * Maps crowns and day states to image paths. Both banks hand their paths to the base class as a
 * plain list in place of named pairs, so the order of a list has to follow the values of its enum.
 */
namespace Game.Daily;

/// <summary>
/// In step with the paths given to KDRCrownImageBank: adding or moving a value here means doing the
/// same there.
/// </summary>
public enum CrownImages { Crown, JeweledCrown, PerfectCrown, PerfectCrownOnTime }

public sealed class KDRCrownImageBank() : KDRTypedHotSwapImageBank<CrownImages>(Plain, Jeweled, Perfect, PerfectJeweled)
{
    public const string Plain = "daily/crown", Jeweled = "daily/crown-jeweled", Perfect = "daily/crown-perfect", PerfectJeweled = "daily/crown-perfect-jeweled";

    /// <summary>
    /// States without a case of their own get the plain crown, even uncompleted ones; the day icon
    /// hides its crown for those.
    /// </summary>
    public static CrownImages ImageFor(KDRDailyChallengeStatus status) => status switch
    {
        KDRDailyChallengeStatus.CompletedOnTime => CrownImages.JeweledCrown,
        KDRDailyChallengeStatus.CompletedLatePerfect => CrownImages.PerfectCrown,
        KDRDailyChallengeStatus.CompletedOnTimePerfect => CrownImages.PerfectCrownOnTime,
        _ => CrownImages.Crown,
    };
}

/// <summary>The crown of a day, or its outline while it is still to be won.</summary>
public sealed class KDRChallengeSolvedImageBank() : KDRTypedHotSwapImageBank<KDRDailyChallengeStatus>(
    Open, Open, KDRCrownImageBank.Plain, KDRCrownImageBank.Jeweled, Open, KDRCrownImageBank.Perfect, KDRCrownImageBank.PerfectJeweled)
{
    private const string Open = "daily/crown-open";
}
