/*
 * Gives the weekly map its own types for the pieces of the general event map.
 * KDRSagaMapWorldSpaceController creates the scroll view and its scroller, and the scroller
 * creates the elements. Nodes, buttons, paths, marker and blocker come from the factories in
 * KDRSagaMapDefinitions, so a new piece has to be entered there to appear on the map.
 */
using Engine.Drawing.Particles;
using Game.EventArt;

namespace Game.LevelMap;

// The pieces of the weekly map: those of a holiday's map, with what little differs.

public sealed class KDRSagaMapProceduralVerticalScroller(KDREventsHubSagaMapConfigData config, Action<int>? onNodeClicked)
    : KDREventsHubSagaMapProceduralVerticalScroller(config, onNodeClicked)
{
    /// <summary>
    /// The base class's factory method, overridden with a narrower return type so that the scroller
    /// is filled with weekly elements.
    /// </summary>
    protected override KDRSagaMapScrollerElement CreateElement(ElementTemplate template, KDREventsHubSagaMapConfigData config) => new(template, config);
}

public sealed class KDRSagaMapScrollerElement(ElementTemplate template, KDREventsHubSagaMapConfigData config)
    : KDREventsHubSagaMapScrollerElement(template, config);

public sealed class KDRSagaMapWorldSpaceScrollView(KDRSagaMapProceduralVerticalScroller scroller, KDREventsHubSagaMapConfigData config)
    : KDREventsHubSagaMapWorldSpaceScrollView(scroller, config)
{
    /// <summary>
    /// The current level counts as unlocked: with a current index of 4, indices 0 to 4 are open and
    /// 5 is not.
    /// </summary>
    public static bool IsLevelIndexUnlocked(int levelIndex, int currentLevelIndex) => currentLevelIndex >= levelIndex;
}

/// <summary>
/// Translates the base button's type into the weekly enum, which AttemptShowBadgeEarnedAnimation
/// tests for a badge. A type without a case of its own counts as Normal, so a new kind of button
/// needs its own line in the switch.
/// </summary>
public sealed class KDRSagaMapLevelNode : KDREventsHubSagaMapLevelNode
{
    /// <summary>Null before the first level.</summary>
    public KDRSagaMapLevelNodeButton.NodeType? buttonType => activeButton?.type switch
    {
        null => null,
        KDREventsHubSagaMapNodeButtonBase.NodeType.Badge => KDRSagaMapLevelNodeButton.NodeType.Badge,
        KDREventsHubSagaMapNodeButtonBase.NodeType.Decoration => KDRSagaMapLevelNodeButton.NodeType.Decoration,
        _ => KDRSagaMapLevelNodeButton.NodeType.Normal,
    };
}

public sealed class KDRSagaMapLevelNodeButton : KDRHolidayEventsSagaMapLevelNodeButton
{
    /// <summary>
    /// Hides the inherited NodeType, which is why the switch above has to write both enums with
    /// their class names.
    /// </summary>
    public new enum NodeType { Normal = 0, Badge = 1, Decoration = 2 }
}

public sealed class KDRSagaMapLevelNodeButtonBadged : KDREventsHubSagaMapLevelNodeButtonBadge;

public sealed class KDRSagaMapLevelNodeButtonDecoration : KDREventsHubSagaMapLevelNodeButtonDecoration;

/// <summary>Sparks that a node's own animation can set off.</summary>
public sealed class KDRSagaMapNodeUnlockAnimation : Node
{
    public void PlayParticleBurst()
    {
        // Only direct children are searched; an emitter deeper in the tree stays still.
        foreach (Emitter burst in Children.OfType<Emitter>()) burst.Play();
    }
}

/// <summary>The filled path takes the place of the plain one.</summary>
public sealed class KDRSagaMapPathSegment : KDREventsHubSagaMapPathSegment
{
    public KDRSagaMapPathSegment() : base(width: 56, filledWidth: 56) => keepLockedPathEnabled = false;
}

public sealed class KDRSagaMapLevelMarker : KDRHolidayEventsSagaMapLevelMarker;

public sealed class KDRSagaMapBlocker : SpiderSagaMapBlocker;

public sealed class KDRSagaMapBackground : KDRHolidayEventsSagaMapBackground
{
    public void SetBackgroundTexture(Scenery scenery) => backgroundSprite = scenery;
}
