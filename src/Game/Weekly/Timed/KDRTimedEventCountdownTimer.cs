using System.Text;

namespace Game.Weekly;

/// <summary>The time to an event's start or end, behind a clock.</summary>
public sealed class KDRTimedEventCountdownTimer : Row
{
    private readonly Label countdownTimer;
    private readonly StringBuilder timeLeftSB = new();
    private string? localizedTimeLeft;
    private double approxSecondsLeft;

    public KDRTimedEventCountdownTimer()
    {
        (Align, Spacing) = (Anchor.Centre, Metrics.RowInset);
        Add(new Icon { Art = "icons/clock", Size = new(Metrics.Icon), Tone = Tones.Text });
        countdownTimer = Add(new Label { Style = Typography.RowTitle, Tone = Tones.Text });
    }

    public void Init(KDRITimedEventData eventData, LocKey.KDR prefix)
    {
        approxSecondsLeft = eventData.GetCountdownTimeSpan(KDRDateTime.Now).spanBetweenTimes.TotalSeconds;
        localizedTimeLeft = KDRLocalization.Get(prefix) + " ";
        UpdateTimeLeft(localizedTimeLeft);
    }

    public void DoUpdate(KDRTimeVals timeVals)
    {
        int shown = (int)approxSecondsLeft;
        approxSecondsLeft -= timeVals.deltaRealTime;
        if (localizedTimeLeft is not null && (int)approxSecondsLeft != shown) UpdateTimeLeft(localizedTimeLeft);
    }

    private void UpdateTimeLeft(string prefix)
    {
        KDRTimedEventLibraryManager.SetTimeLeftText(prefix, timeLeftSB, approxSecondsLeft);
        countdownTimer.Text = timeLeftSB.ToString();
    }
}
