/*
 * Opens and closes the collection screen, the popup for a new animation and two message boxes
 * about the feature. The settings row leads to the collection, or to an explanation if winning
 * animations are skipped. The new feature prompt puts a badge on that row, and choosing the row
 * removes it. The popup is held in animationCollectionPopup from its creation until
 * DismissWinAnimationCollectionPopup, so there is at most one.
 */
using Game.LevelMap;
using Game.Winning;
using static Game.UI.KDRMessageBoxController;

namespace Game.UI;

// Where the player meets the collection of winning animations.
public abstract partial class KDRUIManager
{
    /// <summary>While it is shown.</summary>
    public KDRAnimationCollectionPopupController? animationCollectionPopup { get; private set; }

    private static KDRWinningAnimations AnimationCollection => KDRGameManagerBase.instance!.gameLogicBase.winningAnimations;

    /// <summary>From its row in the settings.</summary>
    public void OnAnimationCollectionEntrySelected()
    {
        // The badge goes even if only the explanation follows. Without an open settings menu there
        // is no row to change.
        settingsMenu?.ForEachEntryWithID(KDRAnimationCollectionMenuController.SETTINGS_MENU_ENTRY_ID, row => row.RemoveBadgeFromButton());
        if (KDRGameManagerBase.instance!.baseSettings.skipWinningCardAnimations) ShowDisableSkipWinningAnimationsPrompt();
        else ShowAnimationCollectionMenu();
    }

    /// <summary>Null when it is open already. A map below it makes way, since the previews need the table.</summary>
    public KDRAnimationCollectionMenuController? ShowAnimationCollectionMenu()
    {
        if (IsShowingUI<KDRAnimationCollectionMenuController>()) return null;
        // Looked up before the menu opens and kept by both callbacks, so the map that was hidden
        // is the one that returns. Without a map they do nothing.
        KDREventsHubSagaMapScreenController? map = GetShowingUI<KDREventsHubSagaMapScreenController>();
        KDRAnimationCollectionMenuController menu = InstantiateMultiLayoutUI(() => new KDRAnimationCollectionMenuController());
        menu.onDoneButtonPressed = () => map?.ShowTemporarily();
        ShowView(menu, () => map?.HideTemporarily());
        return menu;
    }

    /// <summary>An animation that belongs to no pack isn't announced.</summary>
    public void ShowWinAnimationCollectionPopup(string name)
    {
        // A popup still open is closed first, even if the new name then turns out to belong to no
        // pack.
        DismissWinAnimationCollectionPopup();
        int pack = AnimationCollection.GetWinningAnimationPackIndexWithAnimation(name);
        if (pack < 0) return;
        animationCollectionPopup = InstantiateMultiLayoutUI(() => new KDRAnimationCollectionPopupController(AnimationCollection, pack, name));
        ShowView(animationCollectionPopup);
    }

    public void DismissWinAnimationCollectionPopup()
    {
        if (animationCollectionPopup is not { } popup) return;
        // Cleared before the view is dismissed, so a repeated call during the dismissal finds
        // nothing to do.
        animationCollectionPopup = null;
        // Marked when the popup is closed, not when it opens.
        AnimationCollection.hasShownWinningAnimationCollectionPopup = true;
        DismissView(popup);
    }

    public void ShowWinningAnimationCollectionNewFeaturePrompt()
    {
        const string name = "WinningAnimationCollectionNewFeaturePrompt";
        ShowMessageBox(Ask(
                LocKey.KDR.WINNING_ANIMATION_COLLECTION_POPUP_TITLE, LocKey.KDR.WINNING_ANIMATION_COLLECTION_POPUP_BODY, MessageBoxPictures.WinCollection)
            .SetButton1(KDRLocalization.Get(LocKey.KDR.CLOSE), name, "Close", null, ButtonColor.Grey)
            .SetButton2(KDRLocalization.Get(LocKey.KDR.SETTINGS), name, "Settings", PointToEntry, ButtonColor.Blue), name);

        // The settings are opened first, since the badge needs a menu whose rows exist.
        void PointToEntry()
        {
            ShowSettingsMenu();
            settingsMenu?.ForEachEntryWithID(KDRAnimationCollectionMenuController.SETTINGS_MENU_ENTRY_ID, row => row.AddBadgeToButton(1));
        }
    }

    /// <summary>Tells a player who has switched the animations off why there is no collection to see.</summary>
    public void ShowDisableSkipWinningAnimationsPrompt()
    {
        const string name = "DisableSkipWinningAnimationsPrompt";
        // The only button has no action of its own, so the setting stays as it is and the player
        // has to change it.
        ShowMessageBox(Ask(LocKey.KDR.WINNING_ANIMATION_COLLECTION_TITLE, LocKey.KDR.WINNING_ANIMATION_COLLECTION_DISABLED_POPUP_BODY)
            .SetButton1(KDRLocalization.Get(LocKey.KDR.OK), name, "OK", null, ButtonColor.Blue), name);
    }
}
