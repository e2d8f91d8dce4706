using System.Numerics;
using Engine.Scene;

namespace Engine.Drawing;

/// <summary>Triangles that any number of nodes can show. Whoever edits its arrays in place calls <see cref="Touch"/>.</summary>
public sealed class Mesh : ILiving
{
    public string Name { get; set; } = "";

    public Vector3[] Positions { get; set => Change(ref field, value); } = [];

    /// <summary>The part of the texture that each corner shows, from (0, 0) at the lower left to (1, 1).</summary>
    public Vector2[] Coordinates { get; set => Change(ref field, value); } = [];

    public Color[] Colors { get; set => Change(ref field, value); } = [];

    /// <summary>Three places in <see cref="Positions"/> for each triangle, clockwise as the viewer of its front sees them.</summary>
    public int[] Triangles { get; set => Change(ref field, value); } = [];

    /// <summary>Kept for those who ask; there is no light that would need them.</summary>
    public Vector3[] Normals { get; set; } = [];

    /// <summary>Further sets of texture coordinates, for shaders that use more than one picture.</summary>
    public Vector2[]?[] MoreCoordinates { get; } = new Vector2[]?[3];

    /// <summary>The smallest box around all corners; see <see cref="MeasureBox"/>.</summary>
    public Bounds Box { get; set; }

    public bool Destroyed { get; private set; }

    /// <summary>Says that something in the arrays changed.</summary>
    public void Touch()
    {
        if (Stage.Exists) Stage.Current.Mark();
    }

    /// <summary>Gives all corners one colour.</summary>
    public void Fill(Color color)
    {
        if (Colors.Length != Positions.Length) Colors = new Color[Positions.Length];
        Array.Fill(Colors, color);
        Touch();
    }

    public void MeasureBox() => Box = Bounds.Around(Positions);

    public Mesh Copy()
    {
        var copy = new Mesh
        {
            Name = Name, Positions = [.. Positions], Coordinates = [.. Coordinates], Colors = [.. Colors],
            Triangles = [.. Triangles], Normals = [.. Normals], Box = Box,
        };
        for (int i = 0; i < MoreCoordinates.Length; i++) copy.MoreCoordinates[i] = MoreCoordinates[i]?.ToArray();
        return copy;
    }

    public void Destroy()
    {
        Destroyed = true;
        Touch();
    }

    private void Change<T>(ref T field, T value)
    {
        field = value;
        Touch();
    }
}

/// <summary>An upright box in space.</summary>
public readonly record struct Bounds(Vector3 Min, Vector3 Max)
{
    public Vector3 Centre => (Min + Max) / 2;

    public Vector3 Size => Max - Min;

    /// <summary>Without points the box is empty and lies at the origin.</summary>
    public static Bounds Around(ReadOnlySpan<Vector3> points)
    {
        if (points.IsEmpty) return default;
        Vector3 min = points[0], max = points[0];
        foreach (Vector3 point in points)
        {
            min = Vector3.Min(min, point);
            max = Vector3.Max(max, point);
        }
        return new(min, max);
    }
}
