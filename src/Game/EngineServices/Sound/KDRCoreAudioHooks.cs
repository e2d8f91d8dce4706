using Engine.Sound;

namespace Game.EngineServices;

/// <summary>The sounds that every card game has, each named by the moment at which it is heard.</summary>
public class KDRCoreAudioHooks
{
    public static KDRCoreAudioHooks? instance => KDRAudioManager.instance?.coreAudioHooks;
}
