namespace Engine.Scene;

/// <summary>Nodes in the order in which they came; may change while it is walked.</summary>
internal sealed class FrameList
{
    private readonly List<Node?> nodes = [];
    private bool hasGaps;

    public int Count => nodes.Count;

    public Node? this[int index] => nodes[index];

    public void Add(Node node) => nodes.Add(node);

    public void Remove(Node node)
    {
        int index = nodes.IndexOf(node);
        if (index < 0) return;
        nodes[index] = null;
        hasGaps = true;
    }

    public void Tidy()
    {
        if (!hasGaps) return;
        nodes.RemoveAll(static node => node is null);
        hasGaps = false;
    }
}
