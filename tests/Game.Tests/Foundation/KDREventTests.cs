namespace Game.Tests.Foundation;

public class KDREventTests
{
    private readonly List<string> log = [];
    private KDREvent<string> changed = new();

    [Fact]
    public void Listeners_may_come_and_go_while_it_fires()
    {
        using var game = new HeadlessGame();
        changed += First;
        changed += Removed;
        changed += First;
        Assert.Single(game.Log.Lines); // the duplicate

        changed.Trigger("a");
        changed.Trigger("b");
        Assert.Equal(["first a", "first b", "added b"], log);

        changed.ClearAll();
        changed.Trigger("c");
        Assert.Equal(3, log.Count);
    }

    [Fact]
    public void A_listener_of_no_object_is_dropped()
    {
        using var game = new HeadlessGame();
        changed += OfNobody;
        changed.Trigger("a");
        changed.Trigger("b");
        Assert.Single(game.Log.Lines);
    }

    [Fact]
    public void A_watched_value_tells_every_write_and_shares_its_event_with_copies()
    {
        var value = new KDRWatchedValue<int>(1);
        value.onValueChanged.Subscribe(now => log.Add($"{now}"));
        value.value = 1;
        KDRWatchedValue<int> copy = value;
        copy.value = 2;
        Assert.Equal(["1", "2"], log);
        Assert.Equal(1, value);
    }

    private void First(string text)
    {
        log.Add("first " + text);
        changed -= Removed;
        changed.logMultipleSubscribes = false;
        changed += Added;
    }

    private void Removed(string text) => log.Add("removed " + text);

    private void Added(string text) => log.Add("added " + text);

    private static void OfNobody(string text) => throw new InvalidOperationException(text);
}
