/*
 * Sweeps a card from one colour to another on the game time passed to DoUpdate. Starting stores
 * colours and clock, each update paints both edges, and running out of time or an early stop ends
 * it.
 */
namespace Game.CardGame;

// A colour sweeps across the card: its left edge changes in the first half of the time, its right edge in the second.
public partial class KDRCard
{
    private bool horizColorWipeActive;
    private float horizColorWipeElapsed, horizColorWipeDuration;
    private Color horizColorWipeStartColor, horizColorWipeEndColor;

    /// <summary>
    /// A delay of 0.5 starts the clock at -0.5; updates hold the start colour until it passes 0.
    /// </summary>
    public void StartHorizColorWipeAnimation(Color startColor, Color endColor, float duration, float delay = 0)
    {
        (horizColorWipeStartColor, horizColorWipeEndColor) = (startColor, endColor);
        (horizColorWipeDuration, horizColorWipeElapsed) = (duration, -delay);
        horizColorWipeActive = true;
    }

    public void StopHorizColorWipeAnimation(bool applyEndColor)
    {
        if (!horizColorWipeActive) return;
        horizColorWipeActive = false;
        if (applyEndColor) SetVertexColor(horizColorWipeEndColor);
    }

    public virtual void DoUpdate(KDRTimeVals timeVals)
    {
        if (!horizColorWipeActive) return;
        horizColorWipeElapsed += timeVals.deltaGameTime;
        if (horizColorWipeElapsed >= horizColorWipeDuration)
        {
            StopHorizColorWipeAnimation(applyEndColor: true);
            return;
        }
        // At 0.3 of 0.4 seconds this is 1.5: the left edge has its end colour, the right is
        // halfway.
        float halves = horizColorWipeElapsed / (horizColorWipeDuration / 2);
        SetVertexColorPerSide(WipeColorAt(halves), WipeColorAt(halves - 1));
    }

    private Color WipeColorAt(float share) => Color.Lerp(horizColorWipeStartColor, horizColorWipeEndColor, Math.Clamp(share, 0, 1));
}
