namespace Game.CardGame;

/// <summary>What cards and other quads of the table do with their meshes and materials.</summary>
public static class KDRMeshComponents
{
    /// <summary>The target keeps its own mesh and its colours.</summary>
    /// <param name="makeMaterialCopies">A material that is listed twice is copied once.</param>
    public static void CopyMeshComponents(MeshNode? source, MeshNode? target, bool makeMaterialCopies)
    {
        if (source?.Mesh is not { } from || target?.Mesh is not { } to) return;
        target.Materials = makeMaterialCopies ? Copy(source.Materials) : source.Materials;
        (to.Positions, to.Coordinates, to.Triangles, to.Normals) = ([.. from.Positions], [.. from.Coordinates], [.. from.Triangles], [.. from.Normals]);
        if (to.Colors.Length != to.Positions.Length) to.Fill(Color.White);
        to.MeasureBox();
    }

    private static Material[] Copy(IReadOnlyList<Material> materials)
    {
        Dictionary<Material, Material> copies = materials.Distinct().ToDictionary(material => material, material => material.Copy());
        return [.. materials.Select(material => copies[material])];
    }
}
