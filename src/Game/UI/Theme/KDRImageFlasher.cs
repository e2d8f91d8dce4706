namespace Game.UI;

/// <summary>Calls for a press on the button that it lies behind: a light that comes and goes.</summary>
public sealed class KDRImageFlasher : GlowBox
{
    private KDRTweenerBase? flashTweener;

    public KDRImageFlasher(Tone tone)
    {
        Opacity = 0;
        Show(tone);
    }

    /// <param name="flashCycleLength">Seconds from one flash to the next.</param>
    /// <param name="flashFullIntensityTime">After this share of a cycle the light is brightest, after twice that it is gone.</param>
    /// <param name="flashRuntimeLimit">Seconds after which the flashing ends by itself.</param>
    public void SetFlashing(bool isFlashing, float flashFullIntensityValue = 1, float flashCycleLength = 1.5f,
        float flashFullIntensityTime = 0.2f, float flashRuntimeLimit = float.MaxValue)
    {
        if (isFlashing == flashTweener is not null) return;
        if (isFlashing) StartFlashing(flashFullIntensityValue, flashCycleLength, flashFullIntensityTime, flashRuntimeLimit);
        else flashTweener!.Remove(tweenValueToEnd: false, callOnComplete: true);
    }

    /// <summary>Rises to 1 and falls back at the same pace, then stays at 0 for the rest of the cycle.</summary>
    public static float Intensity(float factor, float fullIntensityTime) =>
        Math.Max(0, 1 - MathF.Abs(factor - fullIntensityTime) / fullIntensityTime);

    private void StartFlashing(float strength, float cycle, float fullIntensityTime, float runtimeLimit)
    {
        bool isSteady = KDRGameManagerBase.instance?.baseSettings.isReducedAnimationsEnabled == true;
        flashTweener = new KDRCanvasGroupAlphaTweener(0, strength, this, cycle, onComplete: End, style: PlayStyle.Loop)
        {
            customEaseMethod = factor => isSteady ? 1 : Intensity(factor, fullIntensityTime),
            blockFrameRateLimiter = false,
            runtimeLimit = runtimeLimit,
        };
        flashTweener.Start();
    }

    private void End()
    {
        flashTweener = null;
        Opacity = 0;
    }
}
