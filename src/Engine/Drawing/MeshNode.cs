using System.Numerics;
using Engine.Scene;

namespace Engine.Drawing;

/// <summary>Shows a mesh in the world. Meshes and materials may be shared; whoever wants to change only this one gives it
/// a copy.</summary>
public class MeshNode : Node, ISorted
{
    private Mesh? mesh;
    private IReadOnlyList<Material> materials = [];
    private bool shown = true;
    private int drawOrder, tie;

    public Mesh? Mesh { get => mesh; set => Set(ref mesh, value, Change.Look); }

    /// <summary>The mesh is drawn once with each. Without any it isn't drawn.</summary>
    public IReadOnlyList<Material> Materials { get => materials; set => Set(ref materials, value, Change.Look); }

    /// <summary>The first one. Setting it replaces all.</summary>
    public Material? Material
    {
        get => materials.Count > 0 ? materials[0] : null;
        set
        {
            if (value != Material || materials.Count > 1) Materials = value is null ? [] : [value];
        }
    }

    /// <summary>Hides the mesh, while the node and its children stay.</summary>
    public bool Shown { get => shown; set => Set(ref shown, value, Change.Look); }

    /// <summary>-128 to 127: higher ones are drawn over all lower ones, whatever their distance.</summary>
    public int DrawOrder { get => drawOrder; set => Set(ref drawOrder, value, Change.Look); }

    /// <summary>-128 to 127: decides between meshes at the same distance; higher ones are drawn later.</summary>
    public int Tie { get => tie; set => Set(ref tie, value, Change.Look); }

    /// <summary>The upright box around the turned and scaled mesh.</summary>
    public Bounds WorldBox
    {
        get
        {
            Bounds own = mesh.OrNull()?.Box ?? default;
            Span<Vector3> corners = stackalloc Vector3[8];
            for (int i = 0; i < 8; i++)
                corners[i] = ToWorld(own.Min + own.Size * new Vector3(i & 1, i >> 1 & 1, i >> 2 & 1));
            return Bounds.Around(corners);
        }
    }

    protected override void Draw(Painter painter)
    {
        if (!shown || !mesh.Live()) return;
        for (int i = 0; i < materials.Count; i++)
        {
            if (!materials[i].Live()) continue;
            painter.Material = materials[i];
            painter.Mesh(mesh);
        }
    }
}
