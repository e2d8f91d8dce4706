namespace Game.Winning;

/// <summary>A step that the queue can't skip, but that has an answer of its own to a tap.</summary>
public interface KDRITapToSkip
{
    /// <summary>Answers whether the tap was used up.</summary>
    bool PerformTapToSkip();
}
