namespace Game.CardGame;

/// <summary>All that another thread has to know to make a card atlas.</summary>
/// <param name="ValidationCode">Says for what the atlas is made.</param>
internal sealed record CardAtlasOrder(CardLook Look, CardAtlasTarget Target, string FileName, string ValidationCode)
{
    private readonly CardDrawing[] drawings = Look.ListDrawings(Target.CardSize);
    private readonly Platform platform = Stage.Current.Platform;
    private readonly int largestSide = Stage.Current.Platform.Graphics.LargestTexture;

    /// <summary>Null unless the disk has just this atlas.</summary>
    public MadeCardAtlas? LoadAtlasFromFile() =>
        KDRAtlas.LoadFromFile(FileName, ValidationCode) is { } kept && Array.TrueForAll(drawings, drawing => drawing.IsIn(kept))
            ? new(this, kept, IsFromFile: true, IsComplete: true)
            : null;

    public MadeCardAtlas Draw(int threads)
    {
        var pictures = new (string, Picture)[drawings.Length];
        bool isComplete = true;
        Parallel.For(0, drawings.Length, new() { MaxDegreeOfParallelism = threads }, i =>
        {
            Picture? picture = drawings[i].Draw();
            pictures[i] = (drawings[i].Name, picture ?? drawings[i].DrawBlank());
            if (picture is not null) return;
            isComplete = false;
            platform.Log.Write(LogLevel.Error, $"The card picture '{drawings[i].Path}' is missing or broken");
        });
        return new(this, KDRAtlas.Pack(pictures, largestSide), IsFromFile: false, isComplete);
    }
}

/// <param name="Orientation">Both of them for a shared atlas.</param>
/// <param name="CardSize">In whole pixels.</param>
internal readonly record struct CardAtlasTarget(KDRLayout.LayoutOrientations Orientation, Vector2 CardSize);

/// <param name="IsComplete">No drawing was missing.</param>
internal sealed record MadeCardAtlas(CardAtlasOrder Order, KDRAtlas Atlas, bool IsFromFile, bool IsComplete);
