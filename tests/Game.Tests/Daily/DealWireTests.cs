/*
 * Checks how server replies become deals and how wins are ranked on a deal's leaderboards. The
 * parser tests feed reply text to a new parser and expect either a complete deal or null. The
 * board tests fill entries by hand, pass one win to UpdateWithResults, and compare the returned
 * rank and the resulting order. No state passes between tests, as each builds its own parser or
 * board.
 */
using Game.Daily;
using Game.Tests.Online;
using static Game.Daily.KDRWinDealLeaderboard;

namespace Game.Tests.Daily;

public class DealWireTests
{
    private const string Deal = "<id>7</id><deck>11</deck><solution>121</solution>";

    /// <summary>
    /// Score rows are read by position in the property list (name, score, moves, time) but by
    /// element name in the other form, so the second reply can shuffle them. Keys and values lose
    /// surrounding blanks, the later of two win_rate values wins, and an alias nested inside
    /// another element is ignored. The unreadable "x" and the missing time both become 0.
    /// </summary>
    [Theory]
    [InlineData("""
        <?xml version="1.0"?><!DOCTYPE plist PUBLIC "-//X//EN" "http://127.0.0.1:1/list.dtd"><plist><dict>
        <key>bestmoves</key><array/><key> id </key><integer>7</integer><key>deck</key><string> 11 </string><key>flag</key><true/>
        <key>scores</key><array><array><string>Ada</string><integer>900</integer><integer>80</integer><integer>300</integer></array>
        <array><string/><integer>800</integer><integer>x</integer><integer>0</integer></array></array>
        <key>solution</key><string>121</string><key>win_rate</key><decimal>0.1</decimal><key>win_rate</key><decimal>0.25</decimal></dict></plist>
        """)]
    [InlineData($"""
        <deal><bestmoves/><scores><i><moves>80</moves><odd><alias>No</alias></odd><alias>Ada</alias><time>300</time><score>900</score></i>
        <i><score>800</score><moves>x</moves></i></scores><empty/>{Deal}<win_rate>0.25</win_rate></deal>
        """)]
    public void Both_forms_of_a_reply_tell_the_same(string reply)
    {
        using var game = new OnlineGame();
        KDRWinDealParserResult deal = new KDRWinDealParser().ParseXml(reply)!;
        Assert.Equal((7, "11", "121", "0.25"), (deal.gameId, deal.deck, deal.solution, deal.extraKeyValues["win_rate"]));
        Assert.Equal([("Ada", 900, 300, 80), ("", 800, 0, 0)], deal.scoreLeaderboard.entries.Select(one => (one.name, one.score, one.time, one.moves)));
        Assert.Empty(deal.movesLeaderboard.entries);
        Assert.Single(game.Errors);
    }

    /// <summary>
    /// One missing field, a cut-off end, a wrong root or declared entities is enough to refuse the
    /// reply, even where id, deck and solution are all readable.
    /// </summary>
    [Theory]
    [InlineData("ERROR Invalid Date")]
    [InlineData("<deal><id>7</id><deck>11</deck></deal>")]
    [InlineData($"<deal>{Deal}<scores><i>")]
    [InlineData($"<other>{Deal}</other>")]
    [InlineData($"""<!DOCTYPE deal [<!ENTITY a "aaaa"><!ENTITY b "&a;&a;&a;">]><deal>{Deal}<note>&b;</note></deal>""")]
    public void What_is_no_whole_deal_is_none(string reply) => Assert.Null(new KDRWinDealParser().ParseXml(reply));

    /// <summary>
    /// Ranks count from 1, and -1 means no place gained. A new 400 goes ahead of an equal 400, but
    /// equalling one's own 100 changes nothing. A win of 100 behind three others is still appended,
    /// without a rank.
    /// </summary>
    [Theory]
    [InlineData(LeaderboardType.BestScore, "a500 b400 c300", 400, 2, "a500 m400 b400 c300")]
    [InlineData(LeaderboardType.BestScore, "a500 b400 c300", 100, -1, "a500 b400 c300 m100")]
    [InlineData(LeaderboardType.BestScore, "a500 .400 c300", 450, 2, "a500 m450 c300")]
    [InlineData(LeaderboardType.BestScore, "a500 .400 m300", 350, 3, "a500 .400 m350")] // the other nameless one is somebody else
    [InlineData(LeaderboardType.BestMoves, "a90 m100", 100, -1, "a90 m100")]
    [InlineData(LeaderboardType.BestMoves, "a90 m100", 95, 2, "a90 m95")]
    [InlineData(LeaderboardType.BestMoves, "a90 m100", 80, 1, "m80 a90")]
    public void A_win_takes_its_place_among_three(LeaderboardType type, string before, int value, int rank, string after)
    {
        var board = new KDRWinDealLeaderboard(type) { numSlots = 3 };
        // The number serves as both score and moves, so one notation suits both board types. The
        // blanks after the name must be gone from the result.
        foreach (string entry in before.Split(' ')) board.entries.Add(new(entry[..1] + "\t\n", int.Parse(entry[1..]), 0, int.Parse(entry[1..])));
        Assert.Equal(rank, board.UpdateWithResults(new(false, value, 0, value, 0, 0, false, false, false), ["m", "."]));
        Assert.Equal(after, string.Join(' ', board.entries.Select(entry => entry.name + entry.score)));
    }

    [Fact]
    public void A_board_can_rank_by_time()
    {
        var board = new KDRWinDealLeaderboard(LeaderboardType.BestScore);
        board.SetSorting(SortedValue.Time, SortedDir.Ascending);
        board.entries.AddRange([new("a", 100, 50, 0), new("b", 900, 70, 0)]);
        Assert.Null(board.GetPlayerEntry(["m"]));
        // A time of 60 falls between 50 and 70, hence rank 2 despite the highest score.
        Assert.Equal(2, board.UpdateWithResults(new(false, 999, 60, 0, 0, 0, false, false, false), ["m"]));
        Assert.Equal(999, board.GetPlayerEntry([".", "m"])!.score);
    }
}
