using System.Numerics;
using Engine.Drawing;
using Engine.Machine;

namespace Engine.Desktop;

/// <summary>Draws real pictures without a display, for a <see cref="HeadlessGame"/>. Use it on one thread.</summary>
public sealed class OffscreenGraphics : IGraphics
{
    private readonly SdlWindow surface;
    private readonly GlGraphics device;
    private RenderTarget? screen;

    public OffscreenGraphics()
    {
        surface = new("", new(320, 320), visible: false);
        device = new(surface);
    }

    public string Name => device.Name;

    public int LargestTexture => device.LargestTexture;

    /// <summary>Saves the time for the frames of which nobody takes a picture. The window can't be read then.</summary>
    public bool SkipsFrames { get; init; }

    public void Draw(DrawList list, RenderTarget? target = null)
    {
        if (target is not null || !SkipsFrames) device.Draw(list, target ?? Screen(list.Size));
    }

    public byte[] Read(RenderTarget? target = null) =>
        device.Read(target ?? screen ?? throw new InvalidOperationException("Nothing was drawn yet"));

    public void Forget(Texture texture) => device.Forget(texture);

    public void Dispose()
    {
        device.Dispose();
        surface.Dispose();
    }

    private RenderTarget Screen(Vector2 size)
    {
        if (screen is not null && screen.Width == (int)size.X && screen.Height == (int)size.Y) return screen;
        if (screen is not null) device.Forget(screen);
        return screen = new((int)size.X, (int)size.Y, hasDepth: true);
    }
}
