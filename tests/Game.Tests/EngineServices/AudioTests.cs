/*
 * Checks when sounds start, end, take turns and are unloaded, and when their callbacks come. A
 * hook describes a sound, playing it gives a request, and the request uses a sound source of the
 * audio manager. Nearly every sound is a clip of one second, and the shared counter tells how many
 * callbacks have run. Time passes through Step, which runs a frame and then updates the manager.
 */
using Content.Sounds;
using Engine.Files;
using Engine.Sound;

namespace Game.Tests.EngineServices;

public sealed class AudioTests : IDisposable
{
    private readonly MemoryFiles files = new();
    private readonly HeadlessGame game;
    private readonly AudioManager manager;
    private int calls;

    public AudioTests()
    {
        game = new(files: files);
        manager = game.Add(new AudioManager { settings = new() { isAudioEnabled = true } });
        files.AddContent("second.wav", WaveFile.Write(new Tape(seconds: 1)));
    }

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_sound_completes_when_it_has_ended()
    {
        Hook().Play(Count);
        // After 0.9 seconds the clip of one second is still playing; after 1.1 it has ended.
        Step(0.1f, times: 9);
        Assert.Equal(0, calls);
        Step(0.1f, times: 2);
        Assert.Equal(1, calls);
    }

    /// <summary>
    /// Half a second of delay and three passes of one second make 3.5 seconds. The checks fall at
    /// 0.4, before the start, at 3.4, still playing, and at 3.8, when it is over. The callback
    /// comes once for the whole request, not once a pass.
    /// </summary>
    [Fact]
    public void Several_passes_and_a_delay_take_their_time()
    {
        KDRAudioRequest request = Hook().Play(Count, delay: 0.5f, timesToPlay: 3)!;
        Step(0.1f, times: 4);
        Assert.False(request.usedAudioSource!.IsPlaying);
        Step(0.1f, times: 30);
        Assert.Equal(0, calls);
        Assert.True(request.usedAudioSource!.IsPlaying);
        Step(0.1f, times: 4);
        Assert.Equal(1, calls);
    }

    [Fact]
    public void The_takes_of_a_sound_take_turns()
    {
        string[] names = ["a.wav", "b.wav", "c.wav"];
        foreach (string name in names) files.AddContent(name, WaveFile.Write(new Tape(seconds: 0.1)));
        var hook = new KDRAudioHook(new("a.wav")) { otherTakes = [new(new("b.wav")), new(new("c.wav"))] };
        string[] heard = [.. Enumerable.Range(0, 12).Select(_ => hook.Play()!.usedAudioSource!.Clip!.Path)];
        Assert.Equal(names, heard[..3].Order());
        // Comparing the list with itself moved by three shows that the first order repeats: with
        // b, a, c at first, the fourth sound is b again.
        Assert.Equal(heard[..^3], heard[3..]); // none comes again before all others
    }

    [Fact]
    public void Without_sound_the_callback_comes_at_once()
    {
        manager.settings.isAudioEnabled = false;
        Assert.Null(Hook().Play(Count));
        manager.settings.isAudioEnabled = true;
        manager.settings.isReducedAudioEnabled = true;
        // The hook has no second clip, the one used while audio is reduced, so nothing can be
        // played.
        Assert.Null(Hook().Play(Count));
        Assert.Null(((KDRAudioHook?)null).PlayNullCheck(Count));
        Assert.Equal(2, calls);
        // The reverse case: without a first clip, the second alone is enough under reduced audio.
        Assert.NotNull(new KDRAudioHook(null, new("second.wav")).Play(Count));
    }

    [Fact]
    public void Stopping_calls_back_once()
    {
        KDRAudioHook looping = Hook(), waiting = Hook();
        KDRAudioRequest request = looping.Play(Count, timesToPlay: KDRAudioRequest.INFINITE_LOOP)!;
        waiting.Play(Count, delay: 1);
        // The looping sound is running by now, while the other still waits out its delay of one
        // second.
        Step(0.5f, times: 1);
        manager.StopRequest(request);
        manager.StopRequest(request);
        Assert.Equal(1, calls);
        manager.StopAllAudio();
        // Goes past the moment at which the waiting sound would have ended, so a second callback
        // for either request would be counted.
        Step(2);
        Assert.Equal(2, calls);
    }

    /// <summary>
    /// The idle time starts when the sound ends, so six seconds after playing, one of them sound,
    /// the clip is still loaded. Playing it again starts the count anew: it outlasts another six
    /// seconds but not eight.
    /// </summary>
    [Fact]
    public void Idle_sounds_are_unloaded_after_five_seconds()
    {
        KDRAudioHook hook = Hook(), kept = new(new("second.wav")) { keepInMemory = true };
        hook.Play();
        kept.Play();
        Step(1, times: 6);
        Assert.True(hook.IsClipLoaded());
        hook.Play();
        Step(1, times: 6);
        Assert.True(hook.IsClipLoaded());
        Step(1, times: 2);
        Assert.False(hook.IsClipLoaded());
        Assert.True(kept.IsClipLoaded());
    }

