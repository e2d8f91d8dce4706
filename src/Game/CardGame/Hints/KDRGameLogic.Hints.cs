namespace Game.CardGame;

public abstract partial class KDRGameLogic
{
    public abstract KDRHintManager hintManagerBase { get; }

    /// <summary>The player asks for hints. It counts whether there are any or not.</summary>
    public void PerformHints()
    {
        logicStateBase.hintsUsed++;
        hintManagerBase.PerformHints();
    }
}
