/*
 * Wraps the cards around an upright cylinder, ring by ring from the top, and leaves the dealing
 * and turning to the inherited code.
 */
namespace Game.Winning;

/// <summary>Four rings of cards that face outwards.</summary>
public class KDRWinningAnimationOutsideCylinder : KDRWinningAnimationModel3D
{
    private const int CardsInNarrowRing = 13;
    private const float Spacing = 1.05f;

    public KDRWinningAnimationOutsideCylinder() : base(modelText: null)
    {
        (beginType, performanceType) = (BeginType.DEAL, PerformanceType.SPIN);
        (beginDuration, performanceDuration) = (1, DEFAULT_PERFORMANCE_DURATION);
    }

    protected virtual int Rings => 4;

    /// <summary>A wide window has room for all cards of two decks.</summary>
    private int CardsInRing => isPortrait ? CardsInNarrowRing : cards.Count / Rings;

    protected override void AddDestinations()
    {
        // The circumference is the width of the ring's cards plus 5% for gaps: 13 cards give a
        // radius of about 2.17 card widths.
        float radius = CardsInRing * Spacing * cardRect.Width / MathF.Tau;
        for (int i = 0; i < Rings * CardsInRing; i++)
        {
            (int ring, int column) = Math.DivRem(i, CardsInRing);
            Quaternion turn = Angles.FromEuler(new(0, 360f * column / CardsInRing, 0));
            // Heights centre on zero: four rings lie at 1.5, 0.5, -0.5 and -1.5 card heights.
            Vector3 place = Vector3.Transform(new(0, cardRect.Height * ((Rings - 1) / 2f - ring), -radius), turn);
            AddDestination(cards[i], $"Row{Rings - 1 - ring}Col{column}", place).rotation = turn;
        }
    }
}
