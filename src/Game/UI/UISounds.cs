namespace Game.UI;

internal static class UISounds
{
    /// <summary>Nothing where the game has no sound. Windows that come or leave together sound like one, not twice as loud.</summary>
    public static void Play(Func<KDRCoreAudioHooks, KDRAudioHook> choose)
    {
        if (KDRAudioManager.instance is not { } audio) return;
        KDRAudioHook hook = choose(audio.coreAudioHooks);
        int frame = Stage.Current.Time.FrameNumber;
        if (hook.LastUIFrame == frame) return;
        hook.LastUIFrame = frame;
        audio.PlayAudioHook(hook);
    }
}
