namespace Content.Levels;

/// <summary>How a number in a level limits the player.</summary>
/// <param name="Step">Only its multiples are used.</param>
/// <param name="ToMoves">How many moves the simulated player can make, for a number and a number of suits.</param>
internal sealed record LevelLimit(int Step, Func<int, int, double> ToMoves)
{
    public static readonly LevelLimit Moves = new(5, (moves, _) => moves);

    /// <summary>The game shows whole minutes.</summary>
    public static readonly LevelLimit Time = new(60, (seconds, suits) => seconds / EveningPace.SecondsForMove(suits));

    /// <summary>For the average player, who wins in 300 or 450 seconds; the game adds how much longer this one takes.</summary>
    public static readonly LevelLimit FittedTime = new(30, (seconds, suits) =>
        (seconds + EveningPace.SecondsForWin(suits) - (suits == 1 ? 300 : 450)) / EveningPace.SecondsForMove(suits));
}
