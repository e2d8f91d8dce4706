using System.Text;

namespace Game.CardGame;

// The atlas waits on the disk for the next start: one for upright windows, and one for wide ones.
public sealed partial class KDRCardAtlasLoaderLogic
{
    private const string LANDSCAPE_FILENAME = "CardAtlasLandscape.png", PORTRAIT_FILENAME = "CardAtlasPortrait.png";
    private const string EditionFile = "art/cards/edition.txt"; // changes with the drawings

    /// <summary>Ends when the pictures are on the disk.</summary>
    public Task LastSave { get; private set; } = Task.CompletedTask;

    private static string FileName => KDRUIManager.isPortrait ? PORTRAIT_FILENAME : LANDSCAPE_FILENAME;

    /// <summary>On another thread, after what is being written.</summary>
    public void DeleteAllSaveFiles()
    {
        IFiles files = Stage.Current.Platform.Files;
        LastSave = LastSave.ContinueWith(_ =>
        {
            KDRAtlas.DeleteAtlasFilesForPath(files, LANDSCAPE_FILENAME);
            KDRAtlas.DeleteAtlasFilesForPath(files, PORTRAIT_FILENAME);
        }, TaskScheduler.Default);
    }

    private bool LoadAtlasFromFile()
    {
        if (KDRAtlas.LoadFromFile(FileName, GenerateValidationCode()) is not { } kept) return false;
        if (!Array.TrueForAll(targetLook!.ListDrawings(targetSize), drawing => drawing.IsIn(kept))) return false;
        Show(kept, targetLook, targetSize);
        return true;
    }

    private string GenerateValidationCode()
    {
        byte[]? edition = Stage.Current.Platform.Files.ReadContent(EditionFile);
        string version = $"{KDRUtil.versionFull} {Encoding.ASCII.GetString(edition ?? []).Trim()}";
        (KDRCardFaceDefinition face, KDRCardBackDefinition back, KDRCardShadowDefinition shadow, _, _) = targetLook!;
        return $"{version}-{face.UniqueId}-{back.UniqueId}-{shadow.UniqueId}-{targetSize.X}x{targetSize.Y}";
    }
}
