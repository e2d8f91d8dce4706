/*
 * Shows two backs and four faces on a piece of the current background. Refresh rebuilds the cards
 * at once but has the background drawn in a task, and only if it has changed. Update picks up the
 * finished picture and exchanges the texture, which this element owns and destroys.
 */
namespace Game.Screens;

/// <summary>Some cards on a piece of the table, in the player's present look.</summary>
internal sealed class TablePreview : Element
{
    private const float CardWidth = 198, CardGap = 20, BackStep = 40, Edge = 72, CornerCover = 40;

    private static readonly Tone AsDrawn = new("#FFFFFF"); // also when the theme changes
    private static readonly string[] Cards = ["s13", "h12", "s11", "h10"];

    private readonly RawImage table;
    private readonly Row cards;
    private Task<Picture?>? drawing;
    private KDRBackgroundDefinition? shown;

    public TablePreview()
    {
        PreferredHeight = CardWidth * CardPicture.HeightOfWidth + 2 * Edge;
        Clips = true;
        Add(table = new RawImage { Anchor = Anchor.Fill, Tone = Tones.Felt });
        Add(cards = new Row { Anchor = Anchor.Fill, Align = Anchor.Left, Padding = new(Edge), Spacing = CardGap });
        // The frame lies 40 outside the edges and is 40 thick, so its inner edge meets them, and
        // only its rounded corners cover the table. It has to be added last to lie on top; Clips
        // cuts off the rest.
        Add(new Box // makes the corners round
        {
            Anchor = Anchor.Fill, Inset = new(-CornerCover), Radius = Metrics.GroupCorner + CornerCover, Tone = Tones.Clear,
            BorderTone = Tones.Surface, BorderWidth = CornerCover,
        });
    }

    public void Refresh(KDRGameLogic game)
    {
        foreach (Node old in cards.Children.ToArray()) old.DestroyNow();
        // The second back is shifted by 40, so both take 238 of the 310; the remaining 72 set them
        // apart from the faces.
        var backs = new Element { Size = new(CardWidth + BackStep + Edge, CardWidth * CardPicture.HeightOfWidth) };
        backs.Add(new CardPicture(CardPicture.Back, CardWidth) { Anchor = Anchor.Left });
        backs.Add(new CardPicture(CardPicture.Back, CardWidth) { Anchor = Anchor.Left, AnchoredPosition = new(BackStep, 0) });
        cards.Add(backs);
        foreach (string card in Cards) cards.Add(new CardPicture(card, CardWidth));
        if (shown != game.currentBackground) DrawTable(shown = game.currentBackground);
    }

    protected override void Update(float seconds)
    {
        // Waiting for completion keeps Result from blocking the frame.
        if (drawing is not { IsCompleted: true }) return;
        Texture? before = table.Texture;
        if (drawing.Result is { } picture) (table.Texture, table.Tone) = (picture.ToTexture(), AsDrawn);
        drawing = null;
        before?.Destroy();
    }

    protected override void Destroying() => table.Texture?.Destroy();

    /// <summary>The middle of the picture, drawn beside the game.</summary>
    private void DrawTable(KDRBackgroundDefinition choice)
    {
        // Turns layout units into window pixels: a window 1.5 times the canvas size gets 1.5
        // pixels per unit.
        Vector2 pixels = new Vector2(Metrics.ListWidth, PreferredHeight) * (Stage.WindowSize / ScreenFit.CanvasSize);
        Rect part = choice.GetUVRectForBackground(pixels.X, pixels.Y);
        (IFiles files, string path) = (Stage.Platform.Files, choice.GetPath());
        // A newer choice replaces the task in the field, so an older drawing still under way never
        // reaches the table.
        if (Stage.Platform.Graphics.DrawsPictures)
            drawing = Task.Run(() => TablePicture.Draw(files, path, part, (int)pixels.X, (int)pixels.Y));
    }
}
