/*
 * Lets three threads draw in games of their own and end only after all three displays are closed;
 * the test passes if the process survives that.
 */
using Engine.Desktop;
using Engine.Layout;
using Engine.Machine;
using Engine.Widgets;

namespace Engine.Tests.Pictures;

public class ThreadTests
{
    /// <summary>An unloaded driver brings the whole program down when a thread ends that had drawn with it.</summary>
    [Fact]
    public void Threads_that_drew_can_end_after_the_last_display_was_closed()
    {
        using var allClosed = new Barrier(3);
        Thread[] threads = [.. Enumerable.Range(0, 3).Select(_ => new Thread(DrawSomething))];
        foreach (Thread thread in threads) thread.Start();
        foreach (Thread thread in threads) thread.Join();

        void DrawSomething()
        {
            using (var game = new HeadlessGame(display: new OffscreenGraphics()))
            {
                game.Add(new Canvas { Children = [new Label { Text = "Hello" }] });
                game.RunFrame();
                game.Stage.Painter.TakePicture();
            }
            // Reached after the game is disposed of. The barrier holds the threads until the third
            // arrives, so none ends while another's display is still open.
            allClosed.SignalAndWait();
        }
    }
}
