/*
 * Adds the table sounds of this game to the shared set and plugs them into the audio manager.
 * Creating the manager builds the hooks, and the coreAudioHooks override gives code that knows
 * only the shared set this same object.
 */
namespace Game.EngineServices;

/// <summary>The sounds of cards on the table.</summary>
public sealed class SpiderAudioHooks : KDRCoreAudioHooks
{
    public readonly KDRAudioHook flingCardSound = CardSound("fling");
    public readonly KDRAudioHook miniDealSound = CardSound("deal-row", followsCards: true);
    public readonly KDRAudioHook rowOfSevenSound = CardSound("deal-seven", followsCards: true);
    public readonly KDRAudioHook rowOfThreeSound = CardSound("deal-three", followsCards: true);
    /// <summary>
    /// Made by Sound, so it has one take and is not marked to stay loaded.
    /// </summary>
    public readonly KDRAudioHook foundationSound = Sound("run");
    public readonly KDRAudioHook gatheringFoundationSound = Sound("run-gathers");
    public readonly KDRAudioHook reducedAnimFoundationSound = Sound("run-short");
    public readonly KDRAudioHook dropCardSound = CardSound("drop");
    public readonly KDRAudioHook cardsDanceSound = Sound("dance");
    public readonly KDRAudioHook suitMatchSound = Sound("match");
}

public class SpiderAudioManager : KDRAudioManager
{
    /// <summary>
    /// Null when no manager runs or the running one is of another type.
    /// </summary>
    public static SpiderAudioManager? gameInstance => instance as SpiderAudioManager;

    public SpiderAudioHooks audioHooks { get; } = new();

    public override KDRCoreAudioHooks coreAudioHooks => audioHooks;
}
