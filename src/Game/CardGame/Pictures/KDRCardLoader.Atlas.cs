using System.Text;
using Game.UI;

namespace Game.CardGame;

// The atlas is drawn for one set of faces, one back and one size of cards. It waits on the disk for the next start. While the
// window is being resized, cards are stretched; when it rests, they are drawn again, a few in each frame.
public sealed partial class KDRCardLoader
{
    private const string LANDSCAPE_FILENAME = "CardAtlasLandscape.png", PORTRAIT_FILENAME = "CardAtlasPortrait.png";
    private const string EditionFile = "art/cards/edition.txt"; // changes with the drawings
    private const int Columns = 13; // one row for each suit
    private const float RestSeconds = 0.2f;
    private const int DrawnInOneFrame = 2;

    private readonly KDRAtlas cardAtlas = new();
    private KDRCardFaceDefinition? cardFace;
    private KDRCardBackDefinition? cardBack;
    private Vector2 cardSize, targetSize; // in pixels, of the atlas and of the table
    private List<CardDrawing> unfinished = [];
    private readonly List<Picture?> finished = [];
    private float restedSeconds;

    /// <summary>False before the first ones were made, and always on a machine that nobody looks at.</summary>
    public bool HasPictures => cardAtlas.Count > 0;

    /// <summary>Ends when the pictures are on the disk.</summary>
    public Task LastSave { get; private set; } = Task.CompletedTask;

    /// <summary>The size in which the table shows cards. What is shown already follows when the size has come to rest.</summary>
    public void SetTargetPixelSize(Vector2 size)
    {
        size = new(MathF.Round(size.X), MathF.Round(size.Y));
        if (size == targetSize) return;
        targetSize = size;
        restedSeconds = 0;
        finished.Clear();
        unfinished = HasPictures && size != cardSize ? ListDrawings() : [];
    }

    /// <summary>Makes sure that the cards look like this: from the disk, if they did at the last start.</summary>
    public void LoadForLayout(KDRCardFaceDefinition face, KDRCardBackDefinition back)
    {
        (cardFace, cardBack) = (face, back);
        if (cardAtlas.LoadFromFile(FileName, GenerateValidationCode())) Show();
        else Configure(face, back);
    }

    /// <summary>Draws all cards anew.</summary>
    public void Configure(KDRCardFaceDefinition face, KDRCardBackDefinition back)
    {
        (cardFace, cardBack) = (face, back);
        unfinished = ListDrawings();
        IFiles files = Stage.Current.Platform.Files;
        var pictures = new Picture?[unfinished.Count];
        Parallel.For(0, pictures.Length, i => pictures[i] = unfinished[i].Draw(files));
        Finish(pictures);
    }

    /// <summary>Goes on with what has to be drawn in another size.</summary>
    public void DoUpdate(KDRTimeVals timeVals)
    {
        if (unfinished.Count == 0 || (restedSeconds += timeVals.deltaRealTime) < RestSeconds) return;
        IFiles files = Stage.Current.Platform.Files;
        for (int i = 0; i < DrawnInOneFrame && finished.Count < unfinished.Count; i++) finished.Add(unfinished[finished.Count].Draw(files));
        if (finished.Count == unfinished.Count) Finish(finished);
    }

    private List<CardDrawing> ListDrawings()
    {
        Vector2 size = targetSize;
        List<CardDrawing> all = [.. cardFace!.GetResourceFileNames().Select(name => Drawing(name, cardFace.GetPath(name, size), Vector2.One))];
        all.Add(Drawing(cardBack!.resourceName, cardBack.GetPath(cardBack.resourceName, size), Vector2.One));
        foreach (string spot in CardSpotNames) all.Add(Drawing(spot, $"cards/{spot}", SpotSize));
        all.Add(Drawing(ShadowName, $"cards/{ShadowName}", ShadowSize));
        all.Add(Drawing(GlowName, $"cards/{GlowName}", GlowSize));
        return all;

        CardDrawing Drawing(string name, string path, Vector2 relativeSize) => new(name, path, Length(size.X, relativeSize.X), Length(size.Y, relativeSize.Y));

        // what lies around a card is larger by the same number of pixels on both sides, or one of the two would be blurred
        static int Length(float card, float share) => (int)card + 2 * (int)MathF.Round(card * (share - 1) / 2);
    }

    private void Finish(IReadOnlyList<Picture?> pictures)
    {
        var named = new List<(string, Picture)>();
        bool isComplete = true;
        for (int i = 0; i < pictures.Count; i++)
        {
            if (pictures[i] is null) KDRLogger.LogError($"The card picture '{unfinished[i].Path}' is missing or broken");
            isComplete &= pictures[i] is not null;
            named.Add((unfinished[i].Name, pictures[i] ?? unfinished[i].DrawBlank()));
        }
        cardAtlas.RegenerateAtlas(named, Columns);
        if (isComplete) LastSave = cardAtlas.SaveToFile(FileName, GenerateValidationCode(), after: LastSave);
        Show();
    }

    private void Show()
    {
        unfinished = [];
        finished.Clear();
        cardSize = targetSize;
        cardAtlas.atlasTexture!.DropPixels();
        cardDefaultMaterial.Texture = cardAtlas.atlasTexture;
        if (cardAtlas[ShadowName] is { } shadow) CardMesh.ShapeFrame(sharedShadowMesh, shadow.Area.Size / cardSize.Y, shadow.Coordinates, emptyMiddlePercent);
        onCardAtlasChanged.Trigger();
    }

    private static string FileName => KDRUIManager.isPortrait ? PORTRAIT_FILENAME : LANDSCAPE_FILENAME;

    private string GenerateValidationCode()
    {
        byte[]? edition = Stage.Current.Platform.Files.ReadContent(EditionFile);
        string version = $"{KDRUtil.versionFull} {Encoding.ASCII.GetString(edition ?? []).Trim()}";
        return $"{version}-{cardFace!.UniqueId}-{cardBack!.UniqueId}-{targetSize.X}x{targetSize.Y}";
    }
}
