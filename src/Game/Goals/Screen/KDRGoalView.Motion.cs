/*
 * Holds the card's three movements: dimming, turning over to another goal, and checking off. Each
 * has its own timeline, so they can overlap, and each poses the card from the seconds passed.
 * Finishing a timeline early puts the card in its last pose; the caller decides whether the
 * callback runs.
 */
namespace Game.Goals;

public sealed partial class KDRGoalView
{
    private const float flipAnimationTime = 0.36f, DimSeconds = 0.33f;

    private readonly Timeline flip, checkOff, dimming;

    /// <summary>Dimmed while other cards are celebrated.</summary>
    public bool IsViewEnabled { get; private set; } = true;

    public void SetViewEnabled(bool isEnabled, bool animate)
    {
        if (isEnabled == IsViewEnabled) return;
        IsViewEnabled = isEnabled;
        dimming.Play(DimSeconds, seconds => disableOverlay.Opacity = isEnabled ? 1 - seconds / DimSeconds : seconds / DimSeconds);
        if (!animate) dimming.Finish();
    }

    /// <summary>Turns the card over to another goal, or to the same one.</summary>
    public void AnimateModelToNew(KDRGoal? newGoal, Action? onComplete = null)
    {
        // Ends an earlier turn first, with its callback, so that whoever waits for it goes on. The
        // model changes only afterwards, because that turn may still reload the card in its last
        // pose.
        flip.Finish(callOnComplete: true);
        model = newGoal ?? model;
        bool isTurned = false;
        flip.Play(flipAnimationTime, seconds =>
        {
            // Runs from 1 through 0 at 0.18 s to -1 at 0.36 s. The card is squeezed to a line at
            // 0, and there the new texts are put in, once.
            float side = 1 - 2 * seconds / flipAnimationTime;
            card.LocalScale = new(1, Math.Abs(side), 1);
            card.BlocksInput = side <= -1;
            if (side > 0 || isTurned) return;
            isTurned = true;
            ReloadViewFromModel();
        }, onComplete);
        PlaySound(hooks => newGoal is { isExtraGoal: true } ? hooks.extraGoalFlip : hooks.goalFlip);
    }

    public void AnimateGoalCompletion(Action? onComplete)
    {
        // 0.33 + 0.16 = 0.49 s, when the tick is at its largest; the sound comes with the first
        // frame from then on.
        const float Peak = CheckMark.FadeSeconds + CheckMark.HalfPopSeconds;
        bool hasSounded = false;
        checkOff.Play(CheckMark.CheckOffSeconds, seconds =>
        {
            PoseCheckOff(seconds);
            if (seconds is < Peak or >= CheckMark.CheckOffSeconds || hasSounded) return; // silent when it is cut short
            hasSounded = true;
            PlaySound(hooks => hooks.goalAwarded[Math.Min(goalIndex, hooks.goalAwarded.Length - 1)]);
        }, onComplete);
    }

    public void CancelAnimateGoalCompletion(bool performCallback) => checkOff.Finish(performCallback);

    private void PoseCheckOff(float seconds)
    {
        checkMark.PoseCheckOff(seconds);
        buttons.Opacity = 1 - checkMark.Opacity;
        buttons.BlocksInput = seconds == 0;
    }

    private void PlaySound(Func<KDRCoreAudioHooks, KDRAudioHook> choose)
    {
        if (ActiveInTree && !isMuted) UISounds.Play(choose);
    }
}
