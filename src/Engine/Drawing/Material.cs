using Engine.Scene;

namespace Engine.Drawing;

/// <summary>How triangles become colours. A change shows on everything that uses the material.</summary>
public class Material : ILiving
{
    private readonly Dictionary<string, float> numbers = [];
    private readonly Dictionary<string, Color> colors = [];

    /// <summary>The fragment program: "sprite" multiplies texture, vertex colour and <see cref="Color"/>.</summary>
    public string Shader { get; set => Change(ref field, value); } = "sprite";

    /// <summary>Used instead of the texture that is drawn, when set.</summary>
    public Texture? Texture { get; set => Change(ref field, value); }

    public Color Color { get; set => Change(ref field, value); } = Color.White;

    public bool Blends { get; set => Change(ref field, value); } = true;

    /// <summary>Hides triangles whose corners run anticlockwise as the viewer sees them.</summary>
    public bool CullsBack { get; set => Change(ref field, value); }

    public bool UsesDepth { get; set => Change(ref field, value); }

    public bool Destroyed { get; private set; }

    public IReadOnlyDictionary<string, float> Numbers => numbers;

    public IReadOnlyDictionary<string, Color> Colors => colors;

    public bool Has(string property) => numbers.ContainsKey(property) || colors.ContainsKey(property);

    public float GetNumber(string property) => numbers.GetValueOrDefault(property);

    public Color GetColor(string property) => colors.GetValueOrDefault(property);

    public void Set(string property, float value)
    {
        numbers[property] = value;
        MarkStage();
    }

    public void Set(string property, Color value)
    {
        colors[property] = value;
        MarkStage();
    }

    public Material Copy()
    {
        var copy = new Material
        {
            Shader = Shader, Texture = Texture, Color = Color, Blends = Blends, CullsBack = CullsBack, UsesDepth = UsesDepth,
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
