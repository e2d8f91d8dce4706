using System.Globalization;
using Engine.Drawing.Art;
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
    private const int IconSize = 128;

    private static string DataFolder => Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.Create), "Spider");

    /// <summary>Returns when the player quits. The result is the program's exit code.</summary>
    /// <param name="build">Adds the scene to the stage.</param>
    /// <param name="icon">A drawing among the program's content.</param>
    public static int Run(string title, string[] arguments, Action<Stage> build, string? icon = null)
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
            return Run(title, options, script, own, log, build, icon);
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
        string title, StartOptions options, InputScript? script, CultureInfo own, ConsoleLog log, Action<Stage> build, string? icon)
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
            if (forPlayer && icon is not null) stage.Post(() => ShowIcon(window, files, icon));
            var loop = new GameLoop(stage, window);
            if (script is not null) loop.Play(script, (ManualClock)clock);
            else loop.Run();
        }
        return script is not null && log.Errors > 0 ? 1 : 0;
    }

    private static void ShowIcon(SdlWindow window, IFiles files, string path)
    {
        if (files.ReadContent(path) is { } file && VectorArt.TryRead(file, out VectorArt? art)) window.SetIcon(art.Draw(IconSize, IconSize));
    }

    private static unsafe void ShowError(string title, string message) =>
        SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, title, message, null);
}
