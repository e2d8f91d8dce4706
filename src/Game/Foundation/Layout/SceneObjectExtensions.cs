namespace Game.Foundation;

public static class SceneObjectExtensions
{
    /// <param name="immediately">Otherwise at the end of the frame.</param>
    public static void DestroyAllChildren(this Node node, bool immediately = false)
    {
        foreach (Node child in node.Children.ToArray())
        {
            if (immediately) child.DestroyNow();
            else child.Destroy();
        }
    }
}

public static partial class KDRUtil
{
    /// <summary>The names from the top of the tree down, as in "Root/Table/Stock".</summary>
    public static string GetFullPath(Node? node) => node?.Parent is { } parent ? $"{GetFullPath(parent)}/{node.Name}" : node?.Name ?? "";

    /// <summary>Parents before their children.</summary>
    public static List<Node> GetAllSceneObjects(bool withInactive = true)
    {
        var all = new List<Node>();
        Stage.Current.Root.FindAll(all, withInactive);
        return all;
    }
}
