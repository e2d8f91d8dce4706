/*
 * Gives each sound a request and a pooled source, and follows it to its end. PlayAudioHook starts
 * the request at once or leaves it to DoUpdate, which counts down delays and loops and notices
 * when a source has run out. Finished and stopped requests both go through OnRequestCompleted,
 * which returns the source, marks an unused hook for unloading and runs the callback last. Ended
 * requests stay in the list until the next update, so that callbacks can start or stop sounds
 * while it is being walked.
 */
using Engine.Sound;

namespace Game.EngineServices;

/// <summary>Plays the sounds of the game, and unloads those that haven't been heard for a while.</summary>
public abstract class KDRAudioManager : KDRSingletonManagerBehaviour<KDRAudioManager>
{
    private const float audioUnloadTimeoutDuration = 5;
    private const float PitchVariation = 0.05f, VolumeVariation = 0.16f; // as shares; the volume's are 1.5 decibels

    /// <summary>
    /// Clearing the clip keeps an idle source from holding on to it. Loop and pitch need no reset,
    /// as DoPlayRequest sets them each time.
    /// </summary>
    private readonly KDRPool<SoundSource> audioSourcePool = new(static () => new SoundSource(), release: static source =>
    {
        source.Clip = null;
        source.Volume = 1;
    });
    private readonly List<KDRAudioRequest> activeRequests = [];
    /// <summary>
    /// Hooks with no request left, and the seconds since their last one ended.
    /// </summary>
    private readonly List<(KDRAudioHook Hook, float IdleSeconds)> pendingTimeouts = [];
    private readonly Random random = new();

    public required KDRUserSettings settings { get; init; }

    public abstract KDRCoreAudioHooks coreAudioHooks { get; }

    /// <summary>While it answers true nothing is played, whatever the player has set.</summary>
    public Func<bool> MustBeSilent { get; set; } = () => false;

    public bool isAudioEnabled => settings.isAudioEnabled && !MustBeSilent();

    /// <summary>Null when nothing plays, because sound is off or the hook has no clip: then the callback comes at once.</summary>
    public KDRAudioRequest? PlayAudioHook(
        KDRAudioHook? hook, Action? onAudioHookPlayed = null, float delay = 0, int timesToPlay = 1, float pitch = 1)
    {
        if (!isAudioEnabled || hook?.clip is null)
        {
            // Runs before the caller receives the null.
            onAudioHookPlayed?.Invoke();
            return null;
        }
        // A hook that is wanted again must not be unloaded while it waits or plays.
        pendingTimeouts.RemoveAll(idle => idle.Hook == hook);
        var request = new KDRAudioRequest(hook, audioSourcePool.Fetch(), timesToPlay, onAudioHookPlayed, delay, pitch);
        activeRequests.Add(request);
        // A delayed request holds its source from now on, but UpdateRequest starts it.
        if (delay <= 0) DoPlayRequest(request);
        return request;
    }

    /// <summary>Each time another one of these hooks, until all have been heard.</summary>
    public KDRAudioRequest? PlayNextRandomAudioHook(KDRAudioHook[]? hooks, bool reshuffleOnRestart = true,
        Action? onAudioHookPlayed = null, float delay = 0, int timesToPlay = 1) =>
        PlayAudioHook(hooks.GetNextRandomElement(reshuffleOnRestart), onAudioHookPlayed, delay, timesToPlay);

    /// <summary>Nothing happens when the request has ended already.</summary>
    public virtual void StopRequest(KDRAudioRequest? request, bool callOnComplete = true) =>
        OnRequestCompleted(request, callOnComplete);

    public virtual void StopRequestsForAudioHook(KDRAudioHook hook, bool callOnComplete = true)
    {
        // Walks a copy, because callbacks may add requests. Sounds they start are not in the copy
        // and go on.
        foreach (KDRAudioRequest request in activeRequests.ToArray())
            if (request.requestedHook == hook) StopRequest(request, callOnComplete);
    }

    public virtual void StopAllAudio(bool callOnComplete = true)
    {
        foreach (KDRAudioRequest request in activeRequests.ToArray()) StopRequest(request, callOnComplete);
    }

    public void UnloadAudioHook(KDRAudioHook hook) => hook.UnloadClip();

