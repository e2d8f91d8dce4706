namespace Game.UI;

/// <summary>Light or dark: the one switch that all themed pieces follow while the game runs.</summary>
public sealed class Theme
{
    public static Theme Current => Stage.Current.Shared<Theme>();

    /// <summary>From 0, light, to 1, dark; in between while it fades from one to the other.</summary>
    public float Darkness { get; private set; }

    public bool IsDark { get; private set; }

    /// <summary>For what reads its colours itself; pictures, boxes and texts with a tone follow without it.</summary>
    public event Action? Changed;

    private Routine? fade;

    public void Switch(bool toDark, bool animated = true)
    {
        if (toDark == IsDark) return;
        IsDark = toDark;
        Stage.Current.Shared<TextTags>().SetColor("link", toDark ? Tones.Link.Dark : Tones.Link.Light);
        fade?.Stop();
        if (animated) fade = Stage.Current.Root.Run(Fade(toDark ? 1 : 0));
        else SetDarkness(toDark ? 1 : 0);
    }

    private IEnumerator<Wait?> Fade(float goal)
    {
        while (Darkness != goal)
        {
            float step = Stage.Current.Time.FrameSeconds / Motion.ThemeFade;
            SetDarkness(Math.Clamp(goal, Darkness - step, Darkness + step));
            yield return null;
        }
    }

    private void SetDarkness(float darkness)
    {
        Darkness = darkness;
        ToneExtensions.Repaint();
        Changed?.Invoke();
    }
}
