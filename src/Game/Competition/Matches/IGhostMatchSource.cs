namespace Game.Competition;

/// <summary>Fetches the recorded games of other players.</summary>
public interface IGhostMatchSource
{
    /// <param name="onCompleted">Gets null when none could be fetched.</param>
    void RequestMultiplayerMatch(Action<KDRMultiplayerGhostMatches?> onCompleted);

    void ClearCachedMatches();
}
