/*
 * Worker threads take rounds from one shared queue, play them and add the results to common
 * totals, while the calling thread wakes each second to look for a round that has run too long.
 * Run gives 1 for a hanging round or any fault told, else 0. The running rounds are in a
 * concurrent dictionary; the totals and the told faults are plain collections, changed only under
 * the lock on totals.
 */
using System.Collections.Concurrent;
using System.Diagnostics;
using System.Text.RegularExpressions;

namespace BadInput;

/// <summary>Plays rounds side by side, and tells each fault once, with the first round that shows it.</summary>
internal sealed partial class Campaign
{
    /// <summary>
    /// Only these first lines of a fault are compared, so faults that differ further down count as
    /// one.
    /// </summary>
    private const int LinesOfFault = 7;

    /// <summary>
    /// A frame over the first limit is a fault of its round; a round over the second ends the run.
    /// </summary>
    private static readonly TimeSpan LongestFrame = TimeSpan.FromSeconds(8), LongestRound = TimeSpan.FromSeconds(120);

    private readonly ConcurrentDictionary<Round, Stopwatch> running = [];
    private readonly Dictionary<Kind, (int Cases, int Games, int Failed, double Seconds)> totals = [];
    private readonly HashSet<string> told = [];

    public bool TellsAll { get; init; }

    /// <summary>The result is the exit code. A round that hangs ends the run.</summary>
    public int Run(IEnumerable<Round> rounds, int threads)
    {
        var waiting = new ConcurrentQueue<Round>(rounds);
        Task all = Task.WhenAll(Enumerable.Range(0, threads).Select(_ => Task.Factory.StartNew(() => Work(waiting), TaskCreationOptions.LongRunning)));
        while (!all.Wait(TimeSpan.FromSeconds(1)))
        {
            // When no round is over the limit, FirstOrDefault gives a default pair whose Key is
            // null, and the waiting goes on.
            if (running.FirstOrDefault(one => one.Value.Elapsed > LongestRound).Key is not { } hanging) continue;
            Console.WriteLine($"== {hanging} hangs:\n{hanging.Story}");
            return 1;
        }
        foreach ((Kind kind, var total) in totals)
            Console.WriteLine($"{kind.Name,-14} {total.Cases,6} cases, {total.Games,5} starts of the game, {total.Seconds,4:0} s, {total.Failed} rounds failed");
        Console.WriteLine($"{totals.Values.Sum(total => total.Cases)} cases, {told.Count} faults");
        return told.Count > 0 ? 1 : 0;
    }

    private void Work(ConcurrentQueue<Round> waiting)
    {
        while (waiting.TryDequeue(out Round? round))
        {
            Stopwatch watch = running[round] = Stopwatch.StartNew();
            if (round.Play().LongestFrame > LongestFrame) round.Fail($"It has a frame of {round.LongestFrame.TotalSeconds:0} s");
            running.TryRemove(round, out _);
            lock (totals) Record(round, watch.Elapsed.TotalSeconds);
        }
    }

    private void Record(Round round, double seconds)
    {
        (int cases, int games, int failed, double spent) = totals.GetValueOrDefault(round.Kind);
        // A round counts as failed once, however many faults it has: three faults still add 1.
        totals[round.Kind] = (cases + round.Cases, games + round.Games, failed + Math.Min(1, round.Faults.Count), spent + seconds);
        if (TellsAll) Console.WriteLine(round.Story);
        foreach (string fault in round.Faults)
        {
            string beginning = string.Join('\n', fault.Split('\n').Take(LinesOfFault));
            // Numbers are taken out for the comparison only, so "index 12" and "index -5" are the
            // same fault, told with the numbers of the first.
            if (told.Add(Numbers().Replace(beginning, ""))) Console.WriteLine($"== {round}: {(TellsAll ? fault : beginning)}");
        }
    }

    [GeneratedRegex(@"-?\d+")]
    private static partial Regex Numbers();
}
