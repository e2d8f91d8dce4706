/*
 * Times the change from song to song and fades the volumes. PrepareNextSong, called in each
 * update, waits until little of the song is left; ScheduleNextSong then swaps the active source,
 * and ChangeOver starts the new song, with two crossing fades if crossFadeTime is above 0. Apart
 * from these, fadeTweener holds the fade that playing, pausing, stopping or previewing runs on the
 * active source. Call TakeOverFade before StartFade, or two fades would write the same volume.
 */
using Engine.Sound;

namespace Game.EngineServices;

public partial class KDRMusicManager
{
    // the next song is made ready this long before it is heard
    private const float PreparationSeconds = 0.25f;
    private const float SecondsAfterTheEnd = 0.05f;

    private KDRAudioSourceVolumeTweener? fadeTweener, crossFadeInTweener, crossFadeOutTweener;
    /// <summary>
    /// True from the scheduling until just after the old song's end, so that the following frames
    /// don't schedule the change again.
    /// </summary>
    private bool musicSourceTransitionScheduled;

    private float SecondsLeft => activeMusicSource.Clip is { } clip ? clip.Seconds - activeMusicSource.Seconds : 0;

    private void PrepareNextSong()
    {
        if (currentState != MusicState.Playing || musicSourceTransitionScheduled || musicProvider is null) return;
        float remaining = SecondsLeft;
        // With a crossfade of 2 seconds the change is scheduled once less than 2.25 are left, or
        // at once when the source has run out.
        if (remaining >= crossFadeTime + PreparationSeconds && activeMusicSource.IsPlaying) return;
        ScheduleNextSong(musicProvider, activeMusicSource.IsPlaying ? remaining : 0);
    }

    // apart from the check above, or every frame would allocate its closure
    private void ScheduleNextSong(KDRMusicProviderBaseSO musicProvider, float remaining)
    {
        musicSourceTransitionScheduled = true;
        // Asked before HandleNextSongSetup, because GetNextSong may move the provider on. After
        // the last song another is still put on the source, but not started.
        bool isLastSong = !loop && musicProvider.NoSongsLeftBeforeLooping();
        KDRTimerManager.instance!.StartCountdownTimer(remaining + SecondsAfterTheEnd, _ =>
        {
            musicSourceTransitionScheduled = false;
            if (isLastSong) Stop();
        });

        SoundSource endingSource = activeMusicSource;
        activeMusicSource = endingSource == musicSourceA ? musicSourceB : musicSourceA;
        HandleNextSongSetup();
        // With 2.2 seconds left and a crossfade of 2 the delay is 0.2, so both fades end together
        // with the old song.
        if (!isLastSong) ChangeOver(endingSource, Math.Max(0, remaining - crossFadeTime));
    }

    private void ChangeOver(SoundSource endingSource, float delay)
    {
        if (crossFadeTime > 0)
        {
            // The old fade goes before the new one is stored: its callback clears the field, and
            // would otherwise clear the new fade.
            crossFadeOutTweener?.Remove(true, true);
            crossFadeOutTweener = Fade(endingSource, endingSource.Volume, 0, crossFadeTime, delay, () => crossFadeOutTweener = null);
            crossFadeInTweener?.Remove(true, true);
            crossFadeInTweener = Fade(activeMusicSource, 0, SongVolume, crossFadeTime, delay, () => crossFadeInTweener = null);
            // HandleNextSongSetup left the source at SongVolume, but the fade in has yet to rise
            // from 0.
            activeMusicSource.Volume = 0;
        }
        activeMusicSource.SamplePosition = 0;
        activeMusicSource.PlayAt(Mixer.Current.Seconds + delay);
    }

    /// <summary>Lets the song that goes go quickly; answers how loud the one that comes is by now.</summary>
    private float EndCrossFade(bool fadeOut)
    {
        if (crossFadeInTweener is not { } comes) return SongVolume;
        float volume = comes.value;
        comes.Remove(false, true);
        if (crossFadeOutTweener is not { } goes) return volume;

        // The callback clears the field, while goes still holds the tweener. Without fadeOut the
        // old song drops to 0 at once.
        goes.Remove(!fadeOut, true);
        if (fadeOut) crossFadeOutTweener = Fade(goes.target!, goes.target!.Volume, 0, fadeTime, 0, () => crossFadeOutTweener = null);
        return volume;
    }

    /// <summary>Ends the running fade where it is; answers its volume.</summary>
    private float? TakeOverFade()
    {
        float? volume = fadeTweener?.value;
        // The callback isn't run, so a Pause or Stop that waited for this fade is dropped, and the
        // field has to be cleared here.
        fadeTweener?.Remove(false, false);
        fadeTweener = null;
        return volume;
    }

    private void StartFade(float from, float to, float seconds, Action? end) =>
        fadeTweener = Fade(activeMusicSource, from, to, seconds, 0, () =>
        {
            fadeTweener = null;
            end?.Invoke();
        });

    private static KDRAudioSourceVolumeTweener Fade(
        SoundSource source, float from, float to, float seconds, float delay, KDRTweenerBase.OnTweenCompletedCallback end)
    {
        var fade = new KDRAudioSourceVolumeTweener(from, to, source, seconds, delay, onComplete: end);
        fade.Start();
        return fade;
    }
}
