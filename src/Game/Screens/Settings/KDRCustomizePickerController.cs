/*
 * Fills three tabs with the looks on offer and applies a choice as soon as it is made. Configure
 * must run first, as it sets up the tabs, the dark mode switch and the first content. After that,
 * changing the tab leads to LoadContentForType, while a choice or the switch changes the game and
 * leads to ShowPresentLook. What is marked is read back from the game each time, so this class
 * stores only the type shown.
 */
namespace Game.Screens;

/// <summary>Lets the player choose table, card faces and card backs by their pictures. A choice counts at once.</summary>
public sealed class KDRCustomizePickerController() : ScreenController<KDRCustomizePickerElements>(() => new())
{
    public enum CustomizationType { CardFace, CardBack, Backgrounds }

    /// <summary>
    /// Must keep the order of the titles given to Populate, since a tab's index is looked up here.
    /// It differs from the enum: Backgrounds has the value 2 but is tab 0.
    /// </summary>
    private static readonly CustomizationType[] Tabs =
        [CustomizationType.Backgrounds, CustomizationType.CardFace, CustomizationType.CardBack];

    private CustomizationType shownType;

    /// <summary>
    /// Needs a running SpiderGameManager; without one, the first member used through this throws.
    /// </summary>
    private static SpiderGameManager Game => SpiderGameManager.AsGM!;

    public void Configure(CustomizationType type)
    {
        ForEachLayout(elements =>
        {
            elements.tabView.Populate(
            [
                KDRLocalization.Get(LocKey.KDR.SETTINGS_CUSTOMIZE_BACKGROUND),
                KDRLocalization.Get(LocKey.KDR.SETTINGS_CUSTOMIZE_CARD_FACE),
                KDRLocalization.Get(LocKey.KDR.SETTINGS_CUSTOMIZE_CARD_BACK),
            ], Array.IndexOf(Tabs, type));
            elements.tabView.onSelectionChanged = index => LoadContentForType(Tabs[index]);
            elements.darkModeRow.PopulateWithData(new KDRListViewEntryModelToggle
            {
                name = KDRLocalization.Get(LocKey.KDR.SETTINGS_DARK_MODE_LABEL), icon = "icons/dark-mode",
                getCheckBoxValue = () => Game.gameSettings.isDarkModeEnabled, setCheckBoxValue = SetDarkMode,
            });
        });
        LoadContentForType(type);
    }

    private void LoadContentForType(CustomizationType type)
    {
        // Set before ShowPresentLook, which uses it to find the choice to mark.
        shownType = type;
        KDRCustomizationOptions options = Game.gameLogic.playCustomizationOptions;
        KDRResourceDefinition[] all = type switch
        {
            CustomizationType.CardFace => options.runTimeCardFaces,
            CustomizationType.CardBack => options.runTimeCardBacks,
            _ => options.runTimeBackgrounds,
        };
        // the pictures of the dark mode come with it
        KDRResourceDefinition[] offered =
            [.. all.Where(choice => choice is { IsActive: true, IsSpecialOption: false } && choice.IsOptionAvailableForDeviceType())];
        ForEachLayout(elements => elements.ShowChoices(offered, picturesInRow: type == CustomizationType.CardFace ? 4 : 1, Choose));
        ShowPresentLook();
    }

    private void Choose(KDRResourceDefinition choice)
    {
        Game.ChangeLook(choice);
        // All layouts are refreshed, not just the one that was clicked, so they agree on the mark
        // and the preview.
        ShowPresentLook();
    }

    private void SetDarkMode(bool isDark)
    {
        Game.SetDarkModeOption(isDark);
        // The mark is looked up again too, so it follows if the switch has changed the current
        // look.
        ShowPresentLook();
    }

    private void ShowPresentLook() => ForEachLayout(elements =>
    {
        elements.MarkChosen(GetCurrent(shownType));
        elements.darkModeRow.Refresh();
        elements.preview.Refresh(Game.gameLogic);
    });

    private static KDRResourceDefinition GetCurrent(CustomizationType type) => type switch
    {
        CustomizationType.CardFace => Game.gameLogic.currentCardFace,
        CustomizationType.CardBack => Game.gameLogic.currentCardBack,
        _ => Game.gameLogic.currentBackground,
    };
}
