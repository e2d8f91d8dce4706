/*
 * Draws lists of triangles into the window or a render target and reads pixels back. The
 * constructor sets what holds for all drawing: one vertex array and two buffers, which stay bound
 * and are refilled by each Draw that has indices. Draw and Read both start with Begin, which binds
 * the frame buffer and returns its size in pixels. For each call in the list, Draw sets the
 * switches and the clip, then GlPrograms supplies the shader and GlTextures the texture. The
 * window's context must be current before the constructor runs.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Layout;
using Engine.Machine;
using Silk.NET.OpenGL;
using static SDL.SDL3;
using Shader = Engine.Drawing.Shader;
using Texture = Engine.Drawing.Texture;

namespace Engine.Desktop;

/// <summary>Draws with OpenGL 3.3 into the window whose context is current.</summary>
public sealed unsafe class GlGraphics : IGraphics
{
    private readonly GL gl;
    private readonly IWindow window;
    private readonly GlTextures textures;
    private readonly GlPrograms programs;
    private readonly uint vertexArray, vertexBuffer, indexBuffer;

    /// <param name="log">Without one, a shader that doesn't work throws.</param>
    public GlGraphics(IWindow window, ILog? log = null)
    {
        this.window = window;
        gl = GL.GetApi(static name => SDL_GL_GetProcAddress(name));
        textures = new(gl);
        programs = new(gl, log);
        Name = $"OpenGL, {gl.GetStringS(StringName.Renderer)}";

        vertexArray = gl.GenVertexArray();
        vertexBuffer = gl.GenBuffer();
        indexBuffer = gl.GenBuffer();
        gl.BindVertexArray(vertexArray);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, vertexBuffer);
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, indexBuffer);
        uint size = (uint)sizeof(Vertex);
        // The offsets follow the layout of Vertex, and the places 0 to 2 those in the vertex
        // shader of GlPrograms: three floats at 0, two at 12, four bytes at 20. The bytes are
        // normalized, so 255 arrives as 1.
        gl.VertexAttribPointer(0, 3, VertexAttribPointerType.Float, false, size, (void*)0);
        gl.VertexAttribPointer(1, 2, VertexAttribPointerType.Float, false, size, (void*)12);
        gl.VertexAttribPointer(2, 4, VertexAttribPointerType.UnsignedByte, true, size, (void*)20);
        for (uint i = 0; i < 3; i++) gl.EnableVertexAttribArray(i);

        gl.FrontFace(FrontFaceDirection.CW);
        gl.BlendFunc(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha); // textures hold colours with alpha multiplied in
        // With Lequal a later triangle at the same depth covers the earlier one, so the order of
        // the calls decides.
        gl.DepthFunc(DepthFunction.Lequal);
        gl.Enable(EnableCap.DepthClamp); // cards that turn in space may reach through the camera's planes
    }

    public string Name { get; }

    public int LargestTexture => textures.Largest;

    public void Draw(DrawList list, RenderTarget? target = null)
    {
        Rect shown = new(Vector2.Zero, Begin(target));
        // Clearing heeds the scissor but not the viewport, so after Begin the background fills the
        // whole frame, also around a fitted picture.
        Clear(list.Background);
        if (target is null && list.Size != default) shown = shown.Fit(list.Size); // while the window changes its size
        gl.Viewport((int)shown.X, (int)shown.Y, (uint)MathF.Round(shown.Width), (uint)MathF.Round(shown.Height));
        if (list.Indices.IsEmpty) return;
        Fill(BufferTargetARB.ArrayBuffer, list.Vertices);
        Fill(BufferTargetARB.ElementArrayBuffer, list.Indices);

        // Pixels for each unit of the list: a list 1280 wide shown 640 wide gives 0.5. A list
        // without a size is taken to be in pixels already.
        Vector2 clipScale = list.Size == default ? Vector2.One : shown.Size / list.Size;
        Matrix4x4 depthView = default;
        foreach (ref readonly DrawCall call in list.Calls)
        {
            Material? material = call.Material;
            Texture texture = material?.Texture ?? call.Texture;
            // Bind would make a new device copy for a texture that is destroyed and has none. One
            // that still has its handle can be drawn.
            if (texture is { Destroyed: true, DeviceHandle: 0 }) continue;
            Switch(EnableCap.Blend, material?.Blends ?? true);
            Switch(EnableCap.CullFace, material?.CullsBack ?? false);
            Switch(EnableCap.DepthTest, material?.UsesDepth ?? false);
            // The depth buffer is cleared only when the view changes between calls that use depth.
            // It starts as an empty matrix, so the first such call clears what an earlier Draw
            // left.
            if (material is { UsesDepth: true } && depthView != call.View)
            {
                // The clip of the previous call would limit the clearing; Clip sets the scissor
                // anew just below.
                gl.Disable(EnableCap.ScissorTest);
                gl.Clear(ClearBufferMask.DepthBufferBit); // another camera measures other depths
                depthView = call.View;
            }
            if (!Clip(call.Clip, shown.Min, clipScale)) continue;
            programs.Get(material?.Shader ?? Shader.Sprite).Use(material, call.View);
            textures.Bind(texture);
            // With an index buffer bound, OpenGL takes this pointer as an offset in bytes: index 6
            // starts at 24.
            void* first = (void*)(call.FirstIndex * sizeof(uint));
            gl.DrawElements(PrimitiveType.Triangles, (uint)call.IndexCount, DrawElementsType.UnsignedInt, first);
        }
    }

    /// <summary>
    /// Gives four bytes a pixel with straight alpha, in the row order of OpenGL, lowest row first.
    /// </summary>
    public byte[] Read(RenderTarget? target = null)
    {
        Vector2 size = Begin(target);
        var pixels = new byte[(int)size.X * (int)size.Y * 4];
        fixed (byte* first = pixels)
            gl.ReadPixels(0, 0, (uint)size.X, (uint)size.Y, PixelFormat.Rgba, PixelType.UnsignedByte, first);
        Alpha.Divide(pixels);
        return pixels;
    }

    public void Forget(Texture texture) => textures.Forget(texture);

    public void Dispose() => gl.Dispose();

    private Vector2 Begin(RenderTarget? target)
    {
        Vector2 size = target is null ? window.Size : new(target.Width, target.Height);
        // Frame buffer 0 is the window's own.
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, target is null ? 0 : textures.Frame(target));
        gl.Disable(EnableCap.ScissorTest);
        return size;
    }

    private void Fill<T>(BufferTargetARB buffer, ReadOnlySpan<T> data) where T : unmanaged
    {
        // The length is given in bytes, and the buffer's former content is replaced as a whole.
        fixed (T* first = data) gl.BufferData(buffer, (nuint)(data.Length * sizeof(T)), first, BufferUsageARB.StreamDraw);
    }

    private void Clear(Color? background)
    {
        // Without a background, what was drawn before stays.
        if (background is not { } color) return;
        // A clear bypasses the shader and blending, so alpha has to be multiplied in here.
        gl.ClearColor(color.R * color.A, color.G * color.A, color.B * color.A, color.A);
        gl.Clear(ClearBufferMask.ColorBufferBit);
    }

    /// <summary>False when nothing can be seen.</summary>
    private bool Clip(Rect? area, Vector2 corner, Vector2 scale)
    {
        Switch(EnableCap.ScissorTest, area is not null);
        if (area is not { } rect) return true;
        // Both corners are rounded, not the size, so that areas which share an edge also share it
        // in pixels.
        Vector2 min = PixelGrid.Round(corner + rect.Min * scale), size = PixelGrid.Round(corner + rect.Max * scale) - min;
        // OpenGL refuses a negative size, and an empty area would show nothing.
        if (size.X <= 0 || size.Y <= 0) return false;
        gl.Scissor((int)min.X, (int)min.Y, (uint)size.X, (uint)size.Y);
        return true;
    }

    private void Switch(EnableCap what, bool on)
    {
        if (on) gl.Enable(what);
        else gl.Disable(what);
    }
}
