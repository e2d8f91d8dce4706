/*
 * Sends pooled coins from an element to the destination and plays sounds as they land. StartUp
 * sets the number of coins and resets the counters; ParticleUpdate must then run each frame to
 * launch, land and move them. The first landing triggers onFirstHit, and the last one leads to
 * Shutdown, which triggers onDone. Shutdown can also be called from outside, to cancel or when all
 * is over already.
 */
namespace Game.Goals;

/// <summary>Coins that fly to the experience bar on gently bent paths, one after the other.</summary>
public class KDRProgressionParticles : Element
{
    private const int MAX_PARTICLE_SOUNDS_COUNT = 7, PooledAhead = 10;
    /// <summary>
    /// Semitones above the clip's own pitch; each multiplies the frequency by 2^(1/12), so 12
    /// doubles it.
    /// </summary>
    private static readonly int[] SemitonesOfSounds = [0, 2, 4, 7, 9, 12, 14]; // a scale in which the bells' chord stays in tune
    private const float CoinSize = 72;

    // over the flight: it starts slowly and is small at both ends
    private static readonly Curve PositionCurve = new(new(0, 0, 0, 0.3f), new(1, 1, 1.8f));
    private static readonly Curve ScaleCurve = new(new(0, 0.3f, 0, 8), new(0.2f, 1), new(1, 0.6f));

    /// <summary>
    /// In order of start. Since all flights last equally long, the first entry is always the next
    /// to land.
    /// </summary>
    private readonly List<Particle> activeParticles = [];
    private KDRPool<Element>? particlePool;
    private Element? origin;
    private Action? firstHitCallback, doneCallback;
    private KDRAudioRequest? loopingXPSoundRequest;
    /// <summary>
    /// While coins fly, numArrived &lt;= numSpawned &lt;= numParticles holds; the run is over when
    /// numArrived reaches numParticles.
    /// </summary>
    private int numParticles, numSpawned, numArrived, numSoundsPlayed;
    private float runningTime;

    public KDRProgressionParticles() => Anchor = Anchor.Fill;

    /// <summary>
    /// StartTime is the planned time, not that of the frame that launched the coin, so uneven
    /// frames don't disturb the spacing.
    /// </summary>
    private readonly record struct Particle(Element Coin, KDRBezierCurve Path, float StartTime);

    public required Element destination { get; set; }

    /// <summary>Seconds of one flight.</summary>
    public float particleLifetime { get; init; } = 0.55f;

    /// <summary>Seconds from the first coin's start to the last one's.</summary>
    public float animationSpawnDuration { get; init; } = 0.8f;

    /// <summary>The largest bend, in canvas units.</summary>
    public float travelPerpindicularOffset { get; init; } = 360;

    public bool forcePerpindicularOffsetUnsigned { get; init; }

    /// <summary>0 always sends the most coins.</summary>
    public float experiencePointsPerParticle { get; init; } = 12;

    public int minParticlesCount { get; init; } = 3;

    public int maxParticlesCount { get; init; } = 28;

    public bool isAlive { get; private set; }

    public float totalDuration => particleLifetime + animationSpawnDuration;

    protected virtual KDRAudioHook? progressionXpAddedAudioHook => KDRCoreAudioHooks.instance?.progressionBarXpAdded;

    protected virtual KDRAudioHook? progressionXpAddedDoneAudioHook => KDRCoreAudioHooks.instance?.progressionBarXpAddDone;

    public virtual void StartUp(Element from, uint experience, Action? onFirstHit, Action? onDone = null)
    {
        if (particlePool is null)
        {
            particlePool = new(PoolCreateParticle, fetch: coin => coin.Active = true, release: coin => coin.Active = false);
            particlePool.Prepopulate(PooledAhead);
        }
        // Zero is caught before the division. With the defaults, 100 experience gives 8 coins, 12
        // gives the minimum of 3, and 600 would give 50 but stops at 28.
        float wanted = experiencePointsPerParticle == 0 ? maxParticlesCount : MathF.Round(experience / experiencePointsPerParticle);
        // Limiting before the cast keeps huge amounts within int. At least one coin flies whatever
        // the minimum, because without a landing onFirstHit would never come.
        numParticles = Math.Max(Math.Max(1, minParticlesCount), (int)Math.Min(wanted, maxParticlesCount));
        (origin, firstHitCallback, doneCallback) = (from, onFirstHit, onDone);
        (numSpawned, numArrived, numSoundsPlayed, runningTime, isAlive) = (0, 0, 0, 0, true);
    }

