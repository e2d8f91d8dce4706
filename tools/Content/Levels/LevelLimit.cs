namespace Content.Levels;

/// <summary>How a number in a level limits the player.</summary>
/// <param name="Least">The strictest that is used.</param>
/// <param name="Step">From it to the next one.</param>
/// <param name="ToMoves">How many moves the simulated player can make, for a number and a number of suits.</param>
internal sealed record LevelLimit(int Least, int Step, Func<int, int, double> ToMoves)
{
    public static readonly LevelLimit Moves = new(5, 5, (moves, _) => moves);

    /// <summary>The game shows whole minutes. One is too short for whoever plays slowly.</summary>
    public static readonly LevelLimit Time = new(120, 60, (seconds, suits) => seconds / EveningPace.SecondsForMove(suits));

    /// <summary>For the average player, who wins in 300 or 450 seconds; the game adds how much longer this one takes.</summary>
    public static readonly LevelLimit FittedTime = new(30, 30, (seconds, suits) =>
        (seconds + EveningPace.SecondsForWin(suits) - (suits == 1 ? 300 : 450)) / EveningPace.SecondsForMove(suits));
}
