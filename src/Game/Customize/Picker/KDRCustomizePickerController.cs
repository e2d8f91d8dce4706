/*
 * Keeps the choice that is pending for each kind and links the picker's elements to the game.
 * Configure connects the callbacks of every layout, while LoadContent fills the one that is
 * displayed. A selected cell comes back through OnCustomizationItemSelected, which stores it as
 * pending, moves the selection and redraws the table piece; after a click the elements then ask
 * for the preview through onPreviewCB. Changing the tab or the orientation fills the grid anew
 * from the same pending choices.
 */
using static Game.Customize.KDRCustomizePreviewController;

namespace Game.Customize;

/// <summary>Lets the player choose table, card faces and card backs by their pictures. A click on one opens the preview; the
/// picker itself changes nothing.</summary>
public sealed partial class KDRCustomizePickerController() : ScreenController<KDRCustomizePickerElements>(() => new())
{
    private KDRCustomizationOptions customizationOptions = Game.gameLogicBase.playCustomizationOptions;
    private List<CustomizationType> currentTypes = [];
    /// <summary>
    /// The orientation the content was last loaded for; HandleScreenSizeChanged compares against
    /// it.
    /// </summary>
    private bool isPortrait = KDRUIManager.isPortrait;

    public enum CustomizationPage { BasicCustomization, BackgroundsAndCardFacesOnly, BackgroundsAndCardBacksOnly, Total }

    public enum CustomizationType { CardFace, CardBack, Backgrounds, CardSpots, Total }

    /// <summary>
    /// The three pending choices start as what the game uses now and are replaced one at a time, by
    /// the type of the selected definition.
    /// </summary>
    public KDRBackgroundDefinition pendingBackground { get; private set; } = Game.gameLogicBase.currentBackground;
    public KDRCardFaceDefinition pendingCardFace { get; private set; } = Game.gameLogicBase.currentCardFace;
    public KDRCardBackDefinition pendingCardBack { get; private set; } = Game.gameLogicBase.currentCardBack;
    public CustomizationType currentType { get; private set; }

    /// <summary>
    /// Called by the done button and after an accepted photo as well, so it means that the picker
    /// is finished with, not that a choice was undone.
    /// </summary>
    public Action? onCancelCB { get; set; }
    public Action? onPreviewCB { get; set; }
    public KDREvent<KDRCustomizePickerController, CustomizationType> onCustomizationPageWillDisplay { get; } = new();

    private static KDRGameManagerBase Game => KDRGameManagerBase.instance!;

    /// <summary>
    /// The order is that of the tabs: the index a tab reports is looked up in this list. A page
    /// without types, such as Total, gives an empty list, which Configure refuses.
    /// </summary>
    public static List<CustomizationType> GetCustomizationTypesForPage(CustomizationPage page) => page switch
    {
        CustomizationPage.BasicCustomization => [CustomizationType.Backgrounds, CustomizationType.CardFace, CustomizationType.CardBack],
        CustomizationPage.BackgroundsAndCardFacesOnly => [CustomizationType.Backgrounds, CustomizationType.CardFace],
        CustomizationPage.BackgroundsAndCardBacksOnly => [CustomizationType.Backgrounds, CustomizationType.CardBack],
        _ => [],
    };

    /// <summary>Once, before it is shown.</summary>
    public void Configure(CustomizationPage page, KDRCustomizationOptions options, CustomizationType selectedType)
    {
        (customizationOptions, currentTypes, currentType) = (options, GetCustomizationTypesForPage(page), selectedType);
        if (currentTypes.Count == 0)
        {
            KDRLogger.LogErrorFormat("Unable to show customization for page {0} no types specified", page);
            return;
        }
        ForEachLayout(elements =>
        {
            elements.titleLabel.Text = KDRLocalization.Get(LocKey.KDR.CUSTOMIZE);
            elements.LoadTabsForPage(currentTypes, selectedType);
            elements.previewAction = () => onPreviewCB?.Invoke();
            elements.tabChanged = OnTabChanged;
            elements.itemSelected = OnCustomizationItemSelected;
            elements.pointedAtChanged = ShowOnTable;
            elements.onCustomImageButtonPressedCB = OnCustomImageButtonPressed;
            // Leaves the function for this one layout; the loop and the rest of Configure go on.
            if (!Game.gameLogicBase.darkModeAvailable) return;
            elements.OfferDarkMode();
            elements.onDarkModeSettingChanged.Subscribe(OnDarkModeSettingChanged);
        });
        // The cells exist before the event is raised, so a subscriber can already ask to scroll to
        // one by its id.
        LoadContent();
        onCustomizationPageWillDisplay.Trigger(this, currentType);
    }

    /// <summary>
    /// Kinds without a pending choice, such as CardSpots, give null, and the grid is then loaded
    /// with nothing selected.
    /// </summary>
    public KDRResourceDefinition? GetPendingCustomizationForType(CustomizationType type) => type switch
    {
        CustomizationType.CardFace => pendingCardFace,
        CustomizationType.CardBack => pendingCardBack,
        CustomizationType.Backgrounds => pendingBackground,
        _ => null,
    };

