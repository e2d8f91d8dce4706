using Game.LevelMap;
using static Game.EngineServices.KDRMusicManager;

namespace Game.Events;

// The music plays while the map is seen, and waits while another screen lies over it.
public partial class KDRTravelEventsManager : IMapMusic
{
    private const float ReducedVolume = 0.4f;

    /// <summary>Seconds into a tune at which it may begin, so that thirty visits don't all sound alike.</summary>
    public int[] musicStartValues { get; init; } = [];

    public KDRTravelEventMapTheme.MusicTrack? GetMapThemeMusic() => ActiveDefinition?.GetMapTheme().GetMapThemeMusic();

    public void PrepareMusic()
    {
        if (KDRAudioManager.instance is { isAudioEnabled: true }) GetMapThemeMusic()?.audioClip.Prepare();
    }

    public virtual void HandlePlayMusic()
    {
        if (activeEvent is null || KDRAudioManager.instance is not { isAudioEnabled: true } || KDRMusicManager.instance is not { isPlaying: false } music) return;
        float volume = KDRGameManagerBase.instance!.baseSettings.isReducedAudioEnabled ? ReducedVolume : 1;
        if (music.musicVolume != volume) music.musicVolume = volume;
        if (music.currentState == MusicState.Stopped) SetupAdditionalLogicForNextMusicTrack();
        music.PlayMusic(fadeIn: true, startFromBeginning: false);
    }

    /// <summary>Also ends music that waits: the next visit begins anew.</summary>
    public virtual void HandleStopMusic() => KDRMusicManager.instance?.StopMusic(fadeOut: true);

    public virtual void HandlePauseMusic()
    {
        if (KDRMusicManager.instance is { isPlaying: true } music) music.PauseMusic(fadeOut: true);
    }

    protected virtual void SetupAdditionalLogicForNextMusicTrack() { }

    /// <summary>The settings, the goals or the badge book may have closed.</summary>
    private void HandleSagaMapUnblockedByUI()
    {
        if (IsSagaMapActive && UI.GetTopDisplayedView() == sagaMapUIController) HandlePlayMusic();
    }
}
