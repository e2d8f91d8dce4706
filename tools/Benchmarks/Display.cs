/*
 * Stands in for a graphics device: it draws nothing, but keeps the latest list and its counts for
 * whoever asks after a frame.
 */
using Engine.Drawing;
using Engine.Machine;

namespace Benchmarks;

/// <summary>Takes all pictures and shows none.</summary>
internal sealed class Display : IGraphics
{
    public string Name => "none";
    public int LargestTexture => 8192;
    public int Quads { get; private set; }
    public int Calls { get; private set; }
    public DrawList? Last { get; private set; }
    /// <summary>
    /// Six indices make a quad, so 12 count as 2.
    /// </summary>
    public void Draw(DrawList list, RenderTarget? target = null) => (Quads, Calls, Last) = (list.Indices.Length / 6, list.Calls.Length, list);
    public byte[] Read(RenderTarget? target = null) => throw new NotSupportedException();
    public void Forget(Texture texture) { }
    public void Dispose() { }
}
