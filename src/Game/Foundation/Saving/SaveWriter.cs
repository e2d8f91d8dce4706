namespace Game.Foundation;

/// <summary>Writes saves in the background, one after the other, so that a slow disk never holds a frame up.</summary>
internal sealed class SaveWriter
{
    private Task<bool> last = Task.FromResult(true);

    /// <summary>The one of the running game.</summary>
    public static SaveWriter Current => Stage.Current.Shared<SaveWriter>();

    /// <summary>The result is that of the given work.</summary>
    public Task<bool> Start(Func<bool> write) => last = last.ContinueWith(_ => Succeeds(write), TaskScheduler.Default);

    /// <summary>For the end of the game, and before anybody else touches the files.</summary>
    public void Finish() => last.Wait();

    private static bool Succeeds(Func<bool> write)
    {
        try
        {
            return write();
        }
        catch (Exception error)
        {
            KDRLogger.LogException("SaveFailed", "The save could not be written", error);
            return false;
        }
    }
}