    public PreviewType GetPreviewTypeForCurrentType() => currentType switch
    {
        CustomizationType.CardFace => PreviewType.CardFace,
        CustomizationType.CardBack => PreviewType.CardBack,
        CustomizationType.Backgrounds => PreviewType.Background,
        _ => PreviewType.None,
    };

    public void ScrollToItemWithId(int id) => currentlyDisplayedElement.SetScrollToId(id);

    public void AnimateScrollToItemWithId(int id) => currentlyDisplayedElement.SetAnimateScrollToId(id);

    public void SetBadgeVisibleOnTab(CustomizationType type, bool show) =>
        ForEachLayout(elements => elements.SetTabBadgeEnabled(currentTypes.IndexOf(type), show));

    /// <summary>A choice may have other pictures for upright windows.</summary>
    public override void HandleScreenSizeChanged(KDRLayout currentLayout)
    {
        base.HandleScreenSizeChanged(currentLayout);
        // A window that changes its size but stays upright, or stays wide, keeps its cells. They
        // are loaded anew when the orientation flips, since the names of the pictures depend on
        // it.
        if (isPortrait == KDRUIManager.isPortrait) return;
        isPortrait = KDRUIManager.isPortrait;
        LoadContent();
        ForEachLayout(elements => elements.tablePiece.Forget());
        ShowOnTable();
    }

    public override void OnDoneButtonPressed() => onCancelCB?.Invoke();

    public override void ViewWasDismissed()
    {
        ForEachLayout(elements => elements.CleanupResources());
        // Marks every background that is a download, including those the grid left out as inactive
        // or unfit for the device.
        foreach (KDRIDownloadableDefinition download in customizationOptions.runTimeBackgrounds.OfType<KDRIDownloadableDefinition>()) download.MarkAsViewed();
        // Subscribers are dropped here and needn't unsubscribe when the screen goes.
        onCustomizationPageWillDisplay.ClearAll();
        base.ViewWasDismissed();
    }

    private void LoadContent() => currentlyDisplayedElement.LoadContentForType(currentType, customizationOptions, GetPendingCustomizationForType(currentType));

    private void OnTabChanged(int index)
    {
        // With three types the indices 0 to 2 pass; -1 and 3 are logged and change nothing.
        if (index < 0 || index >= currentTypes.Count)
        {
            KDRLogger.LogErrorFormat("Unable to change customization type index {0} is greater than type count: {1}", index, currentTypes.Count);
            return;
        }
        if (currentTypes[index] == currentType) return;
        // Has to come before the content changes, as it fades from the picture that is on the
        // screen now.
        KDRUIManager.instance!.FadeFromPresentPicture(Motion.PanelOut);
        // Set before the layouts are told, so a tabChanged raised for the same index would end at
        // the comparison above.
        currentType = currentTypes[index];
        ForEachLayout(elements => elements.SetTabIndex(index));
        LoadContent();
        onCustomizationPageWillDisplay.Trigger(this, currentType);
        UISounds.Play(hooks => hooks.defaultButtonTapSound);
    }

    /// <summary>
    /// Called for clicks and also by LateUpdate of the elements, which hands over what lies on the
    /// table. A pending choice can therefore return to the game's current one without a click.
    /// </summary>
    private void OnCustomizationItemSelected(KDRCustomizeItem cell)
    {
        // The casts that fail leave their field as it was: a card back gives null as a card face
        // and as a background, so pendingCardBack alone changes.
        pendingCardFace = cell.Model as KDRCardFaceDefinition ?? pendingCardFace;
        pendingCardBack = cell.Model as KDRCardBackDefinition ?? pendingCardBack;
        pendingBackground = cell.Model as KDRBackgroundDefinition ?? pendingBackground;
        ForEachLayout(elements => elements.SetSelectedItemWithOption(GetPendingCustomizationForType(currentType)));
        ShowOnTable();
    }

    /// <summary>Whatever isn't pointed at is as the player has chosen it.</summary>
    private void ShowOnTable()
    {
        KDRResourceDefinition? pointedAt = currentlyDisplayedElement.ChoicePointedAt;
        // Its picture for the table isn't there yet, so the pending background is shown instead.
        if (pointedAt is KDRIDownloadableDefinition { needsMainAssetDownload: true }) pointedAt = null;
        // Pointing at a card back, for example, shows it with the pending background and the
        // pending card face.
        ForEachLayout(elements => elements.tablePiece.Show(
            pointedAt as KDRBackgroundDefinition ?? pendingBackground,
            pointedAt as KDRCardFaceDefinition ?? pendingCardFace, pointedAt as KDRCardBackDefinition ?? pendingCardBack));
    }

    /// <summary>
    /// Unlike a choice of pictures this takes effect at once, without a preview. The checkbox of
    /// each layout is then updated, so that they agree.
    /// </summary>
    private void OnDarkModeSettingChanged(bool isEnabled, bool dismiss)
    {
        Game.SetDarkModeOption(isEnabled);
        ForEachLayout(elements => elements.UpdateDarkModeCheckboxValue());
        if (dismiss) Dismiss();
    }
}
