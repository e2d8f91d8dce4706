/*
 * Holds the star emitters and the looping sound for the puzzle view. PlayParticleSystem places and
 * starts the stars; StartLoopSound and StopLoop work as a pair around
 * puzzleCompleteLoopAudioRequest, which is null while no loop is held.
 */
using Engine.Drawing.Particles;

namespace Game.Customize;

public sealed partial class KDRPuzzleProgressView
{
    /// <summary>
    /// Emitter values are meant for a puzzle 1600 wide; at 800 the stars are scaled by 0.5.
    /// </summary>
    private const float particlesScaleToPuzzleWidthFactor = 1600;

    private readonly Emitter pieceAwardParticleSystem = Stars(burst: 28, speed: 1100), pieceAwardLandingParticleSystem = Stars(burst: 14, speed: 520);
    private readonly Emitter puzzleCompleteParticleSystem = Stars(burst: 90, speed: 2400);
    private readonly Emitter puzzleCompleteLoopParticleSystem = new()
    {
        Art = ["icons/star-full"], StartColor = Tones.Victory.Light, PerSecond = 22, ShapeRadius = 500, Speed = new(160, 300), Lifetime = new(2.5f, 4),
        Size = new(24, 56), Spin = new(-60, 60),
    };

    private KDRAudioRequest? puzzleCompleteLoopAudioRequest;

    private static Emitter Stars(int burst, float speed) => new()
    {
        Art = ["icons/star-full"], StartColor = Tones.Victory.Light, Burst = burst, Speed = new(speed / 2, speed), Drag = 1.5f, Lifetime = new(0.6f, 1.1f),
        Size = new(30, 70), Spin = new(-200, 200), EndSize = 0.4f,
    };

    private void PlayParticleSystem(Emitter stars, Vector2 place = default, float prewarmSeconds = 0)
    {
        // Reduced animations drop the stars alone; sounds are started elsewhere.
        if (KDRGameManagerBase.instance!.baseSettings.isReducedAnimationsEnabled) return;
        (stars.LocalPosition, stars.Scale) = (new(place, 0), PuzzleSize.X / particlesScaleToPuzzleWidthFactor);
        stars.Simulate(prewarmSeconds);
    }

    /// <summary>
    /// A request already held is kept, so repeated calls don't layer the sound.
    /// </summary>
    private void StartLoopSound() =>
        puzzleCompleteLoopAudioRequest ??= KDRCoreAudioHooks.instance?.puzzleCompleteLooping.Play(timesToPlay: KDRAudioRequest.INFINITE_LOOP);

    private void StopLoop()
    {
        KDRAudioManager.instance?.StopRequest(puzzleCompleteLoopAudioRequest);
        // Without this, the next StartLoopSound would keep the stopped request and stay silent.
        puzzleCompleteLoopAudioRequest = null;
        puzzleCompleteParticleSystem.Stop(clear: true);
        puzzleCompleteLoopParticleSystem.Stop(clear: true);
    }
}
