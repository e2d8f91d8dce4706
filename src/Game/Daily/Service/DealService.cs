using System.Collections.Specialized;
using System.Globalization;
using System.Xml;
using Game.Competition;
using static Game.Daily.SpiderWinningDealsManagerUtils;

namespace Game.Daily;

/// <summary>What a deal server does, from the shipped book. It needs no running game, and takes one request at a time.</summary>
public sealed class DealService(DealBook book, DealRecords records)
{
    private const int DealTypes = 16;
    private const int DealsInPart = 250; // of 100, too many begin alike
    private const int FirstPartSeed = 65; // leaves the first deal in its place: scripts play it

    public DealRecords Records => records;

    /// <summary>The deal that a request asks for, with its boards; null when there is none.</summary>
    public KDRWinDealParserResult? FindDeal(NameValueCollection query)
    {
        int index = Number(query["t"]) - 1;
        if (index is < 0 or >= DealTypes) return null;
        SpiderRules rules = GetIsSpideretteFromDealType(index) ? SpiderRules.Spiderette : SpiderRules.Spider;
        int suits = GetNumSuitsFromDealType(index);
        if (book.GetDeal(rules, suits, ChooseGameId(query, rules, suits)) is not { } deal) return null;
        foreach (DealRecords.Win win in records.Wins.Where(win => win.GameId == deal.gameId && win.DealTypeIndex == index)) Enter(win, deal);
        return deal;
    }

    /// <summary>False when the player's id is missing.</summary>
    public bool AddResult(NameValueCollection query)
    {
        if (query["a"] is not { Length: > 0 } player) return false;
        int index = GetDealTypeIndex(Number(query["n"]), unrestrictedDeal: query["z"] == bool.TrueString, isSpiderette: false);
        records.Wins.Add(new(Number(query["g"]), index, player, Number(query["s"]), Number(query["t"]), Number(query["m"]), query["f"] == "1"));
        return true;
    }

    /// <summary>False when the name or the player's id is missing.</summary>
    public bool SetAlias(NameValueCollection query)
    {
        if (query["u"] is not { Length: > 0 } player || query["a"] is not { Length: > 0 } alias) return false;
        records.Aliases[player] = string.Concat(alias.Where(letter => XmlConvert.IsXmlChar(letter) || char.IsSurrogate(letter)));
        return true;
    }

    // 0 is none
    private int ChooseGameId(NameValueCollection query, SpiderRules rules, int suits)
    {
        if (query["c"] is { } date)
        {
            bool isDate = DateOnly.TryParseExact(date, DateFormat, CultureInfo.InvariantCulture, DateTimeStyles.None, out DateOnly day);
            return isDate && rules == SpiderRules.Spider ? DealBook.GetChallengeId(day) : 0;
        }
        if (Number(query["g"]) is not 0 and var wanted) return wanted < DealBook.FirstChallengeId ? wanted : 0;

        return ChooseNext(SpiderWinnableDeal.GetFileName(rules, suits), book.CountOrdinaryDeals(rules, suits));
    }

    /// <summary>Each deal comes once before any comes again, also when the book grows meanwhile.</summary>
    private int ChooseNext(string file, int count)
    {
        int served = records.LastServed.GetValueOrDefault(file);
        if (records.Shuffled.Add(file)) served = (served + DealsInPart - 1) / DealsInPart * DealsInPart; // an earlier version went line by line: the next part is all new
        int[] order = [.. Enumerable.Range(0, count / DealsInPart + 1).SelectMany(ShufflePart)];
        int next = Math.Max(0, Array.FindIndex(order, Math.Clamp(served, 0, order.Length), id => id <= count));
        records.LastServed[file] = next + 1;
        return order[next];
    }

    /// <summary>Neighbours in the book have neighbouring seeds, which begin alike. A part is always whole, also where the book ends
    /// within it: the deals that a longer book adds change no other's place.</summary>
    private static int[] ShufflePart(int part)
    {
        int[] ids = [.. Enumerable.Range(part * DealsInPart + 1, DealsInPart)];
        ids.Shuffle(FirstPartSeed + part);
        return ids;
    }

    private void Enter(DealRecords.Win win, KDRWinDealParserResult deal)
    {
        string alias = records.Aliases.GetValueOrDefault(win.Player, KDRNickname.ANONYMOUS_NICKNAME);
        var entry = new KDRWinDealLeaderboardEntry(alias, win.Score, win.Time, win.Moves);
        deal.scoreLeaderboard.Enter(entry, [entry.name]);
        deal.movesLeaderboard.Enter(entry, [entry.name]);
        if (win.IsFirstPlay) deal.firstPlayLeaderboard.Enter(entry, [entry.name]);
    }

    private static int Number(string? text) => int.TryParse(text, CultureInfo.InvariantCulture, out int number) ? number : 0;
}
