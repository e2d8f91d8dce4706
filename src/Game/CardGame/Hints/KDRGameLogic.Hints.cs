namespace Game.CardGame;

public abstract partial class KDRGameLogic
{
    public abstract KDRHintManager hintManagerBase { get; }

    /// <summary>The player asks for hints. It counts only when some are shown.</summary>
    public void PerformHints()
    {
        if (hintManagerBase.PerformHints()) logicStateBase.hintsUsed++;
    }
}