    public override void DoUpdate(KDRTimeVals timeVals)
    {
        UnloadIdleHooks(timeVals.deltaRealTime);
        activeRequests.RemoveAll(static request => request.requestedHook is null);
        // Entries are removed only above, and new ones go to the end, so the indexes stay valid in
        // the loop. What a callback adds is first updated in the next frame.
        int count = activeRequests.Count; // callbacks may add more
        for (int i = 0; i < count; i++)
        {
            // One failing sound or callback is logged and ended, and the others go on. If the
            // request had ended before its callback failed, ending it again does nothing.
            try
            {
                UpdateRequest(activeRequests[i], timeVals.deltaRealTime);
            }
            catch (Exception error)
            {
                KDRLogger.LogError(error);
                OnRequestCompleted(activeRequests[i], callOnComplete: false);
            }
        }
    }

    protected virtual void DoPlayRequest(KDRAudioRequest request)
    {
        KDRAudioHook hook = request.requestedHook!;
        SoundSource source = request.usedAudioSource!;
        source.Clip = hook.NextTake();
        // A counted repeat also loops, until UpdateRequest clears the flag. A clip of 2 seconds
        // played 3 times at pitch 1 loses it after 2 * 2.5 = 5 seconds, and ends by itself at 6.
        source.Loop = request.timesToPlay is KDRAudioRequest.INFINITE_LOOP or > 1;
        // The random number lies from 0 to just under 1, so the factor goes from 0.95 to just
        // under 1.05; 0.5 leaves the pitch as it is.
        source.Pitch = request.pitch * (hook.isVaried ? 1 + PitchVariation * (2 * random.NextSingle() - 1) : 1);
        source.Volume = hook.isVaried ? 1 - VolumeVariation * random.NextSingle() : 1;
        // in the middle of the last pass, which then runs out
        if (request.timesToPlay > 1)
            request.timeRemainingUntilLoopClear = (source.Clip?.Seconds ?? 0) / source.Pitch * (request.timesToPlay - 0.5f);
        source.Play();
    }

    protected virtual void OnRequestCompleted(KDRAudioRequest? request, bool callOnComplete)
    {
        if (request is not { requestedHook: { } hook, usedAudioSource: { } source }) return;
        // Read before Dispose, as the request is given up there.
        Action? onAudioHookPlayed = request.onAudioHookPlayed;
        request.Dispose();
        audioSourcePool.Return(source);
        // Requests still waiting for their start count too, so only the last one to end starts the
        // unloading time.
        bool isStillUsed = activeRequests.Exists(other => other.requestedHook == hook);
        if (!hook.keepInMemory && !isStillUsed) pendingTimeouts.Add((hook, 0));
        // Comes last, so that a callback may play the same hook again: that takes it off
        // pendingTimeouts, where it was just put.
        if (callOnComplete) onAudioHookPlayed?.Invoke();
    }

    private void UpdateRequest(KDRAudioRequest request, float seconds)
    {
        // A callback earlier in the same update may have ended this request.
        if (request.usedAudioSource is not { } source) return;
        if (request.remainingDelay > 0)
        {
            request.remainingDelay -= seconds;
            if (request.remainingDelay <= 0) DoPlayRequest(request);
        }
        else if (request.timesToPlay > 1)
        {
            request.timeRemainingUntilLoopClear -= seconds;
            if (request.timeRemainingUntilLoopClear > 0) return;
            source.Loop = false;
            // From the next update on, the request falls through to the check for a source that
            // has run out.
            request.timesToPlay = 0;
        }
        else if (!source.IsPlaying) OnRequestCompleted(request, callOnComplete: true);
    }

    private void UnloadIdleHooks(float seconds)
    {
        // Backwards, so that removing an entry doesn't make the loop skip one. A hook goes once
        // its idle time is above 5 seconds, and UnloadClip takes its other takes along.
        for (int i = pendingTimeouts.Count - 1; i >= 0; i--)
        {
            var (hook, idleSeconds) = pendingTimeouts[i];
            pendingTimeouts[i] = (hook, idleSeconds + seconds);
            if (idleSeconds + seconds <= audioUnloadTimeoutDuration) continue;
            hook.UnloadClip();
            pendingTimeouts.RemoveAt(i);
        }
    }
}
