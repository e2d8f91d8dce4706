namespace BadInput;

/// <summary>Some bad input of one kind, and what came of it. Kind and number decide all that is random in it.</summary>
public sealed class Round(Kind kind, int number)
{
    private readonly List<string> story = [], faults = [];

    public Kind Kind => kind;

    public int Number => number;

    public Random Random { get; } = new(number);

    public int Cases { get; private set; }

    /// <summary>How often the whole game was started.</summary>
    public int Games { get; internal set; }

    public TimeSpan LongestFrame { get; internal set; }

    public IReadOnlyList<string> Faults => faults;

    /// <summary>What was changed, done and logged.</summary>
    public string Story
    {
        get
        {
            lock (story) return string.Join('\n', story);
        }
    }

    public Round Play()
    {
        try
        {
            kind.Play(this);
        }
        catch (Exception error)
        {
            Fail(error.ToString());
        }
        return this;
    }

    public override string ToString() => $"{kind.Name} {number}";

    /// <summary>For play without bad input, which is watched in the same way.</summary>
    internal static Round Of(string name, int number, Action<Round> play) => new(new(name, play, CasesPerRound: 0, Percent: 0), number);

    internal void Count(string badInput)
    {
        Cases++;
        Note(badInput);
    }

    internal void Note(string line)
    {
        const int Longest = 400;
        lock (story) story.Add(line.Length > Longest ? line[..Longest] + "…" : line);
    }

    internal void Fail(string fault)
    {
        lock (faults)
            if (!faults.Contains(fault)) faults.Add(fault);
    }
}
