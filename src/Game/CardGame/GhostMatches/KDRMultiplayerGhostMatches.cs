namespace Game.CardGame;

/// <summary>The recorded games that one request has brought.</summary>
public sealed class KDRMultiplayerGhostMatches
{
    public List<KDRMultiplayerGhostMatch> matches { get; set; } = [];
}