    public virtual void ParticleUpdate(KDRTimeVals timeVals)
    {
        if (!isAlive) return;
        // The loops below catch up after a long frame: every coin that is due is launched, and one
        // whose flight is already over lands at once.
        runningTime += timeVals.deltaGameTime;
        while (numSpawned < numParticles && StartTimeOf(numSpawned) <= runningTime) Spawn(StartTimeOf(numSpawned++));
        while (activeParticles.Count > 0 && runningTime - activeParticles[0].StartTime >= particleLifetime) Arrive();
        foreach (Particle particle in activeParticles)
        {
            // Landed coins are gone from the list, so the time share stays below 1. The size
            // follows the way covered and not the time, so it fits the place on the path.
            float way = PositionCurve.Evaluate((runningTime - particle.StartTime) / particleLifetime);
            (particle.Coin.LocalPosition, particle.Coin.Scale) = (particle.Path[way], ScaleCurve.Evaluate(way));
        }
        if (numArrived == numParticles) Shutdown(cancelledEarly: false);
    }

    public virtual void Shutdown(bool cancelledEarly)
    {
        // Coins are in the list only once the pool exists, so this also holds before the first
        // StartUp.
        foreach (Particle particle in activeParticles) particlePool!.Return(particle.Coin);
        activeParticles.Clear();
        // Only a cancellation silences the loop; after a normal end it runs on to its closing
        // sound.
        if (cancelledEarly) KDRAudioManager.instance?.StopRequest(loopingXPSoundRequest, callOnComplete: false);
        // The bar calls Shutdown again after the coins have ended by themselves; onDone must not
        // run twice.
        if (!isAlive) return;
        isAlive = false;
        doneCallback?.Invoke();
    }

    protected virtual Element PoolCreateParticle() => Add(new Box
    {
        Size = new(CoinSize), Radius = CoinSize, Tone = ButtonLook.Gold.Normal, Active = false,
        Children = [new Icon { Anchor = Anchor.Fill, Art = "icons/coin", Tone = new("#7A5510") }],
    });

    /// <summary>
    /// Five coins over 0.8 seconds start at 0, 0.2, 0.4, 0.6 and 0.8. A single coin would mean
    /// dividing by zero; it starts at the end of the span, so totalDuration still holds.
    /// </summary>
    private float StartTimeOf(int index) => numParticles == 1 ? animationSpawnDuration : animationSpawnDuration * index / (numParticles - 1);

    private void Spawn(float startTime)
    {
        // Both ends are measured for each coin, as the bar may still be moving. If the origin is
        // no longer live, the coin starts at its destination.
        Vector3 end = ToLocal(destination.WorldPosition), start = origin.Live() ? ToLocal(origin.WorldPosition) : end;
        // The cross product with Z is at right angles to the flight within the plane. Equal ends
        // have no direction, and normalizing their difference would give NaN.
        Vector3 sideways = start == end ? default : Vector3.Cross(Vector3.Normalize(end - start), Vector3.UnitZ);
        // Between -360 and 360 by default, so paths bend to either side; the unsigned variant
        // starts at 0 and keeps to one side.
        float bend = travelPerpindicularOffset * float.Lerp(forcePerpindicularOffsetUnsigned ? 0 : -1, 1, Stage.Random.NextSingle());
        activeParticles.Add(new(particlePool!.Fetch(), new(start, (start + end) / 2 + bend * sideways, end), startTime));
    }

    private void Arrive()
    {
        particlePool!.Return(activeParticles[0].Coin);
        activeParticles.RemoveAt(0);
        // numArrived goes up only at the end, so here and in PlayArrivalSound it is the number of
        // earlier landings.
        if (numArrived == 0) firstHitCallback?.Invoke();
        PlayArrivalSound();
        numArrived++;
    }

    /// <summary>However many coins come, about seven are heard, each a little higher than the one before.</summary>
    private void PlayArrivalSound()
    {
        // Without a loop, a landing sounds once its share of the coins has caught up with the
        // share of the sounds. Of 28 coins, those after 0, 4, 8 and so on up to 24 landings are
        // heard, which makes seven; of 3 coins, each is heard.
        if (progressionXpAddedAudioHook is not { clip: { } clip } sound) return;
        if (KDRCoreAudioHooks.instance is { shouldProgressionBarXpAddedLoop: true })
        {
            // The clip repeats as often as it fits the span of the landings: 0.2 seconds in 0.8
            // gives 4 times. Only the first landing starts it.
            int times = (int)MathF.Round(animationSpawnDuration / clip.Seconds);
            if (numArrived == 0) loopingXPSoundRequest = sound.Play(() => progressionXpAddedDoneAudioHook?.Play(), timesToPlay: times);
        }
        else if (numArrived * MAX_PARTICLE_SOUNDS_COUNT >= numSoundsPlayed * numParticles)
            sound.Play(pitch: MathF.Pow(2, SemitonesOfSounds[Math.Min(numSoundsPlayed++, SemitonesOfSounds.Length - 1)] / 12f));
    }
}
