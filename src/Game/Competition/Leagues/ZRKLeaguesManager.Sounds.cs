/*
 * Plays the sounds of the leagues through the hooks of the running game. Both play methods fetch
 * the hooks anew and, when these or the wanted type are missing, log an error and stay silent
 * instead of failing.
 */
namespace Game.Competition;

public partial class ZRKLeaguesManager
{
    public static ZRKLeaguesAudioHooks? GetAudioHooks()
    {
        ZRKLeaguesAudioHooks? hooks = KDRCoreAudioHooks.instance?.GetSubHooks<ZRKLeaguesAudioHooks>();
        if (hooks is null) KDRLogger.LogError("Leagues | audio hooks are not defined.");
        return hooks;
    }

    public static void PlayAudio(ZRKLeaguesAudioType type)
    {
        if (GetAudioHooks() is not { } hooks) return;
        if (hooks.Single.TryGetValue(type, out KDRAudioHook? hook)) hook.Play();
        else KDRLogger.LogError("Leagues | Audio hook undefined.");
    }

    /// <param name="repeatLast">Beyond the end of the series its last sound is played; otherwise none.</param>
    public static void PlayAudioIndex(ZRKLeaguesAudioType type, int index, bool repeatLast)
    {
        if (index < 0 || GetAudioHooks() is not { } hooks) return;
        // In a series of 3, index 5 plays the third sound with repeatLast and none without it.
        if (hooks.Series.TryGetValue(type, out KDRAudioHook[]? series)) series.GetIndexOrDefault(repeatLast ? Math.Min(index, series.Length - 1) : index)?.Play();
        else KDRLogger.LogError("Leagues | Audio hook array undefined.");
    }
}
