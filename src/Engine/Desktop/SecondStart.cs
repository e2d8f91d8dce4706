using System.IO.Pipes;
using System.Security.Cryptography;
using System.Text;
using Engine.Machine;

namespace Engine.Desktop;

/// <summary>The way by which a second start hands its link to the copy that runs on the same folder. Only the same user can
/// open it.</summary>
public sealed class SecondStart : IDisposable
{
    private const int MostBytes = 16 << 10, PatienceMilliseconds = 2000;
    private const byte Taken = 1;
    private const PipeOptions Options = PipeOptions.CurrentUserOnly | PipeOptions.Asynchronous;

    private readonly CancellationTokenSource ending = new();

    /// <param name="take">Is called on another thread. False leaves the start to the other copy.</param>
    public SecondStart(string dataFolder, Func<Launch, bool> take, ILog log) => Task.Run(async () =>
    {
        try
        {
            using var pipe = new NamedPipeServerStream(NameFor(dataFolder), PipeDirection.InOut, 1, PipeTransmissionMode.Byte, Options);
            using CancellationTokenRegistration closing = ending.Token.Register(pipe.Dispose); // before the program is gone
            while (!ending.IsCancellationRequested) await Serve(pipe, take);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or OperationCanceledException
            or ObjectDisposedException or System.Net.Sockets.SocketException or ArgumentException)
        {
            if (!ending.IsCancellationRequested) log.Write(LogLevel.Warning, $"Links from other starts can't be taken: {error.Message}");
        }
    });

    /// <summary>False when no running copy has taken it.</summary>
    /// <param name="waits">For a copy that is just starting.</param>
    public static bool HandOver(string dataFolder, Launch launch, bool waits = true)
    {
        try
        {
            using var patience = new CancellationTokenSource(2 * PatienceMilliseconds);
            using var pipe = new NamedPipeClientStream(".", NameFor(dataFolder), PipeDirection.InOut, Options);
            pipe.Connect(waits ? PatienceMilliseconds : 0);
            byte[] text = Encoding.UTF8.GetBytes($"{launch.Link}\0{launch.ReminderData}"), answer = [0];
            pipe.Write([.. BitConverter.GetBytes(text.Length), .. text]);
            pipe.ReadExactlyAsync(answer, patience.Token).AsTask().GetAwaiter().GetResult();
            return answer[0] == Taken;
        }
        catch (Exception error) when (error is IOException or TimeoutException or UnauthorizedAccessException or OperationCanceledException
            or System.Net.Sockets.SocketException or ArgumentException)
        {
            return false;
        }
    }

    public void Dispose() => ending.Cancel();

    /// <summary>A path where the system gives each user a folder of his own: elsewhere another user could take the name first.</summary>
    private static string NameFor(string dataFolder)
    {
        string name = "start-" + Convert.ToHexStringLower(
            SHA256.HashData(Encoding.UTF8.GetBytes(Path.TrimEndingDirectorySeparator(Path.GetFullPath(dataFolder)))))[..24];
        string? own = OperatingSystem.IsLinux() ? Environment.GetEnvironmentVariable("XDG_RUNTIME_DIR") : null;
        return Directory.Exists(own) ? Path.Combine(Path.GetFullPath(own), name) : name;
    }

    private async Task Serve(NamedPipeServerStream pipe, Func<Launch, bool> take)
    {
        try
        {
            await pipe.WaitForConnectionAsync(ending.Token);
        }
        catch (UnauthorizedAccessException) // another user
        {
            return;
        }
        try
        {
            using var patience = new CancellationTokenSource(PatienceMilliseconds);
            var length = new byte[sizeof(int)];
            await pipe.ReadExactlyAsync(length, patience.Token);
            if (BitConverter.ToInt32(length) is not (>= 0 and <= MostBytes and var count)) return;
            var text = new byte[count];
            await pipe.ReadExactlyAsync(text, patience.Token);
            if (Encoding.UTF8.GetString(text).Split('\0') is not [var link, var reminderData]) return;
            if (!take(new(link, reminderData))) return;
            pipe.WriteByte(Taken);
            await pipe.ReadAtLeastAsync(length, 1, throwOnEndOfStream: false, patience.Token); // until the other has read that
        }
        catch (Exception error) when (error is IOException or OperationCanceledException)
        {
            // a caller that broke off has nothing to tell
        }
        finally
        {
            if (!ending.IsCancellationRequested) pipe.Disconnect();
        }
    }
}
