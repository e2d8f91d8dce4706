namespace Game.CardGame;

/// <summary>Where the drawings for cards of about this size are.</summary>
/// <param name="customCardWidthHeight">In pixels. Folders whose names begin with "1x", "2x" or "3x" need none.</param>
public sealed record KDRCardLayoutDefinition(string layoutSubFolder, Vector2 customCardWidthHeight = default)
    : KDRLayoutDefinition(layoutSubFolder)
{
    public static readonly Vector2 CARDSIZE_1X = new(67, 100), CARDSIZE_2X = new(102, 152), CARDSIZE_3X = new(188, 280);

    private const float CostOfEnlarging = 3;

    /// <summary>From the upper edge to where the rank can be told, in heights of the card.</summary>
    public float ReadableShare { get; init; } = 0.2f;

    private Vector2 CardSize => customCardWidthHeight.Length() >= 1 ? customCardWidthHeight : layoutSubFolder switch
    {
        ['1', 'x', ..] => CARDSIZE_1X,
        ['2', 'x', ..] => CARDSIZE_2X,
        ['3', 'x', ..] => CARDSIZE_3X,
        _ => customCardWidthHeight,
    };

    /// <summary>Details of a drawing for smaller cards look coarse, which is worse than details that get small.</summary>
    public override int GetValueOfMatch(Vector2 wanted)
    {
        float difference = CardSize.Length() - wanted.Length();
        return int.MaxValue - (int)MathF.Round(difference < 0 ? -difference * CostOfEnlarging : difference);
    }
}
