namespace Game.EventArt;

/// <summary>A band of light that passes over its parent now and then. Whatever is drawn with its material takes part.</summary>
public sealed class Gleam : Node
{
    /// <summary>Passes in a second; at 0 there is no light.</summary>
    public const string SpeedProperty = "_GleamSpeed";

    public const float UsualSpeed = 0.319f;

    private const float PassingShare = 0.3f; // of a round; the rest is a pause
    private const float BandShare = 0.14f; // of the way

    private float round;

    public Material Material { get; } = new() { Shader = Shader.Badge };

    public float Speed { get => Material.GetNumber(SpeedProperty); set => Material.Set(SpeedProperty, value); }

    /// <summary>No further pass begins, so that a screen that nobody touches needs no drawing.</summary>
    public bool Rests { get; set; }

    protected override void Update(float seconds)
    {
        bool waits = Rests || KDRGameManagerBase.instance?.baseSettings.isReducedAnimationsEnabled == true;
        round = Speed <= 0 || round >= 1 || round == 0 && waits ? 0 : round + seconds * Speed;
        if (round is <= 0 or >= PassingShare || Parent is not Element lit)
        {
            Material.Set("_GleamWidth", 0);
            return;
        }
        Rect box = lit.ScreenBox;
        float from = box.Left - box.Top / 2, to = box.Right - box.Bottom / 2, band = (to - from) * BandShare;
        Material.Set("_GleamWidth", band);
        Material.Set("_GleamAt", float.Lerp(from - band, to + band, round / PassingShare));
    }
}
