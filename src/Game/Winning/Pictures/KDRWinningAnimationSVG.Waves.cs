/*
 * Spreads numWaves waves evenly over the performance. DoPerformanceUpdate calls StartDueWave again
 * and again; it starts at most one wave per call and delays each card by its place in the scan.
 * DoWave then starts the tween that suits performanceType. The count of started waves and the scan
 * direction are kept between calls.
 */
namespace Game.Winning;

// Waves that run through the picture, there and back, and make each card swell, turn or flip.
public sealed partial class KDRWinningAnimationSVG
{
    private const int DEFAULT_NUM_WAVES = 3;
    private const float CardWaveSeconds = 0.8f;

    private readonly bool flipOrientation = Random.Next(2) == 0;
    private bool reverseWaveScan = Random.Next(2) == 0;
    private int startedWaves;

    private int numWaves => Times(DEFAULT_NUM_WAVES);

    private void StartDueWave(float seconds)
    {
        // With 9 seconds and 3 waves, they start at 0, 3 and 6 seconds.
        if (startedWaves == numWaves || seconds < Available * startedWaves / numWaves) return;
        startedWaves++;
        reverseWaveScan = !reverseWaveScan;
        // The last card must finish before the next wave: a slot of 3 seconds leaves 2.2 for
        // delays. In a slot under 0.8 seconds all cards move at once.
        float spread = Math.Max(0, Available / numWaves - CardWaveSeconds);
        foreach ((int i, KDRWinningAnimationCardDestination place) in cardDestinations.Index())
        {
            float share = waveScanType switch
            {
                WaveScanType.SCAN_HORIZONTAL => PlaceInFigure(place).X,
                WaveScanType.SCAN_VERTICAL => PlaceInFigure(place).Y,
                _ => Math.Min(1, (float)i / KDRDeck.NUM_CARDS_IN_STANDARD_DECK),
            };
            DoWave(place, spread * (reverseWaveScan ? 1 - share : share));
        }
    }

    private void DoWave(KDRWinningAnimationCardDestination place, float delay)
    {
        (Node node, Vector3 scale, Vector3 angles) = (place.destination, place.scale, Angles.ToEuler(place.rotation));
        switch (performanceType)
        {
            case PerformanceType.WAVE_SCALE or PerformanceType.WAVE_FLIP:
                // A flip squeezes width or height to nothing and back, so each leg gets half the
                // time.
                Vector3 factor = performanceType == PerformanceType.WAVE_SCALE ? new(1.5f) : flipOrientation ? new(0, 1, 1) : new(1, 0, 1);
                AnimateToScale(scale, factor * scale, node, CardWaveSeconds / 2, delay, style: PlayStyle.PingPongOnce);
                break;
            case PerformanceType.WAVE_ROTATE:
                // A whole turn ends at the angle where it began; its direction changes with each
                // wave.
                AnimateToRotation(angles, angles + new Vector3(0, 0, reverseWaveScan ? -360 : 360), node, CardWaveSeconds, delay);
                break;
            case PerformanceType.WAVE_FLIP_3D:
                AnimateToRotation(angles, angles + 360 * (flipOrientation ? Vector3.UnitX : Vector3.UnitY), node, CardWaveSeconds / 2, delay);
                break;
        }
    }
}
