/*
 * Records the order in which a Spider game goes through the steps of a deal, a win and a loss, so
 * that a test can compare it with the one it expects. Each override hands its base call to Note,
 * which puts the override's name into Steps and then runs the call, so the base behaviour is kept.
 * The object is also its own cache of winning deals, one that stays empty.
 */
using System.Runtime.CompilerServices;
using Game.Daily;

namespace Game.Tests.CardGame;

/// <summary>Spider, but it writes down each step of a deal, a win and a loss as it begins.</summary>
internal sealed class RecordingGameLogic : SpiderGameLogic, IWinningDealCache
{
    public RecordingGameLogic()
    {
        // The game is given this object as its cache, so a call to FillCache shows up among the
        // steps as well.
        winningDealCache = this;
        // An event has no override, so its name is added by a subscriber and stands where the
        // event reaches it among the steps.
        onNewDeal.Subscribe((_, _) => Steps.Add(nameof(onNewDeal)));
    }

    /// <summary>
    /// Grows for as long as the object lives; a test that looks at one phase has to clear it or
    /// remember the count first.
    /// </summary>
    public List<string> Steps { get; } = [];

    public bool HasCachedWinningDeals() => false;

    /// <summary>
    /// Agrees with HasCachedWinningDeals: there is never a deal to take.
    /// </summary>
    public KDRDealBase? DequeueWinningDeal() => null;

    public void FillCache() => Note(() => { });

    public override void SaveMyData(KDRIStorageWriter writer) => Note(() => base.SaveMyData(writer));

    public override void ResumeDeal() => Note(base.ResumeDeal);

    public override void StopAutoComplete() => Note(base.StopAutoComplete);

    public override void ShowSpecialEventPlayfieldUI(bool show) => Note(() => base.ShowSpecialEventPlayfieldUI(show));

    protected override void CheckForLostGame(KDRGameLogicState state, bool isReplaying) =>
        Note(() => base.CheckForLostGame(state, isReplaying));

    protected override void OnGameLost() => Note(base.OnGameLost);

    protected override void HandleDataForGameLost() => Note(base.HandleDataForGameLost);

    protected override void PrepareGameLogicForNewDeal(KDRDealBase deal, bool isReplay) =>
        Note(() => base.PrepareGameLogicForNewDeal(deal, isReplay));

    protected override void PrepareUIForNewDeal(KDRDealBase deal, bool isReplay) =>
        Note(() => base.PrepareUIForNewDeal(deal, isReplay));

    protected override void PreparePlayfieldForNewDeal(KDRDealBase deal, bool isReplay) =>
        Note(() => base.PreparePlayfieldForNewDeal(deal, isReplay));

    protected override void LogStatisticsForNewDeal(KDRDealBase deal, bool isReplay) =>
        Note(() => base.LogStatisticsForNewDeal(deal, isReplay));

    protected override void LogAnalyticsForNewDeal(KDRDealBase deal, bool isReplay) =>
        Note(() => base.LogAnalyticsForNewDeal(deal, isReplay));

    protected override bool ShouldShowAdForDeal(KDRDealBase deal, bool isReplay) => Note(() => base.ShouldShowAdForDeal(deal, isReplay));

    protected override bool ShowPromptForDeal(bool didShowAd) => Note(() => base.ShowPromptForDeal(didShowAd));

    protected override void AnimateCardsIntoDealPosition() => Note(base.AnimateCardsIntoDealPosition);

    protected override void HandleDealFinished() => Note(base.HandleDealFinished);

    protected override void PlayVictorySound() => Note(base.PlayVictorySound);

    protected override void HandleDataForGameWon() => Note(base.HandleDataForGameWon);

    protected override KDRGameWonResult GetGameWonResults(KDRDealBase deal) => Note(() => base.GetGameWonResults(deal));

    protected override void UpdateWinningDealLeaderboardOnGameWon(KDRDealBase deal, KDRGameWonResult result) =>
        Note(() => base.UpdateWinningDealLeaderboardOnGameWon(deal, result));

    protected override void UpdateLocalLeaderboardsOnGameWon(KDRDealBase deal, KDRGameWonResult result) =>
        Note(() => base.UpdateLocalLeaderboardsOnGameWon(deal, result));

    protected override KDRDailyChallengeResults GetGameWonDailyChallengeResults(KDRDealBase deal, KDRGameWonResult result) =>
        Note(() => base.GetGameWonDailyChallengeResults(deal, result));

    protected override bool ShouldAttemptToAwardPuzzlePieces(KDRDealBase deal) => Note(() => base.ShouldAttemptToAwardPuzzlePieces(deal));

    protected override void ReportGameWonAnalytics(KDRDealBase deal, KDRGameWonResult result) =>
        Note(() => base.ReportGameWonAnalytics(deal, result));

    protected override void ReportNewDealOrSolution(KDRGameLogicState state, KDRGameWonResult result) =>
        Note(() => base.ReportNewDealOrSolution(state, result));

    protected override void SendDealCollectionReport(bool gameWon, KDRDealBase deal) =>
        Note(() => base.SendDealCollectionReport(gameWon, deal));

    protected override void HandleUIForGameWon(KDRDealBase deal, KDRGameWonResult result) =>
        Note(() => base.HandleUIForGameWon(deal, result));

    protected override void QueueWinningSequences(KDRDealBase deal) => Note(() => base.QueueWinningSequences(deal));

    /// <summary>
    /// The compiler fills in the name of the calling member, so callers must leave that argument
    /// out. The name is added before the step runs: a step that calls another one stands ahead of
    /// it, and one that throws is still listed.
    /// </summary>
    private void Note(Action step, [CallerMemberName] string name = "")
    {
        Steps.Add(name);
        step();
    }

    /// <summary>
    /// Chosen for steps that return something, because C# prefers Func to Action for a lambda with
    /// a result; the result goes back to the game unchanged.
    /// </summary>
    private T Note<T>(Func<T> step, [CallerMemberName] string name = "")
    {
        Steps.Add(name);
        return step();
    }
}
