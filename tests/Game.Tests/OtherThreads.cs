using System.Diagnostics;

namespace Game.Tests;

internal static class OtherThreads
{
    extension(HeadlessGame program)
    {
        /// <summary>For a server or a background thread. Runs frames while the game's clock stands still, so that nothing times out
        /// on a busy computer.</summary>
        public void WaitUntil(Func<bool> isDone)
        {
            for (var waited = Stopwatch.StartNew(); !isDone(); Thread.Sleep(1))
            {
                Assert.True(waited.Elapsed.TotalSeconds < 60, "It hasn't happened");
                program.RunFrame(0);
            }
        }
    }
}
