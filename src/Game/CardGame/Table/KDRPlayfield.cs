namespace Game.CardGame;

/// <summary>The table: its camera, its stacks and the deck whose cards lie in them. Cards and stacks stand in one space,
/// whose origin is the window's middle and whose unit is a pixel.</summary>
public abstract partial class KDRPlayfield : Node
{
    // below all canvases of the interface
    private const int CameraOrder = -30;
    private const float CameraZ = -20, BackgroundZ = 350, FarthestZ = 400;

    protected KDRPlayfield()
    {
        gameCamera = Add(new Camera { Name = "Table camera", Order = CameraOrder, Far = FarthestZ, LocalPosition = new(0, 0, CameraZ) });
        background = Add(new KDRBackground(gameCamera));
        deck = Add(new KDRDeck());
    }

    public Camera gameCamera { get; }

    public KDRDeck deck { get; }

    /// <summary>The one for the window's present orientation.</summary>
    public abstract KDRPlayfieldPositioner positioner { get; }

    /// <summary>Every stack of the current layout by its index; empty before a layout is chosen.</summary>
    public KDRCardStack[] allStacks { get; protected set; } = [];

    /// <summary>-1 before a layout is chosen.</summary>
    public int currLayoutId { get; protected set; } = -1;

    public KDRCardStack? GetCardStackAtIndex(int index) => allStacks.GetIndexOrDefault(index);

    public KDRCard? GetTopCardOnStack(int index) => GetCardStackAtIndex(index)?.GetTopCard();

    /// <summary>Where the cards of a won game lie; none in games without foundations.</summary>
    public virtual IReadOnlyList<KDRCardStack> GetWinningAnimationFoundationCardStacks() => [];

    /// <summary>The cards of the deck that take no part in the game.</summary>
    public virtual KDRCardStack? GetUnusedCards() => null;

    /// <summary>Builds the stacks of another layout; the cards stay with the deck.</summary>
    public abstract void ChangeLayout(int layoutId);

    /// <summary>Fits the stacks and the cards' size to the window. The cards themselves stay where they are.</summary>
    public virtual void UpdatePlayfield()
    {
        UpdateCameraOrthographicSize(gameCamera);
        positioner.cameraRect = CalcCameraRect(gameCamera);
        positioner.InitializeLayout();
        positioner.LayoutCardStacks();
        background.LocalPosition = gameCamera.ScreenToWorld(new(positioner.cameraRect.Size / 2, BackgroundZ - CameraZ));
        background.SetBackgroundDimensions(positioner.cameraRect.Width, positioner.cameraRect.Height);
        cardLoader.SetTargetPixelSize(
            GetCardSizePixelsForOrientation(KDRLayout.LayoutOrientations.Portrait), GetCardSizePixelsForOrientation(KDRLayout.LayoutOrientations.Landscape));
    }

    /// <summary>Goes on with the cards' colours, and with pictures that have to be drawn again.</summary>
    public virtual void DoUpdate(KDRTimeVals timeVals)
    {
        deck.DoUpdate(timeVals);
        if (!DrawsPictures) return;
        CardAtlas.DoUpdate(timeVals);
        background.DoUpdate(timeVals);
        changesUnseen &= IsDrawing;
    }

    public virtual void ClearAllStacks()
    {
        foreach (KDRCardStack stack in allStacks) stack.RemoveAllCards();
        SetCardVisibility(false);
    }

    public virtual void SetCardVisibility(bool show) => deck.SetCardsVisiblity(show);

    /// <summary>Gathers all cards, face down, where a deal starts.</summary>
    public virtual void PrepareCardsForDeal()
    {
        foreach (KDRCard card in deck.myCards)
        {
            card.CancelAllAnimations();
            card.SetVisibility(true, alsoSetShadowVisibility: true);
            card.SetVertexColor(Color.White);
            card.FlipToSide(KDRCard.Side.Back, animate: false);
        }
        GatherCardsForDeal();
    }

    /// <summary>Puts all cards where a deal starts, whatever they show.</summary>
    public void GatherCardsForDeal()
    {
        Vector3 start = positioner.GetDealStartingPosition();
        foreach (KDRCard card in deck.myCards) card.LocalPosition = start;
    }

    /// <summary>Puts every card at its place without animation.</summary>
    public abstract void PositionAllCards();

    /// <summary>Lays a deal's cards into the stacks.</summary>
    public abstract void AddDealCardsToStacks(KDRDealBase deal);

    protected virtual void DestroyAllStacks()
    {
        ClearAllStacks();
        foreach (KDRCardStack stack in allStacks) stack.Destroy();
        allStacks = [];
    }
}
