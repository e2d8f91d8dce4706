using Game.EventArt;

namespace Game.LevelMap;

/// <summary>What a holiday or a weekly event paints its map with: the colours of its palette, unless a definition chooses others.</summary>
public record KDREventMapTheme(EventTheme palette) : MapFrameTheme(palette)
{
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
