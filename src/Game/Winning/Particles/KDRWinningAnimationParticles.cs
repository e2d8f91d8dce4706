/*
 * Hides the cards and runs emitters built from the template, with a camera of their own.
 * StartSequence puts both under one node and starts the timer; DoUpdate ends the run once the
 * emitter is no longer alive, while CancelSequence ends it at once or after a wait. These ways out
 * meet in Cleanup, which destroys the node.
 */
using Engine.Drawing.Particles;

namespace Game.Winning;

/// <summary>An effect of particles plays in place of the deck, until it has died out or its time is over.</summary>
public sealed class KDRWinningAnimationParticles : KDRWinningAnimationBase
{
    private readonly ParticleSource[] particleTemplate;
    private readonly float estimatedDuration, estimatedCancelDuration;
    private Node? instantiatedParticles;
    private Emitter? particleSystemToCheck;
    private KDRTimerBase? cancelTimer;

    public KDRWinningAnimationParticles(float duration, float cancelDuration, ParticleSource[] template, bool ignoreAnimationDelay) =>
        (estimatedDuration, estimatedCancelDuration, particleTemplate, this.ignoreAnimationDelay) = (duration, cancelDuration, template, ignoreAnimationDelay);

    protected override bool StartsFromPiles => false;

    public override void StartSequence(Action? onComplete)
    {
        // A second start would overwrite the field that holds the node and leave the first node
        // undestroyed.
        if (isRunning) return;
        base.StartSequence(onComplete);
        isRunning = true;
        float scale = screenRect.SmallerDimension() / Canvas.ShortSide;
        // Emitters are laid out in canvas units and scaled back up: at scale 2 a window 2000 wide
        // counts as 1000.
        particleSystemToCheck = new() { Scale = scale, Children = [.. particleTemplate.Select(source => source.CreateEmitter(screenRect.Size / scale))] };
        instantiatedParticles = deck.Parent!.Add(new Node { Children = [ShowCameras.Create("Particle camera"), particleSystemToCheck] });
        particleSystemToCheck.Play();
        StartAnimationTimer(estimatedDuration);
        SetAllCardsVisibility(false, shadowVisible: false);
    }

    public override void DoUpdate(KDRTimeVals timeVals)
    {
        if (isRunning && particleSystemToCheck is { IsAlive: false }) Cleanup(performCallback: true);
    }

    /// <summary>What flies already may fade first.</summary>
    public override void CancelSequence(bool performCallback, bool immediate)
    {
        if (immediate)
        {
            Cleanup(performCallback);
            return;
        }
        particleSystemToCheck?.Stop();
        // Cancelling again restarts the wait, and the newer performCallback replaces the older
        // one.
        cancelTimer?.Stop();
        cancelTimer = new KDRCountdownTimer(estimatedCancelDuration, _ => Cleanup(performCallback)).Start();
    }

    public override float GetDuration() => estimatedDuration;

    public override float GetCancelDuration() => estimatedCancelDuration;

    protected override void Cleanup(bool performCallback)
    {
        instantiatedParticles?.DestroyNow();
        // Otherwise a pending wait would clean up a second time.
        cancelTimer?.Stop();
        base.Cleanup(performCallback);
    }
}
