namespace Game.Screens;

/// <summary>What a cell of the results shows.</summary>
public interface KDRIResultsValue;

public sealed record KDRResultsStaticValue(string text) : KDRIResultsValue;

/// <summary>A number that counts up from 0.</summary>
public sealed record KDRResultsTweenedValue(float targetValue, KDRNumericLabelTweener.ValueFormatter valueFormatter) : KDRIResultsValue;

/// <summary>The table of the results: this game at the left, the best one at the right.</summary>
public sealed record KDRResultsData(
    string leftColumnTitle, string rightColumnTitle, params KDRResultsData.KDRResultDataRow[] resultRows)
{
    /// <param name="leaderboardRank">Among other players; -1 for none.</param>
    public sealed record KDRResultDataRow(string rowTitle,
        KDRIResultsValue leftColumnValue, KDRIResultsValue rightColumnValue, bool newPersonalRecord, int leaderboardRank = -1)
    {
        public KDRResultDataRow(string title, string left, string right, bool newPersonalRecord, int leaderboardRank = -1)
            : this(title, new KDRResultsStaticValue(left), new KDRResultsStaticValue(right), newPersonalRecord, leaderboardRank) { }
    }
}
