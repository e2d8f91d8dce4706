/*
 * Decides whether to remind the player of the dark mode and keeps, over saves, that it has done
 * so; AttemptToShowDisableDarkModePopup asks it at the start with the other prompt's state.
 */
namespace Game.App;

/// <summary>Reminds players, once and by day, that the dark mode is still on.</summary>
public sealed class KDRDisableDarkModePrompt : KDRISaveable
{
    private bool hasShownDisableDarkModePrompt;

    /// <param name="hasShownDarkModePrompt">The dark mode was offered before.</param>
    public bool AttemptShowDisableDarkModeMessageBox(bool isDarkModeAvailable, bool hasShownDarkModePrompt, bool isDarkModeEnabled)
    {
        // Someone who turned the dark mode on without being offered it gets no reminder. After an
        // offer at 21:00, a start at 10:00 is due if the mode is on.
        bool isDue = isDarkModeAvailable && hasShownDarkModePrompt && isDarkModeEnabled && !DarkModeQuestion.IsNight;
        if (hasShownDisableDarkModePrompt || !isDue) return false;
        hasShownDisableDarkModePrompt = true;
        DarkModeQuestion.Show(
            LocKey.KDR.DISABLE_DARK_MODE_POPUP_HEADER, LocKey.KDR.DISABLE_DARK_MODE_POPUP_BODY,
            MessageBoxPictures.Table, "DarkModeDisable");
        return true;
    }

    public void SaveMyData(KDRIStorageWriter writer) => writer.SetBool("DisableDarkModeShown", hasShownDisableDarkModePrompt);

    public void LoadMyData(KDRIStorageReader reader) => hasShownDisableDarkModePrompt = reader.GetBool("DisableDarkModeShown", false);
}
