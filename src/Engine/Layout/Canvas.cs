using System.Numerics;

namespace Engine.Layout;

/// <summary>An element as large as the window whose scale turns canvas units into pixels: the window's short side
/// always measures the same number of units.</summary>
public class Canvas : Element
{
    public const float ShortSide = 2048;

    private int order;

    public Canvas()
    {
        Fit();
        Stage.Resized += Fit;
    }

    /// <summary>Canvases and cameras are drawn from the lowest to the highest order.</summary>
    public int Order { get => order; set => Set(ref order, value, Scene.Change.Look); }

    public float PixelsPerUnit => Scale;

    protected override void Destroying() => Stage.Resized -= Fit;

    private void Fit()
    {
        Vector2 window = Stage.WindowSize;
        Scale = Math.Min(window.X, window.Y) / ShortSide;
        Size = window / Scale;
    }
}
