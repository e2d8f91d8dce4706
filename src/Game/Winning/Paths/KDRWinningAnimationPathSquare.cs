/*
 * Lays four corners half a card inside the table's edges, so cards stay wholly on it, and sends
 * them clockwise from the upper left.
 */
namespace Game.Winning;

/// <summary>Around the table, along its edges.</summary>
public sealed class KDRWinningAnimationPathSquare : KDRWinningAnimationPath
{
    protected override float ChooseCardScale() => 0.8f;

    protected override void AddCorners()
    {
        Vector2 min = playfieldRect.Min + cardRect.Size / 2, max = playfieldRect.Max - cardRect.Size / 2;
        path.AddRange([new(min.X, max.Y), max, new(max.X, min.Y), min]);
    }

    protected override int GetStep(int corner) => 1;
}
