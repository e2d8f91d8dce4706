/*
 * Carries a match request to the server and back, and reports and saves matches.
 * RequestMultiplayerMatch stores the callback and, once name, id and network are there,
 * DoRequestMultiplayerMatch lets the derived game call the overload with its parameters. The reply
 * reaches OnMultiplayerMatchRequestCompleted, which has ReadMatches check it, keeps a good list in
 * multiplayerMatches and calls back with that list or with null. SaveMyData writes the list, and
 * LoadMyData reads it into unfinishedMPMatch, so a restored list stays apart from a fetched one.
 */
using System.Net;
using System.Text.Json;

namespace Game.Competition;

/// <summary>Fetches other players' recorded games, and reports the player's own. A game that offers such matches derives it
/// and puts it among its managers.</summary>
public abstract partial class KDRMultiplayerManager : KDRSingletonManagerBehaviour<KDRMultiplayerManager>, IGhostMatchSource
{
    /// <summary>For a game's own analytics.</summary>
    public const string SESSION_END_REASON_EXIT = "Exit", SESSION_END_REASON_FORFEIT = "Forfeit", SESSION_END_REASON_APP_KILLED = "AppKilled";

    private const string GAME_IN_PROGRESS_LAST_SESSION_KEY = "MPGameInProgressLastSession", MP_SUBMIT_VALUE_KEY = "submit_mp";
    /// <summary>
    /// In characters: of a bad reply of 5000 the first 200 are logged, one of 50 is logged whole.
    /// </summary>
    private const int LongestLoggedReply = 200;

    /// <summary>
    /// Set while a request is open and null again once it is answered. There is one slot, so two
    /// requests can't both be called back.
    /// </summary>
    private Action<KDRMultiplayerGhostMatches?>? onRequestCompleted;
    /// <summary>
    /// Reports go out until OnAdParamsReady has read the setting, which may turn them off.
    /// </summary>
    private bool shouldSubmitMPMatches = true;

    public KDRPlatformStrings baseURL { get; init; } = new("MatchesBaseUrl");

    public KDRPlatformStrings multiplayerRequestURL { get; init; } = new("MatchRequestPath");

    public KDRPlatformStrings multiplayerReportURL { get; init; } = new("MatchReportPath");

    /// <summary>The list that was fetched last.</summary>
    public KDRMultiplayerGhostMatches? multiplayerMatches { get; private set; }

    /// <summary>The list that was in play when the program ended.</summary>
    public KDRMultiplayerGhostMatches? unfinishedMPMatch { get; private set; }

    /// <summary>Off for the first match of a player who has just had to enter his name.</summary>
    public bool shouldShowNextInterstitialAd { get; private set; }

    public bool IsServerReachable => KDRNetworkingManager.IsReachable(baseURL.platformValue);

    private static KDRUIManager UI => KDRUIManager.instance!;

    private static KDRGameManagerBase GameManager => KDRGameManagerBase.instance!;

    public override void DoFirstUpdate()
    {
        GameManager.gameLogicBase.multiplayerManager = this;
        KDRAdManager.RegisterOnAdParamsReadyCB(OnAdParamsReady);
        // A player who has name and id already may see an ad before his first match; for others it
        // stays off until HandleMultiplayerMatchDealt turns it on.
        shouldShowNextInterstitialAd = AreMultiplayerPrerequisitesMet();
    }

    public virtual bool ShowAllAnimations() => !GameManager.baseSettings.isReducedAnimationsEnabled;

    public virtual bool CanEasilyPlayMultiplayer() => true;

    /// <summary>The callback is dropped when a prerequisite fails, and replaced by that of a later request.</summary>
    public virtual void RequestMultiplayerMatch(Action<KDRMultiplayerGhostMatches?> onCompleted)
    {
        (onRequestCompleted, multiplayerMatches) = (onCompleted, null);
        if (AreMultiplayerPrerequisitesMet()) OnMultiplayerPrerequisitesMet();
        else HandleMultiplayerPrerequisites();
    }

    public void ClearCachedMatches() => multiplayerMatches = null;

    public void HandleMultiplayerMatchDealt() => shouldShowNextInterstitialAd = true;

    public void ReportMultiplayerResults(KDRMultiplayerGhostMatch match)
    {
        if (!shouldSubmitMPMatches) return;
        KDRNetworkingManager.ExecuteAsyncRESTRequest(KDRRESTMethod.GET, baseURL.platformValue, multiplayerReportURL.platformValue,
            OnReportMultiplayerResultsResponse, GetParamsDictForMatchToSubmit(match));
    }

