namespace Game.CardGame;

public abstract partial class KDRGameLogic
{
    /// <summary>The player wants to finish this game himself.</summary>
    public bool declinedAutoComplete { get; protected set; }
}
