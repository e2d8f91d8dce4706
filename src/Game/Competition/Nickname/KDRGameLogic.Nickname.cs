using Game.Competition;
using Game.Daily;

namespace Game.CardGame;

public abstract partial class KDRGameLogic
{
    private const string OfferedNicknameKey = "HasOfferedNicknameForOwnBoards";

    private bool hasOfferedNickname;

    /// <summary>A place on a server's boards needs a name: reporting the win asks for one.</summary>
    protected virtual bool CheckForNicknamePromptOnGameWon()
    {
        if (!UI.IsResultsUIShowing() || gameWonResultBase is not { IsNewBestOnLeaderboards: true } result || GameManager.PlayerHasValidAlias()) return false;
        if (currDealBase is not { } deal || GetWinningDealManagerForDeal(deal) is not { } manager) return false;
        if (DealServerAddresses.Current.IsLocal) return OfferNicknameOnce();
        manager.ReportWinningDealResults(deal, result);
        return true;
    }

    // Alone on his own boards, the player is ranked with every new deal. Asking each time would also keep all other prompts away.
    private bool OfferNicknameOnce()
    {
        if (hasOfferedNickname) return false;
        hasOfferedNickname = true;
        KDRNicknameConfig.Show();
        return true;
    }
}
