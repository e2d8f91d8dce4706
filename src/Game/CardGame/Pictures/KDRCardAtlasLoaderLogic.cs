using static Game.UI.KDRLayout;

namespace Game.CardGame;

/// <summary>Draws an atlas for one set of faces, one back and one size of cards. Other threads draw it, while the table goes on
/// with the old one: stretched, if the size of the window has changed.</summary>
public sealed partial class KDRCardAtlasLoaderLogic : KDRCardLoaderLogic
{
    private const int CardsAcross = 13; // so many fit side by side into the largest texture, which leaves room for all
    private const float RestSeconds = 0.2f;
    private const int FramesAfterResize = 60;
    private const LayoutOrientations sharedAtlasOrientation = LayoutOrientations.Portrait | LayoutOrientations.Landscape;

    private readonly BlankAtlasWatch blankWatch = new();
    private KDRAtlas? cardAtlas;
    private CardLook? targetLook;
    private LayoutOrientations currentOrientation;
    private CardAtlasTarget shownTarget;

    private Task<MadeCardAtlas>? drawing;
    private int framesToWait;
    private float restedSeconds;
    private bool hasOnlyTurned;

    /// <summary>In whole pixels, in the present window if it were upright.</summary>
    public Vector2 CardSizePortrait { get; private set; } = KDRCardLayoutDefinition.CARDSIZE_2X;

    public Vector2 CardSizeLandscape { get; private set; } = KDRCardLayoutDefinition.CARDSIZE_2X;

    public bool IsDrawing => drawing is not null;

    /// <summary>An atlas that comes out blank is drawn again.</summary>
    public bool optInInvisibleCardDetection { get; set; }

    private CardAtlasTarget CurrentTarget => TargetFor(AreLandscapeAndPortraitUsingSameAtlas() ? sharedAtlasOrientation : currentOrientation);

    /// <summary>The size of the cards chooses their drawings, and is that of their pictures: any other would be blurred.</summary>
    public bool AreLandscapeAndPortraitUsingSameAtlas() => CardSizePortrait == CardSizeLandscape;

    /// <summary>What is shown already follows when the size has come to rest, and at once when the window has only turned.</summary>
    public override void SetCardTagetPixelSize(Vector2 portrait, Vector2 landscape)
    {
        (portrait, landscape) = (FitIntoAtlas(portrait), FitIntoAtlas(landscape));
        LayoutOrientations orientation = KDRUIManager.isPortrait ? LayoutOrientations.Portrait : LayoutOrientations.Landscape;
        bool keepsSizes = portrait == CardSizePortrait && landscape == CardSizeLandscape;
        if (keepsSizes && orientation == currentOrientation) return;
        (CardSizePortrait, CardSizeLandscape, currentOrientation) = (portrait, landscape, orientation);
        (restedSeconds, hasOnlyTurned) = (0, keepsSizes);
        ForgetOtherOrientation();
    }

    /// <summary>From the disk, if the cards looked like this at the last start.</summary>
    public override void LoadForLayout(CardLook cards)
    {
        targetLook = cards;
        CardAtlasOrder order = OrderFor(CurrentTarget);
        Show(order.LoadAtlasFromFile() ?? order.Draw(Environment.ProcessorCount));
    }

    public override void Configure(CardLook cards, int frames)
    {
        (targetLook, restedSeconds) = (cards, 0);
        ForgetOtherOrientation();
        DeleteAllSaveFiles(); // the player's own picture may have changed, which they wouldn't tell
        StartDrawing(frames);
    }

    public void DoUpdate(KDRTimeVals timeVals)
    {
        if (drawing is not null && (drawing.IsCompleted || --framesToWait <= 0)) TakeDrawing();
        if (blankWatch.CheckIfShouldRetryGeneratingAtlasToFixInvisibleCards()) StartDrawing(FramesAfterResize);
        if (drawing is not null) return;
        restedSeconds += timeVals.deltaRealTime;
        if (shownTarget == CurrentTarget) PrepareOtherOrientation();
        else if (hasOnlyTurned) StartLoading(FramesAfterResize);
        else if (restedSeconds >= RestSeconds) StartDrawing(FramesAfterResize);
    }

    /// <summary>Shows the right pictures at once.</summary>
    public void FinishDrawing()
    {
        if (drawing is null && shownTarget != CurrentTarget) StartDrawing(frames: 0);
        if (drawing is not null) TakeDrawing();
    }

    public override Sprite? GetRawCardData(string spriteName) => cardAtlas?.ContainsSprite(spriteName) == true ? cardAtlas[spriteName] : null;

    protected override Sprite? GetExpectedSprite(string spriteName) => cardAtlas?[spriteName];

    private static Vector2 FitIntoAtlas(Vector2 size)
    {
        float widest = Stage.Current.Platform.Graphics.LargestTexture / CardsAcross - 2 * CardDrawing.Border;
        if (size.X > widest) size *= widest / size.X; // on huge screens of modest devices cards are enlarged a little
        return Vector2.Max(Vector2.Round(size), Vector2.One);
    }

    private CardAtlasTarget TargetFor(LayoutOrientations orientation) =>
        new(orientation, orientation == LayoutOrientations.Portrait ? CardSizePortrait : CardSizeLandscape);

    private void StartDrawing(int frames)
    {
        CardAtlasOrder order = OrderFor(CurrentTarget);
        (drawing, framesToWait) = (Task.Run(() => order.Draw(Environment.ProcessorCount)), frames);
    }

    private void StartLoading(int frames) =>
        (drawing, framesToWait, hasOnlyTurned) = (LoadOrDraw(CurrentTarget, Environment.ProcessorCount), frames, false);

    private void TakeDrawing()
    {
        Task<MadeCardAtlas> done = drawing!;
        drawing = null; // also when it has failed
        Show(done.Result);
    }

    private void Show(MadeCardAtlas made)
    {
        isShownAtlasSound = CheckAndSave(made);
        cardAtlas?.Dispose();
        (cardAtlas, shownTarget) = (made.Atlas, made.Order.Target);
        cardAtlas.atlasTexture.Name = "cards";
        cardAtlas.atlasTexture.DropPixels();
        ShowPictures(cardAtlas.atlasTexture, made.Order.Look, shownTarget.CardSize);
        ForgetOtherOrientation();
    }
}
