namespace Game.UI;

internal static class UISounds
{
    /// <summary>Nothing where the game has no sound.</summary>
    public static void Play(Func<KDRCoreAudioHooks, KDRAudioHook> choose)
    {
        if (KDRAudioManager.instance is { } audio) audio.PlayAudioHook(choose(audio.coreAudioHooks));
    }
}
