/*
 * Changes settings that the game reads at its start and lets it play with them. Defaults holds the
 * shipped values by name; those of the computer, from Tune and perhaps Connect, come before them.
 * Play draws names, changes their values in the computer's settings, sometimes gives many of them
 * one value through MutateAlike, and then calls Try. With a sample its progress must survive;
 * without one there is nothing to lose.
 */
using System.Text.Json;
using Engine.Files;

namespace BadInput;

/// <summary>What the makers tune, for a new player and for one who has something to lose.</summary>
internal static class Settings
{
    private static readonly byte[] Shipped = File.ReadAllBytes(Path.Combine(Computer.ContentFolder, "settings.json"));

    /// <summary>
    /// The groups are flattened into one dictionary, so a setting's name must be unique across all
    /// of them, or ToDictionary throws.
    /// </summary>
    private static readonly Dictionary<string, string> Defaults = JsonElement.Parse(Shipped, SystemFacts.SettingsSyntax).EnumerateObject()
        .SelectMany(group => group.Value.EnumerateObject()).ToDictionary(setting => setting.Name, setting => setting.Value.ToString());

    public static void Play(Round round)
    {
        Random random = round.Random;
        Sample? sample = random.OneIn(4) ? null : Sample.For(round);
        using Computer computer = (sample?.Install(round) ?? new(round, Edition.For(round))).Tune();
        if (random.OneIn(3)) computer.Connect();
        computer.Now += TimeSpan.FromDays(random.Pick<int>([0, 0, 8]));
        // One round in ten also damages the shipped file itself as the game sees it; Defaults
        // still comes from the intact bytes.
        if (random.OneIn(10)) ((MemoryFiles)computer.Files).AddContent("settings.json", random.MutateBytes(Shipped));

        // The union takes in settings that only Tune or Connect has added, and Defaults[name]
        // serves the names that the computer hasn't set.
        string[] names = [.. Defaults.Keys.Union(computer.Settings.Keys)];
        // GetItems can draw a name more than once; the second change then starts from the result
        // of the first.
        foreach (string name in random.GetItems(names, random.Pick<int>([3, 10, 30])))
        {
            string value = computer.Settings.GetValueOrDefault(name) ?? Defaults[name];
            // Four numbers in five stay numbers, and so get past the parsing to where they are
            // used.
            string odd = long.TryParse(value, out long number) && !random.OneIn(5) ? $"{random.MutateNumber(number)}" : random.MutateText(value);
            computer.Settings[name] = Mutations.AsInFile(odd);
            round.Note($"{name} = {computer.Settings[name]}");
        }
        if (random.OneIn(3)) MutateAlike(round, computer.Settings, names);
        round.Count("the settings are written");
        computer.Try(sample?.Progress);
    }

    /// <summary>Half of the numbers, or of the dates, get the same value.</summary>
    private static void MutateAlike(Round round, Dictionary<string, string> settings, string[] names)
    {
        bool areDates = round.Random.OneIn(4);
        // Starting from 0, MutateNumber gives a number from -3 to 3, a single bit, or one of the
        // odd numbers.
        string odd = areDates ? round.Random.Pick<string>(["1/1/0001", "12/31/9999"]) : $"{round.Random.MutateNumber(0)}";
        foreach (string name in names.Where(name => areDates ? name.EndsWith("Date") : long.TryParse(settings.GetValueOrDefault(name) ?? Defaults[name], out _)))
            if (round.Random.OneIn(2)) round.Note($"{name} = {settings[name] = odd}");
    }
}
