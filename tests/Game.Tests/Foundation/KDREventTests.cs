/*
 * Checks the events and the watched value built on them. Listeners append to the shared log, and
 * First changes the list of listeners while the event is firing. The expected entries therefore
 * fix who is called in the running round and who only in the next.
 */
namespace Game.Tests.Foundation;

public class KDREventTests
{
    private readonly List<string> log = [];
    /// <summary>
    /// Not readonly, because += and -= assign the field anew.
    /// </summary>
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
        // In the first round First removes Removed before its turn, and the new Added has to wait.
        // It is called in the second round, after First.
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
        // A static method has no target object. Two triggers leave one line in the log, and the
        // exception it would throw doesn't reach the test.
        changed.Trigger("a");
        changed.Trigger("b");
        Assert.Single(game.Log.Lines);
    }

    [Fact]
    public void A_watched_value_tells_every_write_and_shares_its_event_with_copies()
    {
        var value = new KDRWatchedValue<int>(1);
        value.onValueChanged.Subscribe(now => log.Add($"{now}"));
        // Writing the value it already has still fires the event.
        value.value = 1;
        KDRWatchedValue<int> copy = value;
        // The copy has its own number but fires the same event, so the listener hears 2 while the
        // first value stays 1.
        copy.value = 2;
        Assert.Equal(["1", "2"], log);
        Assert.Equal(1, value);
    }

    [Fact]
    public void Events_of_every_length_hand_their_values_to_those_who_are_still_there()
    {
        using var game = new HeadlessGame();
        List<string> heard = [];
        (Action<int> one, Action<int, int> two, Action<int, int, int> three) =
            (a => heard.Add($"{a}"), (a, b) => heard.Add($"{a}{b}"), (a, b, c) => heard.Add($"{a}{b}{c}"));
        (new KDREvent<int>() + one).Trigger(1);
        (new KDREvent<int, int>() + two).Trigger(1, 2);
        (new KDREvent<int, int, int>() + three).Trigger(1, 2, 3);
        (new KDREvent<int>() + one - one).Trigger(4);
        (new KDREvent<int, int>() + two - two).Trigger(4, 5);
        (new KDREvent<int, int, int>() + three - three).Trigger(4, 5, 6);
        Assert.Equal(["1", "12", "123"], heard);
    }

    private void First(string text)
    {
        log.Add("first " + text);
        changed -= Removed;
        // First runs in both rounds and so subscribes Added twice; without this the duplicate
        // would be logged again.
        changed.logMultipleSubscribes = false;
        changed += Added;
    }

    private void Removed(string text) => log.Add("removed " + text);

    private void Added(string text) => log.Add("added " + text);

    private static void OfNobody(string text) => throw new InvalidOperationException(text);
}
