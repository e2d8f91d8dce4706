namespace Engine.Scene;

/// <summary>The only thing that lives: managers, cards, buttons and screens are classes derived from it.
/// A node belongs to the stage that was current when it was made, and lives from the moment its tree hangs
/// below the stage's root.</summary>
public partial class Node : ILiving
{
    private readonly List<Node> children = [];
    private readonly NodeHooks hooks;
    private string? name;
    private bool active = true;
    private bool created;
    private bool started;
    private int layer;

    public Node()
    {
        Stage = Stage.Current;
        hooks = NodeHooks.Of(GetType());
    }

    public Stage Stage { get; }

    public string Name { get => name ?? GetType().Name; set => name = value; }

    public string Tag { get; set; } = "";

    /// <summary>0 to 31. A camera draws the nodes of its layers; children don't inherit it.</summary>
    public int Layer { get => layer; set => Set(ref layer, value, Change.Look); }

    public Node? Parent { get; private set; }

    public bool Destroyed { get; private set; }

    /// <summary>In drawing order on a canvas. An initialiser adds to what the constructor made.</summary>
    public IReadOnlyList<Node> Children
    {
        get => children;
        init
        {
            foreach (Node child in value) Add(child);
        }
    }

    /// <summary>The node's own switch; see <see cref="ActiveInTree"/>.</summary>
    public bool Active
    {
        get => active;
        set
        {
            if (!Set(ref active, value, Change.Size)) return;
            RefreshActive();
        }
    }

    /// <summary>Below the stage's root, and active with all its parents.</summary>
    public bool ActiveInTree { get; private set; }

    public bool InTree { get; private set; }

    internal bool Draws => (hooks & NodeHooks.Draw) != 0; // HasFlag allocates until the runtime has optimised its caller

    /// <summary>Stores a value and marks what it makes stale; false when it was the same already.</summary>
    protected bool Set<T>(ref T field, T value, Change change)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return false;
        field = value;
        Stage.Mark(change);
        return true;
    }

    public T Add<T>(T child) where T : Node
    {
        child.SetParent(this);
        return child;
    }

    public void Insert(int index, Node child)
    {
        child.SetParent(this);
        child.SiblingIndex = index;
    }

    /// <summary>Moves the node below another one, as its last child. It keeps its place within the parent,
    /// or its place in the world.</summary>
    public void SetParent(Node? parent, bool keepWorldPlace = false)
    {
        if (parent == Parent) return;
        if (Destroyed || parent is { Destroyed: true }) throw new InvalidOperationException($"'{Name}' or its new parent was destroyed");
        for (Node? above = parent; above is not null; above = above.Parent)
            if (above == this) throw new InvalidOperationException($"'{Name}' can't be moved below itself");

        var place = keepWorldPlace ? ReadWorldPlace() : default;
        Parent?.children.Remove(this);
        Parent = parent;
        parent?.children.Add(this);
        Stage.Mark(Change.Size);
        if (keepWorldPlace) WriteWorldPlace(place);

        if (parent is { InTree: true }) EnterTree();
        else if (InTree) LeaveTree();
        RefreshActive();
        if (created) Guard(ParentChanged);
    }

    /// <summary>The place among the parent's children; written values beyond the end mean the last place.</summary>
    public int SiblingIndex
    {
        get => Parent?.children.IndexOf(this) ?? 0;
        set
        {
            if (Parent is null) return;
            List<Node> siblings = Parent.children;
            siblings.Remove(this);
            siblings.Insert(Math.Clamp(value, 0, siblings.Count), this);
            Stage.Mark(Change.Size);
        }
    }

    public void MoveToFront() => SiblingIndex = int.MaxValue;

    public void MoveToBack() => SiblingIndex = 0;

    /// <summary>The first node of this class or interface: the node itself, then those below it, depth first.</summary>
    public T? Find<T>(bool withInactive = true) where T : class
    {
        if (!withInactive && !active) return null;
        if (this is T found) return found;
        foreach (Node child in children)
            if (child.Find<T>(withInactive) is { } below) return below;
        return null;
    }

    /// <summary>The node itself or its nearest parent of this class or interface.</summary>
    public T? FindAbove<T>() where T : class => this as T ?? Parent?.FindAbove<T>();

    /// <summary>Adds all nodes of this class or interface, depth first, this one included.</summary>
    public void FindAll<T>(List<T> into, bool withInactive = true) where T : class
    {
        if (!withInactive && !active) return;
        if (this is T found) into.Add(found);
        foreach (Node child in children) child.FindAll(into, withInactive);
    }

    /// <summary>The first node below this one with the given name.</summary>
    public Node? FindNamed(string wanted)
    {
        foreach (Node child in children)
        {
            if (child.Name == wanted) return child;
            if (child.FindNamed(wanted) is { } below) return below;
        }
        return null;
    }

    /// <summary>Ends the node with its children when the frame ends.</summary>
    public void Destroy() => Stage.DestroyLater(this);

    public void DestroyNow()
    {
        if (Destroyed) return;
        Active = false;
        for (int i = children.Count - 1; i >= 0; i--) children[i].DestroyNow();
        if (created) Guard(Destroying);
        Stage.Forget(this);
        Parent?.children.Remove(this);
        Parent = null;
        InTree = false;
        Destroyed = true;
        Stage.Mark(Change.Size);
    }

    public Routine Run(IEnumerator<Wait?> steps) => Stage.Routines.Start(this, steps);

    public override string ToString() => Name;
}
