namespace Game.CardGame;

/// <summary>What a won game has brought. Time is in whole seconds.</summary>
public sealed record KDRGameWonResult(bool wasReplay, int score, int time, int moves, int undosUsed, int hintsUsed,
    bool newBestScore, bool newBestTime, bool newBestMoves)
{
    public bool newPersonalBest => newBestScore || newBestTime || newBestMoves;
}
