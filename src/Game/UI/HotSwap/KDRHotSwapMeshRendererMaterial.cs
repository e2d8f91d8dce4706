/*
 * Swaps the texture on one material of a mesh. The base class checks the setup, keeps the material
 * index in range and writes the texture; the subclasses decide which material is written to, a
 * private copy or the shared one.
 */
namespace Game.UI;

/// <summary>Changes the texture of one material of a mesh.</summary>
public abstract class KDRHotSwapMeshRendererMaterialBase(MeshNode renderer) : KDRHotSwapper<Texture?>(renderer)
{
    public MeshNode targetMeshRenderer { get; } = renderer;

    /// <summary>Another material takes the present texture at once.</summary>
    public int materialIndex
    {
        get;
        set
        {
            // Clamped before it is compared: with 3 materials a 7 becomes 2, and nothing happens
            // if 2 is already set.
            int index = ClampToMaterials(value);
            if (index == field) return;
            field = index;
            // Shows the present entry again, now on the new material. The former material keeps
            // its texture.
            SwapTo(currentHotSwapIndex);
        }
    }

    protected abstract Material targetMaterial { get; }

    public override void SwapTo(int index)
    {
        if (bank is null || targetMeshRenderer.Materials.Count == 0) KDRLogger.LogError(TargetName + " is not set up for hot swapping!");
        else base.SwapTo(index);
    }

    protected override void Show(Texture? entry) => targetMaterial.Texture = entry;

    /// <summary>
    /// Gives 0 when there are no materials, which is still no valid index; SwapTo therefore checks
    /// the count first.
    /// </summary>
    protected int ClampToMaterials(int index) => Math.Max(0, Math.Min(index, targetMeshRenderer.Materials.Count - 1));
}

/// <summary>Only this mesh changes: it gets copies of its materials.</summary>
public sealed class KDRHotSwapMeshRendererMaterial(MeshNode renderer) : KDRHotSwapMeshRendererMaterialBase(renderer)
{
    private Material[] copies = [];

    protected override Material targetMaterial
    {
        get
        {
            // Copies on first use, and again when the mesh has been given other materials since.
            // Otherwise the texture would go to copies that the mesh no longer shows.
            if (!ReferenceEquals(targetMeshRenderer.Materials, copies))
                targetMeshRenderer.Materials = copies = [.. targetMeshRenderer.Materials.Select(material => material.Copy())];
            return copies[ClampToMaterials(materialIndex)];
        }
    }
}

/// <summary>Every mesh that shares the material changes.</summary>
public sealed class KDRHotSwapMeshRendererSharedMaterial(MeshNode renderer) : KDRHotSwapMeshRendererMaterialBase(renderer)
{
    protected override Material targetMaterial => targetMeshRenderer.Materials[ClampToMaterials(materialIndex)];
}
