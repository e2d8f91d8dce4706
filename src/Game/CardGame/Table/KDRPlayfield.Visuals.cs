namespace Game.CardGame;

// How the table looks. A machine that nobody looks at draws nothing.
public abstract partial class KDRPlayfield
{
    // new pictures are drawn on other threads; nobody should wait longer than that
    private const int FramesToChange = 30;

    private int frameOfLastFade;
    private bool changesUnseen;

    public KDRCardLoader cardLoader { get; } = new();

    public KDRBackground background { get; }

    protected KDRCardAtlasLoaderLogic CardAtlas => cardLoader.loaderLogic;

    /// <summary>The look was changed behind a screen that has left since, and its pictures are still being drawn.</summary>
    public bool IsNewLookLate => changesUnseen && ActiveInTree;

    private bool IsDrawing => CardAtlas.IsDrawing || background.IsDrawing;

    private bool DrawsPictures => Stage.Platform.Graphics.DrawsPictures;

    /// <summary>Gives the table its first look: at once, and from the disk where possible.</summary>
    public void LoadVisuals(CardLook cards, KDRBackgroundDefinition table)
    {
        cardLoader.onCardAtlasChanged.Subscribe(RebuildDeckVisuals);
        if (!DrawsPictures) return;
        Stage.Painter.FinishingPictures += CardAtlas.FinishDrawing;
        Stage.Painter.FinishingPictures += background.FinishDrawing;
        // is drawn while the cards are loaded; behind the boot screen it may come a little later
        background.ChangeBackground(table, KDRLoadingScreenController.isLoadingScreenVisible ? FramesToChange : 0);
        CardAtlas.LoadForLayout(cards);
    }

    public void ChangeCardVisuals(CardLook cards)
    {
        if (!DrawsPictures) return;
        FadeFromPresentLook();
        CardAtlas.Configure(cards, FramesToChange);
    }

    public void ChangeBackground(KDRBackgroundDefinition table)
    {
        if (!DrawsPictures) return;
        FadeFromPresentLook();
        background.ChangeBackground(table, FramesToChange);
    }

    /// <summary>Gives everything its picture again after the pictures, or what the cards stand for, have changed.</summary>
    public virtual void RebuildDeckVisuals()
    {
        foreach (KDRCard card in deck.myCards) card.ShowPictures(cardLoader);
    }

    /// <summary>Whatever changes on the table in this frame, the player sees it change smoothly.</summary>
    public void FadeFromPresentLook()
    {
        if (!DrawsPictures || frameOfLastFade == Stage.Time.FrameNumber) return; // cards and table often change together
        frameOfLastFade = Stage.Time.FrameNumber;
        if (ActiveInTree) Add(new TableFade(gameCamera, isBelowCards: false, () => !IsDrawing));
        else changesUnseen = true;
    }

    /// <summary>The cards of the game before, if any are left, fade away while those of a new one come.</summary>
    public void FadeFromLastGame()
    {
        if (DrawsPictures && deck.myCards.Exists(card => card.Shown)) Add(new TableFade(gameCamera, isBelowCards: true, () => true));
    }
}
