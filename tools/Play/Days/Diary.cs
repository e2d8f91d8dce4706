namespace Play.Days;

/// <summary>What the player has done, how often, and what went wrong on the way.</summary>
public sealed class Diary
{
    private const int StepsRemembered = 25;

    private readonly Queue<string> lastSteps = new();
    private readonly OrderedDictionary<string, (string Story, int Times)> faults = [];

    public SortedDictionary<string, int> Counts { get; } = new(StringComparer.Ordinal);

    /// <summary>Stands before the story of a fault.</summary>
    public string Today { get; set; } = "";

    /// <summary>Each kind once, with the steps that first led to it.</summary>
    public IEnumerable<string> Faults => faults.Select(fault => $"{fault.Key} ({fault.Value.Times} x)\n{fault.Value.Story}");

    public int this[string what] => Counts.GetValueOrDefault(what);

    public void Count(string what, int times = 1) => Counts[what] = this[what] + times;

    public void Note(string step)
    {
        lastSteps.Enqueue(step);
        if (lastSteps.Count > StepsRemembered) lastSteps.Dequeue();
    }

    public void Did(string what)
    {
        Count(what);
        Note(what);
    }

    public void Fault(string kind, string details = "")
    {
        (string story, int times) = faults.GetValueOrDefault(kind, ($"    {Today}: {details}\n    after: {string.Join(" | ", lastSteps)}", 0));
        faults[kind] = (story, times + 1);
        if (times == 0) Console.WriteLine($"Found: {kind}\n{story}"); // a year takes a while
    }
}

/// <summary>The player can't go on, and has to end the program.</summary>
public sealed class StuckException(string message) : Exception(message);
