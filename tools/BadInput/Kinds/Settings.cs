using System.Text.Json;
using Engine.Files;

namespace BadInput;

/// <summary>What the makers tune, for a new player and for one who has something to lose.</summary>
internal static class Settings
{
    private static readonly byte[] Shipped = File.ReadAllBytes(Path.Combine(Computer.ContentFolder, "settings.json"));

    private static readonly Dictionary<string, string> Defaults = JsonElement.Parse(Shipped, SystemFacts.SettingsSyntax).EnumerateObject()
        .SelectMany(group => group.Value.EnumerateObject()).ToDictionary(setting => setting.Name, setting => setting.Value.ToString());

    public static void Play(Round round)
    {
        Random random = round.Random;
        Sample? sample = random.OneIn(4) ? null : Sample.For(round);
        using Computer computer = (sample?.Install(round) ?? new(round, Edition.For(round))).Tune();
        if (random.OneIn(3)) computer.Connect();
        computer.Now += TimeSpan.FromDays(random.Pick<int>([0, 0, 8]));
        if (random.OneIn(10)) ((MemoryFiles)computer.Files).AddContent("settings.json", random.MutateBytes(Shipped));

        string[] names = [.. Defaults.Keys.Union(computer.Settings.Keys)];
        foreach (string name in random.GetItems(names, random.Pick<int>([3, 10, 30])))
        {
            string value = computer.Settings.GetValueOrDefault(name) ?? Defaults[name];
            computer.Settings[name] = long.TryParse(value, out long number) && !random.OneIn(5) ? $"{random.MutateNumber(number)}" : random.MutateText(value);
            round.Note($"{name} = {computer.Settings[name]}");
        }
        round.Count("the settings are written");
        computer.Try(sample?.Progress);
    }
}
