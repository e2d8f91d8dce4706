/*
 * Writes a deal as reply text in either of the two forms that the parser reads, a compact "deal"
 * element or an indented property list. Both draw on Values and Entries, so they tell the same
 * things under the same keys. The gameTypeId is left out.
 */
using System.Xml.Linq;
using static Game.Daily.KDRWinDealParserResult;

namespace Game.Daily;

/// <summary>The server's side of <see cref="KDRWinDealParser"/>.</summary>
public static class DealReplyWriter
{
    private static readonly string[] BoardKeys = [ScoresKey, MovesKey, FirstPlaysKey];

    public static string AsDealElement(KDRWinDealParserResult deal) => new XElement("deal",
        Values(deal).Select(pair => new XElement(pair.Key, pair.Value)),
        BoardKeys.Select(key => new XElement(key, Entries(deal, key).Select(entry => new XElement("i",
            new XElement("alias", entry.name), new XElement("score", entry.score),
            new XElement("time", entry.time), new XElement("moves", entry.moves)))))).ToString(SaveOptions.DisableFormatting);

    /// <summary>
    /// Entries have no names here and are read by position, so alias, score, moves, time must keep
    /// this order; the "deal" form is read by name.
    /// </summary>
    public static string AsPropertyList(KDRWinDealParserResult deal) => new XElement("plist", new XElement("dict",
        Values(deal).Select(pair => Keyed(pair.Key, new XElement(pair.Value is int ? "integer" : "string", pair.Value))),
        BoardKeys.Select(key => Keyed(key, new XElement("array", Entries(deal, key).Select(entry => new XElement("array",
            new XElement("string", entry.name), new XElement("integer", entry.score),
            new XElement("integer", entry.moves), new XElement("integer", entry.time)))))))).ToString();

    /// <summary>
    /// A property list ties a value to the key just before it, so the two must stay neighbours.
    /// </summary>
    private static XElement[] Keyed(string key, XElement value) => [new("key", key), value];

    private static List<KDRWinDealLeaderboardEntry> Entries(KDRWinDealParserResult deal, string key) => deal.GetLeaderboardForKey(key)?.entries ?? [];

    /// <summary>
    /// The keys of extras become element names in AsDealElement and must be valid as such.
    /// </summary>
    private static IEnumerable<(string Key, object Value)> Values(KDRWinDealParserResult deal) =>
    [
        ("id", deal.gameId), ("deck", deal.deck), ("solution", deal.solution), ("layout", deal.layout),
        .. deal.extraKeyValues.Select(extra => (extra.Key, (object)extra.Value)),
    ];
}
