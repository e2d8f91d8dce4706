namespace Game.Spider;

// Columns and stock move together or apart when their cards or the table's room change.
public sealed partial class SpiderPlayfield
{
    private const float ManualScrunchShare = 0.5f; // of a card's height

    private (KDRCardFaceDefinition? Face, float CardHeight, float Step) readable;

    /// <summary>A column whose cards couldn't be read otherwise may reach so much further down: the foot of its last card tells
    /// nothing, and the others get the room.</summary>
    public float playfieldManualScrunchPercent => ManualScrunchShare * GetCardScale();

    /// <summary>So much of a covered card has to be seen. It depends on the player's set of faces.</summary>
    public float ReadableStep
    {
        get
        {
            (KDRCardFaceDefinition face, float cardHeight) = (gameLogic.currentCardFace, GetCardScale());
            if (readable.Face != face || readable.CardHeight != cardHeight)
            {
                KDRCardLayoutDefinition drawings = face.GetLayoutForType(KDRUIManager.currentLayout, GetCurrentCardRect().Size);
                readable = (face, cardHeight, drawings.ReadableShare * cardHeight);
            }
            return readable.Step;
        }
    }

    /// <summary>How far the middle of a column's last card may lie below that of its first, so that all of it is seen.</summary>
    public float GetHeightForCardSteps(SpiderTableauCardStack column)
    {
        SpiderPlayfieldPositionerBase layout = spiderPositioner;
        float cardHeight = layout.cardRect.Height;
        int firstOfLowerRow = layout.IsDoubleTableauRowsMode() ? tableaus.Length / 2 : 0;
        if (column.stackIndex < firstOfLowerRow)
            return column.LocalPosition.Y - tableaus[firstOfLowerRow].LocalPosition.Y - layout.GetDoubleTableauRowsBuffer() - cardHeight;

        TableEdges edges = TableEdges.Current;
        float covered = edges.IsToolbarShowing ? edges.BottomBarHeight + edges.ToolbarOffset : 0;
        float lowest = KDRUtil.GetSafeAreaInWorldSpace().Bottom + layout.ConvertCanvasSpaceScalarToPlayfieldSpace(covered);
        return column.LocalPosition.Y - cardHeight / 2 - lowest;
    }

    public void ScrunchAllTableaus(bool skipAnimation)
    {
        foreach (SpiderTableauCardStack column in tableaus) Scrunch(column, skipAnimation);
    }

    public void ScrunchSingleTableau(int column, bool skipAnimation)
    {
        if (column >= 0 && column < tableaus.Length) Scrunch(tableaus[column], skipAnimation);
    }

    /// <summary>The player presses a long column together, or lets it go again.</summary>
    public void ToggleTableauManualScrunch(int column)
    {
        tableaus[column].ToggleManualScrunch();
        ScrunchSingleTableau(column, skipAnimation: false);
    }

    /// <summary>Brings the rows of the stock to their places.</summary>
    public void PositionStockCards(bool animated)
    {
        for (int i = 0; i < stock.cards.Count; i++)
        {
            KDRCard card = stock.cards[i];
            card.FlipToSide(KDRCard.Side.Back, animate: false);
            Place(card, stock.GetPositionForCardIndex(i), animated);
        }
    }

    private static void Scrunch(SpiderTableauCardStack column, bool skipAnimation)
    {
        for (int i = 0; i < column.cards.Count; i++) Place(column.cards[i], column.GetPositionForCardIndex(i), !skipAnimation);
    }

    private static void Place(KDRCard card, Vector3 slot, bool animated)
    {
        if (animated) card.Slide(slot);
        else card.LocalPosition = slot;
    }
}
