namespace Game.Spider;

/// <summary>How far apart the cards of a column lie: from a face-down card to the next one, from a loose face-up card, and
/// within the run at the top. When a column gets too long, the cards that matter least move together first.</summary>
/// <param name="FaceDown">The distance while there is room, and so for the others.</param>
public readonly record struct ColumnSpacing(float FaceDown, float Ungrouped, float Grouped)
{
    // how close the cards may lie, as shares of their full distance: the soft limits first, then the hard ones
    private const float UngroupedSoftMinScrunch = 0.6f, UngroupedHardMinScrunch = 0.4f;
    private const float GroupedSoftMinScrunch = 0.7f, GroupedHardMinScrunch = 0.5f;
    private const float FaceDownHardMinScrunch = 0.5f;
    private const float ReadableScrunch = 0.76f; // every rank can still be read

    /// <summary>The distances at which these cards fit into a height.</summary>
    /// <param name="grouped">One less than the run has cards: the gaps in it.</param>
    public static ColumnSpacing GetGroupOffsets(float faceDownStep, float faceUpStep, int faceDown, int ungrouped, int grouped, float height)
    {
        if (faceDownStep * faceDown + faceUpStep * (ungrouped + grouped) <= height) return new(faceDownStep, faceUpStep, faceUpStep);

        float closedDown = faceDownStep * FaceDownHardMinScrunch;
        if (faceUpStep * (ungrouped + grouped) + closedDown * faceDown < height)
            return new(Share(height - faceUpStep * (ungrouped + grouped), faceDown), faceUpStep, faceUpStep);

        height -= closedDown * faceDown;
        float ungroupedSoft = faceUpStep * UngroupedSoftMinScrunch, ungroupedHard = faceUpStep * UngroupedHardMinScrunch;
        float groupedSoft = faceUpStep * GroupedSoftMinScrunch, groupedHard = faceUpStep * GroupedHardMinScrunch;
        if (ungroupedSoft * ungrouped + faceUpStep * grouped < height) return WithGrouped(faceUpStep);
        if (ungroupedSoft * ungrouped + groupedSoft * grouped < height) return WithUngrouped(ungroupedSoft);
        if (ungroupedHard * ungrouped + groupedSoft * grouped < height) return WithGrouped(groupedSoft);
        if (ungroupedHard * ungrouped + groupedHard * grouped < height) return WithUngrouped(ungroupedHard);
        return WithGrouped(groupedHard);

        ColumnSpacing WithGrouped(float step) => new(closedDown, Share(height - step * grouped, ungrouped), step);
        ColumnSpacing WithUngrouped(float step) => new(closedDown, step, Share(height - step * ungrouped, grouped));
    }

    /// <summary>The player has pressed the column together: only the run at the top keeps what room there is. Where there
    /// is enough for it, the other cards stay readable.</summary>
    public static ColumnSpacing GetManualScrunchOffsets(float faceDownStep, float faceUpStep, int faceDown, int ungrouped, int grouped, float height)
    {
        float closedDown = faceDownStep * FaceDownHardMinScrunch;
        float ungroupedHard = faceUpStep * UngroupedHardMinScrunch, groupedHard = faceUpStep * GroupedHardMinScrunch;
        float left = height - closedDown * faceDown;
        if (ungroupedHard * ungrouped + faceUpStep * grouped <= left)
            return new(closedDown, Math.Min(faceUpStep * ReadableScrunch, Share(left - faceUpStep * grouped, ungrouped)), faceUpStep);
        if (ungroupedHard * ungrouped + groupedHard * grouped <= left)
            return new(closedDown, ungroupedHard, Share(left - ungroupedHard * ungrouped, grouped));
        return new(closedDown, Share(left - groupedHard * grouped, ungrouped), groupedHard);
    }

    /// <summary>From the first card to the one at this index.</summary>
    public float OffsetOf(int index, int faceDown, int ungrouped) =>
        index < faceDown ? index * FaceDown
        : index <= faceDown + ungrouped ? faceDown * FaceDown + (index - faceDown) * Ungrouped
        : faceDown * FaceDown + ungrouped * Ungrouped + (index - faceDown - ungrouped) * Grouped;

    private static float Share(float length, int parts) => parts < 1 ? 0 : length / parts;
}
