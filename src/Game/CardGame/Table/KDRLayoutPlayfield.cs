namespace Game.CardGame;

/// <summary>A table that has other stacks for each layout. Layouts may come from a document, or the game knows them by
/// their numbers.</summary>
public abstract class KDRLayoutPlayfield : KDRPlayfield
{
    protected KDRLayoutsReader layoutReader { get; init; } = new();

    public virtual void LoadLayouts(string fileName) => layoutReader.LoadLayouts(fileName);

    public override void ChangeLayout(int layoutId)
    {
        if (layoutId == currLayoutId) return;
        CreateStacksBasedOnLayout(layoutId);
        UpdatePlayfield();
    }

    /// <summary>Fills <see cref="KDRPlayfield.allStacks"/>.</summary>
    /// <param name="layout">Null when no document was loaded: <see cref="KDRPlayfield.currLayoutId"/> alone decides.</param>
    protected abstract void CreateStacksBasedOnLayout(KDRLayoutsReader.Layout? layout);

    private void CreateStacksBasedOnLayout(int layoutId)
    {
        currLayoutId = layoutId;
        KDRLayoutsReader.Layout? layout = layoutReader.GetLayout(layoutId);
        if (layout is null && layoutReader.NumLayouts > 0)
        {
            KDRLogger.LogError("ERROR : layout requested does not exist, id = " + layoutId);
            return;
        }
        DestroyAllStacks();
        CreateStacksBasedOnLayout(layout);
    }
}
