/*
 * Pins the results of KDRUtil's helpers for signatures, digests, times, dates, JSON, number lists,
 * XML, addresses and regions. Many of the checks concern bad input: some helpers answer a default
 * or null, some also log an error, and others throw. Tests that read the log, the files or the
 * region create a HeadlessGame first; the others call the static methods directly.
 */
using System.Globalization;
using System.Xml;

namespace Game.Tests.Foundation;

public class KDRUtilTests
{
    [Fact]
    public void Signatures_are_what_the_servers_expect()
    {
        using var game = new HeadlessGame();
        var request = new Dictionary<string, object?> { ["v"] = 0, ["pf"] = "android" };
        Assert.Equal("2db51ec0ef49dd3a4b01448867ed3f06", KDRUtil.CalcServerSignatureFromDictionary(request, false));
        Assert.Equal("6000d80da0b7a4c132b64e08d105c715", KDRUtil.CalcServerSignatureFromDictionary(request, true));

        request = new() { ["s"] = "a b&c", ["sd"] = null, ["x"] = true };
        // With false the bare values are joined and the salt follows; with true they become
        // key=value pairs joined by an ampersand. Values are percent-escaped, a bool is written as
        // True, and the null entry "sd" is left out of both.
        Assert.Equal(KDRUtil.CalcMD5("a%20b%26cTruesalt"), KDRUtil.CalcServerSignatureFromDictionary(request, false, "salt"));
        Assert.Equal(KDRUtil.CalcMD5("s=a%20b%26c&x=True"), KDRUtil.CalcServerSignatureFromDictionary(request, true));
        Assert.Single(game.Log.Errors);
    }

    [Fact]
    public void A_file_has_the_digest_of_its_text()
    {
        using var game = new HeadlessGame();
        game.Files.Write("pack/a.txt", "spades"u8);
        Assert.Equal(KDRUtil.CalcMD5("spades"), KDRUtil.CalcMD5FromFile("pack/a.txt"));
        // "pack" is the folder of the file just written. A folder and a missing file both give an
        // empty text instead of an exception.
        Assert.Equal(["", ""], [KDRUtil.CalcMD5FromFile("pack"), KDRUtil.CalcMD5FromFile("none")]);
    }

    /// <summary>
    /// 3661 seconds are 3600 + 60 + 1. The leading unit isn't padded, minutes are shown even when
    /// zero, and hours run on past a day: 90000 / 3600 = 25.
    /// </summary>
    [Theory]
    [InlineData(3661, "1:01:01")]
    [InlineData(59, "0:59")]
    [InlineData(600, "10:00")]
    [InlineData(90000, "25:00:00")]
    public void Durations(int seconds, string expected) => Assert.Equal(expected, KDRUtil.GetUserFriendlyTimeString(seconds));

    [Fact]
    public void Calendar_steps()
    {
        var wednesday = new DateTime(2026, 3, 11, 8, 0, 0);
        // The search begins on the following day, so asking on a Wednesday for Wednesday gives a
        // full week and not zero days.
        Assert.Equal(wednesday.AddDays(7), KDRUtil.FindNextDayAfterDate(wednesday, DayOfWeek.Wednesday));
        Assert.Equal(wednesday.AddDays(2), KDRUtil.FindNextDayAfterDate(wednesday, DayOfWeek.Friday));
        Assert.Equal(wednesday.AddDays(6), KDRUtil.FindNextDayAfterDate(wednesday, DayOfWeek.Tuesday));
        Assert.Equal(DayOfWeek.Saturday, KDRUtil.GetDayOfWeekBefore(DayOfWeek.Sunday));
        // Days don't count: 12 * (2025 - 2024) + 2 - 11 = 3, although little more than two months
        // lie between the dates.
        Assert.Equal(3, KDRUtil.GetMonthDifference(new(2025, 2, 1), new(2024, 11, 30)));
        Assert.Equal(new(2028, 2, 29), KDRUtil.GetLastDayOfMonth(new(2028, 2, 3)));
        // 2020 is a leap year that begins on a Wednesday, so both its first and its last week have
        // at least four days in it, which makes 53.
        Assert.Equal(53, KDRUtil.GetTotalNumberOfWeeksInYear(2020, CalendarWeekRule.FirstFourDayWeek, DayOfWeek.Monday));
        Assert.Equal(DateTime.UnixEpoch, KDRUtil.DateFromJavaTimestamp(0).ToUniversalTime());
    }

