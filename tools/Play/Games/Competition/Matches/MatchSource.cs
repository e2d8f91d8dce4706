/*
 * Gets ghost matches from the server set under MatchesBaseUrl or, when none is set, from a service
 * started in this process, whose address becomes the base URL.
 */
using System.Text;
using Engine.Scene;
using Game.Competition;
using Game.Online;

namespace Play;

/// <summary>Asks the configured server, or else a service inside the program that has the same opponents.</summary>
public sealed class MatchSource(bool isLocal) : KDRMultiplayerManager
{
    /// <summary>
    /// 104 cards of two characters each.
    /// </summary>
    private const int DeckLength = 208;

    public static MatchSource Create() => new KDRPlatformStrings("MatchesBaseUrl").IsSet
        ? new(isLocal: false)
        : new(isLocal: true) { baseURL = new("") { FixedValue = StartLocalService() } };

    public override bool HasValidPlayerID() => isLocal || base.HasValidPlayerID();

    protected override void DoRequestMultiplayerMatch() =>
        RequestMultiplayerMatch(new Dictionary<string, object?> { ["pi"] = KDRPlayerIDManager.instance!.GetPlayerID(), ["v"] = 0 });

    /// <summary>
    /// The base check goes first, as the rest dereferences the match. Sorting both decks card by
    /// card lets any order through, but no card too many or too few.
    /// </summary>
    protected override bool IsPlayable(KDRMultiplayerGhostMatch? match) =>
        base.IsPlayable(match) && match!.deckString.Length == DeckLength && match.deckString.Chunk(2).Select(card => new string(card)).Order()
            .SequenceEqual(EncodedDeal.OrderOf(0).Chunk(2).Select(card => new string(card)).Order())
        && match.opponentMoves!.TrueForAll(move => move is { fromStack: not null, toStack: not null, numCards: <= DeckLength / 2 });

    private static string StartLocalService()
    {
        var recordings = new RecordedMatches(Encoding.ASCII.GetString(Stage.Current.Platform.Files.ReadContent(RecordedMatches.BookFile)!));
        // One instance serves all calls, so match ids keep counting up; anything but a POST gets
        // an empty reply.
        return LocalServices.Current.Add("matches", call => Task.FromResult<string?>(call.Method == HttpMethod.Post ? recordings.Next().ToJson() : ""));
    }
}
