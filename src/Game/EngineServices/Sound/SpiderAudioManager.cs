namespace Game.EngineServices;

/// <summary>The sounds of cards on the table.</summary>
public sealed class SpiderAudioHooks : KDRCoreAudioHooks
{
    public readonly KDRAudioHook flingCardSound = Sound("fling", Varied);
    public readonly KDRAudioHook miniDealSound = Sound("deal-row", Varied);
    public readonly KDRAudioHook foundationSound = Sound("run");
    public readonly KDRAudioHook reducedAnimFoundationSound = Sound("run-short");
    public readonly KDRAudioHook dropCardSound = Sound("drop", Varied);
    public readonly KDRAudioHook suitMatchSound = Sound("match");
}

public class SpiderAudioManager : KDRAudioManager
{
    public static SpiderAudioManager? gameInstance => instance as SpiderAudioManager;

    public SpiderAudioHooks audioHooks { get; } = new();

    public override KDRCoreAudioHooks coreAudioHooks => audioHooks;
}
