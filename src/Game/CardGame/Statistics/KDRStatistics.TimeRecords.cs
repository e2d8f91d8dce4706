/*
 * Changes only how seconds are shown, while counting, comparing and storing stay with the base
 * classes.
 */
namespace Game.CardGame;

// Records of seconds, which players read as a time.
public partial class KDRStatistics
{
    public sealed class CumulativeTimeRecord(string key) : CumulativeRecord(key)
    {
        public override string ValueString() => KDRLocalization.ToTimeString(value);
    }

    public sealed class MinimumTimeRecord(string key) : MinimumRecord(key)
    {
        public override string ValueString() => KDRLocalization.ToTimeString(value);
    }

    public sealed class MaximumTimeRecord(string key) : MaximumRecord(key)
    {
        public override string ValueString() => KDRLocalization.ToTimeString(value);
    }

    public sealed class AverageTimeRecord(string key) : AverageRecord(key)
    {
        /// <summary>
        /// Uses the rounded average, so 90.5 seconds are shown as 90.
        /// </summary>
        public override string ValueString() => KDRLocalization.ToTimeString(intValue);

        /// <summary>
        /// Without these two overrides the base class would show a plain number of seconds.
        /// </summary>
        public override string DecimalValueString() => ValueString();

        public override string IntValueString() => ValueString();
    }
}
