namespace Game.App;

/// <summary>Tells players, once and at night, that there is a dark mode.</summary>
public sealed class KDRDarkModePrompt : KDRISaveable
{
    public bool hasShownDarkModePrompt { get; private set; }

    /// <param name="isExistingUser">New players have enough to discover.</param>
    public bool AttemptToShowDarkModeMessageBox(bool isDarkModeAvailable, bool isExistingUser)
    {
        if (hasShownDarkModePrompt || !isDarkModeAvailable || !isExistingUser || !DarkModeQuestion.IsNight) return false;
        hasShownDarkModePrompt = true;
        DarkModeQuestion.Show(LocKey.KDR.DARK_MODE_POPUP_HEADER, LocKey.KDR.DARK_MODE_POPUP_BODY, MessageBoxPictures.DarkMode, "DarkModeEnable");
        return true;
    }

    public void SaveMyData(KDRIStorageWriter writer) => writer.SetBool("DarkModeShown", hasShownDarkModePrompt);

    public void LoadMyData(KDRIStorageReader reader) => hasShownDarkModePrompt = reader.GetBool("DarkModeShown", false);
}
