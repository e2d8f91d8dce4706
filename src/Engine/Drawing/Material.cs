using System.Numerics;
using Engine.Scene;

namespace Engine.Drawing;

/// <summary>How triangles become colours. A change shows on everything that uses the material.</summary>
public class Material : ILiving
{
    private readonly Dictionary<string, float> numbers = [];
    private readonly Dictionary<string, Color> colors = [];

    /// <summary>The name of a <see cref="Drawing.Shader"/>: "sprite" multiplies texture, vertex colour and <see cref="Color"/>.</summary>
    public string Shader { get; set => Change(ref field, Drawing.Shader.Named(value).Name); } = Drawing.Shader.Sprite;

    /// <summary>Used instead of the texture that is drawn, when set.</summary>
    public Texture? Texture { get; set => Change(ref field, value); }

    /// <summary>Added to all texture coordinates.</summary>
    public Vector2 Offset { get; set => Change(ref field, value); }

    public Color Color { get; set => Change(ref field, value); } = Color.White;

    public bool Blends { get; set => Change(ref field, value); } = true;

    /// <summary>Hides triangles whose corners run anticlockwise as the viewer sees them.</summary>
    public bool CullsBack { get; set => Change(ref field, value); }

    public bool UsesDepth { get; set => Change(ref field, value); }

    public bool Destroyed { get; private set; }

    public IReadOnlyDictionary<string, float> Numbers => numbers;

    public IReadOnlyDictionary<string, Color> Colors => colors;

    /// <summary>Whether the shader knows the property.</summary>
    public bool Has(string property)
    {
        var shader = Drawing.Shader.Named(Shader);
        return shader.Numbers.ContainsKey(property) || shader.Colors.ContainsKey(property);
    }

    /// <summary>The value that was set, or the one at rest.</summary>
    public float GetNumber(string property) =>
        numbers.TryGetValue(property, out float value) ? value : Drawing.Shader.Named(Shader).Numbers.GetValueOrDefault(property);

    public Color GetColor(string property) =>
        colors.TryGetValue(property, out Color value) ? value : Drawing.Shader.Named(Shader).Colors.GetValueOrDefault(property);

    public void Set(string property, float value)
    {
        if (numbers.TryGetValue(property, out float before) && before == value) return;
        numbers[property] = value;
        MarkStage();
    }

    public void Set(string property, Color value)
    {
        if (colors.TryGetValue(property, out Color before) && before == value) return;
        colors[property] = value;
        MarkStage();
    }

    public Material Copy()
    {
        var copy = new Material
        {
            Shader = Shader, Texture = Texture, Offset = Offset, Color = Color,
            Blends = Blends, CullsBack = CullsBack, UsesDepth = UsesDepth,
        };
        foreach (var (name, value) in numbers) copy.numbers[name] = value;
        foreach (var (name, value) in colors) copy.colors[name] = value;
        return copy;
    }

    public void Destroy() => Destroyed = true;

    private static void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        MarkStage();
    }

    private static void MarkStage()
    {
        if (Stage.Exists) Stage.Current.Mark();
    }
}
