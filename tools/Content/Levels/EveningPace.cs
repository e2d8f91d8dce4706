namespace Content.Levels;

/// <summary>The time that an evening's player takes.</summary>
internal static class EveningPace
{
    /// <summary>For the map, the objective and the cards that fly in.</summary>
    public const double SecondsBetweenGames = 20;

    private static readonly double[] Moves = [3.5, 4.5], MovesOfWin = [115, 147];

    public static double SecondsForMove(int suits) => Moves[suits - 1];

    /// <summary>His average in the statistics, which fits some limits to him.</summary>
    public static double SecondsForWin(int suits) => Moves[suits - 1] * MovesOfWin[suits - 1];
}
