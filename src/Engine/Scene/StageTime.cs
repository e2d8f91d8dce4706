namespace Engine.Scene;

/// <summary>The times of the current frame.</summary>
public sealed class StageTime
{
    private const float SmoothingShare = 0.1f;

    /// <summary>Real seconds since the frame before, without a cap.</summary>
    public float FrameSeconds { get; private set; }

    public float SmoothFrameSeconds { get; private set; }

    public int FrameNumber { get; private set; }

    /// <summary>Seconds since the program started.</summary>
    public double RealSeconds { get; private set; }

    /// <summary>The sum of all frame times: it stands still while the program is paused.</summary>
    public double GameSeconds { get; private set; }

    internal void Begin(double now) => RealSeconds = now;

    internal void NextFrame(double now)
    {
        FrameSeconds = (float)(now - RealSeconds);
        RealSeconds = now;
        GameSeconds += FrameSeconds;
        FrameNumber++;
        SmoothFrameSeconds = FrameNumber == 1 ? FrameSeconds
            : SmoothFrameSeconds + (FrameSeconds - SmoothFrameSeconds) * SmoothingShare;
    }
}
