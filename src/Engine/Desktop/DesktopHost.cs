using System.Globalization;
using System.Runtime;
using System.Runtime.InteropServices;
using Engine.Files;
using Engine.Machine;
using Engine.Scene;
using Engine.Text;
using SDL;
using static SDL.SDL3;

namespace Engine.Desktop;

/// <summary>Runs a scene in a window of the system.</summary>
public static class DesktopHost
{
    private const double ShortestFrame = 1 / 60.0;
    private const double LongestSleep = 1;

    private static string DataFolder => Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.Create), "Spider");

    /// <summary>Returns when the player quits. The result is the program's exit code.</summary>
    /// <param name="build">Adds the scene to the stage.</param>
    public static int Run(string title, string[] arguments, Action<Stage> build)
    {
        CultureInfo own = CultureInfo.CurrentUICulture;
        CultureInfo.DefaultThreadCurrentCulture = CultureInfo.DefaultThreadCurrentUICulture = CultureInfo.InvariantCulture;
        CultureInfo.CurrentCulture = CultureInfo.CurrentUICulture = CultureInfo.InvariantCulture;

        var log = new ConsoleLog();
        try
        {
            StartOptions options = StartOptions.Read(arguments);
            if (options.WantsHelp)
            {
                Console.WriteLine(StartOptions.Help);
                return 0;
            }
            InputScript? script = options.ScriptFile is { } file ? new(File.ReadLines(file)) : null;
            return Run(title, options, script, own, log, build);
        }
        catch (Exception error) when (error is FormatException or IOException or UnauthorizedAccessException)
        {
            log.Write(LogLevel.Error, error.Message);
            return 2;
        }
        catch (NoDisplayException error)
        {
            log.Write(LogLevel.Error, error.Message);
            if (arguments.Length == 0) ShowError(title, error.Message); // started by a player, who may see no console
            return 1;
        }
    }

    private static int Run(
        string title, StartOptions options, InputScript? script, CultureInfo own, ConsoleLog log, Action<Stage> build)
    {
        Task.Run(WarmUp.Run);
        bool forPlayer = script is null && options.HasWindow;
        using var window = new SdlWindow(title, options.Size ?? (forPlayer ? null : new(1280, 800)), options.HasWindow)
        {
            SafeInsets = options.Insets, FixedDotsPerInch = options.DotsPerInch,
        };
        using var graphics = new GlGraphics(window);
        using ISoundOutput sound = forPlayer ? SdlSound.Open(log) : new SilentSound();
        string dataFolder = options.DataFolder ?? DataFolder;
        var logFile = new LogFile(Path.Combine(dataFolder, "log.txt"), log);
        AppDomain.CurrentDomain.UnhandledException += (_, crash) => logFile.Write(LogLevel.Error, $"Crash: {crash.ExceptionObject}");
        var files = new DiskFiles(Path.Combine(AppContext.BaseDirectory, "content"), dataFolder);
        SystemFacts facts = DesktopFacts.Read(options, own, files, logFile);
        IClock clock = script is null ? new SystemClock(options.Time) : new ManualClock(options.Time);

        using (var stage = new Stage(new Platform(window, graphics, sound, files, clock, logFile, facts)))
        {
            build(stage);
            if (script is not null) Play(stage, window, (ManualClock)clock, script);
            else Loop(stage, window, sound);
        }
        return script is not null && log.Errors > 0 ? 1 : 0;
    }

    /// <summary>Never more than 60 updates a second, whatever the display does.</summary>
    private static void Loop(Stage stage, SdlWindow window, ISoundOutput sound)
    {
        bool paused = false;
        stage.PausedChanged += now =>
        {
            paused = now;
            if (sound is SdlSound device) device.Paused = now;
        };
        using var interrupted = PosixSignalRegistration.Create(PosixSignal.SIGINT, QuitInstead);
        using var terminated = PosixSignalRegistration.Create(PosixSignal.SIGTERM, QuitInstead);
        GCSettings.LatencyMode = GCLatencyMode.SustainedLowLatency;

        while (!stage.QuitRequested)
        {
            double start = stage.Platform.Clock.Seconds;
            bool drew = stage.RunFrame();
            if (drew) window.Present();
            if (paused)
            {
                while (!window.HasInput) window.WaitForInput(LongestSleep);
                stage.SkipTime();
                continue;
            }
            Sleep(start + (drew && window.PacedByDisplay ? ShortestFrame * 0.98 : ShortestFrame) - stage.Platform.Clock.Seconds);
            if (!stage.HasInputLeft) window.WaitForInput(start + 1.0 / stage.TargetFrameRate - stage.Platform.Clock.Seconds);
        }
    }

    /// <summary>The game is saved before the program ends.</summary>
    private static void QuitInstead(PosixSignalContext signal)
    {
        signal.Cancel = true;
        SdlWindow.AskToQuit();
    }

    /// <summary>As fast as the computer can, sixty frames for each second of the script.</summary>
    private static void Play(Stage stage, SdlWindow window, ManualClock clock, InputScript script)
    {
        while (!stage.QuitRequested && !script.Ended)
        {
            script.Play(clock.Seconds, stage);
            clock.Advance(ShortestFrame);
            if (stage.RunFrame()) window.Present();
        }
    }

    private static unsafe void ShowError(string title, string message) =>
        SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, title, message, null);

    private static void Sleep(double seconds)
    {
        if (seconds > 0) SDL_DelayNS((ulong)(seconds * 1e9));
    }
}
