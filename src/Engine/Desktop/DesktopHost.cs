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
public sealed class DesktopHost
{
    private const int IconSize = 128;

    private readonly string title;
    private readonly Action<Stage> build;
    private readonly string? icon;
    private readonly CultureInfo playersCulture = DesktopFacts.ReadCulture();
    private readonly ConsoleLog console = new();

    private DesktopHost(string title, Action<Stage> build, string? icon) => (this.title, this.build, this.icon) = (title, build, icon);

    private string DataFolder => Path.Combine(Environment.GetFolderPath(
        Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), title); // it may be impossible to make

    /// <summary>Beside the program; a bundle of macOS has another folder for what is no program.</summary>
    private static string ContentFolder
    {
        get
        {
            string beside = Path.Combine(AppContext.BaseDirectory, "content");
            return Directory.Exists(beside) ? beside : Path.Combine(AppContext.BaseDirectory, "../Resources/content");
        }
    }

    /// <summary>Returns when the player quits. The result is the program's exit code.</summary>
    /// <param name="title">The player's files lie in a folder of this name, unless he names another.</param>
    /// <param name="build">Adds the scene to the stage.</param>
    /// <param name="icon">A drawing among the program's content.</param>
    public static int Run(string title, string[] arguments, Action<Stage> build, string? icon = null)
    {
        ProgramFiles.ReadAhead();
        var host = new DesktopHost(title, build, icon);
        CultureInfo.DefaultThreadCurrentCulture = CultureInfo.DefaultThreadCurrentUICulture = CultureInfo.InvariantCulture;
        CultureInfo.CurrentCulture = CultureInfo.CurrentUICulture = CultureInfo.InvariantCulture;
        return host.Run(arguments);
    }

    private int Run(string[] arguments)
    {
        if (arguments.Length > 0) ConsoleLog.UseParents(); // without any, closing a console shouldn't end the game
        StartOptions? options = null;
        try
        {
            options = StartOptions.Read(arguments);
            if (!options.WantsHelp) return Run(options, options.ScriptFile is { } file ? new(File.ReadLines(file)) : null);
            Console.WriteLine($"{title} {DesktopFacts.Version}\n\n{StartOptions.Help}");
            return 0;
        }
        catch (Exception error) when (error is FormatException or IOException or UnauthorizedAccessException or NoDisplayException or FolderInUseException)
        {
            TellWhyItEnds(error.Message, options);
            return error is NoDisplayException or FolderInUseException ? 1 : 2;
        }
        catch (Exception error) when (error.GetBaseException() is DllNotFoundException missing) // such as fontconfig, on a bare Linux
        {
            string reason = missing.Message.Split('\n') is [_, var library, ..] ? library.Trim() : missing.Message; // it lists where it has looked
            TellWhyItEnds($"{title} needs a library that this system lacks.\n{reason}", options);
            return 1;
        }
    }

    private int Run(StartOptions options, InputScript? script)
    {
        if (!Directory.Exists(ContentFolder)) // the program was taken out of its folder, or not everything was unpacked
            throw new DirectoryNotFoundException($"{title} can't find the files that belong to it. Please start it in the folder that it came in.");
        bool forPlayer = script is null && options.HasWindow;
        string data = options.DataFolder ?? DataFolder;
        using FolderLock? alone = LockOrHandOver(data, title, script is null ? options.Launch : null);
        if (alone is null) return 0;
        using var warmUp = new WarmUp();
        using SignOut? signOut = forPlayer ? new() : null;
        var files = new DiskFiles(ContentFolder, data);
        var log = new LogFile(Path.Combine(data, "log.txt"), console) { Folder = files };
        AppDomain.CurrentDomain.UnhandledException += (_, crash) => log.Write(LogLevel.Error, $"Crash: {crash.ExceptionObject}");

        WindowMemory? memory = forPlayer ? new(files, log) : null;
        using var window = new SdlWindow(title, options.Size ?? (forPlayer ? null : new(1280, 800)), options.HasWindow, memory?.Read())
        {
            SafeInsets = options.Insets, FixedDotsPerInch = options.DotsPerInch,
        };
        using var graphics = new GlGraphics(window, console);
        using ISoundOutput sound = forPlayer ? SdlSound.Open(title, console) : new SilentSound();
        SystemFacts facts = DesktopFacts.Read(options, playersCulture, files, log);
        IClock clock = script is null ? new SystemClock(options.Time) : new ManualClock(options.Time);

        using (var stage = new Stage(new Platform(window, graphics, sound, files, clock, log, facts) { WorksInBackground = script is null }))
        {
            if (script is not null) stage.Random = new(0); // a script gets the same game each time
            stage.Launches.Enqueue(options.Launch);
            using SecondStart? otherStarts = script is null ? new(data, launch => TryTakeOver(launch, stage), log) : null;
            build(stage);
            if (forPlayer && !OperatingSystem.IsWindows()) stage.Post(() => ShowIcon(window, files)); // there it has the program's own
            var loop = new GameLoop(stage, window);
            if (script is not null) loop.Play(script, (ManualClock)clock);
            else loop.Run();
            memory?.Keep(window.Place);
        }
        return script is not null && console.Errors > 0 ? 1 : 0;
    }

    /// <summary>Null when a copy that runs already takes the launch.</summary>
    internal static FolderLock? LockOrHandOver(string folder, string title, Launch? launch)
    {
        if (launch is not null && FolderLock.IsInUse(folder) && SecondStart.HandOver(folder, launch)) return null;
        try
        {
            var alone = new FolderLock(folder, title);
            // it is in use by now, unless nothing can be locked: on some networks, or when the file belongs to root
            if (launch is null || FolderLock.IsInUse(folder) || !SecondStart.HandOver(folder, launch, waits: false)) return alone;
            alone.Dispose();
            return null;
        }
        catch (FolderInUseException) when (launch is not null && SecondStart.HandOver(folder, launch)) // both were started at once
        {
            return null;
        }
    }

    /// <summary>False when the player has just closed this copy.</summary>
    private static bool TryTakeOver(Launch launch, Stage stage)
    {
        if (stage.QuitRequested) return false;
        stage.Launches.Enqueue(launch);
        SdlWindow.AskToComeForward();
        return true;
    }

    private void ShowIcon(SdlWindow window, IFiles files)
    {
        if (icon is not null && files.ReadContent(icon) is { } file && VectorArt.TryRead(file, out VectorArt? art))
            window.SetIcon(art.Draw(IconSize, IconSize));
    }

    private unsafe void TellWhyItEnds(string message, StartOptions? options)
    {
        console.Write(LogLevel.Error, message);
        if (options is not { ScriptFile: null, HasWindow: true }) return;
        try
        {
            SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, title, message, null); // a player may see no console
        }
        catch (DllNotFoundException)
        {
            // SDL itself is what is missing
        }
    }
}
