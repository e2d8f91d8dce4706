/*
 * Keeps the player's standing with the daily challenges: the archive of results, the campaign, the
 * server times of the last deal and calendar visit, and the badge that calls back someone who has
 * stayed away. DoFirstUpdate subscribes to the game logic, after which OnGameDealt stamps the
 * times on a new challenge and settles the badge. ShouldBadgeFeature measures against those
 * stamps, and the status of a win is judged by them too. Wins come in through SetDataForDay, which
 * writes to the archive and watches for the first late one.
 */
namespace Game.Daily;

/// <summary>One challenge for each day of the server's clock, the same for all players.</summary>
public abstract partial class KDRDailyChallengesManager : KDRWinningDealsManagerBase<KDRDailyChallengesManager>, IPlayerDataSource
{
    private const int NUM_DAYS_FOR_BADGE_REMINDER = 7, MAX_BADGE_REMINDERS = 3;

    /// <summary>
    /// Goes up only when a challenge is dealt while the badge is on, so a badge that is ignored
    /// does not use up one of the three.
    /// </summary>
    private int numTimesBadgeRemoved;
    private bool featureIsBadged;

    public KDRDailyChallengesArchives archives { get; } = new();

    public KDRDailyChallengeCampaign dailyChallengeCampaign { get; private set; } = new();

    public bool hasViewedDailyChallengeMenu { get; set; }

    public bool hasViewedFirstTrophy { get; set; }

    /// <summary>Its day was being played already when it was dealt.</summary>
    public bool currentDailyChallengeIsReplay { get; set; }

    // these three by the server's clock
    public DateTime uiLastShown { get; private set; }

    /// <summary>
    /// Stays default until a first challenge is dealt. The gap in ShouldBadgeFeature is then far
    /// more than seven days, so that condition is met for someone who has never played one.
    /// </summary>
    public DateTime lastDailyChallengeDealtAtTime { get; private set; }

    public DateTime lastDailyChallengeCalendarViewTime { get; private set; }

    public KDRDailyChallengeThemeList themes { get; init; } = KDRDailyChallengeThemeList.Shipped;

    /// <summary>Each month has a trophy of its own.</summary>
    public bool useSeasonalTrophyIcons { get; init; } = true;

    public virtual bool doesGameSupportPerfectGames => false;

    protected static KDRGameLogic Logic => KDRGameManagerBase.instance!.gameLogicBase;

    private static DateTime Now => KDRServerTimeManager.Now;

    public override void DoFirstUpdate()
    {
        // Logic reads the game manager's instance without a null check, so that manager has to
        // exist before this runs.
        Logic.onNewDeal.Subscribe(OnGameDealt);
        Logic.hintManagerBase.onHintRequested.Subscribe(OnHintRequested);
        Logic.hintManagerBase.onAutoHintTriggered.Subscribe(OnAutoHintTriggered);
        KDRNotificationManager.instance?.RegisterNotificationProvider(this);
        VerifyNotificationsEligibility();
        dailyChallengeCampaign.DoFirstUpdate();
        KDRDailyChallengesCrownRestore.Link.Register((code, hash) => KDRDailyChallengesCrownRestore.RestoreCrowns(archives, code, hash));
        KDRServerTimeManager.instance?.PerformTimeDependentAction((_, _) => FillCache());
    }

    public virtual bool AreDailyChallengesUnlocked() => true;

    /// <summary>Records a win.</summary>
    public virtual void SetDataForDay(DateTime day, KDRDailyChallengeStatus status, int score, int time, int moves)
    {
        // Has to be read before the write, which changes the count. Going from 0 late wins to 1
        // raises the prompt; going from 1 to 2 does not.
        bool wereAllOnTime = archives.totalChallengesCompletedLate == 0;
        archives.SetDataForDay(day, status, score, time, moves);
        if (wereAllOnTime && archives.totalChallengesCompletedLate == 1) needsToSeeNonJeweledPrompt = true;
    }

    /// <summary>The calendar was opened.</summary>
    public void OnUIShown()
    {
        RefreshNotifications();
        uiLastShown = Now;
    }

    public void ResetCalendarViewedTimer() => lastDailyChallengeCalendarViewTime = Now;

    public void OnTrophyRoomViewed() => hasViewedFirstTrophy |= archives.GetTotalNumberOfTrophiesEarned() > 0;

    /// <summary>After a week without a challenge, a few times.</summary>
    public bool ShouldBadgeFeature() =>
        (KDRDateTime.Now - KDRGameManagerBase.instance!.freshInstallDateTime).TotalDays >= NUM_DAYS_FOR_BADGE_REMINDER
        && (Now - lastDailyChallengeDealtAtTime).TotalDays >= NUM_DAYS_FOR_BADGE_REMINDER
        && CurrentChallenge is null && numTimesBadgeRemoved < MAX_BADGE_REMINDERS;

    public void MarkFeatureBadged() => featureIsBadged = true;

    public void PopulatePlayerData(Dictionary<string, object?> columns)
    {
        if (lastDailyChallengeDealtAtTime != default) columns[DailyAnalytics.LastDealtKey] = lastDailyChallengeDealtAtTime.SecondsSinceEpoch();
    }

    private void OnGameDealt(KDRDealBase deal, bool isReplay)
    {
        ResetFailedHintsCounter();
        bool isChallenge = deal.type == KDRDealBase.Type.Daily;
        // The and-assignment can only clear the flag. It survives when the same challenge is dealt
        // again, so currentDailyChallengeIsReplay must be up to date by now.
        hasShownStuckPromptThisDeal &= isChallenge && currentDailyChallengeIsReplay;
        if (!isChallenge) return;
        if (featureIsBadged)
        {
            featureIsBadged = false;
            numTimesBadgeRemoved++;
            DailyAnalytics.BadgeFollowed();
        }
        // Replays stamp the time as well. GetDailyChallengeStatusForResult compares this date with
        // the deal's day to tell on time from late.
        lastDailyChallengeDealtAtTime = lastDailyChallengeCalendarViewTime = Now;
    }
}
