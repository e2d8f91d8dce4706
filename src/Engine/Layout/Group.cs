using Engine.Scene;

namespace Engine.Layout;

public readonly record struct Padding(float Left, float Bottom, float Right, float Top)
{
    public Padding(float all) : this(all, all, all, all) { }

    public Padding(float horizontal, float vertical) : this(horizontal, vertical, horizontal, vertical) { }

    internal float Before(int axis) => axis == 0 ? Left : Bottom;

    internal float Both(int axis) => axis == 0 ? Left + Right : Bottom + Top;
}

/// <summary>Places its active children. A child moved by hand returns to its place with the next layout.</summary>
public abstract class Group : Element
{
    private readonly List<Element> placed = [];
    private Padding padding;
    private Anchor align = Anchor.TopLeft;
    private bool countsScale;
    private int placedVersion, widthVersion, heightVersion;

    public Padding Padding { get => padding; set => Set(ref padding, value, Change.Size); }

    /// <summary>Where the children gather when there is room left.</summary>
    public Anchor Align { get => align; set => Set(ref align, value, Change.Size); }

    /// <summary>A child then takes as much room as its own scale shows of it.</summary>
    public bool CountsScale { get => countsScale; set => Set(ref countsScale, value, Change.Size); }

    /// <summary>The children that take part, in child order.</summary>
    protected IReadOnlyList<Element> Placed
    {
        get
        {
            if (placedVersion == Stage.SizeVersion) return placed;
            placedVersion = Stage.SizeVersion;
            placed.Clear();
            for (int i = 0; i < Children.Count; i++)
                if (Children[i] is Element { Active: true, IgnoresLayout: false } child) placed.Add(child);
            return placed;
        }
    }

    internal void ArrangeOn(int axis)
    {
        ref int version = ref axis == 0 ? ref widthVersion : ref heightVersion;
        if (version == Stage.SizeVersion) return;
        version = Stage.SizeVersion;
        Arrange(axis);
    }

    /// <summary>Calls <see cref="Element.Place"/> for every placed child.</summary>
    protected abstract void Arrange(int axis);

    protected float ScaleOn(Element child, int axis) => countsScale ? Math.Abs(child.LocalScale[axis]) : 1;
}
