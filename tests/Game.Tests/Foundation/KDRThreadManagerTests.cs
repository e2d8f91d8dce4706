/*
 * Checks how work handed over from another thread waits for the manager's DoUpdate, while work
 * from the test's own thread runs at once, and how the static instance passes from one manager to
 * the next. The tests add their managers to a HeadlessGame and read its error log.
 */
namespace Game.Tests.Foundation;

public class KDRThreadManagerTests
{
    [Fact]
    public void Work_from_other_threads_runs_in_the_next_update_and_a_failure_stops_nothing()
    {
        using var game = new HeadlessGame();
        var manager = game.Add(new KDRThreadManager());
        var log = new List<string>();

        KDRThreadManager.ExecuteOnMainThread(() => log.Add("at once"));
        Assert.Equal(["at once"], log);

        var worker = new Thread(() =>
        {
            KDRThreadManager.ExecuteOnMainThread(() => log.Add("first"));
            // The failure stands between two entries, so "third" in the log proves that the queue
            // goes on after it.
            KDRThreadManager.ExecuteOnMainThread(() => throw new InvalidOperationException("broken on purpose"));
            KDRThreadManager.ExecuteOnMainThread(() => log.Add("third"));
            KDRThreadManager.ExecuteOnMainThreadThroughEngineUpdateLoop(() => log.Add("by the engine"));
        });
        worker.Start();
        // Joining makes sure that the four calls are queued before the frame, whatever the timing.
        worker.Join();
        game.RunFrame();
        Assert.Equal(["at once", "by the engine"], log);

        // The frame left the manager's own queue alone; this call empties it, in the order of
        // arrival.
        manager.DoUpdate(KDRTimeVals.ZERO);
        Assert.Equal(["at once", "by the engine", "first", "third"], log);
        Assert.Single(game.Log.Errors, text => text.Contains("broken on purpose"));
    }

    [Fact]
    public void The_first_instance_stays_until_it_is_destroyed()
    {
        using var game = new HeadlessGame();
        var first = game.Add(new KDRThreadManager());
        var second = game.Add(new KDRThreadManager());
        Assert.Same(first, KDRThreadManager.instance);
        Assert.Equal(["Singleton object already exists!"], game.Log.Errors);

        first.DestroyNow();
        Assert.Null(KDRThreadManager.instance);
        var third = game.Add(new KDRThreadManager());
        Assert.Same(third, KDRThreadManager.instance);
        Assert.True(second.Live());
    }
}
