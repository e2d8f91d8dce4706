/*
 * Draws a gate with a padlock and a countdown, and plays its opening and closing. ConfigureBlocker
 * comes first, as it hides the gate and cancels any countdown; SetUnblockTime then starts one, and
 * OnSegmentUpdated shows the gate at its node. UpdateTimer has to be called repeatedly to refresh
 * the text and report the end. Open turns a share from 0 to 1 into the pose of all the pieces, and
 * both the reset and the unblock animation go through it.
 */
using System.Text;
using Game.EventArt;

namespace Game.LevelMap;

/// <summary>A gate across the path, with the time until it opens. The map's controller says where and when.</summary>
public class KDREventsHubSagaMapBlocker : Element
{
    private const float Hinge = 174, WingWidth = 200, WingHeight = 240, HingeShare = 0.11f;
    private const float OpeningSeconds = 0.7f, blockAnimationDuration = 0.3f;
    private const TweenEasing blockAnimationEasing = TweenEasing.BackOut;

    private readonly StringBuilder timerStringBuilder = new();
    private readonly Element seal;
    private readonly Padlock padlock;
    private readonly Pill timer;
    private Action? onBlockerTimerReachedZero;
    private DateTime unblockTime;

    public KDREventsHubSagaMapBlocker()
    {
        wings = [Add(Wing(-1)), Add(Wing(1))];
        seal = Add(new Element
        {
            AnchoredPosition = new(0, 10),
            Children =
            [
                new EventImage("parts/disc", 150) { Tone = Tones.ChromeSolid },
                new EventImage("parts/web", 140) { Opacity = 0.45f },
                padlock = new Padlock(84) { Color = Color.White },
            ],
        });
        timer = Add(new Pill { AnchoredPosition = new(0, -104), MinWidth = 220 });
    }

    /// <summary>Left and right.</summary>
    protected EventImage[] wings { get; }

    /// <param name="onBlockerTimerFinished">In every frame in which the countdown is seen and has run out.</param>
    public void ConfigureBlocker(Action onBlockerTimerFinished)
    {
        ResetBlocker();
        onBlockerTimerReachedZero = onBlockerTimerFinished;
        // Hidden until OnSegmentUpdated receives a node.
        Active = false;
    }

    public virtual void UpdateBlockerFromConfig(KDREventsHubSagaMapConfigData config) { }

    public virtual void UpdateBlockerTheme(KDRSagaMapBlockerTheme? blockerTheme) { }

    /// <summary>Closed, and without a countdown.</summary>
    public virtual void ResetBlocker()
    {
        Open(0);
        CancelUnblockTimer();
    }

    public void SetUnblockTime(DateTime nextUnblockTime)
    {
        unblockTime = nextUnblockTime;
        timer.Active = true;
    }

    public void CancelUnblockTimer() => timer.Active = false;

    public void SetBlockedNode(KDREventsHubSagaMapLevelNode? blockedNode) => OnSegmentUpdated(blockedNode);

    /// <param name="blockedNode">Null while it is far out of sight.</param>
    public virtual void OnSegmentUpdated(KDREventsHubSagaMapLevelNode? blockedNode)
    {
        Active = blockedNode is not null;
        if (blockedNode is not null) AnchoredPosition = blockedNode.PlaceOnMap;
    }

    public void UpdateTimer()
    {
        // A hidden gate or a cancelled countdown stops here, so neither reports that time is up.
        if (!timer.ActiveInTree) return;
        double remaining = KDRDateTime.Until(unblockTime).TotalSeconds;
        // The countdown isn't stopped here: the callback comes again with each call until the
        // timer is cancelled or gets a later time.
        if (remaining <= 0) onBlockerTimerReachedZero?.Invoke();
        // Fractions are cut off, so with 0.4 seconds left the text already shows zero while the
        // callback still waits. The builder is reused from call to call.
        KDRLocalization.AppendTimeStringHours((int)Math.Max(0, remaining), timerStringBuilder.Clear());
        timer.Label.SetText(timerStringBuilder);
    }

    public virtual void PlayUnblockAnimation(Action? onComplete)
    {
        // Cancelled before the tween starts, so that UpdateTimer can't report the end again while
        // the gate opens.
        CancelUnblockTimer();
        MapTweens.Play(Open, OpeningSeconds, onComplete: () =>
        {
            // The callback runs while the gate is open and faded out. The reset after it restores
            // the closed look and would also cancel a countdown that the callback had started.
            onComplete?.Invoke();
            ResetBlocker();
        });
        UISounds.Play(hooks => hooks.sagaMapBlockerBreak);
    }

    public virtual void PlayBlockAnimation(Action? onComplete)
    {
        Scale = 0;
        this.ScaleTo(1, blockAnimationDuration, blockAnimationEasing, onComplete);
    }

    /// <summary>
    /// Both wings use the same picture with the hinge near its left edge; Open mirrors the right
    /// one with a negative scale. Closed, the left wing reaches from -196 to 4 and the right from
    /// -4 to 196, so they overlap in the middle.
    /// </summary>
    private static EventImage Wing(int side) => new("parts/blocker-wing", WingWidth, WingHeight)
    {
        Pivot = new(HingeShare, 0.5f), AnchoredPosition = new(side * Hinge, 20),
    };

    /// <summary>The lock springs open and falls, the wings swing to their posts, and all of it fades.</summary>
    private void Open(float share)
    {
        // Each movement has its own stretch of the share. At 0.35 the fall is half done: the seal
        // has half its opacity and has dropped from 10 to -20. The wings end at a fifth of their
        // width.
        float fall = Part(0.2f, 0.5f), swing = 1 - 0.8f * KDRTweenerBase.CubeOut(Part(0.3f, 0.85f));
        padlock.Opening = Part(0, 0.2f);
        (seal.Opacity, seal.AnchoredPosition) = (1 - fall, new(0, 10 - 120 * fall * fall));
        (wings[0].LocalScale, wings[1].LocalScale) = (new(swing, 1, 1), new(-swing, 1, 1));
        Opacity = 1 - Part(0.8f, 1);

        // 0 before the stretch, 1 after it, and linear in between.
        float Part(float from, float to) => Math.Clamp((share - from) / (to - from), 0, 1);
    }
}