    [Fact]
    public void Only_the_sound_that_would_be_heard_is_loaded_ahead_but_both_are_unloaded()
    {
        // Two clip objects for the same file, so each has a loaded state of its own.
        SoundClip full = new("second.wav"), quiet = new("second.wav");
        var hook = new KDRAudioHook(full, quiet) { keepInMemory = true };
        hook.LoadClip();
        Assert.Equal((true, false), (full.IsLoaded, quiet.IsLoaded));

        manager.settings!.isReducedAudioEnabled = true;
        hook.LoadClip();
        Assert.True(quiet.IsLoaded);
        // An explicit unload frees both clips, although keepInMemory is set.
        manager.UnloadAudioHook(hook);
        Assert.Equal((false, false), (full.IsLoaded, quiet.IsLoaded));
    }

    [Fact]
    public void A_failing_callback_frees_its_source()
    {
        KDRAudioRequest failing = Hook().Play(() => throw new InvalidOperationException("broken on purpose"))!;
        SoundSource source = failing.usedAudioSource!;
        Step(1, times: 3);
        Assert.Single(game.Log.Errors, text => text.Contains("broken on purpose"));
        // Getting the same source again shows that it was released despite the exception, which
        // was logged and did not end the frame.
        Assert.Same(source, Hook().Play()!.usedAudioSource);
    }

    [Fact]
    public void Particles_are_heard_when_they_come_and_when_they_go()
    {
        // A loaded clip serves as the sign that a hook was played. Particles live 0.2 seconds, so
        // after 0.1 only the birth was heard, and after 0.3 the death as well.
        KDRAudioHook birth = Hook(), death = Hook();
        var emitter = game.Add(new Engine.Drawing.Particles.Emitter { Lifetime = new(0.2f) });
        game.Add(new KDRParticleAudio(emitter) { onBirthSoundsHooks = [birth], onDeathSoundsHooks = [death] });
        game.RunFrame();
        Assert.False(birth.IsClipLoaded());
        emitter.Emit(3);
        game.Play(0.1f);
        Assert.Equal((true, false), (birth.IsClipLoaded(), death.IsClipLoaded()));
        game.Play(0.2f);
        Assert.True(death.IsClipLoaded());
    }

    [Fact]
    public void Stopping_a_hook_ends_all_its_sounds_and_no_other()
    {
        KDRAudioHook stopped = Hook();
        stopped.Play(Count);
        Step(0.2f);
        stopped.Play(Count);
        // Plays the same file through another hook, so stopping has to go by the hook and not by
        // the clip.
        Hook().Play(Count);
        Step(0.2f);
        manager.StopRequestsForAudioHook(stopped);
        Assert.Equal(2, calls);
        Step(0.1f, times: 12);
        Assert.Equal(3, calls);
    }

    [Fact]
    public void Sounds_of_one_set_take_turns()
    {
        KDRAudioHook[] hooks = [Hook(), Hook(), Hook()];
        KDRAudioHook[] heard = [.. Enumerable.Range(0, 30).Select(_ => manager.PlayNextRandomAudioHook(hooks)!.requestedHook!)];
        // Each group of three contains all hooks, and the next check rules out a repeat where two
        // groups meet. Unlike the takes of one hook, the order may differ between groups.
        Assert.All(heard.Chunk(3), round => Assert.Equal(3, round.Distinct().Count()));
        Assert.All(heard.Zip(heard.Skip(1)), pair => Assert.NotSame(pair.First, pair.Second));
    }

    /// <summary>
    /// With no delay a sound has begun as soon as Play returns; with half a second it has not, as
    /// no step is run before the cancel. Stopped sounds call back at once, hence two calls or none.
    /// </summary>
    [Theory]
    [InlineData(true, 0, true)]
    [InlineData(false, 0.5f, true)]
    [InlineData(false, 0, false)]
    public void A_cancelled_sequence_lets_only_an_uninterruptible_sound_that_has_begun_play_on(bool isInterruptible, float delay, bool isStopped)
    {
        game.Add(new KDRTweenManager());
        var sequence = new KDRTweenSequenceController();
        sequence.AddTweeners([new KDRGenericTweener(1, null)]);
        sequence.AddAudioRequests([Hook().Play(Count, delay)!, Hook().Play(Count, delay)!], isInterruptible);
        sequence.StartSequence();
        sequence.CancelSequence(isUndo: false, callOnComplete: false);
        Assert.Equal(isStopped ? 2 : 0, calls);
    }

    /// <summary>
    /// A new hook on every call, so sounds made by separate calls count as different ones.
    /// </summary>
    private static KDRAudioHook Hook() => new(new("second.wav"));

    private void Count() => calls++;

    private void Step(float seconds, int times = 1)
    {
        for (int i = 0; i < times; i++)
        {
            game.RunFrame(seconds);
            // Only the second of the two times moves on; the first stays 0, and delays and idle
            // times still have to run.
            manager.DoUpdate(new(0, seconds));
        }
    }

    private sealed class AudioManager : KDRAudioManager
    {
        public override KDRCoreAudioHooks coreAudioHooks { get; } = new();
    }
}
