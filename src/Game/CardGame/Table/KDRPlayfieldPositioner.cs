namespace Game.CardGame;

/// <summary>Finds out how large the cards are and where the stacks stand, for one orientation of the window. One unit is
/// one pixel, the origin is the window's middle, y points up, and what has a smaller z lies in front.</summary>
public abstract class KDRPlayfieldPositioner
{
    // on small windows a pixel too much would be seen, on large ones a pixel too little
    private const float SmallWindow = 650;

    /// <summary>All that the table's camera sees.</summary>
    public Rect cameraRect { get; set; }

    /// <summary>A card's size, around the origin.</summary>
    public Rect cardRect { get; protected set; }

    /// <summary>A whole number: the cards' height in pixels.</summary>
    public float cardScale { get; protected set; }

    /// <summary>Places every stack.</summary>
    public abstract void LayoutCardStacks();

    /// <summary>The part of the table where cards lie.</summary>
    public abstract Rect GetPlayfieldRect();

    public abstract float CalculateCardWidth(Rect playfieldRect);

    /// <summary>Below the window's lower edge.</summary>
    public Vector3 GetDealStartingPosition() => new(cameraRect.Centre.X, cameraRect.Bottom - 0.75f * cardRect.Height, 0);

    public bool IsPortrait() => cameraRect.Height > cameraRect.Width;

    /// <summary>The window's middle is the origin.</summary>
    public static Rect CalcCameraRect() => Rect.Centred(Vector2.Zero, Stage.Current.WindowSize);

    public static float GetPixelAlignedCoord(float coordinate) =>
        Math.Min(KDRScreen.width, KDRScreen.height) < SmallWindow ? MathF.Floor(coordinate) : MathF.Ceiling(coordinate);

    public static Vector3 GetPixelAlignedVector(float x, float y, float z) => new(GetPixelAlignedCoord(x), GetPixelAlignedCoord(y), z);

    /// <summary>A length in canvas units as pixels.</summary>
    public float ConvertCanvasSpaceScalarToPlayfieldSpace(float length) => length * cameraRect.SmallerDimension() / Canvas.ShortSide;
}
