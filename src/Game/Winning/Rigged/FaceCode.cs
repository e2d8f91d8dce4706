namespace Game.Winning;

/// <summary>Which corner of which card a corner of a rigged model shows. The model's texture coordinates hold it, as a number
/// on a grid of twentieths, so that any modelling tool can write it.</summary>
/// <param name="Face">0 is the back, 1 to 4 are chosen by the model, 10 to 61 are the deck; all others are any card.</param>
/// <param name="Corner">Top left, top right, bottom left, bottom right.</param>
public readonly record struct FaceCode(int Face, int Corner)
{
    public const int CARD_BACK_FACE_ID = 0, CUSTOM_CARD_1_FACE_ID = 1, CUSTOM_CARD_4_FACE_ID = 4, FirstOfDeck = 10;

    private const int Grid = 20, Corners = 4, Highest = 1024;

    /// <summary>From (0, 0) at the picture's lower left to (1, 1).</summary>
    public Vector2 PlaceInPicture => new(Corner % 2, 1 - Corner / 2);

    public Vector2 Coordinate => new Vector2((Corners * Face + Corner) % Grid, (Corners * Face + Corner) / Grid) / Grid;

    public static FaceCode Read(float u, float v)
    {
        int number = (int)Math.Min(Math.Abs(MathF.Round(Grid * u) + Grid * MathF.Round(Grid * v)), Highest);
        return new(number / Corners, number % Corners);
    }
}
