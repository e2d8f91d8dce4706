namespace Game.Winning;

// The figure is a tree of nodes, one for each card: whatever moves a node moves the card that belongs there.
public abstract partial class KDRWinningAnimationCascade
{
    private Camera? cardCamera;
    private Bounds? middlesOfCards;

    public List<KDRWinningAnimationCardDestination> cardDestinations { get; } = [];

    /// <summary>The figure's root, from the start on.</summary>
    protected Node nodeHierarchy { get; private set; } = new();

    /// <summary>Between the root and the nodes of the cards.</summary>
    protected Node containerObject { get; private set; } = new();

    /// <summary>Around the cards in their places, as large as the figure is shown.</summary>
    protected Bounds hierarchyBounds { get; private set; }

    /// <summary>Such a figure brings its own camera.</summary>
    protected bool animationIs3D { get; init; }

    /// <summary>Makes the figure as large as the table allows.</summary>
    protected bool autoAdjustCoordScale { get; init; } = true;

    /// <summary>Without it each card of a flat figure lies in front of those before it.</summary>
    protected bool useDestinationZFor2DAnimation { get; init; }

    protected KDRWinningAnimationCardDestination AddDestination(KDRCard card, string name, Vector3 position = default, float scale = 1)
    {
        cardDestinations.Add(new() { card = card, name = name, position = position, scale = new(scale * cardScale) });
        return cardDestinations[^1];
    }

    /// <summary>Hangs some places on a node of their own, so that they move as one. They stay where they are.</summary>
    protected Node Join(string name, Vector2 centre, IEnumerable<KDRWinningAnimationCardDestination> places)
    {
        Node group = containerObject.Add(new Node { Name = name, LocalPosition = new(centre, 0) });
        foreach (KDRWinningAnimationCardDestination place in places) place.destination.SetParent(group, keepWorldPlace: true);
        return group;
    }

    /// <summary>On each axis from 0 for the lowest card to 1 for the highest; 0 where all are alike.</summary>
    protected Vector3 PlaceInFigure(KDRWinningAnimationCardDestination place)
    {
        Bounds all = middlesOfCards ??= Bounds.Around([.. cardDestinations.Select(each => each.position)]);
        return (place.position - all.Min) / Vector3.Max(all.Size, new(0.001f));
    }

    /// <summary>So far beyond the upper right corner that no card of the figure is seen there.</summary>
    protected Vector2 BeyondCorner()
    {
        Vector3 largest = cardDestinations.Aggregate(Vector3.One, (scale, place) => Vector3.Max(scale, place.scale));
        return (screenRect.Size + new Vector2(largest.AsVector2().Length() * cardRect.Size.Length())) / 2;
    }

    private void ShowCardsOfFigure()
    {
        FlipAllCardsToFront();
        ResetAllCardsScaleToNormal();
        SetAllCardsVisibility(false, shadowVisible: false);
        for (int i = 0; i < cardDestinations.Count; i++)
        {
            KDRWinningAnimationCardDestination place = cardDestinations[i];
            place.card.SetVisibility(true, alsoSetShadowVisibility: false);
            if (animationIs3D) continue;
            if (!useDestinationZFor2DAnimation) place.position = place.position with { Z = cardDestinations.Count - i };
            if (!TakesFromPile(place.card)) place.card.LocalPosition = place.card.LocalPosition with { Z = BehindPiles + place.position.Z };
        }
    }

    private void BuildNodeHierarchy()
    {
        containerObject = new() { Name = "Container" };
        nodeHierarchy = deck.Parent!.Add(new Node { Name = "WinningAnimationCascade", Children = [containerObject] });
        if (cardDestinations.Count == 0) return;
        if (ShowCameras.MustDrawAbovePanels && !animationIs3D) LiftCardsAbovePanels();
        foreach (KDRWinningAnimationCardDestination place in cardDestinations)
        {
            containerObject.Add(place.destination).Name = place.name;
            place.MoveNode();
        }
        hierarchyBounds = Bounds.Around(CornersOfCards());
        if (autoAdjustCoordScale && hierarchyBounds.Size.X > 0) FitToTable(); // else the cards have no size
        if (!animationIs3D) nodeHierarchy.LocalPosition += new Vector3(0, 0, BehindPiles);
        foreach (KDRWinningAnimationCardDestination place in cardDestinations) place.card.SetParent(place.destination, keepWorldPlace: true);
    }

    private void LiftCardsAbovePanels()
    {
        cardCamera = deck.Parent!.Add(ShowCameras.Create("WinningAnimationCardCamera"));
        foreach (KDRWinningAnimationCardDestination place in cardDestinations) place.card.Layer = ShowCameras.Card3DLayer;
    }

    /// <summary>Of all cards in their places, as the figure is laid out.</summary>
    protected Vector3[] CornersOfCards()
    {
        (float right, float top) = (cardRect.Width / cardScale / 2, cardRect.Height / cardScale / 2);
        Vector3[] corners = [new(-right, -top, 0), new(-right, top, 0), new(right, top, 0), new(right, -top, 0)];
        return [.. cardDestinations.SelectMany(place => corners.Select(place.destination.ToWorld))];
    }

    /// <summary>Brings the figure into the middle, as large as its movements and sharp cards allow.</summary>
    protected virtual void FitToTable()
    {
        (Vector3 centre, Vector3 size) = (hierarchyBounds.Centre, hierarchyBounds.Size);
        Vector2 fitting = playfieldRect.Size / MeasureSweep(size.AsVector2());
        float scale = Math.Min(1 / cardDestinations.Max(place => place.scale.Y), Math.Min(fitting.X, fitting.Y));
        containerObject.LocalPosition = new(-centre.X, -centre.Y, 0);
        (nodeHierarchy.LocalPosition, nodeHierarchy.LocalScale) = (new(playfieldRect.Centre, 0), new(scale, scale, 1));
        Vector3 half = size / 2 * nodeHierarchy.LocalScale;
        hierarchyBounds = new(centre - half, centre + half);
    }

    /// <summary>What a flat figure of that size covers while it moves.</summary>
    protected virtual Vector2 MeasureSweep(Vector2 size) => size;

    private void DestroyNodeHierarchy()
    {
        foreach (KDRWinningAnimationCardDestination place in cardDestinations) place.card.SetParent(deck, keepWorldPlace: true);
        nodeHierarchy.DestroyNow();
        cardCamera?.DestroyNow();
    }
}
