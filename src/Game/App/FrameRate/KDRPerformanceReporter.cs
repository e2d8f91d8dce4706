namespace Game.App;

/// <summary>Counts slow frames and warnings about memory, and reports them for each slice of time. A slice that the program's
/// end cut short is saved, and reported by the next run.</summary>
public class KDRPerformanceReporter : KDRISaveable
{
    private const int NUM_FRAMES_FROM_INITIALIZATION_TO_WAIT = 120, DEFAULT_MAX_TIME_MS = 200, DEFAULT_SEND_TIME_SEC = 60;
    private const string MemoryKey = "LowMemoryEventCount", MissedKey = "MissedFrameCount", RecordedKey = "SecondsRecorded", TotalKey = "TotalSecondsPlayed";

    private bool isInitialized, isRecording;
    private int numFramesToWaitBeforeRecording, numMissedFrames, numMemoryEvents;
    private float maxFrameTimeSecs, recordingTimeSecs, sendEventRecordingTimeSecs, loadedTotalTimeSecs = -1;

    public static KDRPerformanceReporter instance => Stage.Current.Shared<KDRPerformanceReporter>();

    private static float SecondsSinceStart => (float)Stage.Current.Time.RealSeconds;

    /// <summary>After the parameters have arrived; they say whether anything is recorded.</summary>
    public void Initialize()
    {
        if (!KDRAdManager.GetAdParamBool("SendPerformanceEvents", false)) return;
        maxFrameTimeSecs = KDRAdManager.GetAdParamInt("PerformanceMaxFrameTimeMs", DEFAULT_MAX_TIME_MS) / 1000f;
        sendEventRecordingTimeSecs = KDRAdManager.GetAdParamInt("PerformanceSliceTimeSecs", DEFAULT_SEND_TIME_SEC);
        isInitialized = isRecording = true;
        numFramesToWaitBeforeRecording = NUM_FRAMES_FROM_INITIALIZATION_TO_WAIT;
    }

    public void CountFrame(KDRTimeVals timeVals)
    {
        if (!isInitialized || !isRecording) return;
        if (loadedTotalTimeSecs > 0) SendReport();
        if (numFramesToWaitBeforeRecording > 0)
        {
            numFramesToWaitBeforeRecording--;
            return;
        }
        if (timeVals.deltaGameTime >= maxFrameTimeSecs - 0.0001f) numMissedFrames++;
        recordingTimeSecs += timeVals.deltaRealTime;
        if (recordingTimeSecs >= sendEventRecordingTimeSecs) SendReport();
    }

    /// <summary>For a host whose system warns of low memory; a desktop doesn't.</summary>
    public void CountLowMemoryWarning()
    {
        if (ShouldLogEvents()) numMemoryEvents++;
    }

    public bool ShouldLogEvents() => isInitialized && isRecording && numFramesToWaitBeforeRecording <= 0;

    public void Pause() => isRecording = false;

    /// <param name="numFramesToWait">The first ones after a pause are slow for a good reason.</param>
    public void Resume(int numFramesToWait)
    {
        if (isRecording) return;
        isRecording = true;
        numFramesToWaitBeforeRecording = Math.Max(numFramesToWaitBeforeRecording, numFramesToWait);
    }

    public virtual void SaveMyData(KDRIStorageWriter writer)
    {
        writer.SetInt(MemoryKey, numMemoryEvents);
        writer.SetInt(MissedKey, numMissedFrames);
        writer.SetFloat(RecordedKey, recordingTimeSecs);
        writer.SetFloat(TotalKey, SecondsSinceStart);
    }

    public virtual void LoadMyData(KDRIStorageReader reader)
    {
        numMemoryEvents = reader.GetInt(MemoryKey, 0);
        numMissedFrames = reader.GetInt(MissedKey, 0);
        recordingTimeSecs = reader.GetFloat(RecordedKey, 0);
        loadedTotalTimeSecs = reader.GetFloat(TotalKey, -1);
    }

    private void SendReport()
    {
        ShellAnalytics.PerformanceReport(
            numMissedFrames, numMemoryEvents, recordingTimeSecs, loadedTotalTimeSecs > 0 ? loadedTotalTimeSecs : SecondsSinceStart);
        (numMissedFrames, numMemoryEvents, recordingTimeSecs, loadedTotalTimeSecs) = (0, 0, 0, -1);
    }
}
