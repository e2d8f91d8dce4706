namespace Game.CardGame;

/// <summary>Finds out how large the cards are and where the stacks stand, for one orientation of the window. One unit is
/// one pixel, the origin is the window's middle, y points up, and what has a smaller z lies in front.</summary>
public abstract class KDRPlayfieldPositioner
{
    public const float CARD_WIDTH_HEIGHT_RATIO = 0.6666667f;

    private const float MORE_SQUARE_CUTOFF = 1.6f;
    private const float LANDSCAPE_QUICK_WINNING_ANIM_Y_OFFSET = 200; // in canvas units

    // on small windows a pixel too much would be seen, on large ones a pixel too little
    private const float SmallWindow = 650;

    private static readonly Vector2 BaseCardSize = new(4 / 3f, 2);

    /// <summary>All that the table's camera sees.</summary>
    public Rect cameraRect { get; set; }

    /// <summary>A card's size, around the origin.</summary>
    public Rect cardRect { get; protected set; }

    /// <summary>A whole number: the cards' height in pixels.</summary>
    public float cardScale { get; protected set; }

    /// <summary>Comes before each layout.</summary>
    public virtual void InitializeLayout() { }

    /// <summary>Places every stack.</summary>
    public abstract void LayoutCardStacks();

    /// <summary>The part of the table where cards lie.</summary>
    public virtual Rect GetPlayfieldRect() => Rect.FromEdges(
        cameraRect.Left + GetPlayfieldLeftOffset(), cameraRect.Bottom + GetPlayfieldBottomOffset(),
        cameraRect.Right - GetPlayfieldRightOffset(), cameraRect.Top - GetPlayfieldTopOffset());

    public virtual float GetPlayfieldTopOffset() => AskInterface(ui => ui.inGameHeader.GetTopPanelSize());

    public virtual float GetPlayfieldBottomOffset() => AskInterface(ui => ui.GetBottomBarHeight());

    public virtual float GetPlayfieldLeftOffset() => AskInterface(ui => ui.inGameHeader.GetLeftPanelSize());

    public virtual float GetPlayfieldRightOffset() => AskInterface(ui => ui.inGameHeader.GetRightPanelSize());

    public virtual Vector2 GetFloatingButtonOffset() => Vector2.Zero;

    public virtual PivotPreset GetFloatingButtonPivot() => PivotPreset.TopCenter;

    public virtual float GetToolbarToggleWorldYPosition() => GetPlayfieldRect().Centre.Y;

    /// <summary>In wide windows the cards dance lower, below the banner.</summary>
    public virtual Rect ModifyPlayfieldRectForQuickWinningAnimation(Rect rect) =>
        IsPortrait() ? rect : rect with { Y = rect.Y - LANDSCAPE_QUICK_WINNING_ANIM_Y_OFFSET * GetCameraScaleFactor() };

    public abstract float CalculateCardWidth(Rect playfieldRect);

    /// <summary>How large the camera would show a card if it saw that much. No card or stack changes.</summary>
    public virtual Vector2 GetCardPixelSizeForOrientation(Camera camera, Rect cameraRect) =>
        MeasureOnScreen(camera, BaseCardSize * CalculateCardScale(cameraRect, BaseCardSize.X));

    /// <summary>Below the window's lower edge.</summary>
    public virtual Vector3 GetDealStartingPosition() => new(cameraRect.Centre.X, cameraRect.Bottom - 0.75f * cardRect.Height, 0);

    public bool IsPortrait() => cameraRect.Height > cameraRect.Width;

    public bool IsScreenMoreSquare() => cameraRect.AspectRatio() < MORE_SQUARE_CUTOFF;

    /// <summary>Pixels for each canvas unit.</summary>
    public float GetCameraScaleFactor() => cameraRect.SmallerDimension() / Canvas.ShortSide;

    public static float GetPixelAlignedCoord(float coordinate) =>
        Math.Min(KDRScreen.width, KDRScreen.height) < SmallWindow ? MathF.Floor(coordinate) : MathF.Ceiling(coordinate);

    public static Vector3 GetPixelAlignedVector(float x, float y, float z) => new(GetPixelAlignedCoord(x), GetPixelAlignedCoord(y), z);

    /// <summary>A length in canvas units as pixels.</summary>
    public float ConvertCanvasSpaceScalarToPlayfieldSpace(float length) => length * GetCameraScaleFactor();

    public float ConvertPlayfieldSpaceScalarToCanvasSpace(float length) => length / GetCameraScaleFactor();

    /// <summary>With y pointing down.</summary>
    public static Vector2 ConvertPlayfieldPointToScreenSpace(Vector2 point) => new(point.X, -point.Y);

    /// <summary>The whole number by which a card of that width is enlarged to fit the area.</summary>
    protected float CalculateCardScale(Rect area, float unscaledWidth) => GetPixelAlignedCoord(CalculateCardWidth(area) / unscaledWidth);

    /// <param name="length">In canvas units.</param>
    private float AskInterface(Func<KDRUIManager, float> length) =>
        KDRUIManager.instance is { } ui ? ConvertCanvasSpaceScalarToPlayfieldSpace(length(ui)) : 0;

    protected static Vector2 MeasureOnScreen(Camera camera, Vector2 size)
    {
        Vector3 pixels = camera.WorldToScreen(new(size, 1)) - camera.WorldToScreen(Vector3.UnitZ);
        return new(pixels.X, pixels.Y);
    }
}
