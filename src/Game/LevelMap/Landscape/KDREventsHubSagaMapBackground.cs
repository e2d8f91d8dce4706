using Game.EventArt;

namespace Game.LevelMap;

/// <summary>Fills the window behind the levels.</summary>
public class KDREventsHubSagaMapBackground : Element
{
    public KDREventsHubSagaMapBackground() => Anchor = Anchor.Fill;

    /// <summary>What header and footer leave free.</summary>
    protected Rect FreeArea { get; private set => Set(ref field, value, Change.Look); }

    public virtual void UpdateBackgroundWithConfigData(KDREventsHubSagaMapConfigData config) { }

    public virtual void ResizeWithRect(Rect freeArea) => FreeArea = freeArea;

    /// <param name="offset">World units by which the levels have moved up.</param>
    public virtual void UpdateMaterialOffset(float offset) { }
}

/// <summary>Plain ground that turns into the colour of the sky towards the top. It doesn't scroll.</summary>
public sealed class KDRTravelEventsSagaMapBackground : KDREventsHubSagaMapBackground
{
    private (Color Bottom, Color Top) colors = (Color.White, Color.White);

    public override void UpdateBackgroundWithConfigData(KDREventsHubSagaMapConfigData config)
    {
        if (config is KDRTravelEventsSagaMapConfigData travel)
            Set(ref colors, (travel.backgroundBaseColor, travel.backgroundGradientColor), Change.Look);
    }

    protected override void Draw(Painter painter)
    {
        Color light = EventImage.Daylight.Fade(painter.Opacity);
        uint bottom = (colors.Bottom * light).Packed, top = (colors.Top * light).Packed;
        (Rect all, Sprite white) = (Rect, painter.Atlas.White);
        painter.Quad(
            [Corner(all.Left, all.Bottom, bottom), Corner(all.Left, all.Top, top), Corner(all.Right, all.Bottom, bottom), Corner(all.Right, all.Top, top)],
            white.Texture);

        Vertex Corner(float x, float y, uint color) => new(new(x, y, 0), white.Coordinates.Min, color);
    }
}
