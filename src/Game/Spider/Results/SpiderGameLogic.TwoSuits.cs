/*
 * Runs a short dialogue over two games, driven by two saved flags. After a game
 * AttemptToShowTwoSuitPopup may show the invitation; accepting it deals one game with two suits
 * and raises the follow-up flag. CheckForEndGamePrompts looks at that flag and asks whether to
 * keep two suits. Yes changes the setting, and either answer to the follow-up, like a refusal of
 * the invitation, ends with a closing message.
 */
using static Game.Online.KDRAnalyticsKeys;
using static Game.UI.KDRMessageBoxController;

namespace Game.Spider;

// Who wins often with one suit is invited, once, to try two, and asked afterwards whether to keep them.
public partial class SpiderGameLogic
{
    /// <summary>
    /// Preferences are stored under these names; after a change of the first, a player who was
    /// already asked would count as not asked.
    /// </summary>
    private const string NeedsInvitationKey = "NeedsToSeeTwoSuitPopup", NeedsFollowupKey = "NeedsToSeeTwoSuitFollowupPopup";
    /// <summary>
    /// One game with more suits still allows the invitation, the second rules it out.
    /// </summary>
    private const int OneSuitWinsBeforeInvitation = 3, MostGamesWithMoreSuits = 1;

    private bool needsToSeeTwoSuitPopup = true;
    private bool needsToSeeTwoSuitFollowupPopup;

    private bool AttemptToShowTwoSuitPopup()
    {
        // The test for null must stay in front, as ShouldShowTwoSuitPopup relies on a current
        // deal. Spiderette and event levels stop here too, before the flags can change.
        if (currDeal is null or { isSpiderette: true } or { IsEventLevel: true } || !ShouldShowTwoSuitPopup()) return false;
        ShowTwoSuitPopup();
        return true;
    }

    private void SaveTwoSuitInvitation(KDRIStorageWriter writer)
    {
        writer.SetBool(NeedsInvitationKey, needsToSeeTwoSuitPopup);
        writer.SetBool(NeedsFollowupKey, needsToSeeTwoSuitFollowupPopup);
    }

    private void LoadTwoSuitInvitation(KDRIStorageReader reader)
    {
        // The defaults match the fields' first values: invitation open, no follow-up due.
        needsToSeeTwoSuitPopup = reader.GetBool(NeedsInvitationKey, true);
        needsToSeeTwoSuitFollowupPopup = reader.GetBool(NeedsFollowupKey, false);
    }

    private bool ShouldShowTwoSuitPopup()
    {
        if (!needsToSeeTwoSuitPopup) return false;
        // Asking has a lasting effect here: a player who knows more suits loses the invitation for
        // good, even with enough wins. Three wins with one suit and two finished games with three
        // suits give no popup and clear both flags.
        bool knowsMoreSuits = currDeal!.numSuits > 1 || GetNumberOfMultipleSuitGamesPlayed() > MostGamesWithMoreSuits;
        if (knowsMoreSuits) MarkTwoSuitPopupsAsSeen();
        return !knowsMoreSuits && stats.GetNumGamesWonByNumSuits(1) >= OneSuitWinsBeforeInvitation;
    }

    /// <summary>
    /// The range starts at 2 and has 3 numbers, so it covers 2, 3 and 4 suits; lost games count as
    /// well as won ones.
    /// </summary>
    private int GetNumberOfMultipleSuitGamesPlayed() =>
        Enumerable.Range(2, 3).Sum(suits => stats.GetNumGamesWonByNumSuits(suits) + stats.GetNumGamesLostByNumSuits(suits));

    private void ShowTwoSuitPopup()
    {
        // Cleared before the player answers, so the invitation doesn't return whatever happens to
        // the box.
        needsToSeeTwoSuitPopup = false;
        Log(SUIT_PROMPT_SHOWN);
        Ask(LocKey.Game.TWO_SUIT_POPUP_TITLE, LocKey.Game.TWO_SUIT_POPUP_MESSAGE,
            KDRLocalization.Get(LocKey.Game.TWO_SUIT_POPUP_NOT_NOW), () => DeclineTwoSuits(SUIT_PROMPT_NOT_NOW_CLICK),
            KDRLocalization.Get(LocKey.Game.TWO_SUIT_POPUP_TRY_NOW), TryTwoSuits);
    }

