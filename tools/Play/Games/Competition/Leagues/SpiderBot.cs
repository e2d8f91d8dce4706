using Game.Competition;
using Game.Spider;

namespace Play;

/// <summary>Plays a deal without looking ahead.</summary>
/// <param name="skill">The share of its moves that free the most cards; the others are any that the rules allow.</param>
public sealed class SpiderBot(float skill) : ZRKBotParametersAsset, ZRKIBotParameters
{
    public override ZRKIBotParameters GetBotParameters() => this;

    public SpiderMove Choose(SpiderBoard board, Random random)
    {
        SpiderMove[] allowed =
        [
            .. from source in Enumerable.Range(0, board.Columns)
               from target in Enumerable.Range(0, board.Columns)
               from cards in Enumerable.Range(1, SpiderRules.NUM_CARDS_IN_RUN)
               let move = new SpiderMove(source, target, cards)
               where board.CanMove(move) && !BreaksRun(board, move)
               select move,
        ];
        if (allowed.Length == 0) return SpiderMove.Deal;
        return random.NextSingle() < skill ? allowed.MaxBy(move => CardsFreed.In(After(board, move))) : allowed[random.Next(allowed.Length)];
    }

    /// <summary>The cards that it has freed after so many moves.</summary>
    public int Play(SpiderBoard board, int moves, Random random)
    {
        for (int i = 0; i < moves; i++) board.Play(Choose(board, random));
        return CardsFreed.In(board);
    }

    private static bool BreaksRun(SpiderBoard board, SpiderMove move) =>
        board.Column(move.From)[..^(move.Cards - 1)] is [.., { IsFaceDown: false } below, var lowest] && lowest.Continues(below);

    private static SpiderBoard After(SpiderBoard board, SpiderMove move)
    {
        board.Play(move);
        return board;
    }
}
