using Game.Daily;

namespace Game.Services;

/// <summary>What the game keeps in the data folder besides the save. The folder may be one of the player's choice, so nothing
/// is deleted that isn't named here.</summary>
public static class PersonalFiles
{
    private const string HalfWritten = ".new";

    private static readonly string[] Names =
    [
        "preferences.json", "installation-id", "window", "log.txt", "log.txt.old",
        .. KDRFileSaveLoad.FileNames,
        LocalDealService.FileName, EventFile.Folder,
        "CardAtlasLandscape.png", "CardAtlasLandscape.dat", "CardAtlasPortrait.png", "CardAtlasPortrait.dat", // may show his own card back
        "CustomBack.png", "CustomBackground_ls.jpg", "CustomBackground_ls_thumb.jpg", "CustomBackground_por.jpg", "CustomBackground_por_thumb.jpg",
        "dlc", "xpromo",
    ];

    public static void DeleteAll() => Delete([.. Names, .. Names.Select(name => name + HalfWritten)]);

    /// <summary>One that can't be deleted doesn't keep the others.</summary>
    public static void Delete(params ReadOnlySpan<string> paths)
    {
        foreach (string path in paths)
        {
            try
            {
                Stage.Current.Platform.Files.Delete(path);
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException)
            {
                KDRLogger.LogException(error);
            }
        }
    }
}
