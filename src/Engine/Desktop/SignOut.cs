using Microsoft.Win32;

namespace Engine.Desktop;

/// <summary>When the player signs out, Windows ends each program as soon as that has heard of it. This answers only once the game
/// has ended in its own order.</summary>
internal sealed class SignOut : IDisposable
{
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(4); // Windows has five

    private readonly ManualResetEventSlim ended = new();

    public SignOut()
    {
        if (OperatingSystem.IsWindows()) SystemEvents.SessionEnded += EndGame;
    }

    public void Dispose()
    {
        ended.Set();
        if (OperatingSystem.IsWindows()) SystemEvents.SessionEnded -= EndGame;
    }

    private void EndGame(object sender, SessionEndedEventArgs reason)
    {
        SdlWindow.AskToQuit();
        ended.Wait(Patience);
    }
}
