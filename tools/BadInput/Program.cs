/*
 * Chooses by the command line what to run, and returns the exit code. Mutate and Repeat hand
 * rounds to a Campaign, Kill runs its killers side by side, and a Victim plays in a given folder.
 * Whatever fits no pattern ends in Explain.
 */
namespace BadInput;

internal static class Program
{
    private const int Threads = 2;

    /// <summary>
    /// Patterns are tried from the top, so "mutate" goes before a kind of that name. A number that
    /// can't be parsed lets the line fall through; only the optional count of a kind's rounds falls
    /// back to 1 instead.
    /// </summary>
    public static int Main(string[] arguments) => arguments switch
    {
        ["mutate", var cases] when int.TryParse(cases, out int count) => Mutate(count, firstRound: 0),
        ["mutate", var cases, var first] when int.TryParse(cases, out int count) && int.TryParse(first, out int round) => Mutate(count, round),
        [var name, var first, .. var more] when Kind.Find(name) is { } kind && int.TryParse(first, out int number) =>
            Repeat(kind, number, more is [var rounds] && int.TryParse(rounds, out int count) ? count : 1),
        ["kill", var kills] when int.TryParse(kills, out int count) => Kill(count),
        [Victim.Command, var folder, var seed] when int.TryParse(seed, out int number) => Victim.Play(folder, number),
        _ => Explain(),
    };

    private static int Mutate(int cases, int firstRound) =>
        new Campaign().Run(Kind.All.SelectMany(kind => kind.RoundsFor(cases, firstRound)), Threads);

    private static int Repeat(Kind kind, int first, int count) =>
        new Campaign { TellsAll = count == 1 }.Run(Enumerable.Range(first, count).Select(number => new Round(kind, number)), Threads);

    private static int Kill(int kills)
    {
        // The seeds are 0 and 1, one for each thread.
        Killer[] killers = [.. Enumerable.Range(0, Threads).Select(seed => new Killer(seed))];
        // Whole division: 10 kills give each killer 5, and 7 give each 3.
        Parallel.ForEach(killers, killer => killer.Run(kills / Threads));
        foreach (Killer killer in killers) Console.WriteLine(string.Join('\n', [.. killer.Faults, killer.Summary]));
        return killers.Any(killer => killer.Faults.Count > 0) ? 1 : 0;
    }

    private static int Explain()
    {
        Console.Error.WriteLine($"""
            Gives the game damaged input, and tells what it does wrong.
              mutate <cases> [first round]   at least so many bad inputs, of all kinds
              <kind> <round> [count]         plays rounds again; of a single one it tells everything
              kill <times>                   kills a game that plays and saves, and checks what it comes back with
            Kinds: {string.Join(", ", Kind.All.Select(kind => kind.Name))}
            """);
        // Differs from the 1 that Kill returns for faults, so a script can tell wrong usage from a
        // failure.
        return 2;
    }
}
