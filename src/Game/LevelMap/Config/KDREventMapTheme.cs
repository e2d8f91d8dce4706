using Game.EventArt;

namespace Game.LevelMap;

/// <summary>What a week paints its map with: the colours of the event's palette, unless a definition chooses others.</summary>
public record KDREventMapTheme(EventTheme palette)
{
    // the map's frame
    public Color mapBackgroundColor { get; init; } = palette["header"];
    public Color subheaderColor { get; init; } = palette["subheader"];
    public Color dividerColor { get; init; } = palette["divider"];
    public Color progressionColor { get; init; } = palette["track"];
    public Color buttonColor { get; init; } = palette["button"];

    public Scenery? mapBackgroundSprite { get; init; } = new(palette);

    public Color mapPathColor { get; init; } = palette["path"];
    public Color mapPathFilledColor { get; init; } = palette["pathFilled"];

    // the levels; the outline tells how far the player is
    public Color nodeBaseColor { get; init; } = palette["nodeBase"];
    public Color nodeDarkColor { get; init; } = palette["nodeDark"];
    public Color nodeOuterCircleColor { get; init; } = palette["nodeRing"];
    public Color nodeOutlineColor { get; init; } = palette["nodeLocked"];
    public Color StartColor { get; init; } = palette["nodeCurrent"];
    public Color nodeOutlineFilledColor { get; init; } = palette["nodeWon"];

    // the levels that turn a card over
    public Color decorationNodeCenterColor { get; init; } = palette["decorationCentre"];
    public Color decorationNodeIconLockedColor { get; init; } = palette["decorationLocked"];
    public Color decorationNodeIconUnlockedColor { get; init; } = palette["decorationWon"];
    public Color decorationCardBackColor { get; init; } = palette["cardBack"];
    public Color decorationCardBackOutlineColor { get; init; } = palette["cardEdge"];
}

public sealed record KDRHolidayEventMapTheme(EventTheme palette) : KDREventMapTheme(palette);
