/*
 * Decides what a header display writes: the text, and for a count or a time also the figure and
 * the fill of the bar. In JSON the kind picks the record, so the words Description, Count and Time
 * must keep their spelling for existing data to load.
 */
using System.Text.Json.Serialization;

namespace Game.Goals;

/// <summary>How the header writes an objective: its description alone.</summary>
[JsonPolymorphic(TypeDiscriminatorPropertyName = "kind")]
[JsonDerivedType(typeof(KDRObjectiveHeaderDisplayBaseSO), "Description")]
[JsonDerivedType(typeof(KDRObjectiveHeaderDisplayStatSO), "Count")]
[JsonDerivedType(typeof(KDRObjectiveHeaderDisplayTimeSO), "Time")]
public record KDRObjectiveHeaderDisplayBaseSO
{
    public virtual void SetText(KDRObjectiveHeaderDescription description, KDRObjectiveGoal goal) =>
        description.SetText(GetGoalDisplayDescription(goal));

    public virtual string GetGoalDisplayDescription(KDRObjectiveGoal goal) => goal.GetGoalDisplayDescription();
}

/// <summary>With how far the player has come.</summary>
public record KDRObjectiveHeaderDisplayStatSO : KDRObjectiveHeaderDisplayBaseSO
{
    /// <summary>
    /// Without a target the count stands alone: 7 of 0 gives "7", while 3 of 10 gives "3/10".
    /// </summary>
    public virtual string FormatProgress(int current, int maximum) => maximum < 1 ? $"{current}" : $"{current}/{maximum}";

    /// <summary>Of the bar, from 0 to 1.</summary>
    public virtual float GetFill(int current, int maximum) => (float)current / Math.Max(1, maximum);
}

/// <summary>With the time that is left.</summary>
public sealed record KDRObjectiveHeaderDisplayTimeSO : KDRObjectiveHeaderDisplayStatSO
{
    /// <summary>
    /// Here current is the time used: 120 of 300 leaves 180, and time beyond the limit is held at
    /// 0.
    /// </summary>
    public override string FormatProgress(int current, int maximum) => KDRLocalization.ToTimeString(Math.Max(0, maximum - current));

    /// <summary>
    /// The bar empties as time passes: 120 of 300 leaves 0.6.
    /// </summary>
    public override float GetFill(int current, int maximum) => 1 - base.GetFill(current, maximum);
}

public partial class KDRObjectiveGoal
{
    public KDRObjectiveHeaderDisplayBaseSO? objectiveHeaderDisplaySO { get; set; }
}
