namespace Engine.Drawing;

/// <summary>How the colour of a pixel is found. In the code, <c>texture(picture, coordinate)</c> is the texture's colour and
/// <c>color</c> that of the vertex and the material; both, and the <c>result</c>, have alpha multiplied into the others.</summary>
public sealed record Shader(string Name, string Code)
{
    public const string Sprite = "sprite";

    /// <summary>What is transparent in the picture hides nothing behind it, also where depth is used.</summary>
    public const string Cutout = "cutout";

    /// <summary>Can give a picture one colour in place of its own, and lay a slanted band of light over it.</summary>
    public const string Badge = "badge";

    /// <summary>The properties that a material can set, with their values at rest.</summary>
    public Dictionary<string, float> Numbers { get; init; } = [];

    public Dictionary<string, Color> Colors { get; init; } = [];

    public static readonly IReadOnlyDictionary<string, Shader> All = new[]
    {
        new Shader(Sprite, "result = texture(picture, coordinate) * color;"),
        new Shader(Cutout, """
            vec4 own = texture(picture, coordinate);
            if (own.a < 0.25) discard;
            result = own * color;
            """),
        new Shader("flash", """
            vec4 own = texture(picture, coordinate) * color * vec4(_ColorTint.rgb * _ColorTint.a, _ColorTint.a);
            result = vec4(own.rgb + _ColorAdd.rgb * own.a, own.a);
            """)
        {
            Colors = { ["_ColorAdd"] = Color.Clear, ["_ColorTint"] = Color.White },
        },
        new Shader(Badge, """
            vec4 own = texture(picture, coordinate);
            vec4 recolored = vec4(_Color.rgb * dot(own.rgb, vec3(0.3, 0.59, 0.11)), own.a) * color.a;
            result = mix(own * color, recolored, _EffectToggle);
            float fromBand = abs(gl_FragCoord.x - gl_FragCoord.y / 2.0 - _GleamAt);
            if (fromBand < _GleamWidth) result.rgb = mix(result.rgb, result.aaa, 0.5 * (1.0 - fromBand / _GleamWidth));
            """)
        {
            Colors = { ["_Color"] = Color.White },
            Numbers = { ["_EffectToggle"] = 0, ["_GleamSpeed"] = 0, ["_GleamAt"] = 0, ["_GleamWidth"] = 0 },
        },
        new Shader("atlas copy", "result = texture(picture, coordinate);"),
    }.ToDictionary(shader => shader.Name);

    public static Shader Named(string name) =>
        All.TryGetValue(name, out Shader? shader) ? shader : throw new ArgumentException($"There is no shader '{name}'");
}
