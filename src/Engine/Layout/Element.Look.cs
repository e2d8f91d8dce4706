using Engine.Scene;

namespace Engine.Layout;

public partial class Element
{
    private float opacity = 1;
    private bool clips;

    /// <summary>Multiplied down the tree.</summary>
    public float Opacity { get => opacity; set => Set(ref opacity, value, Change.Look); }

    /// <summary>Nothing below is seen or hit outside this element's rectangle.</summary>
    public bool Clips { get => clips; set => Set(ref clips, value, Change.Look); }
}
