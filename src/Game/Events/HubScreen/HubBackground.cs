using Game.EventArt;
using static Game.Events.KDREventHubWidgetThemeDefinition;

namespace Game.Events;

/// <summary>What lies behind the emblem on an event's card: a landscape covers it, anything else fills it as the event's theme says.</summary>
internal sealed class HubBackground : EventImage
{
    public BackgroundImageSettings Settings { get; set => Set(ref field, value, Change.Look); } = new();

    protected override void Draw(Painter painter, Color color)
    {
        if (Picture is not { IsScenery: false } picture) base.Draw(painter, color);
        else if (Settings.backgroundImageType == ImageMode.Tiled) DrawTiles(painter, picture, picture.Size / Settings.pixelsPerUnitMultiplier, color);
        else DrawAt(painter, picture, Settings.preserveAspectRatio ? Rect.Fit(picture.Size) : Rect, within: null, color);
    }

    private void DrawTiles(Painter painter, EventPicture tile, Vector2 size, Color color)
    {
        for (float y = Rect.Bottom; y < Rect.Top; y += size.Y)
            for (float x = Rect.Left; x < Rect.Right; x += size.X) DrawAt(painter, tile, new(new(x, y), size), within: Rect, color);
    }
}
