namespace Game.UI;

/// <summary>Calls for a press with a light that comes and goes: a ring around the button that it lies behind, or the colour
/// of a picture.</summary>
public sealed class KDRImageFlasher : GlowBox
{
    private const string FlashShader = "flash", COLOR_ADD_PROPERTY_NAME = "_ColorAdd", COLOR_TINT_PROPERTY_NAME = "_ColorTint";

    private readonly Graphic? graphic;
    private Color flashStartingColor = Color.Clear, flashFullIntensityColor = new(1, 1, 1, 0);
    private ColorModificationType colorModificationType;
    private KDRTweenerBase? flashTweener;

    public enum ColorModificationType { Add, Multiply }

    /// <summary>A ring.</summary>
    public KDRImageFlasher(Tone tone)
    {
        Opacity = 0;
        Show(tone);
    }

    /// <summary>The picture itself pulses.</summary>
    public KDRImageFlasher(Graphic graphic)
    {
        Opacity = 0;
        this.graphic = graphic;
    }

    public bool IsFlashing => flashTweener is not null;

    private bool Multiplies => colorModificationType == ColorModificationType.Multiply;

    private string MaterialColorProperty => Multiplies ? COLOR_TINT_PROPERTY_NAME : COLOR_ADD_PROPERTY_NAME;

    /// <summary>For the next flash. A ring takes only the full colour.</summary>
    public void SetVisualParameters(Color startingColor, Color fullIntensityColor, ColorModificationType type)
    {
        (flashStartingColor, flashFullIntensityColor, colorModificationType) = (startingColor, fullIntensityColor, type);
        if (graphic is null) Show(new(fullIntensityColor with { A = 1 }, fullIntensityColor with { A = 1 }));
    }

    /// <param name="flashCycleLength">Seconds from one flash to the next.</param>
    /// <param name="flashFullIntensityTime">The share of the cycle after which it is brightest; after twice as much it is dark.</param>
    /// <param name="flashRuntimeLimit">Seconds after which it ends by itself, with the cycle that is running.</param>
    public void SetFlashing(bool isFlashing, float flashFullIntensityValue = 0.9f, float flashCycleLength = 1.5f,
        float flashFullIntensityTime = 0.2f, bool blockFrameRateLimiter = true, float flashRuntimeLimit = float.MaxValue)
    {
        if (isFlashing == IsFlashing) return;
        if (isFlashing) StartFlashing(flashFullIntensityValue, flashCycleLength, flashFullIntensityTime, blockFrameRateLimiter, flashRuntimeLimit);
        else flashTweener!.Remove(tweenValueToEnd: false, callOnComplete: true);
    }

    /// <summary>Rises to 1 and falls back at the same pace, then stays at 0 for the rest of the cycle.</summary>
    public static float Intensity(float factor, float fullIntensityTime) =>
        Math.Max(0, 1 - MathF.Abs(factor - fullIntensityTime) / fullIntensityTime);

    protected override void Destroying() => SetFlashing(false);

    private void StartFlashing(float strength, float cycleSeconds, float brightestShare, bool blocksLimiter, float runtimeLimit)
    {
        bool isSteady = KDRGameManagerBase.instance?.baseSettings.isReducedAnimationsEnabled == true;
        if (graphic is null) flashTweener = new KDRCanvasGroupAlphaTweener(0, strength, this, cycleSeconds, onComplete: End, style: PlayStyle.Loop);
        else
        {
            graphic.Material = new Material { Shader = FlashShader };
            flashTweener = new KDRMaterialColorNamedTweener(flashStartingColor, flashFullIntensityColor * new Color(strength, strength, strength, strength),
                graphic.Material, MaterialColorProperty, cycleSeconds, onComplete: End, style: PlayStyle.Loop);
        }
        flashTweener.customEaseMethod = factor => isSteady ? 1 : Intensity(factor, brightestShare);
        (flashTweener.blockFrameRateLimiter, flashTweener.runtimeLimit) = (blocksLimiter, runtimeLimit);
        flashTweener.Start();
    }

    private void End()
    {
        flashTweener = null;
        Opacity = 0;
        graphic?.Material?.Set(MaterialColorProperty, Multiplies ? Color.White : Color.Clear);
    }
}
