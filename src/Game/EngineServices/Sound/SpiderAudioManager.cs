namespace Game.EngineServices;

/// <summary>The sounds of cards on the table.</summary>
public sealed class SpiderAudioHooks : KDRCoreAudioHooks
{
    public readonly KDRAudioHook flingCardSound = CardSound("fling");
    public readonly KDRAudioHook miniDealSound = CardSound("deal-row");
    public readonly KDRAudioHook foundationSound = Sound("run");
    public readonly KDRAudioHook reducedAnimFoundationSound = Sound("run-short");
    public readonly KDRAudioHook dropCardSound = CardSound("drop", takes: 4);
    public readonly KDRAudioHook cardsDanceSound = Sound("dance");
    public readonly KDRAudioHook suitMatchSound = Sound("match");
}

public class SpiderAudioManager : KDRAudioManager
{
    public static SpiderAudioManager? gameInstance => instance as SpiderAudioManager;

    public SpiderAudioHooks audioHooks { get; } = new();

    public override KDRCoreAudioHooks coreAudioHooks => audioHooks;
}
