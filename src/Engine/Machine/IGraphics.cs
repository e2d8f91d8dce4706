using Engine.Drawing;

namespace Engine.Machine;

/// <summary>Draws finished lists of triangles. Textures are uploaded when a list uses them and have changed.</summary>
public interface IGraphics : IDisposable
{
    /// <summary>"none" for a machine that draws nothing.</summary>
    string Name { get; }

    int LargestTexture { get; }

    /// <summary>Off for a machine that nobody looks at: whoever makes large pictures can save the time.</summary>
    bool DrawsPictures => true;

    /// <summary>Draws into the window, or into the given target.</summary>
    void Draw(DrawList list, RenderTarget? target = null);

    /// <summary>The pixels of the window or of a target: four bytes each (red, green, blue, alpha), bottom row first.</summary>
    byte[] Read(RenderTarget? target = null);

    /// <summary>Frees what the device holds for a texture.</summary>
    void Forget(Texture texture);
}
