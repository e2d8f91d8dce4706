/*
 * Opens the bar and the level-up dialog, then waits for the dialog's button.
 * HandleLevelUpDonePressed ends the step through Complete, either directly or after the gender
 * picker has closed.
 */
namespace Game.Goals;

/// <summary>Announces a new level, and asks for the form of the titles when its title has two.</summary>
public sealed class KDRLevelUpSequence(uint newLevel) : WaitingStep
{
    public bool hideProgressionUIAfterClose { get; set; } = true;

    private static KDRProgressionManager Progression => KDRProgressionManager.instance!;

    protected override void Show()
    {
        UI.ShowProgressionUI(withInteraction: true);
        UI.ShowLevelUpDialog(newLevel, Progression.GetRewardTextForPlayerLevel(newLevel), HandleLevelUpDonePressed);
        UI.SetProgressUIInteractable(true);
        UI.progressionBarController?.titlePopupOpened = () => UI.levelUpController.OrNull()?.TitleListShown();
        UI.SetTapToSkipVisibility(false);
    }

    private void HandleLevelUpDonePressed()
    {
        if (hideProgressionUIAfterClose) UI.HideProgressionUI();
        // Asks only while no form is chosen and the titles of this level depend on it. The picker
        // then receives Complete, so the next step can't start beneath it.
        bool needsGender = Progression.GetTitleGenderSelected() == KDRGender.Unknown && Progression.TitlesForLevelAreGenderNeutral(newLevel) == false;
        if (needsGender) UI.ShowGenderPickerDialog(Complete);
        else Complete();
    }
}
