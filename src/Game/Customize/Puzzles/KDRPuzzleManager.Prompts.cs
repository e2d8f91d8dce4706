/*
 * Shows the manager's messages about puzzles. The two Attempt methods answer true when they have
 * shown something, so a caller can stop there, and each remembers that in a flag so as not to
 * repeat itself.
 */
using static Game.EngineServices.LocKey.KDR;
using static Game.UI.KDRMessageBoxController;

namespace Game.Customize;

public partial class KDRPuzzleManager
{
    private bool hasSeenFirstPieceEarnedExplanation, hasSeenEndOfContentPopup;

    private static KDRUIManager UI => KDRUIManager.instance!;

    public bool AttemptToShowFirstPieceEarnedExplanationPopup()
    {
        if (hasSeenFirstPieceEarnedExplanation) return false;
        ShowNotice(PUZZLE_FIRST_PIECE_EARNED_TITLE, PUZZLE_FIRST_PIECE_EARNED_MESSAGE, PUZZLE_FIRST_PIECE_EARNED_CLOSE_TEXT, ButtonColor.Blue);
        // The assignment sets the flag and is the answer at once.
        return hasSeenFirstPieceEarnedExplanation = true;
    }

    public bool AttemptToShowEndOfContentPrompt()
    {
        // While puzzles remain the flag is left alone, so the message can still come after the
        // last one is completed.
        if (HasIncompletePuzzles() || hasSeenEndOfContentPopup) return false;
        ShowNotice(GREAT_JOB, PUZZLE_END_OF_CONTENT_MESSAGE);
        return hasSeenEndOfContentPopup = true;
    }

    /// <summary>The system has refused reminders.</summary>
    public void ShowOpenOSNotificationPagePrompt()
    {
        ReminderOffer.AskAboutRefusal(Decline, () => DoSetPuzzlePieceNotificationsEnabled(true));

        // The settings menu and an open detail page are both brought back to the manager's value,
        // because a toggle may still show what the player clicked.
        static void Decline()
        {
            Game.UpdateSettingsMenu();
            UI.GetShowingUI<KDRPuzzleDetailController>()?.RefreshNotificationToggle();
        }
    }

    /// <summary>
    /// The app's title is passed on as an argument for the main text, not for the heading.
    /// </summary>
    internal static void ShowNotice(LocKey.KDR title, LocKey.KDR text, LocKey.KDR button = CLOSE, ButtonColor color = ButtonColor.Grey) =>
        UI.ShowMessageBox(UI.CreateMessageBox()
            .SetTitle(KDRLocalization.Get(title))
            .SetMainText(KDRLocalization.Get(text, Game.GetAppTitle()))
            .SetImage("Message Box Images/img_KDR_ui_v5_img_messagebox_puzzle_piece")
            .First(button, color));
}
