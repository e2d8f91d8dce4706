using System.Runtime.InteropServices;
using Engine.Machine;
using Engine.Scene;
using static SDL.SDL3;

namespace Engine.Desktop;

/// <summary>Runs frame after frame until the player quits.</summary>
internal sealed class GameLoop
{
    private const double ShortestFrame = 1 / 60.0;
    private const double LongestSleep = 1;
    private const double LongestFrame = 60; // after a longer one the computer itself has slept
    private const int ScriptFramesPerPicture = 6; // without a graphics card, drawing takes nearly all the time

    private static readonly TimeSpan LongestReply = TimeSpan.FromSeconds(30);

    private readonly Stage stage;
    private readonly SdlWindow window;
    private bool paused;

    public GameLoop(Stage stage, SdlWindow window)
    {
        this.stage = stage;
        this.window = window;
        stage.PausedChanged += now =>
        {
            paused = now;
            stage.Platform.Sound.Paused = now;
        };
        window.Redraw = () =>
        {
            stage.Platform.Graphics.Draw(stage.Painter.Shown);
            window.Present();
        };
    }

    /// <summary>Never more than 60 updates a second, whatever the display does. Between them the program sleeps.</summary>
    public void Run()
    {
        using var interrupted = PosixSignalRegistration.Create(PosixSignal.SIGINT, QuitInstead);
        using var terminated = PosixSignalRegistration.Create(PosixSignal.SIGTERM, QuitInstead);
        using var hungUp = PosixSignalRegistration.Create(PosixSignal.SIGHUP, QuitInstead); // the terminal was closed

        while (!stage.QuitRequested)
        {
            double start = stage.Platform.Clock.Seconds;
            if (start - stage.Time.RealSeconds > LongestFrame) stage.SkipTime();
            bool drew = stage.RunFrame();
            if (drew)
            {
                window.Present();
                window.FollowPace(stage.Platform.Clock.Seconds - start);
            }
            else if (window.NeedsPicture) window.Redraw?.Invoke();
            if (paused)
            {
                while (!stage.HasInputLeft && !window.HasInput && !stage.QuitRequested)
                {
                    window.WaitForInput(LongestSleep);
                    stage.Reminders.ShowDue();
                }
                stage.SkipTime();
                continue;
            }
            // a display that sets the pace may be a little faster than the clock
            Sleep(start + (drew && window.PacedByDisplay ? ShortestFrame * 0.98 : ShortestFrame) - stage.Platform.Clock.Seconds);
            if (!stage.HasInputLeft) window.WaitForInput(start + 1.0 / stage.TargetFrameRate - stage.Platform.Clock.Seconds);
        }
    }

    /// <summary>As fast as the computer can, sixty frames for each second of the script. Every run is the same: no
    /// frame begins before other threads have their pictures and replies.</summary>
    public void Play(InputScript script, ManualClock clock)
    {
        for (int frame = 0; !stage.QuitRequested && !script.Ended; frame++)
        {
            stage.Painter.FinishPictures();
            stage.Platform.Web.WaitForReplies(LongestReply);
            script.Play(clock.Seconds, stage);
            clock.Advance(ShortestFrame);
            if (stage.RunFrame(mayDraw: frame % ScriptFramesPerPicture == 0)) window.Present();
        }
    }

    /// <summary>The game is saved before the program ends.</summary>
    private static void QuitInstead(PosixSignalContext signal)
    {
        signal.Cancel = true;
        SdlWindow.AskToQuit();
    }

    private static void Sleep(double seconds)
    {
        if (seconds > 0) SDL_DelayNS((ulong)(seconds * 1e9));
    }
}
