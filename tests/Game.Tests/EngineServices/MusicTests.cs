/*
 * Plays a generated song of four seconds through KDRMusicManager and checks its states, volumes
 * and sources over time. The constructor builds a game whose only song lives in memory and adds
 * the timer and tween managers. Music creates the manager under test with Songs as its provider,
 * and Play moves everything on in fixed frames. Songs counts how often a song is asked for and how
 * often the clips are unloaded, which shows changes of song that the state alone would hide.
 */
using Content.Sounds;
using Engine.Files;
using Engine.Sound;
using static Game.EngineServices.KDRMusicManager;

namespace Game.Tests.EngineServices;

public sealed class MusicTests : IDisposable
{
    /// <summary>
    /// Seconds per simulated frame. The times in the tests are multiples of it, and the margins
    /// around each expected event leave room for a few frames.
    /// </summary>
    private const float Frame = 0.05f;

    private readonly HeadlessGame game;
    private readonly KDRTimerManager timers;
    private readonly KDRTweenManager tweens;

    public MusicTests()
    {
        var files = new MemoryFiles();
        files.AddContent("song.wav", WaveFile.Write(new Tape(seconds: 4)));
        game = new(files: files);
        timers = game.Add(new KDRTimerManager());
        tweens = game.Add(new KDRTweenManager());
    }

    public void Dispose() => game.Dispose();

    [Fact]
    public void Music_fades_in_and_out()
    {
        Player music = Music(new Songs());
        music.PlayMusic();
        Assert.Equal(MusicState.FadingIn, music.currentState);
        Play(music, 0.3f);
        Assert.InRange(music.Source.Volume, 0.3f, 0.7f);
        Play(music, 0.3f);
        Assert.Equal(MusicState.Playing, music.currentState);
        Assert.Equal(1, music.Source.Volume);

        // The fade-out is broken off halfway. Starting again must go on from the volume reached,
        // because a jump to 0 or 1 would be audible.
        music.PauseMusic();
        Play(music, 0.3f);
        float reached = music.Source.Volume;
        music.PlayMusic();
        Assert.Equal(reached, music.Source.Volume);
        Play(music, 0.6f);
        Assert.Equal(MusicState.Playing, music.currentState);

        music.StopMusic();
        Play(music, 0.6f);
        Assert.Equal(MusicState.Stopped, music.currentState);
        Assert.False(music.Source.IsPlaying);
    }

    /// <summary>
    /// The pause comes while the fade-in has only just begun. Playing on for a second shows that
    /// this fade doesn't carry the state on to Playing afterwards.
    /// </summary>
    [Fact]
    public void A_pause_without_a_fade_lasts()
    {
        Player music = Music(new Songs());
        music.PlayMusic();
        music.PauseMusic(fadeOut: false);
        Play(music, 1);
        Assert.Equal(MusicState.Paused, music.currentState);
        Assert.False(music.Source.IsPlaying);
        music.PlayMusic(fadeIn: false);
        Assert.True(music.Source.IsPlaying);
    }

    [Fact]
    public void The_next_song_comes_while_the_last_one_fades()
    {
        var songs = new Songs();
        // With four seconds of song and one of cross-fade, the next song is due at 3 s. At 2.7 s
        // the first source is still active; at 2.9 s the second has taken its place but waits at
        // sample 0. At 3.5 s it is half a second in and both volumes add up to 1, and at 4.2 s the
        // first is silent.
        Player music = Music(songs, crossFadeTime: 1);
        music.PlayMusic(fadeIn: false);
        SoundSource first = music.Source;
        Play(music, 2.7f);
        Assert.Same(first, music.Source);
        Play(music, 0.2f);
        SoundSource second = music.Source;
        Assert.NotSame(first, second);
        Assert.Equal(0, second.SamplePosition);
        Play(music, 0.6f);
        Assert.InRange(second.Seconds, 0.4f, 0.6f);
        Assert.Equal(1, first.Volume + second.Volume, 0.01f);
        Play(music, 0.7f);
        Assert.False(first.IsPlaying);
        Assert.Equal(2, songs.Given);
        // This reaches 6.4 s. The second song began at 3 s and ends at 7 s, so its own cross-fade
        // at 6 s has asked for a third.
        Play(music, 2.2f);
        Assert.Equal(3, songs.Given);
    }

    [Fact]
    public void Without_a_loop_the_last_song_ends_the_music()
    {
        var songs = new Songs { IsLast = true };
        Player music = Music(songs, loop: false);
        music.PlayMusic(fadeIn: false);
        Play(music, 4);
        Assert.Equal(MusicState.Playing, music.currentState);
        Play(music, 0.2f);
        Assert.Equal(MusicState.Stopped, music.currentState);
        Assert.Equal(1, songs.Unloaded);
    }

    /// <summary>
    /// At 1.2 s the preview is past its second but still sounding, so a new one is refused with an
    /// error and doesn't lengthen it. By 1.7 s it has stopped and unloaded its clips.
    /// </summary>
    [Fact]
    public void A_preview_ends_by_itself()
    {
        var songs = new Songs();
        Player music = Music(songs);
        music.PreviewMusic(seconds: 1);
        Play(music, 1.2f);
        Assert.Equal(MusicState.Previewing, music.currentState);
        Assert.True(music.Source.IsPlaying);
        music.PreviewMusic();
        Assert.Equal(["Cannot preview music unless music has been stopped or paused"], game.Log.Errors);
        Play(music, 0.5f);
        Assert.Equal(MusicState.Stopped, music.currentState);
        Assert.Equal(1, songs.Unloaded);
    }

    private Player Music(KDRMusicProviderBaseSO songs, float crossFadeTime = 0, bool loop = true)
    {
        var music = game.Add(new Player { musicProvider = songs, crossFadeTime = crossFadeTime, loop = loop });
        // The first update is made by hand and the volume set after it, so that a finished fade
        // ends at exactly 1.
        music.DoFirstUpdate();
        music.musicVolume = 1;
        return music;
    }

    private void Play(Player music, float seconds)
    {
        // Half a frame is taken off the limit so that rounding in the sum can't add a frame: 0.3 s
        // gives 6 frames.
        for (float played = 0; played < seconds - Frame / 2; played += Frame)
        {
            game.RunFrame(Frame);
            timers.DoUpdate(new(Frame, Frame));
            tweens.DoUpdate(new(Frame, Frame));
            music.DoUpdate(new(Frame, Frame));
        }
    }

    /// <summary>
    /// Derived only to let the tests see which source is active, which changes with each
    /// cross-fade.
    /// </summary>
    private sealed class Player : KDRMusicManager
    {
        public SoundSource Source => activeMusicSource;
    }

    private sealed class Songs : KDRMusicProviderBaseSO
    {
        private readonly SoundClip song = new("song.wav");

        public bool IsLast { get; init; }
        public int Given { get; private set; }
        public int Unloaded { get; private set; }

        public override SoundClip GetNextSong()
        {
            Given++;
            return song;
        }

        public override bool NoSongsLeftBeforeLooping() => IsLast;

        public override void UnloadAllMusicClips() => Unloaded++;
    }
}
