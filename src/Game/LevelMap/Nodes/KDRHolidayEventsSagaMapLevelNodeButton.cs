/*
 * Colours a round level node from the holiday map's configuration and lays a padlock over its disc
 * while the level is locked. UpdateVisualState shows the padlock closed or hides it, whereas
 * PlayUnlockAnimation only opens it. The opened padlock therefore stays visible until a later
 * update brings a state other than Locked.
 */
namespace Game.LevelMap;

/// <summary>A level of a holiday: behind a padlock until it is reached.</summary>
public class KDRHolidayEventsSagaMapLevelNodeButton : RoundNodeButton
{
    private readonly Padlock padlock;

    public KDRHolidayEventsSagaMapLevelNodeButton() => padlock = baseSprite.Add(new Padlock(72));

    /// <summary>Null on a map of another kind.</summary>
    protected virtual HolidayEventBaseNodeConfigData? Look => (sagaMapConfigData as KDRHolidayEventsSagaMapConfigData)?.baseNodeConfigData;

    public override void PlayUnlockAnimation(float onCompleteDelay, Action? onComplete) => padlock.PlayOpening(onCompleteDelay, onComplete);

    protected override void UpdateVisualState(NodeState state)
    {
        // With no holiday configuration the node keeps its earlier look: even the base class's
        // number and check mark are left unchanged.
        if (Look is not { } look) return;
        base.UpdateVisualState(state);
        baseSprite.Color = look.nodeBaseColor;
        levelNumberText.Color = look.nodeNumberColor;
        highestUnlockLevelEffect.Color = look.nodeRingColor;
        // Default shares the in-progress colour with Unlocked.
        outlineSprite.Color = state switch
        {
            NodeState.Locked => look.nodeOutlineLockedColor,
            NodeState.Achieved => look.nodeOutlineAchievedColor,
            _ => look.nodeOutlineInProgressColor,
        };
        (padlock.Active, padlock.Opening, padlock.Color) = (state == NodeState.Locked, 0, look.nodeLockColor);
    }
}
