using System.Numerics;
using System.Runtime.InteropServices;
using Engine.Layout;

namespace Engine.Drawing;

[StructLayout(LayoutKind.Sequential)]
public readonly record struct Vertex(Vector3 Position, Vector2 Coordinate, uint Color);

/// <summary>Neighbouring triangles that are drawn alike.</summary>
/// <param name="Clip">In pixels of the picture, from its bottom-left corner; null draws everywhere.</param>
/// <param name="View">Takes vertex positions to the picture: -1 to 1 on both axes.</param>
public record struct DrawCall(
    Texture Texture, Material? Material, Rect? Clip, Matrix4x4 View, int FirstIndex, int IndexCount);

/// <summary>Everything that one picture shows, in the order in which it is drawn.</summary>
public sealed class DrawList
{
    private Vertex[] vertices = new Vertex[4096];
    private uint[] indices = new uint[6144];
    private int vertexCount, indexCount;
    private readonly List<DrawCall> calls = [];

    /// <summary>The size of the picture in which clip rectangles are counted; they grow with the picture when it is drawn
    /// at another size. Zero takes them as they are.</summary>
    public Vector2 Size { get; set; }

    /// <summary>Fills the picture first; null draws over what is there.</summary>
    public Color? Background { get; set; } = Color.Black;

    public ReadOnlySpan<Vertex> Vertices => vertices.AsSpan(0, vertexCount);

    public ReadOnlySpan<uint> Indices => indices.AsSpan(0, indexCount);

    public ReadOnlySpan<DrawCall> Calls => CollectionsMarshal.AsSpan(calls);

    public void Clear()
    {
        vertexCount = indexCount = 0;
        calls.Clear();
    }

    /// <summary>Room for one more quad: corners bottom left, top left, bottom right, top right.</summary>
    /// <param name="turnAround">Its front is where its back would be.</param>
    public Span<Vertex> AddQuad(Texture texture, Material? material, Rect? clip, in Matrix4x4 view, bool turnAround = false)
    {
        Span<Vertex> corners = Add(4, 6, texture, material, clip, view, out Span<uint> triangles, out uint first);
        triangles[0] = first;
        triangles[1] = first + 1;
        triangles[2] = first + 2;
        triangles[3] = first + 3;
        triangles[4] = first + 2;
        triangles[5] = first + 1;
        if (turnAround) TurnAround(triangles);
        return corners;
    }

    /// <summary>Makes the corners of all triangles run the other way.</summary>
    public static void TurnAround(Span<uint> triangles)
    {
        for (int i = 0; i < triangles.Length; i += 3) (triangles[i], triangles[i + 1]) = (triangles[i + 1], triangles[i]);
    }

    /// <summary>Room for a mesh; the caller writes its triangles, counted from <paramref name="firstVertex"/>.</summary>
    public Span<Vertex> Add(int vertexes, int triangleIndices, Texture texture, Material? material, Rect? clip, in Matrix4x4 view,
        out Span<uint> triangles, out uint firstVertex)
    {
        MakeRoom(ref vertices, vertexCount + vertexes);
        MakeRoom(ref indices, indexCount + triangleIndices);

        Span<DrawCall> all = CollectionsMarshal.AsSpan(calls);
        if (all.Length > 0 && IsAlike(all[^1], texture, material, clip, view)) all[^1].IndexCount += triangleIndices;
        else calls.Add(new(texture, material, clip, view, indexCount, triangleIndices));

        firstVertex = (uint)vertexCount;
        triangles = indices.AsSpan(indexCount, triangleIndices);
        vertexCount += vertexes;
        indexCount += triangleIndices;
        return vertices.AsSpan((int)firstVertex, vertexes);
    }

    private static void MakeRoom<T>(ref T[] array, int length)
    {
        if (length > array.Length) Array.Resize(ref array, Math.Max(array.Length * 2, length));
    }

    private static bool IsAlike(in DrawCall call, Texture texture, Material? material, Rect? clip, in Matrix4x4 view) =>
        call.Texture == texture && call.Material == material && call.Clip == clip && call.View == view;
}
