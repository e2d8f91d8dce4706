using System.Runtime.InteropServices;
using Engine.Machine;

namespace Engine.Desktop;

/// <summary>The sound server of Linux. It may come late, lose its last output, restart or hang at any moment: then it is silent for
/// a while, and nobody waits for it.</summary>
internal sealed unsafe partial class PulseSound : ISoundOutput
{
    private const string Library = "libpulse-simple.so.0";
    private const int Channels = 2, SamplesPerTurn = 256, SamplesAhead = 1536; // with less, a busy computer stutters
    private const int FloatSamples = 5, Playback = 1, NoOutput = 5; // the library's own numbers
    private const uint ByDefault = uint.MaxValue;

    private static readonly TimeSpan LongestAnswer = TimeSpan.FromSeconds(1), LongestEnd = TimeSpan.FromSeconds(0.2), Retry = TimeSpan.FromSeconds(3);

    private readonly string program;
    private readonly SampleSource source;
    private readonly SilentSound silence = new();
    private readonly ManualResetEventSlim answered = new(), plays = new(), ending = new();
    private readonly Thread thread;
    private nint stream;
    private volatile bool isHeard; // since the last frame
    private double unheardSeconds;

    /// <param name="program">Its name, for the desktop's volume control.</param>
    public PulseSound(string program, ILog log)
    {
        this.program = program;
        source = new(log);
        thread = new(Run) { IsBackground = true, Name = "Sound" };
        thread.Start();
        answered.Wait(LongestAnswer); // one that hangs is there, and may wake up
    }

    /// <summary>At the start.</summary>
    public bool HasServer { get; private set; } = true;

    public int SamplesPerSecond => 48000;

    public bool Paused
    {
        set
        {
            if (source.Fill is null) return;
            if (value) plays.Reset();
            else plays.Set();
        }
    }

    public void Start(FillSamples fill)
    {
        source.Fill = fill;
        silence.Start(fill);
        plays.Set();
    }

    /// <summary>While the server takes nothing, the frames keep the time: later all sounds would come at once.</summary>
    public void Advance(double seconds)
    {
        unheardSeconds = isHeard ? 0 : unheardSeconds + seconds;
        isHeard = false;
        if (unheardSeconds > LongestAnswer.TotalSeconds && plays.IsSet) silence.Advance(seconds);
    }

    public void Dispose()
    {
        ending.Set();
        plays.Set();
        thread.Join(LongestEnd);
    }

    private void Run()
    {
        bool hasLibrary = NativeLibrary.TryLoad(Library, out _);
        HasServer = hasLibrary && TryConnect();
        answered.Set();
        while (hasLibrary)
        {
            plays.Wait();
            if (ending.IsSet) break;
            if (stream != 0)
            {
                isHeard = true; // the server has taken what came before
                Write(source.Take(SamplesPerTurn * Channels));
            }
            else if (!ending.Wait(Retry)) TryConnect();
        }
        if (stream != 0) pa_simple_free(stream);
    }

    private void Write(ReadOnlySpan<float> samples)
    {
        fixed (float* first = samples)
            if (pa_simple_write(stream, first, (nuint)samples.Length * sizeof(float), out _) >= 0) return;
        pa_simple_free(stream);
        stream = 0;
    }

    /// <summary>False when there is no server.</summary>
    private bool TryConnect()
    {
        var format = new Format { Kind = FloatSamples, SamplesPerSecond = (uint)SamplesPerSecond, Channels = Channels };
        var buffer = new Buffer
        {
            Wanted = SamplesAhead * Channels * sizeof(float),
            Request = SamplesPerTurn * Channels * sizeof(float), // by default PipeWire takes smaller steps, and is late more often
            Longest = ByDefault, BeforeStart = ByDefault, Recorded = ByDefault,
        };
        stream = pa_simple_new(0, program, Playback, 0, program, format, 0, buffer, out int error);
        return stream != 0 || error == NoOutput;
    }

    [LibraryImport(Library, StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint pa_simple_new(nint server, string program, int direction, nint device, string name, in Format format,
        nint channelMap, in Buffer buffer, out int error);

    [LibraryImport(Library)]
    private static partial int pa_simple_write(nint stream, float* samples, nuint bytes, out int error);

    [LibraryImport(Library)]
    private static partial void pa_simple_free(nint stream);

    [StructLayout(LayoutKind.Sequential)]
    private struct Format
    {
        public int Kind;
        public uint SamplesPerSecond;
        public byte Channels;
    }

    /// <summary>All in bytes.</summary>
    [StructLayout(LayoutKind.Sequential)]
    private struct Buffer
    {
        public uint Longest, Wanted, BeforeStart, Request, Recorded;
    }
}
