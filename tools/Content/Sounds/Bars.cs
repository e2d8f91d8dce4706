namespace Content.Sounds;

/// <summary>Wooden bars and small bells, struck with a soft mallet. All melodies are made of the notes of D major without
/// its fourth and seventh, which sound well together in any order.</summary>
internal static class Bars
{
    private static readonly int[] Steps = [0, 2, 4, 7, 9];

    /// <summary>A warm wooden bar.</summary>
    /// <param name="note">0 is the D above middle C; each step is the next note of the scale.</param>
    public static Tape Wood(int note, double length = 1) => WoodAt(Hertz(note), length);

    public static Tape WoodAt(double hertz, double length) => Strike(hertz, length * 0.15, 0.004, (1, 1, 1), (3.93, 0.14, 0.2), (9.3, 0.025, 0.08));

    /// <summary>A small round bell that rings longer.</summary>
    public static Tape Bell(int note, double length = 1) => BellAt(Hertz(note), length);

    public static Tape BellAt(double hertz, double length) =>
        Strike(hertz, length * 0.3, 0.005, (1, 1, 1), (2.005, 0.16, 0.6), (3.01, 0.07, 0.35), (5.4, 0.02, 0.12));

    /// <summary>A bar that is damped by a hand: a touch more than a tone.</summary>
    public static Tape Muted(int note) => Strike(Hertz(note), 0.03, 0.003, (1, 1, 1), (2.7, 0.2, 0.5));

    private static double Hertz(int note)
    {
        int octave = (int)Math.Floor(note / 5.0);
        return 293.66 * Math.Pow(2, octave + Steps[note - 5 * octave] / 12.0);
    }

    /// <summary>Each partial: its frequency and its decay as factors of the lowest one's, and its strength.</summary>
    public static Tape Strike(double hertz, double decay, double rise, params (double Frequency, double Strength, double Decay)[] partials)
    {
        decay *= Math.Sqrt(440 / hertz); // long bars ring longer
        return Tape.Of(decay * 7, t =>
        {
            double sum = 0;
            foreach (var (frequency, strength, share) in partials)
                sum += strength * Math.Sin(2 * Math.PI * hertz * frequency * t) * Math.Exp(-t / (decay * share));
            return sum * (t < rise ? 0.5 - 0.5 * Math.Cos(Math.PI * t / rise) : 1);
        });
    }
}
