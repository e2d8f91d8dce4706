namespace Game.EventArt;

/// <summary>Shows an <see cref="EventPicture"/> as large as it fits into the element; a landscape covers the element.</summary>
public class EventImage : Graphic
{
    private readonly EventTextures textures = Stage.Current.Shared<EventTextures>();
    private readonly SteadyScale steadyScale;

    public EventImage() => steadyScale = new(this);

    /// <summary>One drawing of "art/events", such as "parts/disc".</summary>
    public EventImage(string art, float width, float? height = null) : this()
    {
        Size = new(width, height ?? width);
        Picture = EventPicture.Of(art, width, height ?? width);
    }

    /// <summary>What multiplies landscapes in dark mode.</summary>
    public static readonly Color Night = Color.FromBytes(0x8C, 0x94, 0xA8);

    /// <summary>What multiplies landscapes now: white by day.</summary>
    public static Color Daylight => Theme.Current.IsDark ? Night : Color.White;

    public EventPicture? Picture { get; set => Set(ref field, value, Change.Look); }

    /// <summary>A landscape that dark mode doesn't dim.</summary>
    public bool IsAlwaysBright { get; init; }

    /// <summary>Rounds the sky of a landscape that lies at the top of a panel.</summary>
    public float TopCorner { get; init; }

    protected override void Draw(Painter painter, Color color)
    {
        if (Picture is { } picture) DrawAt(painter, picture, picture.IsScenery ? Rect.Cover(picture.Size) : Rect.Fit(picture.Size), within: null, color);
    }

    /// <param name="place">Of the whole picture.</param>
    /// <param name="within">A landscape is cut off at the element's edges in any case.</param>
    protected void DrawAt(Painter painter, EventPicture picture, Rect place, Rect? within, Color color)
    {
        float seen = painter.Pixels.Scale.Y;
        if (seen <= 0) return;
        float pixels = steadyScale.For(seen, largest: 1);
        Vector2 scale = place.Size / picture.Size;
        foreach (ref readonly PictureLayer layer in picture.Layers.AsSpan())
        {
            Rect area = Rect.Centred(place.Centre + layer.Centre * scale, layer.Size * scale);
            if (picture.IsScenery) DrawCut(painter, layer, area, IsAlwaysBright ? color : color * Daylight, pixels);
            else textures.Draw(painter, layer, area, within, color, pixels);
        }
    }

    private void DrawCut(Painter painter, in PictureLayer layer, Rect area, Color color, float pixels)
    {
        Rect whole = painter.Pixels.Snap(Rect);
        if (layer.Art.Length == 0 && area.Top >= whole.Top)
        {
            Stage.Shared<Shapes>().Fill(painter, whole.Intersect(area), TopCorner, layer.Tint * color, pixels, Corners.Top);
            return;
        }
        textures.Draw(painter, layer, area, whole with { Height = whole.Height - TopCorner }, color, pixels);

        // only faint rays reach the corners: a strip for each row of pixels rounds them well enough
        int rows = (int)MathF.Round(TopCorner * painter.Pixels.Scale.Y);
        float row = TopCorner / Math.Max(1, rows);
        for (int i = 0; i < rows; i++)
        {
            float rise = (i + 0.5f) * row, inset = TopCorner - MathF.Sqrt(TopCorner * TopCorner - rise * rise);
            var strip = new Rect(whole.X + inset, whole.Top - TopCorner + i * row, whole.Width - 2 * inset, row);
            textures.Draw(painter, layer, area, strip, color, pixels);
        }
    }
}
