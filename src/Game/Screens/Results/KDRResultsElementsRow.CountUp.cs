/*
 * Puts a value into a label, either at once or as a count from 0, with a ticking sound if the row
 * may be heard. The tween and the sound run side by side on the same delay, and the end of the
 * tween stops the sound. scoreCountUpAudioTimer links the two: whoever clears it first ends the
 * ticking.
 */
namespace Game.Screens;

// a number counts up to its value, ticks while it does, and jumps a little at the end
public sealed partial class KDRResultsElementsRow
{
    public const float VALUE_COUNT_UP_DURATION = 1;
    public const float VALUE_COUNT_UP_END_BOUNCE_DURATION = 0.15f;
    public const float VALUE_COUNT_UP_END_BOUNCE_SCALE_AMOUNT = 1.4f;
    public const float SCORE_COUNT_UP_AUDIO_INTERVAL_TIME = 0.08f;
    public const TweenEasing VALUE_COUNT_UP_EASING = TweenEasing.QuadOut;
    public const TweenEasing VALUE_COUNT_UP_END_BOUNCE_EASING = TweenEasing.QuadOut;

    // the screen is there first
    private const float Delay = KDRResultsController.CONGRATULATIONS_ANIMATION_DURATION;

    /// <summary>
    /// Holds the countdown during the delay, then the interval timer that follows it; null means
    /// that no ticking is due.
    /// </summary>
    private KDRTimerBase? scoreCountUpAudioTimer;

    private void Show(Label label, KDRIResultsValue value)
    {
        switch (value)
        {
            case KDRResultsStaticValue still:
                label.Text = still.text;
                break;
            case KDRResultsTweenedValue counted:
                CountUp(label, counted);
                if (shouldPlayScoreAudio) StartCountingSound();
                break;
        }
    }

    private void CountUp(Label label, KDRResultsTweenedValue value)
    {
        // Shows the start value during the delay; otherwise a reused row would keep its old number
        // until the tween begins.
        label.Text = value.valueFormatter(0);
        KDRNumericLabelTweener.GetPooledTween(0, value.targetValue, label, value.valueFormatter,
            VALUE_COUNT_UP_DURATION, Delay, VALUE_COUNT_UP_EASING, () => EndCount(label)).Start();
    }

    private void EndCount(Label label)
    {
        // The closing sound needs a ticking that was still on. If both columns count, the first to
        // end gets true and the second false, so it plays once; after an early stop it does not
        // play.
        if (StopCountingSound()) KDRCoreAudioHooks.instance?.resultsScoreCountUpDone.Play();
        Vector3 scale = label.LocalScale;
        KDRScaleTweener.GetPooledTween(scale, scale * VALUE_COUNT_UP_END_BOUNCE_SCALE_AMOUNT, label, tweenInWorldSpace: false,
            VALUE_COUNT_UP_END_BOUNCE_DURATION, easing: VALUE_COUNT_UP_END_BOUNCE_EASING, style: PlayStyle.PingPongOnce).Start();
    }

    private void StartCountingSound()
    {
        // Both columns of a row can get here in turn. Without this the first timer would run on
        // with nothing left to stop it.
        StopCountingSound();
        KDRAudioHook? tick = KDRCoreAudioHooks.instance?.resultsScoreCountUp;
        if (tick?.clip is null) return;
        // The first tick falls at 0.55 seconds, when the number starts to move. The interval timer
        // then takes over the same field, so that StopCountingSound reaches whichever of the two
        // is running.
        scoreCountUpAudioTimer = new KDRCountdownTimer(Delay, _ =>
        {
            tick.Play();
            scoreCountUpAudioTimer = new KDRIntervalTimer(SCORE_COUNT_UP_AUDIO_INTERVAL_TIME, _ => tick.Play()).Start();
        }).Start();
    }

    /// <summary>Answers whether there was one.</summary>
    public bool StopCountingSound()
    {
        if (scoreCountUpAudioTimer is null) return false;
        scoreCountUpAudioTimer.Stop();
        scoreCountUpAudioTimer = null;
        return true;
    }
}
