namespace Content.Sounds;

/// <summary>What a card does on felt: it lands, slides and snaps. Each call differs a little, as real cards do.</summary>
internal sealed class Cards(int seed)
{
    private const double FeltHertz = 7000; // the cloth swallows what is higher

    private readonly Random random = new(seed);

    /// <summary>Lies down: the soft thud of the table, the air under the card, its face on the cloth, and the edge that comes
    /// down last.</summary>
    /// <param name="weight">1 for one card; more for several together.</param>
    public Tape Land(double weight = 1)
    {
        double table = Vary(185, 0.15) / Math.Sqrt(weight), air = Vary(700, 0.25), face = Vary(1900, 0.25), edge = Vary(2800, 0.25);
        double thud = Vary(0.015, 0.3), slap = Vary(0.008, 0.4);
        var tape = Tape.Of(0.16, t => 0.4 * weight * Math.Sin(2 * Math.PI * table * t) * Pluck(t, 0.003, 0.02));
        tape.Add(Noise(0.12, Filter.BandPass(air, 0.6)).Shape(t => Pluck(t, 0.003, thud)), 0, Vary(1.5, 0.4));
        tape.Add(Noise(0.08, Filter.BandPass(face, 0.6)).Shape(t => Pluck(t, 0.002, slap)), 0.001, Vary(1.1, 0.4));
        tape.Add(Noise(0.04, Filter.BandPass(edge, 0.8)).Shape(t => Pluck(t, 0.001, 0.004)), Vary(0.016, 0.5), Vary(0.45, 0.7));
        return tape.Filter(Filter.LowPass(FeltHertz));
    }

    /// <summary>Glides over the cloth.</summary>
    public Tape Slide(double seconds, double fromHertz, double toHertz)
    {
        var filter = Filter.BandPass(fromHertz, 0.8);
        var felt = Filter.LowPass(FeltHertz);
        var grain = Filter.LowPass(70);
        return Tape.Of(seconds, t =>
        {
            double share = t / seconds;
            filter.Tune(fromHertz * Math.Pow(toHertz / fromHertz, share));
            double roughness = 1 + 5 * grain.Next(Next());
            return felt.Next(filter.Next(Next())) * roughness * Math.Pow(Math.Sin(Math.PI * Math.Pow(share, 0.7)), 2);
        });
    }

    /// <summary>An edge that slips off a thumb.</summary>
    public Tape Snap(double hertz)
    {
        double edge = Vary(hertz, 0.1), bend = Vary(hertz * 0.28, 0.1);
        Tape tape = Noise(0.04, Filter.BandPass(edge, 1.1)).Shape(t => Pluck(t, 0.001, 0.004));
        return tape.Add(Noise(0.06, Filter.BandPass(bend, 2.5)).Shape(t => Pluck(t, 0.0015, 0.008)), 0, 1.2);
    }

    public double Vary(double value, double share) => value * (1 + share * Next());

    private Tape Noise(double seconds, Filter filter) => Tape.Of(seconds, _ => filter.Next(Next()));

    private double Next() => random.NextDouble() * 2 - 1;

    /// <summary>Rises quickly and dies away.</summary>
    private static double Pluck(double t, double rise, double decay) =>
        t < rise ? 0.5 - 0.5 * Math.Cos(Math.PI * t / rise) : Math.Exp(-(t - rise) / decay);
}
