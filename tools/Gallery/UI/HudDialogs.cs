/*
 * Opens two dialogs with sample data: the play menu with its buttons all visible, and the selector
 * for a numbered deal. Each method sets up its controller first and shows it last.
 */
using Game.Screens;
using Game.UI;

namespace Gallery;

/// <summary>What the screens around the table offer beyond what Spider asks of them.</summary>
internal static class HudDialogs
{
    private const int HighestDealNumber = 1000;

    public static void WholePlayMenu(KDRUIManager ui)
    {
        KDRPlayMenuController menu = ui.playMenu;
        // Goes through the enum itself, so a button added there turns up here without a change.
        foreach (PlayMenuButtons id in Enum.GetValues<PlayMenuButtons>())
        {
            menu.SetPlayMenuButtonVisible(id, true);
            menu.SetPlayMenuButtonCallback(id, menu.Dismiss);
        }
        menu.SetSubHeaderText("Spider, 2 suits");
        menu.SetPlayMenuButtonCaption(PlayMenuButtons.DailyChallenge, "Friday, 18 December");
        menu.SetPlayMenuButtonBadge(PlayMenuButtons.DailyChallenge, "New");
        menu.SetPlayMenuButtonFlashing(PlayMenuButtons.Events, true);
        ui.ShowPlayMenu();
    }

    public static void NumberedDeal(KDRUIManager ui)
    {
        KDRNumberedDealSelectorController selector = ui.InstantiateMultiLayoutUI(() => new KDRNumberedDealSelectorController());
        selector.UpdateSolvedDealTMPValueText("12");
        selector.SetInputFieldCharacterLimit(6);
        selector.SetInputField(KDRMessageBoxController.ContentType.WholeNumber, text =>
        {
            // Text that is no number, 0 and 1001 all fail. Empty text also disables the button but
            // shows no error.
            bool exists = int.TryParse(text, out int number) && number is > 0 and <= HighestDealNumber;
            selector.SetDealButtonInteractable(exists);
            selector.SetInputErrorTextActive(!exists && text.Length > 0);
        });
        // Comes after the handler is set, so that it runs on this text: 48213 is above 1000, and
        // the dialog opens with its error showing.
        selector.SetInputFieldText("48213", invokeOnValueChanged: true);
        selector.SetDealButtonListener(selector.Dismiss);
        ui.ShowView(selector);
    }
}
