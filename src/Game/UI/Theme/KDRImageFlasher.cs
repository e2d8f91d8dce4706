namespace Game.UI;

/// <summary>Calls for a press on the button that it lies behind: a light that comes and goes.</summary>
public sealed class KDRImageFlasher : GlowBox
{
    private const float SecondsBetweenFlashes = 1.5f;
    private const float BrightestShare = 0.2f; // of that time; after twice as much the light is gone

    private KDRTweenerBase? flashTweener;

    public KDRImageFlasher(Tone tone)
    {
        Opacity = 0;
        Show(tone);
    }

    public void SetFlashing(bool isFlashing)
    {
        if (isFlashing == flashTweener is not null) return;
        if (isFlashing) StartFlashing();
        else flashTweener!.Remove(tweenValueToEnd: false, callOnComplete: true);
    }

    /// <summary>Rises to 1 and falls back at the same pace, then stays at 0 for the rest of the cycle.</summary>
    public static float Intensity(float factor, float fullIntensityTime) =>
        Math.Max(0, 1 - MathF.Abs(factor - fullIntensityTime) / fullIntensityTime);

    private void StartFlashing()
    {
        bool isSteady = KDRGameManagerBase.instance?.baseSettings.isReducedAnimationsEnabled == true;
        flashTweener = new KDRCanvasGroupAlphaTweener(0, 1, this, SecondsBetweenFlashes, onComplete: End, style: PlayStyle.Loop)
        {
            customEaseMethod = factor => isSteady ? 1 : Intensity(factor, BrightestShare),
            blockFrameRateLimiter = false,
        };
        flashTweener.Start();
    }

    private void End()
    {
        flashTweener = null;
        Opacity = 0;
    }
}
