namespace Game.CardGame;

/// <summary>Draws an atlas for one set of faces, one back and one size of cards. Other threads draw it, while the table goes on
/// with the old one: stretched, if the size of the window has changed.</summary>
public sealed partial class KDRCardAtlasLoaderLogic : KDRCardLoaderLogic
{
    private const int CardsAcross = 13; // so many fit side by side into the largest texture, which leaves room for all
    private const float RestSeconds = 0.2f;
    private const int FramesAfterResize = 60;

    private readonly BlankAtlasWatch blankWatch = new();
    private KDRAtlas? cardAtlas;
    private CardLook? targetLook;
    private Vector2 targetSize; // in pixels

    private Task<Drawn>? drawing;
    private int framesToWait;
    private float restedSeconds;

    /// <param name="Code">Says for what it was drawn.</param>
    private readonly record struct Drawn(KDRAtlas Atlas, CardLook Look, Vector2 CardSize, string FileName, string Code, bool IsComplete);

    public bool IsDrawing => drawing is not null;

    /// <summary>An atlas that comes out blank is drawn again.</summary>
    public bool optInInvisibleCardDetection { get; set; }

    /// <summary>What is shown already follows when the size has come to rest.</summary>
    public override void SetTargetPixelSize(Vector2 size)
    {
        float widest = Stage.Current.Platform.Graphics.LargestTexture / CardsAcross - 2 * CardDrawing.Border;
        if (size.X > widest) size *= widest / size.X; // on huge screens of modest devices cards are enlarged a little
        size = new(MathF.Round(size.X), MathF.Round(size.Y));
        if (size == targetSize) return;
        targetSize = size;
        restedSeconds = 0;
    }

    /// <summary>From the disk, if the cards looked like this at the last start.</summary>
    public override void LoadForLayout(CardLook cards)
    {
        targetLook = cards;
        if (LoadAtlasFromFile()) return;
        StartDrawing(frames: 0);
        TakeDrawing();
    }

    public override void Configure(CardLook cards, int frames)
    {
        targetLook = cards;
        DeleteAllSaveFiles(); // the player's own picture may have changed, which they wouldn't tell
        StartDrawing(frames);
    }

    public void DoUpdate(KDRTimeVals timeVals)
    {
        if (drawing is not null && (drawing.IsCompleted || --framesToWait <= 0)) TakeDrawing();
        if (blankWatch.CheckIfShouldRetryGeneratingAtlasToFixInvisibleCards()) StartDrawing(FramesAfterResize);
        if (drawing is not null || CardSize == targetSize) return;
        restedSeconds += timeVals.deltaRealTime;
        if (restedSeconds >= RestSeconds) StartDrawing(FramesAfterResize);
    }

    /// <summary>Shows the right pictures at once.</summary>
    public void FinishDrawing()
    {
        if (drawing is null && CardSize != targetSize) StartDrawing(frames: 0);
        if (drawing is not null) TakeDrawing();
    }

    public override Sprite? GetRawCardData(string spriteName) => cardAtlas?.ContainsSprite(spriteName) == true ? cardAtlas[spriteName] : null;

    protected override Sprite? GetExpectedSprite(string spriteName) => cardAtlas?[spriteName];

    private void StartDrawing(int frames)
    {
        framesToWait = frames;
        CardLook cards = targetLook!;
        CardDrawing[] drawings = cards.ListDrawings(targetSize);
        (Vector2 size, string fileName, string code) = (targetSize, FileName, GenerateValidationCode());
        Platform platform = Stage.Current.Platform;
        int largestSide = platform.Graphics.LargestTexture;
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
            return new Drawn(KDRAtlas.Pack(pictures, largestSide), cards, size, fileName, code, isComplete);
        });
    }

    private void TakeDrawing()
    {
        Task<Drawn> done = drawing!;
        drawing = null; // also when it has failed
        Drawn drawn = done.Result;
        bool isBlank = optInInvisibleCardDetection && blankWatch.CheckForInvisibleCards(drawn.Atlas.atlasTexture);
        if (drawn.IsComplete && !isBlank) LastSave = drawn.Atlas.SaveToFile(drawn.FileName, drawn.Code, after: LastSave);
        Show(drawn.Atlas, drawn.Look, drawn.CardSize);
    }

    private void Show(KDRAtlas atlas, CardLook cards, Vector2 size)
    {
        cardAtlas?.Dispose();
        cardAtlas = atlas;
        atlas.atlasTexture.Name = "cards";
        atlas.atlasTexture.DropPixels();
        ShowPictures(atlas.atlasTexture, cards, size);
    }
}
