/*
 * Runs the music as a small state machine over two sources. DoFirstUpdate puts a song on the
 * active source, and until a clip is there PlayMusic does nothing; DoUpdate then watches for the
 * end of a playing song and lets the sources change places. FadingIn and FadingOut last as long as
 * a fade, whose callback sets Playing, Paused or Stopped. To turn a fade into another one,
 * TakeOverFade drops that callback and hands on the volume reached.
 */
using Engine.Sound;

namespace Game.EngineServices;

/// <summary>Plays songs one after another, each beginning exactly where the last one fades. Two sources take turns.</summary>
public partial class KDRMusicManager : KDRSingletonManagerBehaviour<KDRMusicManager>
{
    public enum MusicState { Stopped, FadingIn, Playing, FadingOut, Paused, Previewing }

    private readonly SoundSource musicSourceA = new(), musicSourceB = new();
    /// <summary>
    /// Kept when the music stops, so that PreviewMusic can put it on the source again.
    /// </summary>
    private SoundClip? currentSong;
    private float currentSongVolume = 1;
    private KDRTimerBase? previewFadeoutTimer;

    public KDRMusicManager() => activeMusicSource = musicSourceA;

    public KDRMusicProviderBaseSO? musicProvider { get; init; }

    /// <summary>Seconds for which two songs sound together; 0 puts one right behind the other.</summary>
    public float crossFadeTime { get; init; }

    public float fadeTime { get; init; } = 0.5f;

    public float previewFadeTime { get; init; } = 0.25f;

    /// <summary>Goes on after the provider's last song.</summary>
    public bool loop { get; init; } = true;

    public MusicState currentState { get; private set; }

    public bool isPlaying => currentState is MusicState.Playing or MusicState.FadingIn or MusicState.Previewing;

    /// <summary>
    /// Starts at 0, so songs are silent until it is set, as SpiderMusicManager does in its first
    /// update. The field is written before SongVolume is used, which reads it.
    /// </summary>
    public float musicVolume
    {
        get;
        set
        {
            field = value;
            activeMusicSource.Volume = SongVolume;
        }
    }

    protected SoundSource activeMusicSource { get; private set; }

    private float SongVolume => currentSongVolume * musicVolume;

    public void PlayMusic(bool fadeIn = true, bool startFromBeginning = false)
    {
        if (activeMusicSource.Clip is null || currentState == MusicState.Playing) return;
        if (startFromBeginning) activeMusicSource.SamplePosition = 0;
        if (currentState == MusicState.Paused) activeMusicSource.Resume();
        if (!activeMusicSource.IsPlaying) activeMusicSource.Play();

        // Without its timer a preview that is being heard goes on as normal music.
        StopPreviewTimer();
        // A running fade, even one towards Pause or Stop, is turned round from the volume it has
        // reached; without one the song rises from 0.
        float startVolume = TakeOverFade() ?? 0;
        if (fadeIn)
        {
            currentState = MusicState.FadingIn;
            StartFade(startVolume, SongVolume, fadeTime, () => currentState = MusicState.Playing);
        }
        else
        {
            activeMusicSource.Volume = SongVolume;
            currentState = MusicState.Playing;
        }
    }

    public void PauseMusic(bool fadeOut = true)
    {
        if (currentState is MusicState.Stopped or MusicState.Paused) return;
        // A fade out that runs already jumps to its end when fadeOut is false, and the Pause or
        // Stop it was started with follows at once.
        if (currentState != MusicState.FadingOut) EndMusic(fadeOut, Pause);
        else if (!fadeOut) fadeTweener?.Remove(true, true);
    }

    public void StopMusic(bool fadeOut = true)
    {
        if (currentState == MusicState.Stopped) return;
        // Paused music has nothing left to fade. The running fade is dropped together with its
        // callback, or a Pause waiting there could later overwrite Stopped.
        if (currentState == MusicState.Paused || currentState == MusicState.FadingOut && !fadeOut)
        {
            TakeOverFade();
            Stop();
        }
        else if (currentState != MusicState.FadingOut) EndMusic(fadeOut, Stop);
    }

    /// <summary>Lets a part of the song be heard while no music plays.</summary>
    public void PreviewMusic(float seconds = 4)
    {
        if (isPlaying)
        {
            KDRLogger.LogError("Cannot preview music unless music has been stopped or paused");
            return;
        }
        if (currentSong is null) return;

        // Chosen before the state changes, so that a stopped song is stopped again afterwards and
        // any other is left paused.
        Action end = currentState == MusicState.Stopped ? Stop : Pause;
        if (currentState == MusicState.Stopped)
        {
            activeMusicSource.Clip = currentSong;
            activeMusicSource.Play();
        }
        else activeMusicSource.Resume();

        currentState = MusicState.Previewing;
        StartFade(TakeOverFade() ?? 0, SongVolume, previewFadeTime, null);
        StopPreviewTimer();
        // By default the timer runs 0.25 + 4 = 4.25 seconds: the fade in, then 4 seconds at full
        // volume. The fade out adds another 0.25, and only its end leaves Previewing.
        previewFadeoutTimer = KDRTimerManager.instance!.StartCountdownTimer(previewFadeTime + seconds, _ =>
        {
            previewFadeoutTimer = null;
            TakeOverFade();
            StartFade(activeMusicSource.Volume, 0, previewFadeTime, end);
        });
    }

    public override void DoFirstUpdate() => HandleNextSongSetup();

    public override void DoUpdate(KDRTimeVals timeVals) => PrepareNextSong();

    protected override void Created()
    {
        base.Created();
        if (musicProvider is null) KDRLogger.LogError("KDRMusicManager: No music provider set. You must set a music provider!");
    }

    /// <summary>Puts the provider's next song on the active source.</summary>
    public virtual void HandleNextSongSetup()
    {
        // Without a song the source keeps its clip and volume. GetNextVolume has to come second,
        // since it answers for the song given out last.
        if (musicProvider?.GetNextSong() is not { } song) return;
        currentSong = song;
        currentSongVolume = musicProvider.GetNextVolume();
        activeMusicSource.Clip = song;
        activeMusicSource.Volume = SongVolume;
    }

    private void EndMusic(bool fadeOut, Action end)
    {
        StopPreviewTimer();
        // Both kinds of fade end before a new one starts or the end action runs. The start volume
        // comes from fadeTweener if it runs, else from the crossfade, else it is SongVolume.
        float startVolume = EndCrossFade(fadeOut);
        startVolume = TakeOverFade() ?? startVolume;
        if (!fadeOut)
        {
            end();
            return;
        }
        currentState = MusicState.FadingOut;
        StartFade(startVolume, 0, fadeTime, end);
    }

    private void Pause()
    {
        currentState = MusicState.Paused;
        activeMusicSource.Pause();
    }

    private void Stop()
    {
        currentState = MusicState.Stopped;
        // During a crossfade the old song still sounds on the source that is no longer active, so
        // both are stopped before the clips are unloaded.
        musicSourceA.Stop();
        musicSourceB.Stop();
        musicProvider?.UnloadAllMusicClips();
    }

    private void StopPreviewTimer()
    {
        previewFadeoutTimer?.Stop();
        previewFadeoutTimer = null;
    }
}
