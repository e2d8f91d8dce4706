using Game.Goals;
using static Game.UI.KDRMessageBoxController;

namespace Game.UI;

// questions and notices that several features share
public abstract partial class KDRUIManager
{
    /// <summary>Before its first move only a goal's deal: a level that is left untouched is dealt again.</summary>
    private static bool IsGameAtStake => GameLogic.playerLogicState is { gameInProgress: true } game
        && (game.movesMade > 0 && GameLogic.CanGameBeLost(game) || KDRGoalsManager.IfEnabled?.IsGoalsDealInProgress() == true);

    /// <summary>Also when there is a network, but the server has failed.</summary>
    public void ShowNetworkNotAvailableMessageBox(Action? onDismiss) => ShowMessageBox(
        CreateNetworkMessageBox(KDRUtil.IsInternetAvailable() ? LocKey.KDR.SERVER_ERROR_MESSAGE : LocKey.KDR.NONET2, onDismiss),
        KDRAnalyticsKeys.INTERNET_REQUIRED_PROMPT);

    public void ShowGenericNetworkErrorMessageBox(Action? onDismiss) =>
        ShowMessageBox(CreateNetworkMessageBox(LocKey.KDR.GDPR_ERROR_BODY, onDismiss));

    /// <summary>Asks before a new deal ends the one in play.</summary>
    public void ShowDealForfeitPopup(Action? onDeal, bool goalsRedeal) => Ask(LocKey.KDR.DEAL_IN_PROGRESS_TITLE,
            goalsRedeal ? LocKey.KDR.GOAL_DEAL_IN_PROGRESS_MESSAGE : LocKey.KDR.DEAL_IN_PROGRESS_MESSAGE, MessageBoxPictures.Warning)
        .First(LocKey.KDR.CANCEL, ButtonColor.Grey)
        .Second(goalsRedeal ? LocKey.KDR.REDEAL : LocKey.KDR.NEW_DEAL, ButtonColor.Blue, onDeal)
        .SetMustBeRead()
        .Show();

    /// <summary>For whatever deals without saying so: a game that the player has begun isn't ended without a question.</summary>
    public void AskToLeaveGame(Action onDeal)
    {
        if (IsGameAtStake) ShowDealForfeitPopup(onDeal, goalsRedeal: false);
        else onDeal();
    }

    /// <summary>A solution that is shown ends the game, too.</summary>
    public void AskToShowSolution(Action onShow)
    {
        if (!IsGameAtStake) onShow();
        else Ask(LocKey.KDR.DEAL_IN_PROGRESS_TITLE, LocKey.KDR.SMHTW_ENDS_GAME_MESSAGE, MessageBoxPictures.Warning)
            .First(LocKey.KDR.CANCEL, ButtonColor.Grey)
            .Second(LocKey.KDR.DAILY_CHALLENGE_STUCK_PROMPT_YES, ButtonColor.Blue, onShow)
            .SetMustBeRead()
            .Show();
    }

    /// <summary>For a device that is set to end every program as soon as the player leaves it.</summary>
    public void ShowDisableDontKeepActivitiesPrompt(Action? onDismissed)
    {
        string title = KDRGameManagerBase.instance!.GetAppTitle();
        ShowView(CreateMessageBox()
            .SetTitle(title)
            .SetMainText(KDRLocalization.Get(LocKey.KDR.TURN_OFF_DONT_KEEP_ACTIVITIES, title))
            .SetImage(MessageBoxPictures.Warning)
            .First(LocKey.KDR.OK, ButtonColor.Blue)
            .SetOnDismissedAction(onDismissed));
    }

    private KDRMessageBoxController CreateNetworkMessageBox(LocKey.KDR text, Action? onDismiss) => CreateMessageBox()
        .SetMainText(KDRLocalization.Get(text))
        .SetImage(MessageBoxPictures.NoNetwork)
        .First(LocKey.KDR.OK, ButtonColor.Blue, onDismiss);
}
