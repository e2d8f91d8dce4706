using static Game.Competition.ZRKSuspendedGame;

namespace Game.Competition;

// From the start of a game to its points. The game itself deals, plays and scores.
public partial class ZRKLeaguesManager
{
    private ZRKSuspendedGame? suspendedGame;
    private bool autoShowLeaguesInfoPopup = true;

    internal static ZRKIGameLogic Game => Logic<ZRKIGameLogic>();

    public bool IsCurrentDealLeaguesGame() => Game.GetCurrentDealBase() is not null && Logic<ZRKILeaguesGameLogic>().IsLeaguesDeal();

    public bool IsLeaguesGameActive() => IsCurrentDealLeaguesGame() && !Game.IsGameCompleted();

    public virtual bool CanForfeitLeaguesGame() => false;

    public virtual void ForfeitLeaguesGame() { }

    public void StartGame() => Logic<ZRKILeaguesGameLogic>().DealNewLeaguesGame();

    public void ResumeGame()
    {
        if (IsLeaguesGameActive() && Game.IsGameInProgress()) return;
        if (HasSuspendedLeaguesGameSaved()) Logic<ZRKILeaguesSuspendGameLogic>().ResumeSuspendedLeaguesGame();
        else Logic<ZRKILeaguesGameLogic>().DealNewLeaguesRound();
    }

    public void OpenLeaguesFromPlayMenu()
    {
        if (CanForfeitLeaguesGame() && IsLeaguesGameActive()) ForfeitLeaguesGame();
        uiManager.ShowLeaguesHubUI();
    }

    /// <summary>Before the save is loaded.</summary>
    public void InitSuspendedGame(ZRKSuspendedGame holder) => suspendedGame = holder;

    public bool HasSuspendedLeaguesGameSaved() => suspendedGame?.HasSuspendedGameSaved() == true;

    public void SuspendCurrentLeaguesGame(ZRKISuspendedGameData data) => suspendedGame?.SuspendCurrentGame(data);

    public ZRKISuspendedGameData? ResumeCurrentLeaguesGame() => suspendedGame?.ResumeCurrentGame();

    /// <summary>The winner first. The player wins every tie; between bots the lower seat does.</summary>
    /// <param name="players">One for each seat, in their order.</param>
    public virtual List<ZRKLeaguesParticipantData> GetRankedLeaguesPlayersByTotalScores<T>(IEnumerable<T> players) where T : ZRKIPlayer =>
    [
        .. players.Zip(activeLeaguesPlayers)
            .OrderBy(seat => (long)seat.First.GetTotalScore() * (leaguesConfiguration.doesLowestScoreWin ? 1 : -1))
            .ThenByDescending(seat => seat.First.IsHumanPlayer())
            .Select(seat => seat.Second),
    ];

    /// <summary>What one of the players would get if the game ended now.</summary>
    public int GetPointsForPlayer<T>(T player, IEnumerable<T> players) where T : ZRKIPlayer => GetPointsForGameResultPlacement(
        GetPlacementByPlayerFromRankedLeaguesPlayers(activeLeaguesPlayers[player.GetPlayerIndex()], GetRankedLeaguesPlayersByTotalScores(players)));

    public void UpdateLeaguesPointsForGameResult<T>(IEnumerable<T> players) where T : ZRKIPlayer
    {
        RefreshPointsAndRanks();
        AssignPointsToRankedParticipants(GetRankedLeaguesPlayersByTotalScores(players));
        UpdateRanking();
    }

    /// <summary>Once for each game, after its points. When the player is to be promoted, all wait for him.</summary>
    public void OnLeaguesGameCompleted()
    {
        EndStartingDeals();
        if (lastDailyBotProgressDateTime == default) MarkBotUpdateAsHavingHappenedToday();
        if (!ShouldPromoteParticipant(humanPlayerParticipantData))
        {
            PromoteBots();
            SetActivePlayers(GetNewActiveLeaguesPlayers());
        }
        numGamesPlayedSinceLastDailyBotProgression++;
    }

    /// <summary>The game's own results are over: the standings show what has changed.</summary>
    public void OnEndGameFlowFinishedForLeaguesDeal()
    {
        uiManager.ShowLeaguesHubUI(endOfGameAnimations: true);
        uiManager.SetupLeaguesHubUIAnimation();
        PlayAudio(ZRKLeaguesAudioType.NextButtonPressed);
    }

    public void ShowLeaguesInfoPopupIfNeeded()
    {
        if (!autoShowLeaguesInfoPopup) return;
        autoShowLeaguesInfoPopup = false;
        uiManager.ShowLeaguesInfoPopup();
    }

    private static T Logic<T>() where T : class =>
        ZRKGameManager.zrkInstance?.GetGameLogic<T>() ?? throw new InvalidOperationException($"A game with leagues needs a logic that is a {typeof(T).Name}");
}
