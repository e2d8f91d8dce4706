using Engine.Drawing;
using Engine.Machine;

namespace Play.Days;

/// <summary>Shows nothing, but holds each texture that was drawn until the game gives it back, as a graphics card does.</summary>
public sealed class TextureCounter(bool drawsPictures) : IGraphics
{
    private readonly HashSet<Texture> held = [];

    public string Name => "none";

    public int LargestTexture => 8192;

    public bool DrawsPictures => drawsPictures;

    public IReadOnlySet<Texture> Held => held;

    public long Bytes => held.Sum(texture => 4L * texture.Width * texture.Height);

    public void Draw(DrawList list, RenderTarget? target = null)
    {
        foreach (DrawCall call in list.Calls)
            if (!call.Texture.Destroyed) held.Add(call.Texture);
    }

    public byte[] Read(RenderTarget? target = null) => throw new NotSupportedException("Nothing is really drawn");

    public void Forget(Texture texture) => held.Remove(texture);

    public void Dispose() { }
}
