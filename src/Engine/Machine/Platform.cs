namespace Engine.Machine;

/// <summary>All that the program needs of the computer it runs on. Nothing else calls a native library,
/// apart from text shaping and picture decoding, which work without a window.</summary>
public sealed record Platform(
    IWindow Window, IGraphics Graphics, ISoundOutput Sound, IFiles Files, IClock Clock, ILog Log, SystemFacts Facts)
{
    public Web Web { get; } = new();

    /// <summary>Answers that a script or a test gives in place of the file dialog; null chooses nothing.</summary>
    public Queue<string?> ChosenFiles { get; } = new();

    /// <summary>See <see cref="IWindow.AskForPicture"/>.</summary>
    public Task<string?> AskForPicture(string title) => ChosenFiles.TryDequeue(out string? path) ? Task.FromResult(path) : Window.AskForPicture(title);

    /// <summary>Off where time is moved by hand: there no thread may be slower than the clock.</summary>
    public bool WorksInBackground { get; init; } = true;

    /// <summary>For work that would hold up a frame.</summary>
    public Task<T> InBackground<T>(Func<T> work) => WorksInBackground ? Task.Run(work) : Task.FromResult(work());
}
