using System.Text;

namespace Game.CardGame;

// The atlas is drawn for one set of faces, one back and one size of cards. It waits on the disk for the next start. Other
// threads draw it, while the table goes on with the old one: stretched, if the size of the window has changed.
public sealed partial class KDRCardLoader
{
    private const string LANDSCAPE_FILENAME = "CardAtlasLandscape.png", PORTRAIT_FILENAME = "CardAtlasPortrait.png";
    private const string EditionFile = "art/cards/edition.txt"; // changes with the drawings
    private const int Columns = 13; // one row for each suit
    private const float RestSeconds = 0.2f;
    private const int FramesAfterResize = 60;

    private KDRAtlas? cardAtlas;
    private KDRCardFaceDefinition? cardFace;
    private KDRCardBackDefinition? cardBack;
    private Vector2 cardSize, targetSize; // in pixels, of the atlas and of the table

    private Task<Drawn>? drawing;
    private int framesToWait;
    private float restedSeconds;

    /// <param name="Code">Says for what it was drawn.</param>
    private readonly record struct Drawn(KDRAtlas Atlas, Vector2 CardSize, string FileName, string Code, bool IsComplete);

    public bool IsDrawing => drawing is not null;

    /// <summary>Ends when the pictures are on the disk.</summary>
    public Task LastSave { get; private set; } = Task.CompletedTask;

    /// <summary>The size in which the table shows cards. What is shown already follows when the size has come to rest.</summary>
    public void SetTargetPixelSize(Vector2 size)
    {
        float widest = Stage.Current.Platform.Graphics.LargestTexture / Columns - 2 * CardDrawing.Border;
        if (size.X > widest) size *= widest / size.X; // on huge screens of modest devices cards are enlarged a little
        size = new(MathF.Round(size.X), MathF.Round(size.Y));
        if (size == targetSize) return;
        targetSize = size;
        restedSeconds = 0;
    }

    /// <summary>Shows the cards at once: from the disk, if they looked like this at the last start.</summary>
    public void LoadForLayout(KDRCardFaceDefinition face, KDRCardBackDefinition back)
    {
        (cardFace, cardBack) = (face, back);
        if (LoadAtlasFromFile()) return;
        StartDrawing(frames: 0);
        TakeDrawing();
    }

    /// <summary>Draws all cards anew, and shows them after so many frames at the latest.</summary>
    public void Configure(KDRCardFaceDefinition face, KDRCardBackDefinition back, int frames)
    {
        (cardFace, cardBack) = (face, back);
        StartDrawing(frames);
    }

    public void DoUpdate(KDRTimeVals timeVals)
    {
        if (drawing is not null && (drawing.IsCompleted || --framesToWait <= 0)) TakeDrawing();
        if (drawing is not null || cardSize == targetSize) return;
        restedSeconds += timeVals.deltaRealTime;
        if (restedSeconds >= RestSeconds) StartDrawing(FramesAfterResize);
    }

    /// <summary>Shows the right pictures at once.</summary>
    public void FinishDrawing()
    {
        if (drawing is null && cardSize != targetSize) StartDrawing(frames: 0);
        if (drawing is not null) TakeDrawing();
    }

    private bool LoadAtlasFromFile()
    {
        if (KDRAtlas.LoadFromFile(FileName, GenerateValidationCode()) is not { } kept) return false;
        if (!Array.TrueForAll(ListDrawings(), drawing => kept.ContainsSprite(drawing.Name))) return false;
        Show(kept, targetSize);
        return true;
    }

    private void StartDrawing(int frames)
    {
        framesToWait = frames;
        CardDrawing[] drawings = ListDrawings();
        (Vector2 size, string fileName, string code) = (targetSize, FileName, GenerateValidationCode());
        Platform platform = Stage.Current.Platform;
        drawing = Task.Run(() =>
        {
            var pictures = new (string, Picture)[drawings.Length];
            bool isComplete = true;
            Parallel.For(0, drawings.Length, i =>
            {
                Picture? picture = drawings[i].Draw(platform.Files);
                pictures[i] = (drawings[i].Name, picture ?? drawings[i].DrawBlank());
                if (picture is not null) return;
                isComplete = false;
                platform.Log.Write(LogLevel.Error, $"The card picture '{drawings[i].Path}' is missing or broken");
            });
            return new Drawn(new(pictures, Columns), size, fileName, code, isComplete);
        });
    }

    private void TakeDrawing()
    {
        Task<Drawn> done = drawing!;
        drawing = null; // also when it has failed
        Drawn drawn = done.Result;
        if (drawn.IsComplete) LastSave = drawn.Atlas.SaveToFile(drawn.FileName, drawn.Code, after: LastSave);
        Show(drawn.Atlas, drawn.CardSize);
    }

    private void Show(KDRAtlas atlas, Vector2 size)
    {
        cardAtlas?.Destroy();
        (cardAtlas, cardSize) = (atlas, size);
        atlas.atlasTexture.DropPixels();
        cardDefaultMaterial.Texture = atlas.atlasTexture;
        UpdateSharedCardShadowMesh();
        onCardAtlasChanged.Trigger();
    }

    private CardDrawing[] ListDrawings()
    {
        Vector2 size = targetSize;
        return
        [
            .. cardFace!.GetResourceFileNames().Select(name => Drawing(name, cardFace.GetPath(name, size), Vector2.One)),
            Drawing(BackName, cardBack!.GetPath(cardBack.resourceName, size), Vector2.One),
            .. CardSpotNames.Select(name => Drawing(name, $"cards/{name}", SpotSize)),
            Drawing(ShadowName, $"cards/{ShadowName}", ShadowSize),
            Drawing(GlowName, $"cards/{GlowName}", GlowSize),
        ];

        CardDrawing Drawing(string name, string path, Vector2 relativeSize) =>
            new(name, path, Length(size.X, relativeSize.X), Length(size.Y, relativeSize.Y));

        // what lies around a card is larger by the same number of pixels on both sides, or one of the two would be blurred
        static int Length(float card, float share) => (int)card + 2 * (int)MathF.Round(card * (share - 1) / 2);
    }

    private static string FileName => KDRUIManager.isPortrait ? PORTRAIT_FILENAME : LANDSCAPE_FILENAME;

    private string GenerateValidationCode()
    {
        byte[]? edition = Stage.Current.Platform.Files.ReadContent(EditionFile);
        string version = $"{KDRUtil.versionFull} {Encoding.ASCII.GetString(edition ?? []).Trim()}";
        return $"{version}-{cardFace!.UniqueId}-{cardBack!.UniqueId}-{targetSize.X}x{targetSize.Y}";
    }
}
