namespace Game.Winning;

// The figure is a tree of nodes, one for each card: whatever moves a node moves the card that belongs there.
public abstract partial class KDRWinningAnimationCascade
{
    private const float PortraitShare = 0.95f, LandscapeShare = 0.85f; // of the table's shorter side

    private Node? nodeHierarchy;

    private void BuildNodeHierarchy()
    {
        Node container = new() { Name = "Container" };
        foreach (KDRWinningAnimationCardDestination place in cardDestinations) container.Add(place.destination);
        nodeHierarchy = deck.Parent!.Add(new Node { Name = "WinningAnimationCascade", Children = [container] });
        if (autoAdjustCoordScale && cardDestinations.Count > 0) FitToTable(nodeHierarchy, container);
    }

    private void FitToTable(Node root, Node container)
    {
        Bounds box = MeasureCards();
        container.LocalPosition = new(-box.Centre.X, -box.Centre.Y, 0);
        float wanted = playfieldRect.SmallerDimension() * (isPortrait ? PortraitShare : LandscapeShare);
        float scale = wanted / Math.Max(box.Size.X, box.Size.Y);
        root.LocalScale = new(scale, scale, 1);
    }

    private Bounds MeasureCards()
    {
        Vector3[] corners =
        [
            new(cardRect.Left, cardRect.Bottom, 0), new(cardRect.Left, cardRect.Top, 0),
            new(cardRect.Right, cardRect.Top, 0), new(cardRect.Right, cardRect.Bottom, 0),
        ];
        return Bounds.Around([.. cardDestinations.SelectMany(place => corners.Select(place.destination.ToWorld))]);
    }
}
