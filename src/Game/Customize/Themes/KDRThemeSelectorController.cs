/*
 * Shows a popup in which the player picks one theme and opens a preview of it. Init connects the
 * buttons and toggles of each layout to this controller and then selects the theme already most in
 * use. The toggles report back through SetSelectedTheme, which keeps the index and passes it to
 * the layouts. The preview turns that index into an id, so the order of the tiles must match the
 * ids counted up from FirstThemeId.
 */
namespace Game.Customize;

/// <summary>Offers themes: a table, card faces and a card back that have the same id and go together.</summary>
public sealed class KDRThemeSelectorController() : PopupController<KDRThemeSelectorElements>(() => new())
{
    public const int FirstThemeId = 1000;

    public int currSelectedThemeIndex { get; private set; } = -1;

    public override bool backKeyDismissesView => true;

    public override void Init(KDRLayout currentLayout, KDRLayout supportedLayouts)
    {
        base.Init(currentLayout, supportedLayouts);
        ForEachLayout(elements =>
        {
            elements.cancelButton.Clicked = DismissSelector;
            elements.previewButton.Clicked = OnPreviewButtonPressed;
            elements.themeSelectedCB = SetSelectedTheme;
        });
        // On a tie MaxBy keeps the first, so a player who uses nothing from the themes starts at
        // index 0.
        SetSelectedTheme(Enumerable.Range(0, currentlyDisplayedElement.GetNumThemeButtons()).MaxBy(CountUsedItemsFromTheme));
        CustomizeAnalytics.ThemeSelectorOpened();
    }

    /// <summary>
    /// From 0 to 3: for index 1, a table and card faces with id 1001 beside some other card back
    /// give 2.
    /// </summary>
    public static int CountUsedItemsFromTheme(int index)
    {
        KDRGameLogic game = KDRGameManagerBase.instance!.gameLogicBase;
        KDRResourceDefinition[] used = [game.currentBackground, game.currentCardBack, game.currentCardFace];
        return used.Count(choice => choice.UniqueId == FirstThemeId + index);
    }

    public void SetSelectedTheme(int index)
    {
        currSelectedThemeIndex = index;
        ForEachLayout(elements => elements.SetSelectedTheme(index));
    }

    public void OnPreviewButtonPressed()
    {
        // The index is copied here, so the callback reports the theme that was previewed even if
        // the selection has changed by then.
        int index = currSelectedThemeIndex, id = FirstThemeId + index;
        KDRUIManager.instance!.ShowCustomizePreviewer(
            KDRCustomizePreviewController.PreviewType.SpecialTheme, id, id, id, () => CustomizeAnalytics.ThemeSet(index));
        CustomizeAnalytics.ThemePreviewed();
    }

    /// <summary>
    /// The cancel button and a click on the dimmer both come through here, so the UI manager hears
    /// of either.
    /// </summary>
    public void DismissSelector()
    {
        Dismiss();
        KDRUIManager.instance!.HandleStartupPopupDismissed();
    }

    public override void ViewDismissedByClickingDimmer() => DismissSelector();
}
