/*
 * Counts consecutive moves from or to a chosen kind of stack, optionally of one suit. Measure
 * looks at the last move and either lengthens currentStreak or sets it to 0, so it must run
 * exactly once for each move. The subclasses decide which end of the move is compared and whether
 * the suit matters. Suit and streak are saved together, so a streak can go on after loading.
 */
namespace Game.Goals;

/// <summary>Moves in a row that touch one kind of stack. It is judged when a move is recorded, while the moving cards still lie
/// on the stack they come from.</summary>
public abstract class UnbrokenStreakStat : KDRGoalStatInt
{
    private const string SuitKey = "Suit", StreakKey = "CurrentStreak";

    private int currentStreak;

    public KDRCardStack.StackType cardStackType { get; set; }

    public KDRCard.Suit suitToMatch { get; set; }

    /// <summary>Only a move may count.</summary>
    public override bool canEvaluateAtAnyPoint => false;

    protected abstract bool MatchesSuit { get; }

    public override void DetermineDynamicGoalInfo()
    {
        // MatchesSuit has to be settled before this call; without it no suit is drawn.
        if (!MatchesSuit) return;
        saveGoalStatData = true;
        suitToMatch = KDRUtil.GetRandomCardSuit();
    }

    /// <summary>
    /// Answers from the progress made so far. Measuring here would count the last move a second
    /// time.
    /// </summary>
    public override bool EvaluateGameWin(KDRGameLogic game) => IsAchieved();

    public override bool EvaluateGameLoss(KDRGameLogic game) => IsAchieved();

    public override void ResetGoalStatProgress()
    {
        base.ResetGoalStatProgress();
        currentStreak = 0;
    }

    public override void GetDescriptionFormatParams(List<string> parameters)
    {
        base.GetDescriptionFormatParams(parameters);
        if (MatchesSuit) parameters.Add(KDRCard.FormatSuitToTMPLabel(suitToMatch));
        parameters.Add(cardStackType.ToString().ToLowerInvariant());
    }

    public override void SaveMyData(KDRIStorageWriter writer)
    {
        base.SaveMyData(writer);
        writer.SetInt(SuitKey, (int)suitToMatch);
        writer.SetInt(StreakKey, currentStreak);
    }

    public override void LoadMyData(KDRIStorageReader reader)
    {
        base.LoadMyData(reader);
        suitToMatch = (KDRCard.Suit)reader.GetInt(SuitKey, (int)suitToMatch);
        currentStreak = reader.GetInt(StreakKey, 0);
    }

    protected abstract int GetStackIndex(KDRMoveData move);

    /// <summary>
    /// Measuring changes the state: after a streak of 3, a fitting move gives 4, an undo gives 0
    /// and the next fitting move 1.
    /// </summary>
    protected override int? Measure(KDRGameLogic game) => currentStreak = DoesLastMoveContinue(game) ? currentStreak + 1 : 0;

    /// <summary>
    /// The card is read from the source stack even when the target stack is the one compared,
    /// because it hasn't moved yet. No move, an undo or an empty source ends the streak.
    /// </summary>
    private bool DoesLastMoveContinue(KDRGameLogic game) =>
        game.GetLastMoveMadeData() is { isUndo: false } move
        && game.playfieldBase.GetCardStackAtIndex(GetStackIndex(move))?.type == cardStackType
        && game.playfieldBase.GetCardStackAtIndex(move.fromStackIdx)?.GetTopCard() is { } card
        && (!MatchesSuit || card.suit == suitToMatch);
}

public class KDRGoalStatUnbrokenStreakFromStackType : UnbrokenStreakStat
{
    public bool matchSpecificSuit { get; set; }

    protected override bool MatchesSuit => matchSpecificSuit;

    protected override int GetStackIndex(KDRMoveData move) => move.fromStackIdx;
}

public class KDRGoalStatUnbrokenStreakToStackType : UnbrokenStreakStat
{
    protected override bool MatchesSuit => true;

    protected override int GetStackIndex(KDRMoveData move) => move.toStackIdx;
}
