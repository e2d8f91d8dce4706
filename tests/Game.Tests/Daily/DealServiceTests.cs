/*
 * Checks the deals that are served from the shipped books: which deal comes next, that none comes
 * again, and that all players get the same challenges. A DealBook reads the files, a DealRecords
 * remembers what was served, and a DealService answers queries with both, where "c" asks for a
 * day's challenge and "g" for a deal by its number, with 0 leaving the choice to the service. Most
 * tests call the service directly; the last one goes through a whole game and a restart.
 */
using System.Text;
using System.Web;
using Engine.Files;
using Game.Daily;
using Game.Tests.Online;
using Game.Tests.Spider;

namespace Game.Tests.Daily;

public class DealServiceTests
{
    private readonly DealBook book = new(PlayedGame.NewFiles().ReadContent);

    [Fact]
    public void No_deal_comes_twice_in_five_years_of_challenges_and_a_whole_book_of_ordinary_play()
    {
        var service = new DealService(book, new());
        var decks = new HashSet<string>();
        // Both ends are included, which makes 1,827 days. Add returns false for a deck that is
        // already in the set, so any repetition fails at once.
        for (var day = new DateOnly(2026, 12, 18); day <= new DateOnly(2031, 12, 18); day = day.AddDays(1)) Assert.True(decks.Add(Ask($"c={day:O}")));
        for (int left = book.CountOrdinaryDeals(SpiderRules.Spider, 1); left > 0; left--) Assert.True(decks.Add(Ask("g=0")));
        // The book is used up now, and the service starts over with deal 1.
        Assert.Equal(Ask("g=1"), Ask("g=0"));
        // Challenges can't be had by their number, which would let a player see them outside their
        // day.
        Assert.Null(service.FindDeal(HttpUtility.ParseQueryString($"t=1&g={DealBook.FirstChallengeId}")));

        string Ask(string query) => service.FindDeal(HttpUtility.ParseQueryString("t=1&" + query))!.deck;
    }

    [Theory]
    [InlineData(1), InlineData(2), InlineData(3), InlineData(4), InlineData(13), InlineData(14), InlineData(15), InlineData(16)]
    public void No_open_card_tells_one_of_a_later_deal(int type)
    {
        SpiderRules rules = type > 8 ? SpiderRules.Spiderette : SpiderRules.Spider;
        // Only cards that lie face up after dealing matter, because these are what a player could
        // compare between deals.
        int[] open = [.. Enumerable.Range(0, rules.CardsInColumns).Where(card => rules.PlaceOf(card).IsFaceUp)];
        var service = new DealService(book, new());
        int[][] deals = [.. Enumerable.Range(0, 1000).Select(_ => Serve(service, type).deck).Select(deck => Array.ConvertAll(open, card => RankOf(deck, card)))];

        // If the order of serving followed a pattern, the rank of one open card would foretell
        // that of another some deals later. So all pairs of open cards are compared at distances
        // of 1 to 20 deals. The pair number splits into both cards: with ten open cards, 37 gives
        // 3 and 7.
        for (int later = 1; later <= 20; later++)
            for (int pair = 0; pair < open.Length * open.Length; pair++)
            {
                (int from, int to) = Math.DivRem(pair, open.Length);
                int[] differences = new int[13];
                // Adding 13 keeps the remainder from being negative: 2 minus 12 gives 3. A fixed
                // relation between two cards would pile up in one of the 13 counters.
                for (int i = later; i < deals.Length; i++) differences[(deals[i][to] - deals[i - later][from] + 13) % 13]++;
                Assert.InRange(differences.Max(), 0, 124); // each is 76 on average; by chance the greatest of all is some 115
            }

        // Each card takes two characters of the deck, so card 5 is read from positions 10 and 11.
        static int RankOf(string deck, int card) => (int)new KDRDealBase.CardRankSuit(deck[2 * card], deck[2 * card + 1]).rank;
    }

    [Theory]
    [InlineData(120), InlineData(499)]
    public void Who_has_played_an_earlier_version_gets_none_of_its_deals_again(int last)
    {
        // Such records hold only the last number served per book file, so everything up to it must
        // count as played.
        string json = $$"""{ "LastServed": { "{{SpiderWinnableDeal.GetFileName(SpiderRules.Spider, 1)}}": {{last}} } }""";
        var service = new DealService(book, DealRecords.FromJson(Encoding.UTF8.GetBytes(json)));
        for (int i = 0; i < 700; i++) Assert.True(Serve(service, type: 1).gameId > last);
    }

    [Fact]
    public void A_longer_book_brings_no_deal_again()
    {
        byte[] whole = PlayedGame.NewFiles().ReadContent(SpiderWinnableDeal.GetFileName(SpiderRules.Spider, 1))!;
        // The challenges stand first in a book file, so this cut keeps all of them and 1,100
        // ordinary deals.
        string[] shorter = Encoding.ASCII.GetString(whole).Split('\n')[..(DealBook.Challenges + 1100)];
        var records = new DealRecords();
        HashSet<int> served = [];
        // The short edition serves 1,050 of its 1,100 deals, then the full one goes on with the
        // same records. A new service is made for each edition, so only the records can prevent a
        // repetition.
        Play(new(_ => Encoding.ASCII.GetBytes(string.Join('\n', shorter))), 1050);
        Play(book, 50);

        void Play(DealBook edition, int deals)
        {
            var service = new DealService(edition, records);
            for (int i = 0; i < deals; i++) Assert.True(served.Add(Serve(service, type: 1).gameId));
        }
    }

