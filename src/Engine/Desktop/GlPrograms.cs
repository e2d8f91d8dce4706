/*
 * Builds one OpenGL program for each shader name when it is first asked for, and sets its uniforms
 * before each draw. Get looks in the dictionary, and otherwise Build compiles the common vertex
 * source with a fragment source assembled from the shader's code, numbers and colours. The
 * resulting GlProgram looks up its uniforms once; Use then makes it current and fills them from
 * the material.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Machine;
using Silk.NET.OpenGL;
using Shader = Engine.Drawing.Shader;

namespace Engine.Desktop;

/// <summary>The compiled form of every <see cref="Shader"/>.</summary>
internal sealed class GlPrograms(GL gl, ILog? log)
{
    /// <summary>
    /// The locations must match the vertex pointers set in GlGraphics. Alpha is multiplied in after
    /// the tint, as textures and blending expect: red 1 at alpha 0.5 leaves as 0.5.
    /// </summary>
    private const string VertexSource = """
        #version 330 core
        uniform mat4 view;
        uniform vec4 tint;
        uniform vec2 offset;
        layout (location = 0) in vec3 position;
        layout (location = 1) in vec2 place;
        layout (location = 2) in vec4 vertexColor;
        out vec2 coordinate;
        out vec4 color;
        void main() {
            gl_Position = view * vec4(position, 1);
            coordinate = place + offset;
            vec4 straight = vertexColor * tint;
            color = vec4(straight.rgb * straight.a, straight.a);
        }
        """;

    private readonly Dictionary<string, GlProgram> programs = [];

    /// <summary>A shader that this system's driver refuses is logged once, and things are drawn plainly.</summary>
    public GlProgram Get(string shader)
    {
        if (programs.TryGetValue(shader, out GlProgram? known)) return known;
        try
        {
            // The entry is stored only once everything has compiled and linked.
            return programs[shader] = new(gl, Build(Shader.Named(shader)), Shader.Named(shader));
        }
        catch (InvalidOperationException error) when (log is not null && shader != Shader.Sprite)
        {
            log.Write(LogLevel.Error, error.Message);
            // The plain program is kept under the refused name, so it isn't compiled and logged
            // again. A failure of Sprite itself isn't caught, since falling back on it would never
            // end.
            return programs[shader] = Get(Shader.Sprite);
        }
    }

    private uint Build(Shader shader)
    {
        uint program = gl.CreateProgram();
        uint vertex = Compile(ShaderType.VertexShader, VertexSource, shader);
        uint fragment = Compile(ShaderType.FragmentShader, Fragment(shader), shader);
        gl.AttachShader(program, vertex);
        gl.AttachShader(program, fragment);
        gl.LinkProgram(program);
        if (gl.GetProgram(program, ProgramPropertyARB.LinkStatus) == 0)
            throw new InvalidOperationException($"Shader '{shader.Name}': {gl.GetProgramInfoLog(program)}");
        // The shaders are still attached, so OpenGL only marks them and frees them together with
        // the program.
        gl.DeleteShader(vertex);
        gl.DeleteShader(fragment);
        return program;
    }

    /// <summary>
    /// Each number becomes a float uniform and each colour a vec4, so their keys must be valid GLSL
    /// names. The shader's code can use them beside picture, coordinate and color, and has to write
    /// result. Nothing sets picture, so it reads texture unit 0.
    /// </summary>
    private static string Fragment(Shader shader) => $$"""
        #version 330 core
        uniform sampler2D picture;
        {{string.Concat(shader.Numbers.Keys.Select(name => $"uniform float {name};\n"))}}
        {{string.Concat(shader.Colors.Keys.Select(name => $"uniform vec4 {name};\n"))}}
        in vec2 coordinate;
        in vec4 color;
        out vec4 result;
        void main() {
            {{shader.Code}}
        }
        """;

    private uint Compile(ShaderType type, string source, Shader shader)
    {
        uint part = gl.CreateShader(type);
        gl.ShaderSource(part, source);
        gl.CompileShader(part);
        if (gl.GetShader(part, ShaderParameterName.CompileStatus) == 0)
            throw new InvalidOperationException($"Shader '{shader.Name}': {gl.GetShaderInfoLog(part)}");
        return part;
    }
}

/// <summary>
/// A uniform that the shader's code doesn't use may be dropped by the driver. Its place is then -1,
/// and OpenGL ignores what is set there.
/// </summary>
internal sealed class GlProgram(GL gl, uint handle, Shader shader)
{
    private readonly int view = gl.GetUniformLocation(handle, "view");
    private readonly int tint = gl.GetUniformLocation(handle, "tint");
    private readonly int offset = gl.GetUniformLocation(handle, "offset");
    /// <summary>
    /// AtRest is the shader's own value, used where a material gives none.
    /// </summary>
    private readonly (string Name, int Place, float AtRest)[] numbers =
        [.. shader.Numbers.Select(number => (number.Key, gl.GetUniformLocation(handle, number.Key), number.Value))];
    private readonly (string Name, int Place, Color AtRest)[] colors =
        [.. shader.Colors.Select(color => (color.Key, gl.GetUniformLocation(handle, color.Key), color.Value))];

    public unsafe void Use(Material? material, Matrix4x4 viewMatrix)
    {
        // The uniform calls below act on the program in use, so this comes first.
        gl.UseProgram(handle);
        // No transposing: Matrix4x4 lies in memory by rows and is meant for row vectors, which
        // GLSL reads as columns, just what view * position needs.
        gl.UniformMatrix4(view, 1, false, (float*)&viewMatrix);
        Set(tint, material?.Color ?? Color.White);
        Vector2 moved = material?.Offset ?? default;
        gl.Uniform2(offset, moved.X, moved.Y);
        // All are set each time, because a program keeps its uniforms and would show the previous
        // material's values.
        foreach (var (name, place, atRest) in numbers)
            gl.Uniform1(place, material is not null && material.Numbers.TryGetValue(name, out float value) ? value : atRest);
        foreach (var (name, place, atRest) in colors)
            Set(place, material is not null && material.Colors.TryGetValue(name, out Color value) ? value : atRest);
    }

    private void Set(int place, Color color) => gl.Uniform4(place, color.R, color.G, color.B, color.A);
}
