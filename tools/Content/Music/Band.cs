using Content.Sounds;

namespace Content.Music;

/// <summary>Plays a tune twice over a harp and a soft held chord: first on wooden bars, then on bells.</summary>
internal static class Band
{
    private const int Verses = 2;

    /// <summary>It runs in a circle: what rings beyond its end is laid over its beginning.</summary>
    public static Tape Play(Tune tune)
    {
        double bar = tune.BeatsInBar * tune.BeatSeconds, verse = tune.Harmony.Length * bar;
        var tape = new Tape((Verses + 0.5) * verse);
        var hand = new Random(tune.Name.Length); // no two notes are struck quite alike
        for (int turn = 0; turn < Verses; turn++)
        {
            foreach ((int index, int[] chord) in tune.Harmony.Index()) Accompany(turn * verse + index * bar, chord);
            foreach ((double beat, int pitch) in tune.Notes())
                Strike(turn == 0 ? Bars.WoodAt(Hertz(pitch), 3.5) : Bars.BellAt(Hertz(pitch), 2.4), turn * verse + beat * tune.BeatSeconds, turn == 0 ? 0.75 : 0.55);
        }
        return Circle(Room.In(tape, 2.2, 0.3).Filter(Filter.LowPass(4500)), Verses * verse);

        void Accompany(double at, int[] chord)
        {
            foreach (int pitch in chord[2..]) tape.Add(Hum(Hertz(pitch), bar), at, 0.05);
            foreach ((int step, int note) in tune.Picking.Index())
                if (note >= 0) Strike(Harp(Hertz(chord[note])), at + step * tune.BeatSeconds / 2, note == 0 ? 0.42 : 0.24);
        }

        void Strike(Tape note, double at, double strength) => tape.Add(note, at + 0.012 * hand.NextDouble(), strength * (0.85 + 0.15 * hand.NextDouble()));
    }

    private static double Hertz(int pitch) => 440 * Math.Pow(2, (pitch - 69) / 12.0);

    private static Tape Harp(double hertz) => Bars.Strike(hertz, 0.5, 0.006, (1, 1, 1), (2, 0.4, 0.55), (3, 0.16, 0.35), (4, 0.06, 0.2));

    /// <summary>Two voices that are not quite in tune; they swell, and fade into the next bar.</summary>
    private static Tape Hum(double hertz, double barSeconds)
    {
        double seconds = barSeconds * 1.4;
        return Tape.Of(seconds, t =>
            (Math.Sin(Math.Tau * hertz * 0.999 * t) + Math.Sin(Math.Tau * hertz * 1.001 * t)) * Math.Pow(Math.Sin(Math.PI * t / seconds), 2));
    }

    private static Tape Circle(Tape open, double seconds)
    {
        var loop = new Tape(seconds);
        for (int i = 0; i < open.Samples.Length; i++) loop.Samples[i % loop.Samples.Length] += open.Samples[i];
        return loop;
    }
}
