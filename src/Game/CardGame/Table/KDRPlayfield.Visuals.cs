namespace Game.CardGame;

// How the table looks. A machine that nobody looks at draws nothing.
public abstract partial class KDRPlayfield
{
    public KDRCardLoader cardLoader { get; } = new();

    public KDRBackground background { get; }

    protected bool DrawsPictures => Stage.Platform.Graphics.DrawsPictures;

    /// <summary>Loads or draws the first pictures of the cards.</summary>
    public void LoadCardVisuals(KDRCardFaceDefinition face, KDRCardBackDefinition back)
    {
        cardLoader.onCardAtlasChanged.Subscribe(RebuildDeckVisuals);
        if (DrawsPictures) cardLoader.LoadForLayout(face, back);
    }

    public void ChangeCardVisuals(KDRCardFaceDefinition face, KDRCardBackDefinition back)
    {
        if (DrawsPictures) cardLoader.Configure(face, back);
    }

    public void ChangeBackground(KDRBackgroundDefinition definition)
    {
        if (DrawsPictures) background.ChangeBackground(definition);
    }

    /// <summary>Gives everything its picture again after the pictures, or what the cards stand for, have changed.</summary>
    public virtual void RebuildDeckVisuals()
    {
        foreach (KDRCard card in deck.myCards) card.ShowPictures(cardLoader);
    }
}
