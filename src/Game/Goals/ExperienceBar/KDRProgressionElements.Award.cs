/*
 * Plays an award on the bar: coins fly, the figures count up, levels flash, and a sheen fades in
 * and out. StartProgressAnimation takes the starting figures from the data source, and
 * AnimationUpdate must then run each frame. The state goes from Start to Award when the first coin
 * lands, to Ending when the counting and the last flash are over, and to Done when the sheen is
 * gone. Cancelling leads straight to Done.
 */
namespace Game.Goals;

// Coins fly in; from the first one's arrival the bar fills at one pace, level by level, for as long as they keep coming.
public sealed partial class KDRProgressionElements
{
    private const float SheenSeconds = 0.2f, FlashSeconds = 0.5f, FlashGrowth = 1.2f, CoinBeatsPerSecond = 7, CoinGrowth = 0.3f;

    private AnimState currentAnimationState;
    private uint cycleLevel, cycleXpStart; // the level that is being filled, and where its filling began
    /// <summary>
    /// The part of the award that went into levels already filled, and the whole award.
    /// </summary>
    private uint awardedBeforeCycle, award;
    private float awardTime, flashTimeLeft;
    private bool isCounting;

    public enum AnimState { Done, Start, Award, Ending }

    public bool isAnimating => currentAnimationState != AnimState.Done;

    public void StartProgressAnimation(Element origin, uint experience)
    {
        currentAnimationState = AnimState.Start;
        (cycleLevel, cycleXpStart) = (dataSource.GetCurrentLevel(), dataSource.GetXpSinceLevel());
        (award, awardedBeforeCycle, awardTime, isCounting) = (experience, 0, 0, true);
        // The callback comes from within ParticleUpdate, so the counting begins in the very frame
        // in which the first coin lands.
        experienceParticles.StartUp(origin, experience, onFirstHit: () => currentAnimationState = AnimState.Award);
        KDRGameManagerBase.instance?.AddFrameRateLimiterBlocker(FrameRateBlocker);
    }

    public void AnimationUpdate(KDRTimeVals timeVals)
    {
        float seconds = timeVals.deltaGameTime;
        experienceParticles.ParticleUpdate(timeVals);
        if (currentAnimationState == AnimState.Award)
        {
            sheen.Opacity = Math.Min(1, sheen.Opacity + seconds / SheenSeconds);
            AnimateAward(seconds);
        }
        else if (currentAnimationState == AnimState.Ending)
        {
            sheen.Opacity = Math.Max(0, sheen.Opacity - seconds / SheenSeconds);
            if (sheen.Opacity == 0) AnimationCompleted(isCancelled: false);
        }
    }

    /// <summary>The figures stay where they are, until the bar is reloaded.</summary>
    public void CancelAnimations() => AnimationCompleted(isCancelled: true);

    private bool FrameRateBlocker() => isAnimating;

    private void AnimateAward(float seconds)
    {
        awardTime += seconds;
        // The flash runs down before Count, which may start it afresh at its full length.
        PoseFlash(flashTimeLeft - seconds);
        // Counting lasts as long as the span between the first and the last coin's start. As
        // flights are equally long, it ends about when the last coin lands.
        if (isCounting) Count(Math.Min(1, awardTime / experienceParticles.animationSpawnDuration));
        else if (flashTimeLeft == 0) currentAnimationState = AnimState.Ending;
    }

    private void Count(float share)
    {
        // In double, a share of 1 gives exactly the award; a float would round large amounts.
        uint awarded = (uint)(award * (double)share);
        // One frame can pass several levels. From 40 of 100, with 70 awarded, 110 reaches the
        // threshold: 60 went into that level, and the next one shows 0 + 70 - 60 = 10.
        while (cycleXpStart + awarded - awardedBeforeCycle >= dataSource.GetXpForLevel(cycleLevel + 1))
        {
            awardedBeforeCycle += dataSource.GetXpForLevel(++cycleLevel) - cycleXpStart;
            cycleXpStart = 0;
            ShowLevel(cycleLevel);
            PoseFlash(FlashSeconds);
            UISounds.Play(hooks => hooks.progressionBarLevelUp);
        }
        ShowExperience(cycleXpStart + awarded - awardedBeforeCycle, dataSource.GetXpForLevel(cycleLevel + 1));
        isCounting = share < 1;
        xpProgressCoinIcon.Scale = isCounting ? 1 + CoinGrowth * MathF.Abs(MathF.Sin(awardTime * CoinBeatsPerSecond * MathF.PI)) : 1;
        // When the sound loops, the particles' own request plays the closing sound instead.
        if (!isCounting && KDRCoreAudioHooks.instance is { shouldProgressionBarXpAddedLoop: false } sounds) sounds.progressionBarXpAddDone.Play();
    }

    private void PoseFlash(float secondsLeft)
    {
        flashTimeLeft = Math.Max(0, secondsLeft);
        // With half the time left, the opacity is 0.5 and the scale 1 + 1.2 * 0.75 = 1.9; at the
        // end it is invisible at 2.2.
        float left = flashTimeLeft / FlashSeconds;
        (levelUpFlash.Opacity, levelUpFlash.Scale) = (left, 1 + FlashGrowth * (1 - left * left));
    }

    private void AnimationCompleted(bool isCancelled)
    {
        currentAnimationState = AnimState.Done;
        (xpProgressCoinIcon.Scale, sheen.Opacity) = (1, 0);
        PoseFlash(0);
        experienceParticles.Shutdown(isCancelled);
        KDRGameManagerBase.instance?.RemoveFrameRateLimiterBlocker(FrameRateBlocker);
    }
}
