/*
 * Builds the round nodes of the map from a rim, a disc carrying the level number and a check mark,
 * all inside the body that the base class scales and shakes. The base class's UpdateState calls
 * the two overrides here: one writes the number, the other shows or hides parts by state.
 * Subclasses add the colours, which they read from their own kind of configuration.
 */
using Game.EventArt;

namespace Game.LevelMap;

/// <summary>A rim around a disc with the level's number, and a check mark once the level is won.</summary>
public abstract class RoundNodeButton : KDREventsHubSagaMapNodeButtonBase
{
    private const float UnitsPerFontSize = 5;

    private readonly EventImage achievedMarker;

    protected RoundNodeButton() : base(MapMetrics.Node)
    {
        (selectedNodeScale, markerHeight) = (1.25f, 64);
        outlineSprite = body.Add(new EventImage("parts/node", MapMetrics.Node));
        baseSprite = body.Add(new EventImage("parts/disc", MapMetrics.NodeCentre) { AnchoredPosition = new(0, 5) });
        // As a child of the disc, the number moves with it.
        levelNumberText = baseSprite.Add(new Label { Anchor = Anchor.Fill, Align = Anchor.Centre });
        achievedMarker = body.Add(new EventImage("parts/node-won", 56) { AnchoredPosition = new(58, -50) });
    }

    protected EventImage outlineSprite { get; }
    protected EventImage baseSprite { get; }
    protected Label levelNumberText { get; }

    protected override void UpdateVisualState(NodeState state)
    {
        levelNumberText.Active = state != NodeState.Locked;
        achievedMarker.Active = state == NodeState.Achieved;
    }

    protected override void UpdateLevelNumberText(int levelNumber)
    {
        levelNumberText.Text = levelNumber.ToString("N0", KDRLocalization.currentCulture);
        // Without a configuration the product is null and the label keeps its style. A font size
        // of 10 gives 50, with 60 as the second measure.
        if (sagaMapConfigData?.sagaMapDefinitions.GetNodeFontSize(levelNumber) * UnitsPerFontSize is { } size)
            levelNumberText.Style = new(size, size * 1.2f, FontWeight.Bold);
    }
}

/// <summary>A level of a journey: empty until it is reached.</summary>
public sealed class KDRTravelEventsSagaMapBaseLevelNode : RoundNodeButton
{
    protected override void UpdateVisualState(NodeState state)
    {
        // Leaving before the base call keeps number, check mark and colours in step: either they
        // all change or none does.
        if (sagaMapConfigData is not KDRTravelEventsSagaMapConfigData { baseNodeConfigData: var look }) return;
        base.UpdateVisualState(state);
        baseSprite.Color = state == NodeState.Locked ? look.nodeBaseLockedColor : look.nodeBaseUnlockedColor;
        // Only the level that is open but not won gets the current rim; locked and won levels
        // share the other colour.
        outlineSprite.Color = state == NodeState.Unlocked ? look.currentRimColor : look.rimColor;
    }
}
