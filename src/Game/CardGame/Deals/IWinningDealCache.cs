namespace Game.CardGame;

/// <summary>Keeps deals in stock that are known to be winnable, for the rules that the player has chosen.</summary>
public interface IWinningDealCache
{
    bool HasCachedWinningDeals();

    /// <summary>Null when there is none.</summary>
    KDRDealBase? DequeueWinningDeal();

    /// <summary>Asks for more; they come later.</summary>
    void FillCache();
}
