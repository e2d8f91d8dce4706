using System.Text;
using static Game.UI.KDRLayout;

namespace Game.CardGame;

// The atlas waits on the disk for the next start, and that of the other orientation for the window to turn.
public sealed partial class KDRCardAtlasLoaderLogic
{
    private const string LANDSCAPE_FILENAME = "CardAtlasLandscape.png", PORTRAIT_FILENAME = "CardAtlasPortrait.png", SHARED_FILENAME = "CardAtlas.png";
    private const string EditionFile = "art/cards/edition.txt"; // changes with the drawings
    private const float RestSecondsBeforeOtherOrientation = 3; // longer than a start, or a pause in dragging the window's edge

    private bool isShownAtlasSound, isOtherOrientationDue;
    private Task<MadeCardAtlas>? otherOrientation;

    public static string[] FileNames => [LANDSCAPE_FILENAME, PORTRAIT_FILENAME, SHARED_FILENAME];

    /// <summary>Ends when the pictures are on the disk.</summary>
    public Task LastSave { get; private set; } = Task.CompletedTask;

    /// <summary>Ends when the atlas for the other orientation is made, if that has begun. The next frame saves it.</summary>
    public Task Preparation => otherOrientation ?? Task.CompletedTask;

    public static string GetAtlasFileNameForOrientation(LayoutOrientations orientation) => orientation switch
    {
        LayoutOrientations.Portrait => PORTRAIT_FILENAME,
        LayoutOrientations.Landscape => LANDSCAPE_FILENAME,
        _ => SHARED_FILENAME,
    };

    /// <summary>On another thread, after what is being written.</summary>
    public void DeleteAllSaveFiles()
    {
        IFiles files = Stage.Current.Platform.Files;
        LastSave = LastSave.ContinueWith(_ =>
        {
            foreach (string name in FileNames) KDRAtlas.DeleteAtlasFilesForPath(files, name);
        }, TaskScheduler.Default);
    }

    /// <summary>Once for each look and size, on one thread. No frame ever waits for it.</summary>
    private void PrepareOtherOrientation()
    {
        if (otherOrientation is { IsCompleted: true } done)
        {
            otherOrientation = null; // also when it has failed
            using KDRAtlas atlas = done.Result.Atlas;
            CheckAndSave(done.Result);
        }
        if (!isOtherOrientationDue || restedSeconds < RestSecondsBeforeOtherOrientation) return;
        isOtherOrientationDue = false;
        otherOrientation = LoadOrDraw(TargetFor(sharedAtlasOrientation & ~currentOrientation), threads: 1);
    }

    /// <summary>What is being made for it is out of date.</summary>
    private void ForgetOtherOrientation() =>
        (otherOrientation, isOtherOrientationDue) = (null, isShownAtlasSound && !AreLandscapeAndPortraitUsingSameAtlas());

    /// <summary>On other threads, after what is being written or deleted.</summary>
    private Task<MadeCardAtlas> LoadOrDraw(CardAtlasTarget target, int threads)
    {
        CardAtlasOrder order = OrderFor(target);
        return LastSave.ContinueWith(_ => order.LoadAtlasFromFile() ?? order.Draw(threads), TaskScheduler.Default);
    }

    /// <summary>False for an atlas that isn't worth keeping.</summary>
    private bool CheckAndSave(MadeCardAtlas made)
    {
        if (made.IsFromFile) return true;
        bool isBlank = optInInvisibleCardDetection && blankWatch.CheckForInvisibleCards(made.Atlas.atlasTexture);
        if (isBlank || !made.IsComplete) return false;
        LastSave = made.Atlas.SaveToFile(made.Order.FileName, made.Order.ValidationCode, after: LastSave);
        return true;
    }

    private CardAtlasOrder OrderFor(CardAtlasTarget target) =>
        new(targetLook!, target, GetAtlasFileNameForOrientation(target.Orientation), GenerateValidationCode(target));

    private string GenerateValidationCode(CardAtlasTarget target)
    {
        byte[]? edition = Stage.Current.Platform.Files.ReadContent(EditionFile);
        string version = $"{KDRUtil.versionFull} {Encoding.ASCII.GetString(edition ?? []).Trim()}";
        (KDRCardFaceDefinition face, KDRCardBackDefinition back, KDRCardShadowDefinition shadow, _, _) = targetLook!;
        Vector2 size = target.Orientation == sharedAtlasOrientation ? target.CardSize + Vector2.One : target.CardSize; // tells the shared one apart
        return $"{version}-{face.UniqueId}-{back.UniqueId}-{shadow.UniqueId}-{size.X}x{size.Y}";
    }
}
