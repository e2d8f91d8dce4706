namespace Game.Spider;

/// <summary>How far apart the cards of a column lie: from a face-down card to the next one, from a loose face-up card, and
/// within the run at the top. When a column gets too long, the cards that matter least move together first.</summary>
/// <param name="FaceDown">The distance while there is room, and so for the others.</param>
public readonly record struct ColumnSpacing(float FaceDown, float Ungrouped, float Grouped)
{
    // Loose cards tell more than those of a run. These are shares of the distance at which every rank can be read. Without even that
    // much room the loose cards give way, and in the end all lie equally close: a long run must not hide them.
    private const float UngroupedHardMinScrunch = 0.85f, GroupedHardMinScrunch = 0.7f;

    private const float FaceDownHardMinScrunch = 0.5f; // of the full distance

    /// <summary>The distances at which these cards fit into a height.</summary>
    /// <param name="readableStep">From a face-up card to the next one, so that its rank can be read.</param>
    /// <param name="grouped">One less than the run has cards: the gaps in it.</param>
    public static ColumnSpacing GetGroupOffsets(
        float faceDownStep, float faceUpStep, float readableStep, int faceDown, int ungrouped, int grouped, float height)
    {
        if (faceDownStep * faceDown + faceUpStep * (ungrouped + grouped) <= height) return new(faceDownStep, faceUpStep, faceUpStep);

        float closedDown = faceDownStep * FaceDownHardMinScrunch;
        if (faceUpStep * (ungrouped + grouped) + closedDown * faceDown < height)
            return new(Share(height - faceUpStep * (ungrouped + grouped), faceDown), faceUpStep, faceUpStep);

        height -= closedDown * faceDown;
        float ungroupedHard = readableStep * UngroupedHardMinScrunch, groupedHard = readableStep * GroupedHardMinScrunch;
        if (readableStep * ungrouped + faceUpStep * grouped < height) return WithGrouped(faceUpStep);
        if (readableStep * (ungrouped + grouped) < height) return WithUngrouped(readableStep);
        if (ungroupedHard * ungrouped + readableStep * grouped < height) return WithGrouped(readableStep);
        if (ungroupedHard * ungrouped + groupedHard * grouped < height) return WithUngrouped(ungroupedHard);
        return WithGrouped(Math.Min(groupedHard, Share(height, ungrouped + grouped)));

        ColumnSpacing WithGrouped(float step) => new(closedDown, Share(height - step * grouped, ungrouped), step);
        ColumnSpacing WithUngrouped(float step) => new(closedDown, step, Share(height - step * ungrouped, grouped));
    }

    /// <summary>The player has pressed the column together: only the run at the top keeps its full distance, where there is room for it.
    /// The other cards can still be read.</summary>
    public static ColumnSpacing GetManualScrunchOffsets(
        float faceDownStep, float faceUpStep, float readableStep, int faceDown, int ungrouped, int grouped, float height)
    {
        float closedDown = faceDownStep * FaceDownHardMinScrunch;
        return closedDown * faceDown + readableStep * ungrouped + faceUpStep * grouped <= height
            ? new(closedDown, readableStep, faceUpStep)
            : GetGroupOffsets(faceDownStep, faceUpStep, readableStep, faceDown, ungrouped, grouped, height);
    }

    /// <summary>What the cards need at least.</summary>
    public static float GetReadableHeight(float faceDownStep, float readableStep, int faceDown, int faceUp) =>
        faceDownStep * FaceDownHardMinScrunch * faceDown + readableStep * faceUp;

    /// <summary>From the first card to the one at this index.</summary>
    public float OffsetOf(int index, int faceDown, int ungrouped) =>
        index < faceDown ? index * FaceDown
        : index <= faceDown + ungrouped ? faceDown * FaceDown + (index - faceDown) * Ungrouped
        : faceDown * FaceDown + ungrouped * Ungrouped + (index - faceDown - ungrouped) * Grouped;

    private static float Share(float length, int parts) => parts < 1 ? 0 : length / parts;
}
