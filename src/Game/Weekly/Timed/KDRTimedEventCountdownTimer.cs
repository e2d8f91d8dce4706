/*
 * Shows a countdown that starts with Init. DoUpdate takes the frame time off an estimate and, when
 * its whole second changes, has UpdateTimeLeft read the true span from the event, so errors of the
 * frame times do not add up.
 */
using System.Text;

namespace Game.Weekly;

/// <summary>The time to an event's start or end, behind a clock.</summary>
public sealed class KDRTimedEventCountdownTimer : Row
{
    private readonly Label countdownTimer;
    /// <summary>
    /// Used again for each text; SetTimeLeftText empties it first.
    /// </summary>
    private readonly StringBuilder timeLeftSB = new();
    private KDRITimedEventData? eventData;
    private string localizedTimeLeft = "";
    private double approxSecondsLeft;

    public KDRTimedEventCountdownTimer()
    {
        (Align, Spacing) = (Anchor.Centre, Metrics.RowInset);
        Add(new Icon { Art = "icons/clock", Size = new(Metrics.Icon), Tone = Tones.Text });
        countdownTimer = Add(new Label { Style = Typography.RowTitle, Tone = Tones.Text });
    }

    public void Init(KDRITimedEventData data, LocKey.KDR prefix)
    {
        (eventData, localizedTimeLeft) = (data, KDRLocalization.Get(prefix) + " ");
        UpdateTimeLeft(data);
    }

    /// <summary>The clock is asked whenever a second is over: the computer may have slept.</summary>
    public void DoUpdate(KDRTimeVals timeVals)
    {
        int shown = (int)approxSecondsLeft;
        approxSecondsLeft -= timeVals.deltaRealTime;
        // From 12.01 a frame of 0.02 leads to 11.99, so 12 turns into 11 and the clock is asked.
        // Before Init there is no event and the label stays empty.
        if (eventData is not null && (int)approxSecondsLeft != shown) UpdateTimeLeft(eventData);
    }

    private void UpdateTimeLeft(KDRITimedEventData data)
    {
        approxSecondsLeft = data.GetCountdownTimeSpan(KDRDateTime.Now).spanBetweenTimes.TotalSeconds;
        KDRTimedEventLibraryManager.SetTimeLeftText(localizedTimeLeft, timeLeftSB, approxSecondsLeft);
        countdownTimer.Text = timeLeftSB.ToString();
    }
}
