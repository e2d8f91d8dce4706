using Engine.Drawing;
using Engine.Layout;
using Engine.Scene;

namespace Engine.Widgets;

/// <summary>An element that draws something in a colour: pictures, boxes and texts.</summary>
public abstract class Graphic : Element
{
    private Color color = Color.White, tint = Color.White;
    private Material? material;
    private Routine? fade;

    /// <summary>Multiplies what is drawn.</summary>
    public Color Color { get => color; set => Set(ref color, value, Change.Look); }

    /// <summary>Multiplies <see cref="Color"/>. Buttons and other controls show their state with it.</summary>
    public Color Tint
    {
        get => tint;
        set
        {
            fade?.Stop();
            Set(ref tint, value, Change.Look);
        }
    }

    public Material? Material { get => material; set => Set(ref material, value, Change.Look); }

    /// <summary>Changes <see cref="Tint"/> over a time; at once where nobody sees it.</summary>
    public void FadeTint(Color to, float seconds)
    {
        fade?.Stop();
        if (seconds <= 0 || !ActiveInTree) Tint = to;
        else if (to != tint) fade = Run(Fade(tint, to, seconds));
    }

    /// <summary>Draws in the given colour, which has <see cref="Color"/> and <see cref="Tint"/> in it.</summary>
    protected abstract void Draw(Painter painter, Color color);

    protected sealed override void Draw(Painter painter)
    {
        painter.Material = material;
        Draw(painter, color * tint);
    }

    private IEnumerator<Wait?> Fade(Color from, Color to, float seconds)
    {
        for (float passed = 0; passed < seconds; passed += Stage.Time.FrameSeconds)
        {
            Set(ref tint, Color.Lerp(from, to, passed / seconds), Change.Look);
            yield return null;
        }
        Set(ref tint, to, Change.Look);
    }
}
