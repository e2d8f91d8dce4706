namespace Game.CardGame;

/// <summary>Where the drawings for cards of about this size are.</summary>
/// <param name="layoutSubFolder">Holds the folder of the card set.</param>
/// <param name="customCardWidthHeight">In pixels.</param>
public sealed record KDRCardLayoutDefinition(string layoutSubFolder, Vector2 customCardWidthHeight)
{
    private const float CostOfEnlarging = 3;

    /// <summary>The screens for which it is meant.</summary>
    public KDRLayout targetLayout { get; init; } = new();

    /// <summary>Higher for drawings that suit the wanted size better. Details of a drawing for smaller cards look coarse,
    /// which is worse than details that get small.</summary>
    public int GetValueOfMatch(Vector2 wanted)
    {
        float difference = customCardWidthHeight.Length() - wanted.Length();
        return int.MaxValue - (int)MathF.Round(difference < 0 ? -difference * CostOfEnlarging : difference);
    }
}
