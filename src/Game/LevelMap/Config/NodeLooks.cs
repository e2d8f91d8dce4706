/*
 * Gathers the colours and pictures of single levels out of a theme, so that the level buttons
 * needn't know the theme itself. The holiday record is the base of the decoration record, which
 * changes the centre colour and adds two card faces. Travel levels and badges have records of
 * their own, filled directly from the palette. The values are set once, at creation; a variant is
 * made with an initializer or a "with" expression.
 */
using Game.EventArt;

namespace Game.LevelMap;

/// <summary>The colours of a holiday's levels.</summary>
public record HolidayEventBaseNodeConfigData
{
    /// <summary>
    /// Colours come from the theme's properties where it has them, so that a definition's own
    /// choices count. The number colour is the exception and is read straight from the palette.
    /// </summary>
    public HolidayEventBaseNodeConfigData(KDREventMapTheme theme)
    {
        (nodeBaseColor, nodeRingColor) = (theme.nodeBaseColor, theme.nodeOuterCircleColor);
        (nodeLockColor, nodeNumberColor) = (theme.nodeDarkColor, theme.palette["deep"]);
        (nodeOutlineLockedColor, nodeOutlineInProgressColor) = (theme.nodeOutlineColor, theme.StartColor);
        nodeOutlineAchievedColor = theme.nodeOutlineFilledColor;
    }

    public Color nodeBaseColor { get; init; }
    public Color nodeRingColor { get; init; }
    public Color nodeLockColor { get; init; }
    public Color nodeNumberColor { get; init; }
    /// <summary>
    /// The three outlines stand for a level not yet reached, the current one and one that is won.
    /// </summary>
    public Color nodeOutlineLockedColor { get; init; }
    public Color nodeOutlineInProgressColor { get; init; }
    public Color nodeOutlineAchievedColor { get; init; }
}

/// <summary>The look of a level that turns a card over.</summary>
public sealed record SagaMapDecorationNodeConfigData : HolidayEventBaseNodeConfigData
{
    /// <param name="index">0 for the first card of the map.</param>
    public SagaMapDecorationNodeConfigData(KDREventMapTheme theme, int index) : base(theme)
    {
        // The base constructor has already set the ordinary centre colour, and this replaces it.
        // Ring, lock, number and outline colours stay those of a normal level.
        nodeBaseColor = theme.decorationNodeCenterColor;
        (nodeInCompleteIconColor, nodeCompleteIconColor) = (theme.decorationNodeIconLockedColor, theme.decorationNodeIconUnlockedColor);
        cardFrontSprite = theme.palette.Decoration(index);
        // The back depends only on the theme's two card colours, so the cards of one map have the
        // same back, while the front changes with the index.
        cardBackSprite = theme.palette.DecorationBack(theme.decorationCardBackColor, theme.decorationCardBackOutlineColor);
    }

    public Color nodeInCompleteIconColor { get; init; }
    public Color nodeCompleteIconColor { get; init; }
    public EventPicture cardFrontSprite { get; init; }
    public EventPicture cardBackSprite { get; init; }
}

/// <summary>The colours of a journey's levels.</summary>
public sealed record TravelEventsBaseNodeConfigData(Color nodeBaseLockedColor, Color nodeBaseUnlockedColor, Color rimColor, Color currentRimColor)
{
    /// <summary>
    /// Passes four palette colours on to the primary constructor, in the order locked, open, rim,
    /// current rim.
    /// </summary>
    public TravelEventsBaseNodeConfigData(EventTheme theme)
        : this(theme["travelLocked"], theme["travelOpen"], theme["nodeBase"], theme["nodeCurrent"]) { }
}

/// <summary>The look of a level that gives a badge.</summary>
public sealed record KDREventsHubSagaMapBadgeNodeConfigData(
    EventPicture badgeSprite, EventPicture badgeLockedSprite, EventPicture borderSprite, Color lockGroundColor)
{
    /// <param name="badge">1 for the first badge of the map.</param>
    public KDREventsHubSagaMapBadgeNodeConfigData(EventTheme theme, int badge)
        : this(theme.BadgeFace(), theme.LockedBadgeFace(), theme.Frame(badge), theme["deep"]) { }

    /// <summary>
    /// The theme constructor leaves this and the shadow null and the three tints below white; only
    /// an initializer or a "with" expression changes them.
    /// </summary>
    public EventPicture? badgeFillSprite { get; init; }
    public EventPicture? shadowSprite { get; init; }
    public Color badgeLockedColor { get; init; } = Color.White;
    public Color badgeUnlockedColor { get; init; } = Color.White;
    public Color borderColor { get; init; } = Color.White;
}
