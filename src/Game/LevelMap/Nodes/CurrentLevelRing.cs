using Game.EventArt;

namespace Game.LevelMap;

/// <summary>The light around the level to play. Its ring turns, and rests when the map does: an idle map costs nothing.</summary>
public sealed class CurrentLevelRing : Element
{
    private const float TurnSeconds = 12;

    private readonly EventImage ring;
    private float turns;

    public CurrentLevelRing()
    {
        Add(new EventImage("parts/disc", MapMetrics.Node * 1.62f) { Opacity = 0.22f });
        ring = Add(new EventImage("parts/node-ring", MapMetrics.Node * 1.3f));
    }

    public Color Color { set => ring.Color = value; }

    /// <summary>It goes out when it has come round, or as soon as it rests.</summary>
    public bool IsInLastTurn { get; set; }

    private bool IsTurning => FindAbove<KDREventsHubSagaMapWorldSpaceController>()?.BlockFrameRateLimiterForTime() == true
        && KDRGameManagerBase.instance?.baseSettings.isReducedAnimationsEnabled != true;

    protected override void Update(float seconds)
    {
        bool isTurning = IsTurning;
        if (IsInLastTurn && (!isTurning || turns + seconds / TurnSeconds >= 1)) Active = false;
        if (!isTurning) return;
        turns = (turns + seconds / TurnSeconds) % 1;
        ring.LocalEuler = new(0, 0, -360 * turns);
    }
}
