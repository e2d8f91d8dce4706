using System.Numerics;
using System.Text.Json;
using Engine.Files;

namespace BadInput;

/// <summary>What stays from one start of the game to the next.</summary>
internal sealed class Computer(Round round, Edition edition) : IDisposable
{
    /// <summary>A Wednesday on which a holiday and a journey are running.</summary>
    public static readonly DateTime Today = new(2026, 3, 4, 10, 0, 0, DateTimeKind.Local);

    public static readonly string ContentFolder = Path.Combine(AppContext.BaseDirectory, "content");

    public Round Round => round;

    public Edition Edition => edition;

    public IFiles Files { get; init; } = new MemoryFiles(new DiskFiles(ContentFolder, AppContext.BaseDirectory));

    public Dictionary<string, string> Settings { get; } = [];

    public string InstallationId { get; set; } = "installation";

    public Vector2 WindowSize { get; set; } = new(640, 480);

    /// <summary>Takes time, and only what reads pictures needs it.</summary>
    public bool DrawsPictures { get; init; }

    public Servers? Servers { get; private set; }

    public DateTime Now { get; set; } = Today;

    public static string Resource(string name)
    {
        using var reader = new StreamReader(typeof(Computer).Assembly.GetManifestResourceStream(name)!);
        return reader.ReadToEnd();
    }

    /// <summary>With campaigns, advertising, analytics and all else that settings switch on.</summary>
    public Computer Tune()
    {
        using var tuned = JsonDocument.Parse(Resource("tuned.json"), SystemFacts.SettingsSyntax);
        foreach (JsonProperty setting in tuned.RootElement.EnumerateObject()) Settings[setting.Name] = setting.Value.ToString();
        return this;
    }

    public Computer Connect()
    {
        Servers = new();
        foreach ((string name, string value) in Servers.Settings) Settings[name] = value;
        return this;
    }

    /// <summary>Plays a little, saves, and starts once more, some time later.</summary>
    /// <param name="kept">What the player must have from the first start on.</param>
    public void Try(Progress? kept, int errands = 6)
    {
        using (var player = new Player(this))
        {
            player.MustHave(kept);
            player.RunErrands(errands);
            player.MustHave(kept);
        }
        Now += TimeSpan.FromDays(round.Random.Pick<int>([0, 1, 9, 20]));
        using var again = new Player(this);
        again.MustHave(kept);
    }

    public void Dispose() => Servers?.Dispose();
}
