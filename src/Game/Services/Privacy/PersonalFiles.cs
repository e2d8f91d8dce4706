using Game.Customize;
using Game.Daily;

namespace Game.Services;

/// <summary>All that the game keeps in the data folder. The folder may be one of the player's choice, so nothing is deleted that
/// isn't named here.</summary>
public static class PersonalFiles
{
    private const string HalfWritten = ".new";

    /// <summary>In this run the system has refused to delete one.</summary>
    public static bool AreSomeLeft => Refused.Paths.Any(Files.Exists);

    private static string[] Names =>
    [
        "preferences.json", "installation-id", "window", "log.txt", "log.txt.old",
        .. KDRFileSaveLoad.FileNames, .. KDRFileSaveLoad.SetAsideNames, SpiderNativeDataMigrator.ReplacedSavesFolder,
        KDRUtil.DatabaseCopyFolder, .. PhotoFiles.Names,
        .. KDRCardAtlasLoaderLogic.FileNames, .. KDRCardAtlasLoaderLogic.FileNames.Select(KDRAtlas.ListName), // may show his own card back
        LocalDealService.FileName, EventFile.Folder, KDRDynamicContentManager.Folder, KDRCrossPromoManager.Folder,
    ];

    private static IFiles Files => Stage.Current.Platform.Files;

    private static Refusals Refused => Stage.Current.Shared<Refusals>();

    public static void DeleteAll() => Delete([.. Names, .. Names.Select(name => name + HalfWritten)]);

    /// <summary>One that can't be deleted doesn't keep the others.</summary>
    public static void Delete(params ReadOnlySpan<string> paths)
    {
        foreach (string path in paths)
        {
            try
            {
                Files.Delete(path);
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException)
            {
                Refused.Paths.Add(path);
                KDRLogger.LogException(error);
            }
        }
    }

    private sealed class Refusals
    {
        public HashSet<string> Paths { get; } = [];
    }
}
