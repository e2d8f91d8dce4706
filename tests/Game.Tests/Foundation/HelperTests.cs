/*
 * Checks the helpers of KDRUtil together with the safe binary readers, tuples, text extensions and
 * crash reports. A new HeadlessGame is made for each test and disposed after it, and it supplies
 * the log, window, files and device facts that the helpers reach through static calls. Tests that
 * need other files or settings dispose the shared game first and then start their own, so
 * disposing it has to bear a second call.
 */
using System.Text;
using Engine.Widgets;

namespace Game.Tests.Foundation;

public sealed class HelperTests : IDisposable
{
    /// <summary>
    /// The space in the model is there for the address test, which expects it escaped as %20.
    /// </summary>
    private readonly HeadlessGame game = new(facts: new() { Model = "AB 12" });

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Spaces around the parts and anything after the third part are ignored, and a year of two
    /// digits is taken as it stands: 24 is the year 24. A day that doesn't exist or a missing part
    /// gives the default date and one logged error.
    /// </summary>
    [Theory]
    [InlineData("02/03/2024", 2024)]
    [InlineData(" 2/ 3/24/later", 24)]
    [InlineData("2/30/2024", 0)]
    [InlineData("2024-02-03", 0)]
    [InlineData("2/3", 0)]
    public void A_date_is_month_day_and_year_and_a_wrong_one_is_logged(string text, int year)
    {
        DateTime date = KDRUtil.DeserializeJSonStringToDictionary($$"""{"d": "{{text}}"}""")!.TryGetDate("d");
        Assert.Equal(year > 0 ? new DateTime(year, 2, 3) : default, date);
        Assert.Equal(year > 0 ? 0 : 1, game.Log.Errors.Count());
    }

    /// <summary>
    /// 1 January 2023 is itself a Sunday and counts as week 0, so week 1 starts on the 8th. In 2024
    /// week 0 starts on the 7th. Week 60 is held at 53: 371 days after 7 January 2024 is 12 January
    /// 2025.
    /// </summary>
    [Theory]
    [InlineData(1, 2023, "2023-01-08")] // New Year's Day is a Sunday
    [InlineData(0, 2024, "2024-01-07")]
    [InlineData(60, 2024, "2025-01-12")]
    public void Weeks_count_from_the_first_Sunday_after_New_Year(int week, int year, string start) =>
        Assert.Equal(DateTime.Parse(start), KDRUtil.GetStartDateForWeekOfYear(week, year));

    [Fact]
    public void Lookups_answer_whatever_a_server_sends()
    {
        // The escape is half of a surrogate pair, which is valid JSON syntax but no valid text. As
        // a value it costs only that lookup, which answers the default; as a key, further down, it
        // makes the whole result null.
        var json = KDRUtil.DeserializeJSonStringToDictionary("""{"half": "\ud800", "rows": [[1], [2, 3]], "share": 0.5, "items": [{"n": 7}]}""")!;
        Assert.Equal(("none", "none"), (json.TryGetString("half", false, "none"), json.TryGetString(null, false, "none")));
        Assert.Equal([1, 2], json.TryGetList<List<object?>>("rows")!.Select(row => row.Count));
        Assert.Equal((0.5, 7), (json.TryGetValue("share", true, 0.0), json.TryGetListOfDictionary("items")![0].TryGetInt("n")));
        Assert.Null(KDRUtil.DeserializeJSonStringToDictionary("""{"\ud800": 1}"""));
    }

    [Fact]
    public void Numbers_fill_whole_rows_or_none()
    {
        // Empty parts are skipped and a part that is no number counts as 0, so "1 x  3 4" makes
        // four numbers and two rows. Three numbers don't fill rows of two, and rows of length 0
        // can't exist, so both give an empty list.
        Assert.Equal([[1, 0], [3, 4]], KDRUtil.ParseListOfIntArraysFromString("1 x  3 4", 2, ' '));
        Assert.Empty(KDRUtil.ParseListOfIntArraysFromString("1 2 3", 2, ' '));
        Assert.Empty(KDRUtil.ParseListOfIntArraysFromString("1 2", 0, ' '));
    }

    /// <summary>
    /// The limit of 8 includes the three dots, which leaves 5 characters. In the last row the fifth
    /// would be the first half of the emoji's surrogate pair, so the cut moves back to 4.
    /// </summary>
    [Theory]
    [InlineData("Hello World", "Hello...")]
    [InlineData("Hello Wo", "Hello Wo")]
    [InlineData("Anna😀 and Bob", "Anna...")]
    public void A_text_is_cut_between_characters(string text, string cut) => Assert.Equal(cut, text.Truncate(8, "..."));

