namespace Game.Daily;

/// <summary>How far the player has got with a day. The numbers are stored.</summary>
public enum KDRDailyChallengeStatus { NeverAttempted, Attempted, CompletedLate, CompletedOnTime, Viewed, CompletedLatePerfect, CompletedOnTimePerfect }

public enum KDRDailyChallengeTrophyType { None, Bronze, Silver, Gold }

public static class DailyChallengeStatuses
{
    extension(KDRDailyChallengeStatus status)
    {
        /// <summary>The day has its crown.</summary>
        public bool IsCompleted => status == KDRDailyChallengeStatus.CompletedLate || status.IsJeweled || status.IsPerfect;

        /// <summary>It was won on time.</summary>
        public bool IsJeweled => status is KDRDailyChallengeStatus.CompletedOnTime or KDRDailyChallengeStatus.CompletedOnTimePerfect;

        public bool IsPerfect => status is KDRDailyChallengeStatus.CompletedLatePerfect or KDRDailyChallengeStatus.CompletedOnTimePerfect;
    }
}

/// <summary>What a win has brought.</summary>
public readonly record struct KDRDailyChallengeResults(KDRDailyChallengeStatus crownEarned, KDRDailyChallengeTrophyType trophyEarned)
{
    public static readonly KDRDailyChallengeResults Nothing = new(KDRDailyChallengeStatus.Viewed, KDRDailyChallengeTrophyType.None);

    public bool DidEarnCrown => crownEarned.IsCompleted;

    public bool DidEarnTrophy => trophyEarned != KDRDailyChallengeTrophyType.None;
}