    [Fact]
    public void Written_dates_put_the_month_first()
    {
        using var game = new HeadlessGame();
        Assert.Equal(new(2024, 2, 3), KDRUtil.DateFromMonthDayYearString("02/03/2024"));
        // An empty text counts as no date and logs nothing, whereas 30 February is an error; both
        // give the default.
        Assert.Equal(default, KDRUtil.DateFromMonthDayYearString(""));
        Assert.NoErrors(game.Log.Errors);
        Assert.Equal(default, KDRUtil.DateFromMonthDayYearString("2/30/2024"));
        Assert.Single(game.Log.Errors);
    }

    [Fact]
    public void Json_values_have_one_kind()
    {
        KDRUtil.JSonObjectDictionary json = KDRUtil.DeserializeJSonStringToDictionary(
            """
            {"n": 4294967297, "f": 1.5, "t": "true", "b": true, "d": "12/31/2024", "l": [1, 2], "m": [1, "x"],
             "o": {"k": "v"}, "z": null}
            """)!;
        // The number is 2^32 + 1, and its low 32 bits are 1.
        Assert.Equal(1, json.TryGetInt("n"));
        // A fraction, a text, a null and a missing key all fall back to the given default.
        Assert.All(["f", "t", "z", "missing"], key => Assert.Equal(7, json.TryGetInt(key, false, 7)));
        Assert.Equal((true, false), (json.TryGetBool("b"), json.TryGetBool("t")));
        Assert.Equal(new(2024, 12, 31), json.TryGetDate("d"));
        Assert.Equal(new(2024, 3, 5, 14, 0, 0), json.TryGetDate("?", false, new(2024, 3, 5, 14, 0, 0)));
        Assert.Equal([1, 2], json.TryGetListOfInt("l"));
        // One element of the wrong kind rejects the whole list. The default then replaces it, or,
        // with true as the second argument, a FormatException is thrown as below.
        Assert.Equal([3, 4], json.TryGetListOfInt("m", false, [3, 4]));
        Assert.Equal("v", json.TryGetObjectDictionary("o")!.TryGetString("k"));
        Assert.Throws<FormatException>(() => json.TryGetListOfInt("m", true));
        // The root must be an object: an array gives null, just as broken, empty or missing text
        // does.
        Assert.All(["[1,2]", "{", "", null], text => Assert.Null(KDRUtil.DeserializeJSonStringToDictionary(text)));
    }

    [Fact]
    public void Value_texts()
    {
        Assert.Equal("1 -2 30 ", KDRUtil.SerializeIntArrayToString([1, -2, 30]));
        // The doubled blank adds no element, which the trailing blank written above needs too,
        // while the unreadable "x" keeps its place as 0.
        Assert.Equal([1, 0, 3], KDRUtil.DeserializeStringToIntArray("1  x 3"));
        Assert.Equal("10", KDRUtil.SerializeBoolArrayToString([true, false]));
        Assert.Equal([true, false, false], KDRUtil.DeserializeStringToBoolArray("1t0"));
    }

    [Fact]
    public void Xml_that_would_take_minutes_is_refused()
    {
        // A hundred levels pass and 102 don't. The last text is only one level deep, but its
        // 4,194,304 blanks are refused for their number.
        Assert.Equal("a", KDRUtil.LoadDocumentFromXmlString(Nested(100)).Root!.Name);
        Assert.Throws<XmlException>(() => KDRUtil.LoadDocumentFromXmlString(Nested(102)));
        Assert.Throws<XmlException>(() => KDRUtil.LoadDocumentFromXmlString($"<a>{new string(' ', 1 << 22)}</a>"));

        static string Nested(int levels) => string.Concat(Enumerable.Repeat("<a>", levels)) + string.Concat(Enumerable.Repeat("</a>", levels));
    }

    /// <summary>
    /// The name is matched whole and without regard to case. A slash at the very end is cut off,
    /// but one inside the value stays. An empty value gives an empty text, so null is left for
    /// addresses where no value is found.
    /// </summary>
    [Theory]
    [InlineData("launch?x=1&CODE=abc", "abc")]
    [InlineData("launch?code=abc/", "abc")]
    [InlineData("launch?code=a/b&x=1", "a/b")]
    [InlineData("launch?code=", "")]
    [InlineData("launch?code=abc#top", null)]
    [InlineData("launch?decode=abc", null)]
    public void Url_parameters(string url, string? expected) => Assert.Equal(expected, KDRUtil.GetUrlParamByName("code", url));

    [Theory]
    [InlineData("DE", true)]
    [InlineData("gb", true)]
    [InlineData("US", false)]
    [InlineData("en-GB", false)]
    [InlineData("unknown", true)]
    public void European_countries(string region, bool expected)
    {
        using var game = new HeadlessGame(facts: new() { Region = region });
        // The default is true, so a false answer can't come from it: "US" and "en-GB" were really
        // judged, while "unknown" shows the fallback.
        Assert.Equal(expected, KDRUtil.IsCountryInEU(defaultReturn: true));
    }
}
