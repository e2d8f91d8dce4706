/*
 * Covers the edges of many small helpers: ranges past the end of a list, missing keys, null
 * entries, rounding, random limits and unreadable text. Most tests stand alone and compare a
 * result with literals; those that expect a refusal also read the error log of the shared game
 * field. Further down, the logger, the saved preferences, a curve parser and the state machine are
 * run through short sequences in which the order of calls matters.
 */
using System.Text;
using static Game.CardGame.KDRCard;

namespace Game.Tests.Foundation;

/// <summary>The helpers for lists, texts, dates and chance, at their edges.</summary>
public sealed class SmallHelperTests : IDisposable
{
    /// <summary>
    /// Belongs to one test only, since xUnit makes a new instance for each, so errors can be
    /// counted from zero.
    /// </summary>
    private readonly HeadlessGame game = new();

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(1, 2, "bc")]
    [InlineData(2, 3, "cd")]
    [InlineData(5, 1, "")]
    public void A_range_ends_with_its_list(int start, int count, string expected)
    {
        List<char> source = [.. "abcd"], longer = ['x'];
        // Both helpers clip: three elements from index 2 of four are just "cd", and a start beyond
        // the end gives nothing instead of an exception.
        longer.AddRange(start, count, source);
        Assert.Equal((expected, "x" + expected), (string.Concat(source.GetSubRange(start, count)), string.Concat(longer)));
    }

    [Fact]
    public void Each_entry_takes_one_element_away_and_a_swap_beyond_the_end_is_refused()
    {
        List<char> list = [.. "abac"];
        // One 'a' in the argument takes only the first 'a', so "abac" becomes "bac", and 'z' is
        // ignored. The first swap makes it "cab"; index 3 is then past the end, so the second
        // changes nothing.
        list.RemoveAll(['a', 'z']);
        list.Swap(0, 2);
        list.Swap(0, 3);
        Assert.Equal("cab", string.Concat(list));
        Assert.Equal(["Index out of range while attempting to swap array entries, indices are: 0 and 3"], game.Log.Errors);

        // The list is its own argument here, so the removal has to cope with a source that shrinks
        // under it.
        list.RemoveAll(list);
        Assert.Empty(list);
    }

    [Fact]
    public void A_map_of_pairs_is_the_same_from_both_sides()
    {
        var map = new KDROneToOneMap<char, int>();
        foreach (char letter in "abc") map.Add(letter, letter - 'a');
        // Removing by one side must clear the other as well, which the question for 1 below
        // confirms.
        map.RemoveFirst('b');

        List<char> firsts = [];
        List<int> seconds = [];
        map.FillWithFirsts(firsts);
        map.ExecuteOnEachFirst(firsts.Add);
        map.ExecuteOnEachSecond(seconds.Add);
        map.FillWithSeconds(seconds);
        // Each side was collected twice, by filling and by visiting, hence the doubled entries.
        // Sorting keeps the map's order out of the check.
        Assert.Equal(("aacc", "0022"), (string.Concat(firsts.Order()), string.Concat(seconds.Order())));
        Assert.False(map.ContainsSecond(1));
        Assert.True(map.GetFirst(2, out char first) && first == 'c');
    }

    [Fact]
    public void A_dictionary_is_filtered_in_the_order_of_the_allowed_keys()
    {
        var values = new Dictionary<string, int?> { ["a"] = 1, ["b"] = null, ["c"] = 3 };
        // An existing key is overwritten, so "a" is 2 from here on.
        values.SafeAdd("a", 2);
        // The unknown key "z" is skipped, but "b" stays although its value is null.
        Assert.Equal("dictionary: (b=null) (a=2)", values.DictionaryWithAllowedKeys(["b", "z", "a"])!.ToDetailedString());
        values.RemoveNullValues();
        Assert.Equal("dictionary: (a=2) (c=3)", values.ToDetailedString());
    }

    /// <summary>
    /// The search goes on behind a match, so "zz" is found in "zzzz" at 0 and 2 but not at 1. The
    /// dot is no pattern, and an empty value has no places.
    /// </summary>
    [Theory]
    [InlineData("zzzz", "zz", new[] { 0, 2 })]
    [InlineData("a.b.c", ".", new[] { 1, 3 })]
    [InlineData("abc", "", new int[0])]
    public void Occurrences_are_literal_and_dont_overlap(string text, string value, int[] places) => Assert.Equal(places, text.AllIndicesOf(value));

    /// <summary>
    /// In "ZZZB" the try at 0 fails on its third letter, and the match begins at 1, inside the part
    /// already read. "xxBC" ends before "BCD" is complete, and a start beyond the text finds
    /// nothing.
    /// </summary>
    [Theory]
    [InlineData("xxABC", "abc", 0, true, 2)]
    [InlineData("xxABC", "abc", 0, false, -1)]
    [InlineData("ZZZB", "ZZB", 0, false, 1)]
    [InlineData("xxBC", "BCD", 0, false, -1)]
    [InlineData("ab", "a", 7, false, -1)]
    public void A_builder_finds_only_whole_texts(string text, string value, int start, bool ignoreCase, int place) =>
        Assert.Equal(place, new StringBuilder(text).IndexOf(value, start, ignoreCase));

    /// <summary>
    /// Two days, an hour, a minute and 1.5 seconds make 2 * 1440 + 61 = 2941 minutes and 49 hours.
    /// Half a second before 1970 gives 0 minutes, not -1.
    /// </summary>
    [Theory]
    [InlineData("1970-01-03 01:01:01.5", 176_461_500, 2941, 49, 2)]
    [InlineData("1969-12-31 23:59:59.5", -500, 0, 0, 0)]
    public void Units_since_1970_are_cut_towards_zero(string moment, long milliseconds, long minutes, long hours, long days)
    {
        DateTime date = DateTime.Parse(moment);
        Assert.Equal((milliseconds, minutes, hours, days),
            (date.MillisecondsSinceEpoch(), date.MinutesSinceEpoch(), date.HoursSinceEpoch(), date.DaysSinceEpoch()));
    }

    /// <summary>
    /// A day has 86,400 seconds, so the inputs are 1.5, 2.5 and -1.5 days. Without rounding the
    /// fraction is dropped towards zero.
    /// </summary>
    [Theory]
    [InlineData(129_600, 2, 1)]
    [InlineData(216_000, 2, 2)] // a half goes to the even number
    [InlineData(-129_600, -2, -1)]
    public void Seconds_become_days(int seconds, int rounded, int whole) =>
        Assert.Equal((rounded, whole), (KDRUtil.GetNumberOfDaysFromSeconds(seconds, true), KDRUtil.GetNumberOfDaysFromSeconds(seconds, false)));

    [Fact]
    public void Dates_are_counted_from_today_and_from_2001()
    {
        DateTime today = KDRDateTime.Today;
        Assert.Equal(today.AddDays(7), KDRUtil.FindNextDayAfterToday(today.DayOfWeek));
        // 2001 began 978,307,200 seconds after 1970 in UTC, and 60 more give the number used here.
        Assert.Equal(KDRUtil.DateFromUnixTimestamp(978_307_260), KDRUtil.DateFromTimeIntervalSinceReferenceDate(60));

        var leapDay = new DateTime(2024, 2, 29, 13, 0, 0);
        // A leap year has 366 days, so its first and last lie 365 apart; the time of day, 13:00,
        // mustn't show in the difference.
        Assert.Equal(TimeSpan.FromDays(365), KDRUtil.GetLastDayOfYear(leapDay) - KDRUtil.GetFirstDayOfYear(leapDay));
    }

    [Fact]
    public void Draws_reach_both_of_their_ends_and_nothing_beyond()
    {
        Assert.Equal([Rank.Queen, Rank.King], Drawn(() => KDRUtil.GetRandomCardRank(12, 13)));
        Assert.Equal([SuitColor.Black, SuitColor.Red], Drawn(KDRUtil.GetRandomCardSuitColor));
        Assert.Equal([Suit.Diamonds, Suit.Hearts], Drawn(() => KDRUtil.GetRandomCardSuitByColor(SuitColor.Red)));
        Assert.Equal([Suit.Spades, Suit.Clubs], Drawn(() => KDRUtil.GetRandomCardSuitByColor(SuitColor.Black)));
        // None as a colour doesn't restrict the draw, so the four suits turn up.
        Assert.Equal(KDRUtil.GetValidCardSuits().Order(), Drawn(() => KDRUtil.GetRandomCardSuitByColor(SuitColor.None)));
        Assert.Equal(KDRUtil.GetValidCardSuits().Order(), Drawn(() => KDRUtil.GetRandomizedCardSuit()[0]));
        // Cutting to tenths leaves 2 and 3 for values from 0.2 to 0.399; a 1 or a 4 would lie
        // outside the limits.
        Assert.Equal([2, 3], Drawn(() => (int)(KDRUtil.GetRandomColor(0.2f, 0.399f).G * 10)));

        KDRWeightedContainer<int> Entry(int item) => new() { item = item, weight = item };
        KDRWeightedList<KDRWeightedContainer<int>> list = [Entry(0), Entry(1), Entry(2), Entry(3)];
        // The entry passed in is left out of the draw and the one with weight 0 has no chance, so
        // 1 and 3 remain, at odds of 1 to 3.
        Assert.Equal([1, 3], Drawn(() => list.GetRandomItem(list[2])!.item));

        // Gives the distinct results of 500 draws in sorted order, so expected lists must be
        // sorted too. With so many draws a value with a fair chance is practically certain to
        // appear.
        static T[] Drawn<T>(Func<T> draw) => [.. Enumerable.Range(0, 500).Select(_ => draw()).Distinct().Order()];
    }

    [Fact]
    public void Warnings_and_exceptions_reach_their_own_listeners()
    {
        List<string> heard = [];
        KDRLogger.onWarningLogged += heard.Add;
        KDRLogger.onExceptionLogged += error => heard.Add(error.Message);

        KDRLogger.LogWarning("careful");
        // A warning goes to its listeners without counting as an error.
        Assert.NoErrors(game.Log.Errors);
        KDRLogger.LogException("Name", "Reason", new IOException("an exception itself isn't passed on"));
        KDRLogger.LogException("Name", "Reason", "stack");
        Assert.Equal(["careful", "Name: Reason stack"], heard);
    }

    [Fact]
    public void The_save_in_memory_is_shared_until_it_is_forgotten()
    {
        var storage = game.Add(new KDRStorageManager());
        var prefs = (KDRPlayerPrefs)storage.GetStorageWriter("");
        prefs.AddKeyPrefix("a.");
        // Prefixes pile up to "a.b." and come off from the end only. The first removal below
        // therefore does nothing, the second leaves "a.", and the entries are stored as "a.kept"
        // and "a.gone".
        prefs.AddKeyPrefix("b.");
        prefs.RemoveKeyPrefix("a."); // isn't the end
        prefs.RemoveKeyPrefix("b.");
        prefs.SetInt("kept", 3);
        prefs.SetInt("gone", 4);
        prefs.DeleteKey("kept"); // isn't the full key
        prefs.DeleteKey("a.gone");
        Assert.Equal("a.kept : 3 : System.Int32", KDRPlayerPrefs.Decrypt(prefs.SerializeAndEncrypt()));
        // Reader and writer share one storage, and the prefix set through the writer applies to
        // the read as well.
        Assert.Equal(3, storage.GetStorageReader("").GetInt("kept", 0));

        storage.ClearAndDeleteCurrPlayerPrefs();
        Assert.False(storage.GetStorageReader("").HasKey("a.kept"));
    }

    [Fact]
    public void A_smooth_quadratic_curve_mirrors_the_control_point_before_it()
    {
        // The mirrored control point is (30, -20), so the halves have their middles at (10, 10)
        // and (30, -10) in the path's own numbers. The results have the opposite sign of y. With
        // two curves, 0.25 and 0.75 are those middles.
        KDRBezierPath path = KDRBezierPathSVGParser.CreateBezierPathFromPathPoints("M 0 0 Q 10 20 20 0 t 20 0".Split(' '));
        Assert.True(KDRUtil.Approximately(new(10, -10, 0), path.GetPointOnPath(0.25f), 0.01f));
        Assert.True(KDRUtil.Approximately(new(30, 10, 0), path.GetPointOnPath(0.75f), 0.01f));
    }

    [Fact]
    public void A_missing_pair_equals_nothing()
    {
        KDRIntTuple? missing = null;
        Assert.True(new KDRIntTuple(3, 4) == new KDRTuple<int, int>(3, 4));
        // A null pair is unequal even to another null, so != can't be used to test for a missing
        // one.
        Assert.True(new KDRIntTuple(3, 4) != missing && missing != (KDRIntTuple?)null);
    }

    [Fact]
    public void A_switch_by_type_leaves_a_state_of_that_type_for_a_new_one()
    {
        var machine = new KDRStateMachine();
        machine.ForceSwitchToState<CountingState>();
        var first = (CountingState)machine.currentState!;
        machine.DoUpdate(KDRTimeVals.ONE);
        // Asking for the type that is already current still creates a new state instead of keeping
        // the old one.
        Assert.True(machine.SwitchToState<CountingState>());
        machine.DoUpdate(KDRTimeVals.ONE * new KDRTimeVals(3, 0));
        // Only the current state gets the update: the first stopped at 1, and the new one began at
        // 0 and received 3. A state kept in use would show 4.
        Assert.Equal((1, 3), (first.Seconds, ((CountingState)machine.currentState!).Seconds));
    }

    [Fact]
    public void A_text_that_is_no_Base64_is_logged_and_gives_nothing()
    {
        Assert.Equal("Zoë 蜘蛛", KDRUtil.DecodeStringFromAndroidJava(KDRUtil.EncodeStringForAndroidJava("Zoë 蜘蛛")));
        // A percent sign isn't in the Base64 alphabet, so decoding fails, and the caller gets null
        // instead of an exception.
        Assert.Null(KDRUtil.DecodeStringFromAndroidJava("%"));
        Assert.StartsWith("Exception while attempting to decode string: %", Assert.Single(game.Log.Errors));
    }

    /// <summary>
    /// Adds up the game time it is given, so that two instances can be told apart by their sums.
    /// </summary>
    private sealed class CountingState : KDRState
    {
        public float Seconds { get; private set; }

        public override void DoUpdate(KDRTimeVals timeVals) => Seconds += timeVals.deltaGameTime;
    }
}