    public override void SaveMyData(KDRIStorageWriter writer)
    {
        // After ClearCachedMatches there is nothing to write, so a list that is done with must be
        // cleared before the save. The position within the list is not part of its JSON.
        if (multiplayerMatches is not null) writer.SetString(GAME_IN_PROGRESS_LAST_SESSION_KEY, multiplayerMatches.ToJson());
    }

    public override void LoadMyData(KDRIStorageReader reader)
    {
        // A save without the key gives an empty text, and unfinishedMPMatch stays as it is.
        if (reader.GetString(GAME_IN_PROGRESS_LAST_SESSION_KEY, "") is not { Length: > 0 } text) return;
        try
        {
            unfinishedMPMatch = KDRMultiplayerGhostMatches.FromJson(text);
        }
        catch (JsonException)
        {
            unfinishedMPMatch = null; // nothing of the player's is lost with it
        }
    }

    protected virtual void OnAdParamsReady() => shouldSubmitMPMatches = KDRAdManager.GetAdParamBool(MP_SUBMIT_VALUE_KEY, true);

    /// <summary>Calls <see cref="RequestMultiplayerMatch(IReadOnlyDictionary{string, object})"/> with what the game wants.</summary>
    protected abstract void DoRequestMultiplayerMatch();

    protected void RequestMultiplayerMatch(IReadOnlyDictionary<string, object?> parameters) => KDRNetworkingManager.ExecuteAsyncRESTRequest(
        KDRRESTMethod.POST, baseURL.platformValue, multiplayerRequestURL.platformValue, OnMultiplayerMatchRequestCompleted, parameters);

    /// <summary>A game adds whether it can deal those cards, and has the stacks of those moves.</summary>
    protected virtual bool IsPlayable(KDRMultiplayerGhostMatch? match) =>
        match is { deckString.Length: > 0, timeScale: > 0 and < float.PositiveInfinity, opponentMiniMoves: [_, ..] moves }
        && moves.TrueForAll(move => move is { f: >= 0, o: >= 0, c: >= 0 });

    /// <summary>
    /// A match without moves is sent with an empty list in place of null. A game can override this
    /// to add entries of its own.
    /// </summary>
    protected virtual Dictionary<string, object?> GetParamsDictForMatchToSubmit(KDRMultiplayerGhostMatch match) => new()
    {
        ["mi"] = match.matchId,
        ["d"] = match.deckString,
        ["u"] = GameManager.nicknameManager.nickname,
        ["m"] = KDRMiniMoveData.ConvertListToJson(match.opponentMiniMoves ?? []),
        ["pt"] = match.playTime,
        ["go"] = match.gameOptions,
        ["f"] = "n",
        ["s"] = match.source,
        ["pi"] = KDRPlayerIDManager.instance?.GetPlayerID(),
        ["v"] = 0,
    };

    protected virtual void OnReportMultiplayerResultsResponse(KDRRESTResponse response) { }

    private void OnMultiplayerMatchRequestCompleted(KDRRESTResponse response)
    {
        StopLoading();
        if (ReadMatches(response) is { } matches) multiplayerMatches = matches;
        else KDRLogger.LogError($"Error when parsing multiplayer match: {response.content[..Math.Min(response.content.Length, LongestLoggedReply)]}");
        // The field is emptied before the call, so that a callback which requests the next match
        // at once doesn't have its new callback wiped out afterwards.
        Action<KDRMultiplayerGhostMatches?>? callback = onRequestCompleted;
        onRequestCompleted = null;
        callback?.Invoke(multiplayerMatches);
    }

    private KDRMultiplayerGhostMatches? ReadMatches(KDRRESTResponse response)
    {
        // The server can also report an error as plain text under status 200, so the text is
        // checked before it is parsed.
        if (response.statusCode != HttpStatusCode.OK || response.content.StartsWith("ERROR", StringComparison.Ordinal)) return null;
        try
        {
            // One bad match spoils the whole list: of three matches, one with a timeScale of 0
            // makes the result null. An empty list is refused too, so whoever gets a list can
            // count on a first match.
            return KDRMultiplayerGhostMatches.FromJson(response.content) is { matches: [_, ..] } list && list.matches.TrueForAll(IsPlayable) ? list : null;
        }
        catch (JsonException error)
        {
            KDRLogger.LogException(error);
            return null;
        }
    }
}
