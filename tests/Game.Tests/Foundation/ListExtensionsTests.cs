/*
 * Checks the list helpers: shuffles that repeat with their seed, reads beyond the end of a list,
 * and random draws that go through a whole list before they repeat. The seeded orders are written
 * out as literals, so a change to the shuffle's algorithm fails here.
 */
namespace Game.Tests.Foundation;

public class ListExtensionsTests
{
    // players tell each other deal numbers: these orders must stay for ever
    [Theory]
    [InlineData(4, 1, "1 3 2 0")]
    [InlineData(10, 12345, "4 0 5 8 6 2 7 3 1 9")]
    [InlineData(52, 7, "9 32 17 36 21 35 …")]
    [InlineData(104, 1, "41 31 12 0 73 87 18 71 90 58 75 70 … 103 85 56")]
    public void A_seed_always_gives_the_same_order(int count, int seed, string expected)
    {
        int[] list = [.. Enumerable.Range(0, count)];
        list.Shuffle(seed);

        string text = string.Join(' ', list);
        // The sign … stands for a left-out middle. Without it both ends are the whole text; when
        // it comes last, the second end is empty and matches anything.
        string[] ends = expected.Split('…');
        Assert.StartsWith(ends[0], text);
        Assert.EndsWith(ends[^1], text);
        // Sorting gives the start back only if no number was lost or doubled, which a shortened
        // text can't show.
        Assert.Equal(Enumerable.Range(0, count), list.Order());
    }

    [Fact]
    public void Sorting_by_random_keys_keeps_every_element_and_repeats_with_the_seed()
    {
        List<int> first = [.. Enumerable.Range(0, 50)], second = [.. first];
        first.SortShuffle(new Random(3));
        second.SortShuffle(new Random(3));
        Assert.Equal(first, second);
        Assert.NotEqual(Enumerable.Range(0, 50), first);
        Assert.Equal(Enumerable.Range(0, 50), first.Order());
    }

    [Fact]
    public void Missing_elements_answer_the_default()
    {
        List<string> list = ["a", "b"];
        Assert.Equal("a", list.GetFirstOrDefault());
        Assert.Equal("b", list.GetLastOrDefault());
        Assert.Equal("-", list.GetIndexOrDefault(2, "-"));
        Assert.Equal("-", list.GetIndexOrDefault(-1, "-"));
        Assert.Null(new List<string>().GetLastOrDefault());
        // An extension method can be called on null, and a missing list answers like an empty one.
        Assert.Null(((List<string>?)null).GetFirstOrDefault());
    }

    [Fact]
    public void The_shuffle_bag_repeats_no_element_before_all_were_out()
    {
        using var game = new HeadlessGame();
        string[] songs = ["a", "b", "c"];
        string? last = null;
        for (int round = 0; round < 20; round++)
        {
            string?[] played = [songs.GetNextRandomElement(), songs.GetNextRandomElement(), songs.GetNextRandomElement()];
            Assert.Equal(songs, played.Order());
            // The rule also holds across rounds: a new one mustn't open with the song that closed
            // the last.
            Assert.NotEqual(last, played[0]);
            last = played[2];
        }
        // With a single element a repeat can't be avoided, and an empty list gives the type's
        // default.
        Assert.Equal("only", new[] { "only" }.GetNextRandomElement());
        Assert.Equal(0, Array.Empty<int>().GetNextRandomElement());
    }
}