    /// <summary>One game; the player's choice of suits stays as it is.</summary>
    private void TryTwoSuits()
    {
        Log(SUIT_PREVIEW_CLICK);
        LeaveTheMenus();
        int chosenSuits = Settings.numSuitsOptionDesired;
        // The option is 2 just while the game is dealt. The player's choice must be read before
        // this and put back after the deal, or it would be lost.
        SpiderGameManager.AsGM!.SetNumSuitsOption(2, userInitiated: false);
        DealNewWinningOrRandomGame();
        SpiderGameManager.AsGM.SetNumSuitsOption(chosenSuits, userInitiated: false);
        needsToSeeTwoSuitFollowupPopup = true;
        GameManager.SavePreferences(ignoreMinTimeBetweenSavesRule: true);
    }

    private void ShowTwoSuitFollowupPopup()
    {
        // Must come before the box: while the follow-up flag is up, CheckForEndGamePrompts would
        // ask again.
        MarkTwoSuitPopupsAsSeen();
        Log(SUIT_CONTINUE_PROMPT_SHOWN);
        Ask(LocKey.Game.TWO_SUIT_FOLLOW_UP_TITLE, LocKey.Game.TWO_SUIT_FOLLOW_UP_MESSAGE,
            KDRLocalization.Get(LocKey.KDR.NO), () => DeclineTwoSuits(SUIT_CONTINUE_NO), KDRLocalization.Get(LocKey.KDR.YES), KeepTwoSuits);
    }

    private void KeepTwoSuits()
    {
        Log(SUIT_CONTINUE_YES);
        // Unlike in TryTwoSuits, the option stays at 2.
        SpiderGameManager.AsGM!.SetNumSuitsOption(2, userInitiated: false);
        // A random game in progress is replaced by one with two suits, but a daily challenge in
        // progress stays on the table and the new setting waits for a later deal.
        if (!IsPlayingChosenDeal())
        {
            LeaveTheMenus();
            DealNewWinningOrRandomGame();
        }
        ShowTwoSuitDonePopup();
    }

    /// <summary>A challenge, a numbered deal or a second try, dealt just before the question.</summary>
    private bool IsPlayingChosenDeal() =>
        IsGameInProgress() && (IsCurrGameReplay() || currDeal?.type is KDRDealBase.Type.Daily or KDRDealBase.Type.Numbered);

    private void DeclineTwoSuits(string answer)
    {
        Log(answer);
        ShowTwoSuitDonePopup();
    }

    private void ShowTwoSuitDonePopup()
    {
        MarkTwoSuitPopupsAsSeen();
        KDRMessageBoxController.Ask(LocKey.Game.TWO_SUIT_DONE_TITLE, LocKey.Game.TWO_SUIT_DONE_MESSAGE, MessageBoxPictures.Settings)
            .First(LocKey.Game.TWO_SUIT_DONE_AWESOME, ButtonColor.Blue)
            .Show();
    }

    /// <summary>
    /// Comes before each deal made from these popups, so that the new game doesn't start beneath
    /// the end-game flow or the play menu.
    /// </summary>
    private void LeaveTheMenus()
    {
        OnEndGameFlowFinished();
        SpiderUIManager.gameInstance.DismissPlayMenu();
    }

    private void MarkTwoSuitPopupsAsSeen() => needsToSeeTwoSuitPopup = needsToSeeTwoSuitFollowupPopup = false;

    /// <summary>
    /// Refusal is always the grey first button, consent the blue second. The class name in the call
    /// is needed, since a bare Ask would find this method instead of the message box's.
    /// </summary>
    private static void Ask(LocKey.Game title, LocKey.Game message, string no, Action onNo, string yes, Action onYes) =>
        KDRMessageBoxController.Ask(title, message, MessageBoxPictures.TwoSuits)
            .SetButton1(no, onNo, ButtonColor.Grey)
            .SetButton2(yes, onYes, ButtonColor.Blue)
            .Show();
}
