/*
 * An overlay that records frame times and then shows them as a report. ShowGatheringUI empties the
 * list and offers the record button; the first press starts recording, and the second stops it and
 * puts the report in the button's place. RecordUpdate adds a frame only while recording, but keeps
 * the overlay in front either way. FrameTimeStatistics turns the frames into the texts.
 */
namespace Game.UI;

/// <summary>Records how long frames take, from one press to the next, and shows which ones were slow. Its owner opens it
/// with <see cref="ShowGatheringUI"/> and calls <see cref="RecordUpdate"/> in each frame.</summary>
public sealed class KDRFrameTimeReport : Element
{
    private const float ShortestBudget = 0.0166f, SecondsBetweenOnTopChecks = 1;

    /// <summary>
    /// Has room for 3600 frames from the start, a minute at 60 frames per second, so that the list
    /// needn't grow and copy itself during such a recording.
    /// </summary>
    private readonly List<FrameRecord> frames = new(60 * 60);
    private readonly KDRTMPButton recordButton;
    private readonly Panel report;
    private readonly Label summary;
    private readonly ScrollingText times;
    private double nextOnTopCheckTimestamp;

    /// <summary>How long a frame took and how long it could have taken, in seconds.</summary>
    public readonly record struct FrameRecord(float actualDelta, float targetDelta);

    public KDRFrameTimeReport()
    {
        (Anchor, Active) = (Anchor.Fill, false);
        recordButton = Add(new KDRTMPButton
        {
            Anchor = Anchor.TopRight, AnchoredPosition = new(-Metrics.ScreenMargin), Size = new(400, Metrics.ButtonHeight),
            Clicked = ToggleRecording,
        });
        Add(new Column
        {
            Anchor = Anchor.Fill, Align = Anchor.Centre, StretchesAcross = false, Padding = new(Metrics.PanelMargin),
            Children =
            [
                report = new Panel
                {
                    Children =
                    [
                        summary = new Label { Style = Typography.RowText, Tone = Tones.Text, Wraps = true },
                        times = new ScrollingText(),
                        new KDRTMPButton { Text = KDRLocalization.Get(LocKey.KDR.CLOSE), Clicked = Close },
                    ],
                },
            ],
        });
    }

    public bool isRecording { get; private set; }

    public void ShowGatheringUI()
    {
        // The only place where frames are dropped: after closing, the last recording stays in
        // memory until the overlay is opened again.
        frames.Clear();
        (Active, recordButton.Active, report.Active) = (true, true, false);
        ShowRecording(false);
    }

    public void RecordUpdate(KDRTimeVals timeVals)
    {
        StayOnTop();
        // The budget follows the target rate but is at least 0.0166 s: at 30 frames per second it
        // is 0.0333 s, while at 120 the 0.0083 s is raised to 0.0166 s. It is stored with each
        // frame, so the target rate may change during a recording.
        if (isRecording) frames.Add(new(timeVals.deltaGameTime, Math.Max(ShortestBudget, 1f / Stage.TargetFrameRate)));
    }

    public void ShowReportUI()
    {
        FrameTimeStatistics found = FrameTimeStatistics.Of(frames);
        summary.Text = $"{ListServiceClients()}\n{found.Summary}";
        times.Text = found.Times;
        (recordButton.Active, report.Active) = (false, true);
    }

    /// <summary>The outside services that run beside the game: they may be what made a frame slow.</summary>
    private static string ListServiceClients()
    {
        KDRAnalyticsManager? analytics = KDRAnalyticsManager.instance;
        // Each name brings its own trailing space, so any combination joins up without a
        // separator. A missing manager counts as a service that isn't running.
        string running = (analytics?.flurryManager is { IsSessionActive: true } ? "EventAnalytics " : "")
            + (analytics?.TreasureDataIsInitialized() == true ? "Warehouse " : "")
            + (KDRGameManagerBase.instance?.helpDeskProvider is { IsInstalled: true } ? "HelpDesk " : "");
        return running.Length > 0 ? running : "NONE";
    }

    private void StayOnTop()
    {
        // Looks at most once per second of real time, so something added in front may cover the
        // overlay for up to about a second.
        if (Stage.Time.RealSeconds <= nextOnTopCheckTimestamp) return;
        nextOnTopCheckTimestamp = Stage.Time.RealSeconds + SecondsBetweenOnTopChecks;
        if (Parent?.Children[^1] != this) MoveToFront();
    }

    private void ToggleRecording()
    {
        ShowRecording(!isRecording);
        // Tests the state after the switch, so only the press that stops a recording opens the
        // report.
        if (!isRecording) ShowReportUI();
    }

    private void ShowRecording(bool now)
    {
        isRecording = now;
        recordButton.Text = now ? "Stop" : "Record";
        recordButton.Look = now ? ButtonLook.Grey : ButtonLook.Red;
    }

    private void Close()
    {
        isRecording = false;
        Active = false;
    }
}
