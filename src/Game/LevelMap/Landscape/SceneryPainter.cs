using Game.EventArt;

namespace Game.LevelMap;

/// <summary>Paints plots: first all that lies flat, then what stands, from the back to the front.</summary>
internal sealed class SceneryPainter
{
    private const float Ahead = 260; // what is this near to the view is drawn already, so that its picture is there in time
    private const float ShoreAt = 540, ShoreWidth = 200, ShoreLength = 1320, Surf = 44, Overlap = 4;

    private readonly EventTextures textures = Stage.Current.Shared<EventTextures>();
    private readonly List<(Plot Plot, Vector2 Offset)> plots = [];
    private readonly List<(StandingThing Thing, Vector2 Offset)> standing = [];
    private Painter painter = Stage.Current.Painter;
    private Rect near;
    private Color light;
    private float pixels;

    /// <param name="view">What is seen, in the coordinates of the node that draws.</param>
    public void Begin(Painter into, Rect view)
    {
        (painter, near, light, pixels) = (into, view.Grow(Ahead), EventImage.Daylight, into.Pixels.Scale.Y);
        plots.Clear();
        standing.Clear();
    }

    /// <summary>A very wide window repeats the two outer columns of each side.</summary>
    public void Add(Plot plot, float height)
    {
        int side = plot.Column < Scenery.Columns / 2 ? -1 : 1;
        bool repeats = plot.Column is not (Scenery.Columns / 2 - 1 or Scenery.Columns / 2);
        for (float further = 0; further == 0 || repeats && further + Scenery.PlotWidth + Scenery.PathRoom < near.Right; further += 2 * Scenery.PlotWidth)
            plots.Add((plot, new(side * further, height)));
    }

    /// <param name="height">At which the lowest row of plots lies.</param>
    public void Finish(Scenery scenery, float height)
    {
        foreach ((Plot plot, Vector2 offset) in plots) Draw(plot.Specks, offset);
        if (scenery.SeaSide != 0) DrawSea(scenery, height);
        foreach ((Plot plot, Vector2 offset) in plots) Draw(plot.Flat, offset);
        foreach ((Plot plot, Vector2 offset) in plots)
        {
            Draw(plot.Shadows, offset);
            foreach (StandingThing thing in plot.Standing) standing.Add((thing, offset));
        }
        standing.Sort(static (a, b) => Place(b).CompareTo(Place(a)));
        foreach ((StandingThing thing, Vector2 offset) in standing) Draw(thing.Layers, offset);

        static (float, float) Place((StandingThing Thing, Vector2 Offset) one) =>
            (one.Thing.Foot + one.Offset.Y, one.Thing.Layers[0].Centre.X + one.Offset.X);
    }

    public void Draw(in PictureLayer layer, Vector2 offset = default)
    {
        Rect area = Rect.Centred(layer.Centre + offset, layer.Size);
        if (area.Overlaps(near)) textures.Draw(painter, layer, area, within: null, light, pixels);
    }

    private void Draw(PictureLayer[] layers, Vector2 offset)
    {
        foreach (ref readonly PictureLayer layer in layers.AsSpan()) Draw(layer, offset);
    }

    /// <summary>Sand, shallows and open water: the same shore line three times. Each reaches below the next, however far that bends out.</summary>
    private void DrawSea(Scenery scenery, float height)
    {
        int side = scenery.SeaSide;
        float first = height + MathF.Floor((near.Bottom - height) / ShoreLength) * ShoreLength;
        for (int band = 0; band < scenery.SeaColors.Length; band++)
        {
            var shore = new PictureLayer("parts/shore", default, new Vector2(ShoreWidth, ShoreLength + Overlap))
            {
                Tint = scenery.SeaColors[band], IsMirrored = side < 0,
            };
            float middle = ShoreAt + band * Surf, outer = middle + ShoreWidth / 2 - Overlap;
            for (float y = first; y < near.Top; y += ShoreLength) Draw(shore, new(side * middle, y + ShoreLength / 2));
            float end = band == scenery.SeaColors.Length - 1 ? near.Right : Math.Min(near.Right, outer + Surf + Overlap);
            if (end > outer) painter.Quad(new(side < 0 ? -end : outer, near.Y, end - outer, near.Height), scenery.SeaColors[band] * light);
        }
    }
}
