namespace Game.Spider;

public abstract class SpiderPlayfieldPositionerBase(SpiderPlayfield spiderPlayfield) : KDRPlayfieldPositioner
{
    // smaller ones lie in front
    private const float TABLEAU_CARDS_Z_START = 100;
    private const float FOUNDATION_CARDS_Z_START = 150;
    private const float FoundationZStep = 5;
    private const float STOCK_CARDS_Z_START = 20;
    private const float BACKGROUND_ELEMENT_Z = 299;

    private const float TABLEAU_STACK_WIDTH_INCREMENT_DOUBLE_TABLEAU_MODE = 1.1f;

    private static readonly Vector2 MeshSize = new(CardMesh.Width, CardMesh.Height);

    public SpiderPlayfieldLayoutValues layoutValues { get; } = new();

    /// <summary>From a face-up card to the next one while a column has room.</summary>
    public float tableauFaceUpVerticalOffset { get; private set; }

    /// <summary>From one row of the stock to the next, as a share of the card.</summary>
    public abstract float stockCardsOffset { get; }

    protected SpiderPlayfield spiderPlayfield { get; } = spiderPlayfield;

    protected int COLUMNS => spiderPlayfield.Rules.Columns;

    protected static bool IsRightHanded => Settings.handedness.value == KDRHandedness.Right;

    protected static SpiderUserSettings Settings => SpiderGameManager.AsGM!.gameSettings;

    /// <summary>Turned with the camera's rectangle, when that stands for the other orientation.</summary>
    protected Rect SafeArea
    {
        get
        {
            Rect safe = KDRUtil.GetSafeAreaInWorldSpace();
            return IsPortrait() == KDRUIManager.isPortrait ? safe : new(safe.Y, safe.X, safe.Height, safe.Width);
        }
    }

    protected abstract (float FaceDown, float FaceUp) ColumnSteps { get; }

    /// <summary>On phones held upright the player may have the columns of Spider in two rows, with larger cards.</summary>
    public bool IsDoubleTableauRowsMode() =>
        IsPortrait() && Settings.doubleTableauRowEnabled
        && spiderPlayfield.CurrentDeal is { isSpiderette: false }
        && KDRUIManager.currentLayout.device == KDRLayout.LayoutDevices.Phone;

    public virtual float GetDoubleTableauRowsBuffer() => 0;

    public override Vector2 GetFloatingButtonOffset() => layoutValues.floatingButtonsPos;

    public override PivotPreset GetFloatingButtonPivot() => layoutValues.floatingButtonsPivot;

    /// <summary>Just as the layout reckons it, since the cards are drawn in this size.</summary>
    public override Vector2 GetCardPixelSizeForOrientation(Camera camera, Rect cameraRect) =>
        MeasureOnScreen(camera, MeshSize * CalculateCardScale(GetPlayfieldRect(), MeshSize.X));

    public override void LayoutCardStacks()
    {
        Rect area = GetPlayfieldRect();
        CalculateCardSize(area);
        layoutValues.stackWidth = cardRect.Width * (IsDoubleTableauRowsMode() ? TABLEAU_STACK_WIDTH_INCREMENT_DOUBLE_TABLEAU_MODE : 1);
        layoutValues.unusedCardsXStart = cameraRect.Right + cardRect.Width;
        layoutValues.unusedCardsYStart = cameraRect.Bottom - cardRect.Height;
        LayoutForOrientation(area, layoutValues);
        tableauFaceUpVerticalOffset = MathF.Floor(cardRect.Height * ColumnSteps.FaceUp);
        LayoutTableaus(area);
        LayoutFoundations();
        var outOfSight = new Vector2(layoutValues.unusedCardsXStart, layoutValues.unusedCardsYStart);
        Place(spiderPlayfield.stock, spiderPlayfield.IsStockOutOfSight ? outOfSight : new(layoutValues.stockXStart, layoutValues.stockYStart), STOCK_CARDS_Z_START);
        Place(spiderPlayfield.unusedCards, outOfSight, BACKGROUND_ELEMENT_Z);
    }

    protected abstract void LayoutForOrientation(Rect area, SpiderPlayfieldLayoutValues values);

    protected float ToPixels(float canvasUnits) => ConvertCanvasSpaceScalarToPlayfieldSpace(canvasUnits);

    private void CalculateCardSize(Rect area)
    {
        cardScale = CalculateCardScale(area, MeshSize.X);
        cardRect = Rect.Centred(Vector2.Zero, MeshSize * cardScale);
        foreach (KDRCard card in spiderPlayfield.deck.myCards) card.UpdateNormalScale(cardScale);
    }

    private void LayoutTableaus(Rect area)
    {
        float step = layoutValues.stackWidth + layoutValues.tableauXSpread;
        float lowerRowY = (area.Top + area.Bottom) / 2 - GetDoubleTableauRowsBuffer();
        int firstOfLowerRow = IsDoubleTableauRowsMode() ? COLUMNS / 2 : COLUMNS;
        for (int i = 0; i < spiderPlayfield.tableaus.Length; i++)
        {
            SpiderTableauCardStack column = spiderPlayfield.tableaus[i];
            Vector2 place = i < firstOfLowerRow
                ? new(layoutValues.tableauXStart + step * i, layoutValues.tableauYStart)
                : new(layoutValues.tableauXStart + step * (i - COLUMNS * 0.5f), lowerRowY);
            Place(column, place, TABLEAU_CARDS_Z_START);
            column.cardFaceDownYOffset = MathF.Floor(cardRect.Height * ColumnSteps.FaceDown);
        }
    }

    private void LayoutFoundations()
    {
        for (int i = 0; i < spiderPlayfield.foundations.Length; i++)
        {
            float x = layoutValues.foundationXStart + layoutValues.foundationXSpread * i * (IsRightHanded ? 1 : -1);
            float y = layoutValues.foundationYStart - layoutValues.foundationYSpread * i;
            Place(spiderPlayfield.foundations[i], new(x, y), FOUNDATION_CARDS_Z_START - FoundationZStep * i);
        }
    }

    // whole places lie between two pixels, and so must the edges of cards: where the middle lies then depends on their size
    private static float MiddleOfCard(float size) => MathF.Round(size) % 2 / 2;

    // stacks are as large as a card, so that the spots below them are, too
    private void Place(KDRCardStack stack, Vector2 place, float z)
    {
        stack.LocalPosition = GetPixelAlignedVector(place.X, place.Y, z) + new Vector3(MiddleOfCard(cardRect.Width), MiddleOfCard(cardRect.Height), 0);
        stack.LocalScale = new(cardRect.Height, cardRect.Height, 1);
    }
}