    [Fact]
    public void A_value_that_is_cut_off_is_not_read()
    {
        var reader = new BinaryReader(new MemoryStream([1, 2, 3]));
        // Four bytes are needed and three are there. The failed read must leave the position where
        // it was, because the next line still gets all three and fills the fourth with 9.
        Assert.Equal(-1, reader.ReadInt32Safe(-1));
        Assert.Equal([1, 2, 3, 9], reader.ReadBytesSafe(4, 9));
    }

    [Fact]
    public void Every_card_comes_back_from_its_number() => Assert.All(Enumerable.Range(1, 52), number =>
    {
        (KDRCard.Rank rank, KDRCard.Suit suit) = KDRUtil.GetRankSuitFromMappedNumber(number);
        Assert.InRange(rank, KDRCard.Rank.Ace, KDRCard.Rank.King);
        // As each of the 52 numbers survives the way there and back, no two of them can share a
        // card.
        Assert.Equal(number, KDRUtil.MapRankSuitToNumber(rank, suit));

        var card = new KDRCard();
        card.SetRankAndSuit(rank, suit);
        Assert.Equal((number, -1), (KDRUtil.MapCardToNumber(card), KDRUtil.MapCardToNumber(null)));
    });

    [Fact]
    public void Pairs_are_keys_by_their_items_whatever_their_class()
    {
        // The key is stored as the derived class and looked up as the base class, so equality and
        // hash code must depend on the items alone. Their order counts: (4, 3) finds nothing.
        var names = new Dictionary<KDRTuple<int, int>, string> { [new KDRIntTuple(3, 4)] = "found" };
        Assert.Equal(("found", null), (names[new(3, 4)], names.GetValueOrDefault(new(4, 3))));
    }

    [Fact]
    public void What_goes_into_an_address_is_escaped()
    {
        // One placeholder stands here twice, because each occurrence has to be replaced and not
        // just the first.
        var address = new StringBuilder("v=[appVersion]&m=[deviceModel]&again=[appVersion]&id=[deviceId]");
        KDRUtil.ReplaceStringBuilderDataParameters(address);
        Assert.Equal("v=0.0.0&m=AB%2012&again=0.0.0&id=0000-0000-0000-0000", address.ToString());

        KDRUtil.OpenEmail("help@example.org", "a b+c", "1&2\n");
        // In a mailto address a plus sign is not a space. The space must become %20 and the plus
        // %2B, or the subject would arrive changed.
        Assert.Equal(["mailto:help@example.org?subject=a%20b%2Bc&body=1%262%0A"], game.Window.OpenedAddresses);
    }

    [Theory]
    [InlineData(null)]
    [InlineData("../outside")]
    public void A_file_that_cant_be_had_has_no_hash(string? path)
    {
        game.Dispose();
        // Real disk files are used so that a path leading out of the root is refused as it would
        // be in the game. The failure must come back as an empty hash and not as an exception.
        using var onDisk = new HeadlessGame(files: new Engine.Files.DiskFiles(AppContext.BaseDirectory, AppContext.BaseDirectory));
        Assert.Equal("", KDRUtil.CalcMD5FromFile(path));
    }

    [Fact]
    public void A_picture_is_saved_under_its_formats_name_or_the_caller_hears_that_it_wasnt()
    {
        var results = new List<bool>();
        // The format decides the extension: "pic.png" asked for as JPG becomes "pic.jpg".
        KDRUtil.SaveOutImage("pic.png", KDRUtil.KDRImageFormats.JPG, new Texture(2, 2), results.Add);
        ((Engine.Files.MemoryFiles)game.Files).Full = true;
        // The storage is full now, so the callback must hear false, and the list below shows that
        // no file was left behind.
        KDRUtil.SaveOutImage("other", KDRUtil.KDRImageFormats.PNG, new Texture(2, 2), results.Add);
        Assert.Equal([true, false], results);
        Assert.Equal(["pic.jpg"], game.Files.List(""));
    }

    [Fact]
    public void An_elements_rectangle_is_the_same_place_in_every_space()
    {
        // Divided by 2.56, the position is (100, 200) and the size 200 by 100. The position is the
        // centre, so the lower corner lies at (0, 150).
        var element = new Image { AnchoredPosition = new(256, 512), Size = new(512, 256) }; // 2.56 units to a pixel
        game.Add(new Canvas { Children = [element] });
        Camera far = game.Add(new Camera { HalfHeight = 800 });
        AssertNear(new(0, 150, 200, 100), element.GetWorldSpaceRect());
        // The same rectangle with y turned over: 150 to 250 becomes -250 to -150.
        AssertNear(new(0, -250, 200, 100), element.GetWorldRect());
        // Seen from the far camera, position and size are both doubled.
        AssertNear(new(0, 300, 400, 200), element.GetWorldSpaceRectRelativeToCamera(far));
        AssertNear(new(640, 150, 200, 100), new Bounds(new(0, 150, 0), new(200, 250, 0)).ToScreenSpace());

        static void AssertNear(Rect expected, Rect actual) =>
            Assert.True(Vector2.Distance(expected.Min, actual.Min) + Vector2.Distance(expected.Max, actual.Max) < 0.01f, $"{actual}");
    }

