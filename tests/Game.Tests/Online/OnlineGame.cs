using System.Text;
using System.Text.Json;
using Engine.Files;
using Game.Tests.Spider;

namespace Game.Tests.Online;

/// <summary>The whole game with settings of the test's choice, those of a <see cref="Server.StandInServer"/> for instance.</summary>
internal sealed class OnlineGame : IDisposable
{
    /// <param name="files">The same ones again are the program's next start.</param>
    /// <param name="daysLater">Than the first start.</param>
    /// <param name="prepare">Runs when the scene is built, before its first frame.</param>
    /// <param name="usesDealServer">Every start asks it, and a test that moves the clock would let that time out.</param>
    public OnlineGame(
        IReadOnlyDictionary<string, string>? settings = null, MemoryFiles? files = null, double daysLater = 0, Action<HeadlessGame>? prepare = null,
        bool usesDealServer = false, GameVariant? variant = null, Func<bool>? hasNetwork = null)
    {
        Files = files ?? PlayedGame.NewFiles();
        Program = new(files: Files, facts: new()
        {
            Settings = settings?.Where(setting => usesDealServer || setting.Key != "DealsBaseUrl").ToDictionary() ?? [],
            Region = "US", InstallationId = "installation", HasNetwork = hasNetwork ?? (() => false),
        });
        Program.Clock.Now += TimeSpan.FromDays(daysLater);
        Manager = GameScene.Build(Program.Stage, variant: variant);
        prepare?.Invoke(Program);
        Program.RunFrame().RunFrame();
        Assert.True(Manager.isInitialized, string.Join("\n", Errors));
    }

    public static Dictionary<string, string> AnalyticsKeys => new()
    {
        ["EventAnalyticsKey"] = "key-1", ["WarehouseKey"] = "key-2", ["AppAnalyticsKey"] = "key-3", ["AttributionKey"] = "key-4",
        ["WarehouseDatabase"] = "games", ["WarehouseTable"] = "spider",
    };

    public HeadlessGame Program { get; }

    public MemoryFiles Files { get; }

    public SpiderGameManager Manager { get; }

    public IEnumerable<string> Errors => Program.Log.Errors;

    public void WaitUntil(Func<bool> isDone) => Program.WaitUntil(isDone);

    /// <summary>Asks, and waits for the one answer.</summary>
    public T Await<T>(Action<Action<T>> ask)
    {
        var answers = new List<T>();
        ask(answers.Add);
        WaitUntil(() => answers.Count > 0);
        return Assert.Single(answers);
    }

    public void Launch(string link = "", string reminderData = "")
    {
        Program.Stage.Launches.Enqueue(new(link, reminderData));
        Program.RunFrame().RunFrame();
    }

    /// <summary>What one of "events", "app", "attribution" and "warehouse" has been sent; of the last, the columns.</summary>
    public List<JsonElement> Sent(string service) => Sent(Files, service);

    public static List<JsonElement> Sent(IFiles files, string service)
    {
        KDRAnalyticsManager.instance!.SendQueuedEvents();
        string[] lines = Encoding.UTF8.GetString(files.Read($"{EventFile.Folder}/{service}.jsonl") ?? []).Split('\n', StringSplitOptions.RemoveEmptyEntries);
        return [.. lines.Select(line => JsonElement.Parse(line)).Select(line => service == "warehouse" ? line.GetProperty("columns") : line)];
    }

    public List<string> SentNames(string service) =>
        Sent(service).ConvertAll(line => line.GetProperty(service == "warehouse" ? KDRAnalyticsManager.EventNameColumn : "name").ToString());

    public void Dispose() => Program.Dispose();
}