    [Fact]
    public void Players_of_all_versions_share_their_challenges()
    {
        Assert.Equal(1_000_647, DealBook.GetChallengeId(new(2026, 12, 18)));
        // Takes the first, one middle and the last challenge for each number of suits, so a shift
        // in the numbering or a change in how lines become decks shows up in the checksum.
        IEnumerable<string> decks = from suits in Enumerable.Range(1, 4)
                                    from line in new[] { 0, 647, DealBook.Challenges - 1 }
                                    select book.GetDeal(SpiderRules.Spider, suits, DealBook.FirstChallengeId + line)!.deck;
        Assert.Equal("a08e7a1c088f39d548419e5838d22de3", KDRUtil.CalcMD5(string.Concat(decks)));

        // The second checksum covers all challenge lines as they stand in the files. Ends of lines
        // are trimmed and deals behind the challenges left out, so a book may still grow at its
        // end.
        IEnumerable<string> lines = Enumerable.Range(1, 4).SelectMany(suits => Encoding.ASCII
            .GetString(PlayedGame.NewFiles().ReadContent(SpiderWinnableDeal.GetFileName(SpiderRules.Spider, suits))!)
            .Split('\n', StringSplitOptions.TrimEntries).Take(DealBook.Challenges));
        Assert.Equal("0c532f65cd3a02dfd1372dc81aa18ed4", KDRUtil.CalcMD5(string.Concat(lines)));
    }

    [Fact]
    public void Every_Spiderette_deal_has_its_measured_rate()
    {
        // Numbers of ordinary deals start at 1, so the count is also the number of the last deal.
        for (int suits = 1; suits <= 4; suits++)
            Assert.Contains("win_rate", book.GetDeal(SpiderRules.Spiderette, suits, book.CountOrdinaryDeals(SpiderRules.Spiderette, suits))!.extraKeyValues);
    }

    [Fact]
    public void Own_results_and_the_stock_outlast_a_restart_that_reads_no_book()
    {
        MemoryFiles files = PlayedGame.NewFiles();
        using (var first = new OnlineGame(files: files))
        {
            KDRPlayableWinningDealsManager deals = KDRPlayableWinningDealsManager.instance!;
            first.WaitUntil(deals.IsCacheFull);
            // The name contains characters with a meaning in queries and markup, and must come
            // back unchanged in the end.
            first.Await<KDRRESTResponse>(answer => KDRNetworkingManager.ExecuteAsyncRESTRequest(KDRRESTMethod.GET, deals.baseURL.platformValue,
                deals.createAliasURL.platformValue, answer.Invoke, [KDRRESTParameter.Query("a", "Ada & <Co>"), KDRRESTParameter.Query("u", "id")]));
            var deal = (SpiderDeal)first.Await<KDRDealBase?>(answer => deals.GetWinningDealForGameID(9, answer.Invoke))!;
            // The replay scores more but takes more moves: 900 leads by score, while 700 leads by
            // moves, 120 against 130, and on the board of first plays, where a replay doesn't
            // count.
            foreach ((bool isReplay, int score, int moves) in new[] { (false, 700, 120), (true, 900, 130) })
                first.Await<KDRRESTResponse>(answer => deals.ReportWinningDealStatsAsynch(
                    DealReports.OfWin(deal, new(isReplay, score, 60, moves, 0, 0, false, false, false), "id"), answer.Invoke));
            // The deal is fetched once more after the reports, so that the copy put in stock
            // carries the new results.
            deals.AddWinningDealToCache(first.Await<KDRDealBase?>(answer => deals.GetWinningDealForGameID(9, answer.Invoke)));
            first.Manager.SavePreferences(ignoreMinTimeBetweenSavesRule: true);
        }
        // The book is emptied before the restart, so the results below can come only from what was
        // saved.
        files.AddContent(SpiderWinnableDeal.GetFileName(SpiderRules.Spider, 1), []);
        byte[]? records = files.Read(LocalDealService.FileName);

        using var second = new OnlineGame(files: files);
        KDRDealBase stored = KDRPlayableWinningDealsManager.instance!.GetWinningDealFromCache(9)!;
        KDRWinDealLeaderboard[] boards = [stored.scoreLeaderboard, stored.movesLeaderboard, stored.firstPlayLeaderboard];
        Assert.Equal([("Ada & <Co>", 900), ("Ada & <Co>", 700), ("Ada & <Co>", 700)], boards.Select(board => Assert.Single(board.entries)).Select(own => (own.name, own.score)));
        // Starting again must leave the records as they were, byte for byte.
        Assert.Equal(records, files.Read(LocalDealService.FileName));
        Assert.NoErrors(second.Errors);
    }

    private static KDRWinDealParserResult Serve(DealService service, int type) => service.FindDeal(HttpUtility.ParseQueryString($"t={type}&g=0"))!;
}
