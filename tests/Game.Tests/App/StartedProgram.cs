using Game.Tests.Services;
using Game.Tests.Spider;

namespace Game.Tests.App;

/// <summary>The program as a player starts it, with its boot screen, again and again over the same files.</summary>
internal sealed class StartedProgram(IFiles? files = null) : IDisposable
{
    private HeadlessGame? running;

    public IFiles Files { get; } = files ?? PlayedGame.NewFiles();

    public SpiderGameManager Manager => SpiderGameManager.AsGM!;

    /// <summary>Ends the run before it.</summary>
    public HeadlessGame Start(Dictionary<string, string>? settings = null, float seconds = 1.5f, string version = "1.0.0", int day = 14)
    {
        Dispose();
        running = new(files: Files, facts: new() { Version = version, Settings = settings ?? [] });
        running.Clock.Now = new DateTimeOffset(new DateTime(2026, 3, day, 12, 0, 0, DateTimeKind.Local));
        running.StartWithConsent();
        return running.Play(seconds);
    }

    /// <summary>Ends the run, and changes what it has saved.</summary>
    public void ChangeSave(Action<KDRPlayerPrefs> change)
    {
        Dispose();
        using var other = new HeadlessGame(files: Files);
        var save = new KDRPlayerPrefs("");
        save.LoadPrefs();
        change(save);
        save.SavePrefs();
        SaveWriter.Current.Finish();
    }

    /// <summary>What the analytics service with this file has got.</summary>
    public string Events(string service = "events") => System.Text.Encoding.UTF8.GetString(Files.Read($"analytics/{service}.jsonl") ?? []);

    public void Dispose() => running?.Dispose();
}
