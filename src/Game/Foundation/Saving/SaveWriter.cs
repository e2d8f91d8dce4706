namespace Game.Foundation;

/// <summary>Writes saves in the background, one after the other, so that a slow disk never holds a frame up.</summary>
public sealed class SaveWriter
{
    private Task<bool> last = Task.FromResult(true);

    /// <summary>The one of the running game.</summary>
    public static SaveWriter Current => Stage.Current.Shared<SaveWriter>();

    /// <summary>The result is that of the given work, which must not throw.</summary>
    public Task<bool> Start(Func<bool> write) => last = last.ContinueWith(_ => write(), TaskScheduler.Default);

    /// <summary>For the end of the game, and before anybody else touches the files.</summary>
    public void Finish() => last.Wait();
}
