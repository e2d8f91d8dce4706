/*
 * Replays a recorded draw list with bare OpenGL calls. The constructor copies the list's
 * triangles, uploads its textures and sets program, buffers, vertex layout and blending; Draw then
 * sends the triangles and issues the calls. Draw binds no program or buffer itself but relies on
 * what the constructor left bound, so other code that uses the same context in between must
 * restore it.
 */
using Engine.Drawing;
using SDL;
using Silk.NET.OpenGL;
using Texture = Engine.Drawing.Texture;

namespace Benchmarks;

/// <summary>Draws given triangles again and again, with nothing between them and the graphics library.</summary>
internal sealed unsafe class BareLoop
{
    /// <summary>
    /// Function addresses come from SDL, so a window's OpenGL context should be current before this
    /// object is made.
    /// </summary>
    private readonly GL gl = GL.GetApi(static name => SDL3.SDL_GL_GetProcAddress(name));
    private readonly Vertex[] vertices;
    private readonly uint[] indices;
    private readonly (uint Texture, int First, int Count)[] calls;

    public BareLoop(DrawList list)
    {
        // Copies, so the list may be filled anew without changing what is drawn here.
        vertices = list.Vertices.ToArray();
        indices = list.Indices.ToArray();
        calls = new (uint, int, int)[list.Calls.Length];
        var textures = new Dictionary<Texture, uint>();
        for (int i = 0; i < calls.Length; i++)
        {
            DrawCall call = list.Calls[i];
            // A material's texture goes before the call's own.
            Texture texture = call.Material?.Texture ?? call.Texture;
            // Calls that share a texture share its handle, so it is uploaded once.
            if (!textures.TryGetValue(texture, out uint handle)) textures[texture] = handle = Upload(texture);
            calls[i] = (handle, call.FirstIndex, call.IndexCount);
        }
        UseProgram(list.Size.X, list.Size.Y);
        gl.BindVertexArray(gl.GenVertexArray());
        // Bound before the pointers are set, because VertexAttribPointer ties an attribute to the
        // array buffer bound at that moment.
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, gl.GenBuffer());
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, gl.GenBuffer());
        // A vertex takes 24 bytes: three floats of position at 0, two of texture place at 12, four
        // bytes of tint at 20. The tint is normalised, so 255 reaches the shader as 1.
        gl.VertexAttribPointer(0, 3, VertexAttribPointerType.Float, false, 24, (void*)0);
        gl.VertexAttribPointer(1, 2, VertexAttribPointerType.Float, false, 24, (void*)12);
        gl.VertexAttribPointer(2, 4, VertexAttribPointerType.UnsignedByte, true, 24, (void*)20);
        for (uint i = 0; i < 3; i++) gl.EnableVertexAttribArray(i);
        gl.Viewport(0, 0, (uint)list.Size.X, (uint)list.Size.Y);
        gl.Enable(EnableCap.Blend);
        // Suits colours already multiplied by their alpha, as the vertex shader does with the
        // tint.
        gl.BlendFunc(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
    }

    public int Quads => indices.Length / 6;

    public int Calls => calls.Length;

    public void Draw()
    {
        gl.ClearColor(0.1f, 0.3f, 0.2f, 1);
        gl.Clear(ClearBufferMask.ColorBufferBit);
        // The whole geometry is sent anew in each Draw, so the cost of the upload is part of what
        // is drawn.
        fixed (Vertex* first = vertices)
            gl.BufferData(BufferTargetARB.ArrayBuffer, (nuint)(vertices.Length * sizeof(Vertex)), first, BufferUsageARB.StreamDraw);
        fixed (uint* first = indices)
            gl.BufferData(BufferTargetARB.ElementArrayBuffer, (nuint)(indices.Length * sizeof(uint)), first, BufferUsageARB.StreamDraw);
        foreach (var (texture, first, count) in calls)
        {
            gl.BindTexture(TextureTarget.Texture2D, texture);
            // The offset is in bytes, not indices: a call that starts at index 6 starts at byte
            // 24.
            gl.DrawElements(PrimitiveType.Triangles, (uint)count, DrawElementsType.UnsignedInt, (void*)(first * sizeof(uint)));
        }
    }

    private uint Upload(Texture texture)
    {
        uint handle = gl.GenTexture();
        gl.BindTexture(TextureTarget.Texture2D, handle);
        // The default filter needs mipmaps, and with the single level uploaded here the texture
        // would count as incomplete.
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter, (int)GLEnum.Linear);
        fixed (byte* first = texture.Pixels)
            gl.TexImage2D(TextureTarget.Texture2D, 0, InternalFormat.Rgba8, (uint)texture.Width, (uint)texture.Height, 0,
                PixelFormat.Rgba, PixelType.UnsignedByte, first);
        return handle;
    }

    private void UseProgram(float width, float height)
    {
        uint program = gl.CreateProgram();
        // Invariant, because a culture with decimal commas would break the shader's numbers.
        // Positions count from the middle of the picture: at a width of 640 the factor is
        // 0.003125, which takes x = 320 to 1, the right edge.
        Attach(program, ShaderType.VertexShader, FormattableString.Invariant($$"""
            #version 330 core
            layout (location = 0) in vec3 position;
            layout (location = 1) in vec2 place;
            layout (location = 2) in vec4 tint;
            out vec2 coordinate;
            out vec4 color;
            void main() {
                gl_Position = vec4(position.xy * vec2({{2 / width:F9}}, {{2 / height:F9}}), 0, 1);
                coordinate = place;
                color = vec4(tint.rgb * tint.a, tint.a);
            }
            """));
        Attach(program, ShaderType.FragmentShader, """
            #version 330 core
            uniform sampler2D picture;
            in vec2 coordinate;
            in vec4 color;
            out vec4 result;
            void main() { result = texture(picture, coordinate) * color; }
            """);
        gl.LinkProgram(program);
        gl.UseProgram(program);
    }

    private void Attach(uint program, ShaderType type, string source)
    {
        uint shader = gl.CreateShader(type);
        gl.ShaderSource(shader, source);
        gl.CompileShader(shader);
        gl.AttachShader(program, shader);
    }
}
