using Game.Daily;

namespace Game.CardGame;

// Deals that a server knows.
public abstract partial class KDRGameLogic
{
    /// <param name="onFinished">Learns whether it was dealt; isn't called when the player stops waiting.</param>
    public void DealWinningGame(int gameId, Action<bool>? onFinished = null, bool cancellable = true) => UI.WaitFor<KDRDealBase?>(
        answer =>
        {
            if (KDRPlayableWinningDealsManager.instance is { } manager) manager.GetWinningDealForGameID(gameId, answer.Invoke);
            else answer(null);
        },
        deal =>
        {
            bool isValid = deal?.IsValidDeal() == true;
            if (isValid) DealGame(deal, isReplay: false);
            else UI.ShowNetworkNotAvailableMessageBox(null);
            onFinished?.Invoke(isValid);
        },
        cancelable: cancellable);

    /// <summary>What the banner and the results say when a win has put the player on the deal's boards.</summary>
    public abstract string GetLeaderboardRankMessage(KDRGameWonResult result, KDRDealBase deal);

    public virtual KDRIWinningDealsManagerBase? GetWinningDealManagerForDeal(KDRDealBase deal) => deal.type switch
    {
        KDRDealBase.Type.Daily => KDRDailyChallengesManager.instance,
        KDRDealBase.Type.Winning => KDRPlayableWinningDealsManager.instance,
        _ => null,
    };

    protected virtual bool HasWinningDealLeaderboards(KDRDealBase deal) => deal.CanViewShowMeHowToWin();

    /// <summary>A report that needs a nickname waits until the player has been asked for one.</summary>
    protected virtual void UpdateWinningDealLeaderboardOnGameWon(KDRDealBase deal, KDRGameWonResult result)
    {
        if (!HasWinningDealLeaderboards(deal) || GetWinningDealManagerForDeal(deal) is not { } manager) return;
        result.winningDealLeaderboardResults = manager.UpdateWinningDealResults(deal, result);
        result.isAloneOnLeaderboards = DealServerAddresses.Current.IsLocal;
        if (DealReports.WinnerId is not null) manager.ReportWinningDealResults(deal, result);
    }
}
