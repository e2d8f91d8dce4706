namespace Game.UI;

internal static class UISounds
{
    /// <summary>Nothing where the game has no sound. Windows that come or leave together sound like one, not twice as loud.</summary>
    public static KDRAudioRequest? Play(Func<KDRCoreAudioHooks, KDRAudioHook> choose)
    {
        if (KDRAudioManager.instance is not { } audio) return null;
        KDRAudioHook hook = choose(audio.coreAudioHooks);
        int frame = Stage.Current.Time.FrameNumber;
        if (hook.LastUIFrame == frame) return null;
        hook.LastUIFrame = frame;
        return audio.PlayAudioHook(hook);
    }
}
