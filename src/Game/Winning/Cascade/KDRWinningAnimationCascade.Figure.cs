namespace Game.Winning;

// The figure is a tree of nodes, one for each card: whatever moves a node moves the card that belongs there.
public abstract partial class KDRWinningAnimationCascade
{
    private const float PortraitShare = 0.95f, LandscapeShare = 0.85f, SolidShare = 0.8f; // of the table's shorter side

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

    /// <summary>A flat figure is fitted into the whole table instead of a square in its middle.</summary>
    protected bool usesLongerSide { get; init; }

    /// <summary>Without it each card of a flat figure lies in front of those before it.</summary>
    protected bool useDestinationZFor2DAnimation { get; init; }

    protected KDRWinningAnimationCardDestination AddDestination(KDRCard card, string name, Vector3 position = default, float scale = 1)
    {
        cardDestinations.Add(new() { card = card, name = name, position = position, scale = new(scale) });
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
        return (playfieldRect.Size + new Vector2(largest.AsVector2().Length() * cardRect.Size.Length())) / 2;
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
            if (animationIs3D || useDestinationZFor2DAnimation) continue;
            place.position = place.position with { Z = cardDestinations.Count - i };
            place.card.LocalPosition = place.card.LocalPosition with { Z = place.position.Z };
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
        hierarchyBounds = MeasureCards();
        if (autoAdjustCoordScale) FitToTable();
        if (centerOnRectParameters) nodeHierarchy.LocalPosition = new(playfieldRect.Centre, 0);
        foreach (KDRWinningAnimationCardDestination place in cardDestinations) place.card.SetParent(place.destination, keepWorldPlace: true);
    }

    private void LiftCardsAbovePanels()
    {
        cardCamera = deck.Parent!.Add(ShowCameras.Create("WinningAnimationCardCamera"));
        foreach (KDRWinningAnimationCardDestination place in cardDestinations) place.card.Layer = ShowCameras.Card3DLayer;
    }

    private Bounds MeasureCards()
    {
        (float right, float top) = (cardRect.Width / 2, cardRect.Height / 2);
        Vector3[] corners = [new(-right, -top, 0), new(-right, top, 0), new(right, top, 0), new(right, -top, 0)];
        return Bounds.Around([.. cardDestinations.SelectMany(place => corners.Select(place.destination.ToWorld))]);
    }

    private void FitToTable()
    {
        (Vector3 centre, Vector3 size, float side) = (hierarchyBounds.Centre, hierarchyBounds.Size, playfieldRect.SmallerDimension());
        if (size.X <= 0) return; // cards without a size
        if (animationIs3D)
        {
            Vector3 reach = size + Vector3.Abs(centre); // it turns about its origin
            nodeHierarchy.Scale = SolidShare * side / Math.Max(float.Hypot(reach.X, reach.Z), reach.Y);
        }
        else
        {
            containerObject.LocalPosition = new(-centre.X, -centre.Y, 0);
            Vector2 room = usesLongerSide ? playfieldRect.Size : new(side);
            float scale = (isPortrait ? PortraitShare : LandscapeShare) * Math.Min(room.X / size.X, room.Y / size.Y);
            nodeHierarchy.LocalScale = new(scale, scale, 1);
        }
        Vector3 half = size / 2 * nodeHierarchy.LocalScale;
        hierarchyBounds = new(centre - half, centre + half);
    }

    private void DestroyNodeHierarchy()
    {
        foreach (KDRWinningAnimationCardDestination place in cardDestinations) place.card.SetParent(deck, keepWorldPlace: true);
        nodeHierarchy.DestroyNow();
        cardCamera?.DestroyNow();
    }
}