    [Fact]
    public void A_crash_report_has_the_cause_and_the_lines_before_it()
    {
        game.Dispose();
        using var reporting = new HeadlessGame(facts: new() { Settings = new Dictionary<string, string> { ["CrashReportKey"] = "key" } });
        reporting.Add(new KDRThreadManager());
        KDRLogger.LogWarning("before");
        // The exception is logged before the handler is initialized, so the report must still be
        // written for what happened earlier.
        KDRLogger.LogException("Name", "Reason", new InvalidOperationException("outer", new IOException("middle", new FormatException("cause"))));
        KDRFirebaseHandler.Initialize();
        reporting.RunFrame();
        // The innermost exception is the cause to be found. A dot matches no line break, so the
        // cause and the earlier warning must stand on the same line of the file.
        Assert.Matches(@"FormatException: cause.*\[Warning\] before", Encoding.UTF8.GetString(reporting.Files.Read("analytics/crashes.jsonl")!));
    }

    [Fact]
    public void A_picture_that_keeps_its_shape_covers_a_part_of_its_element()
    {
        var image = game.Add(new Image { Size = new(300, 200), KeepsAspect = true, Sprite = new(new Texture(400, 100)) });
        // The sprite is four times as wide as high. The width of 300 is the tighter limit and
        // gives a height of 75 out of 200.
        Assert.Equal(new Vector2(300, 75), KDRUtil.GetDisplayedSize(image));
    }

    [Fact]
    public void Time_on_a_path_is_shared_out_by_length()
    {
        var path = new KDRBezierPath([new(Vector3.Zero, new(30, 0, 0)), new(new(30, 0, 0), new(30, 10, 0))]);
        // The lengths are 30 and 10, so the joint is at time 0.75; 0.7 is still on the first curve
        // and 0.8 already on the second.
        Assert.True(KDRUtil.Approximately(Vector3.UnitX, Vector3.Normalize(path.GetTangentAlongPath(0.7f)), 0.001f));
        Assert.True(KDRUtil.Approximately(Vector3.UnitY, Vector3.Normalize(path.GetTangentAlongPath(0.8f)), 0.001f));
        Assert.Equal(30, path.GetPointsAlongPath(4)[^1].X, 0.01f);
    }

    [Fact]
    public void Distances_and_ranges_hold_outside_their_bounds_too()
    {
        var square = new Rect(Vector2.Zero, new(10));
        // A point inside has distance 0. The other lies 3 beyond one side and 4 beyond another,
        // which makes 5 to the corner.
        Assert.Equal((0f, 5f), (KDRUtil.DistPointRect(new(2, 2), square), KDRUtil.DistPointRect(new(13, -4), square)));
        // 15 is one and a half times the source range, and 100 - 150 gives -50 with no clamping.
        // An empty source range answers the start of the target range.
        Assert.Equal((-50f, 100f), (KDRUtil.TranslateRange(15, 0, 10, 100, 0), KDRUtil.TranslateRange(15, 3, 3, 100, 0)));
        // The two camera helpers must undo each other for the same height.
        Assert.Equal(40, KDRUtil.CalculateCameraVerticalFieldOfView(KDRUtil.CalculateCameraDistance(40, 7), 7), 0.001f);
    }

    /// <summary>
    /// The sun is a single UTF-16 unit and the spider a surrogate pair, so looking for surrogates
    /// alone would not be enough.
    /// </summary>
    [Fact]
    public void Emojis_go_and_letters_of_every_script_stay() => Assert.Equal("Zoë 蜘蛛 ", "Zoë 蜘蛛 🕷☀".RemoveEmojis());

    [Fact]
    public void A_value_that_a_file_holds_only_in_part_is_not_read()
    {
        // The order of reads matters. The double needs 8 bytes and takes none of the 5, the
        // integer takes 4, the float fails on the one left, the first boolean uses it up and the
        // second finds the end.
        using var reader = new BinaryReader(new MemoryStream([7, 0, 0, 0, 1]));
        Assert.Equal((-1.0, 7u, -1f, true, false),
            (reader.ReadDoubleSafe(-1), reader.ReadUInt32Safe(), reader.ReadSingleSafe(-1), reader.ReadBooleanSafe(), reader.ReadBooleanSafe()));
    }
}
