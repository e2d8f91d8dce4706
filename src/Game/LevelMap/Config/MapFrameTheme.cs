using Game.EventArt;

namespace Game.LevelMap;

/// <summary>The colours of what surrounds a map, of any event: those of its palette, unless a definition chooses others.</summary>
public abstract record MapFrameTheme(EventTheme palette)
{
    public Color mapBackgroundColor { get; init; } = palette["header"];
    public Color subheaderColor { get; init; } = palette["subheader"];
    public Color dividerColor { get; init; } = palette["divider"];
    public Color progressionColor { get; init; } = palette["track"];
    public Color buttonColor { get; init; } = palette["button"];
}
