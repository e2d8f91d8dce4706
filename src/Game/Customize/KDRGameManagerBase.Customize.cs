/*
 * Switches the dark mode and tells the player when a chosen table was lost. ChooseDarkMode only
 * opens a preview through the interface manager; its answer comes back as Confirm or Cancel, and
 * both end in SetDarkModeOption, which stores the value and refreshes the interface.
 */
using Game.Customize;

namespace Game.App;

public abstract partial class KDRGameManagerBase
{
    private readonly KDRThemeEvents themeEvents = new() { themeEventSpecs = KDRThemeEventSpecifications.Shipped };

    public bool seasonalPromptNotificationsEnabled => themeEvents.inGameNotificationsEnabled;

    /// <summary>Darkens the interface. The table's look changes with a preview: see <see cref="ChooseDarkMode"/>.</summary>
    public virtual void SetDarkModeOption(bool isDark)
    {
        baseSettings.isDarkModeEnabled = isDark;
        Theme.Current.Switch(isDark);
        KDRUIManager.instance!.RemoveDarkModeBadgeFromSettings();
        UpdateSettingsMenu();
    }

    /// <summary>The switch in the settings.</summary>
    public void ChooseDarkMode(bool isDark)
    {
        if (isDark) KDRUIManager.instance!.AttemptToEnableDarkMode(Confirm, Cancel);
        else KDRUIManager.instance!.AttemptToDisableDarkMode(Confirm, Cancel);

        void Confirm()
        {
            SetDarkModeOption(isDark);
            ShellAnalytics.DarkModeChosen(isDark);
        }

        // Puts the earlier value back: cancelling ChooseDarkMode(true) sets false, and the
        // settings menu is updated to show it.
        void Cancel() => SetDarkModeOption(!isDark);
    }

    private bool AttemptToShowRevertedCustomizationPopup()
    {
        // The flag is only read, so each call shows the message while it stays set.
        if (gameLogicBase.revertedBgToDefault) KDRUIManager.instance!.ShowCustomizationOptionsReset(KDRCustomizePickerController.CustomizationType.Backgrounds);
        return gameLogicBase.revertedBgToDefault;
    }
}
