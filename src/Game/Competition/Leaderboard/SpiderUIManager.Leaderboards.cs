using Game.Competition;
using Game.Daily;
using static Game.UI.KDRMessageBoxController;

namespace Game.Screens;

// Spider's words on the boards of a deal.
public partial class SpiderUIManager
{
    public override bool UseNewNicknameUI() => true;

    /// <summary>Only a challenge is known by its day.</summary>
    public override string GetLeaderboardSubHeader(KDRDealBase deal) =>
        deal.type == KDRDealBase.Type.Daily ? ((SpiderDeal)deal).GetUserFacingDailyChallengeGameId() : ((SpiderDeal)deal).GetUserFacingGameId();

    /// <summary>Other days than the one in play are fetched with the rules of the settings.</summary>
    public override string GetLeaderboardSubHeaderForDailyChallengeDate(DateTime date)
    {
        (int suits, bool isUnrestricted) = GameLogic.currDeal is { } deal && deal.date.Date == date.Date
            ? (deal.numSuits, deal.isUnrestricted)
            : (Settings.numSuitsOptionDesired, Settings.unrestrictedDealOption);
        return KDRLocalization.Get(LocKey.Game.DC_DEAL_NUMBER_FORMAT, KDRDailyChallengesManager.FormatDailyChallengeDateRegionAware(date),
            SpiderDeal.GetUserFacingSuitNumber(suits), SpiderDeal.GetUserFacingRestrictedStatus(isUnrestricted));
    }

    /// <summary>The header's button leads to what there is to see of the deal in play.</summary>
    public void UpdateHeaderButtonsVisibility()
    {
        (WinningDealImages image, Action? open) = GameLogic.currDeal switch
        {
            { type: KDRDealBase.Type.Daily } => (WinningDealImages.Daily, () => ShowDailyChallengesUI()),
            { type: KDRDealBase.Type.Winning, isSpiderette: false } => (WinningDealImages.Winning, OnHeaderLeaderboardButtonPressed),
            _ => (WinningDealImages.Winning, (Action?)null),
        };
        inGameHeader.SetDealTypeButtonVisible(open is not null);
        inGameHeader.SetDealTypeButtonImage(image);
        inGameHeader.SetDealTypeButtonCallback(open is null ? null : BehindToolbarGate(open));
    }

    public override void OnSMHTWButtonPressed(KDRLeaderboardController popup, KDRDealBase deal)
    {
        if (deal.CanViewShowMeHowToWin()) base.OnSMHTWButtonPressed(popup, deal);
        else ShowMessageBox(CreateMessageBox()
            .SetImage(MessageBoxPictures.Sorry)
            .SetMainText(KDRLocalization.Get(LocKey.Game.CANNOT_VIEW_SOLUTION_MESSAGE))
            .First(LocKey.KDR.OK, ButtonColor.Blue));
    }
}
