/*
 * Holds the table of sounds that are not defined in CardRecipes, each with a name, a loudness to
 * reach and a function that builds its tape. Creating the table renders nothing: the work happens
 * when SoundTool calls Make, and again for the softer version of an entry with HasQuiet. Every
 * call of a recipe starts from a new tape, and the Cards used here have fixed seeds, so their
 * noise repeats from run to run. The helpers below lay notes at their times, and many results then
 * pass through Room for an echo.
 */
namespace Content.Sounds;

/// <summary>Buttons, windows, counters and rewards.</summary>
internal static class OtherRecipes
{
    /// <summary>
    /// Gains inside a recipe only balance its layers against each other, because SoundTool scales
    /// the finished mix to the loudness given here. In "tap", 0.7 against 0.35 decides how much
    /// snap is heard, not how loud the file is.
    /// </summary>
    public static readonly Recipe[] All =
    [
        new("tap", -32, () => Bars.Muted(4).Gain(0.7).Add(new Cards(30).Snap(1500), 0, 0.35), HasQuiet: true),
        new("setting", -32, () => Bars.Muted(4).Add(Bars.Muted(6), 0.055)),
        new("tick", -37, () => Bars.Muted(7)),
        new("hint", -29, () => Room.In(Bars.Wood(6).Add(Bars.Wood(8), 0.09), 0.4, 0.2), HasQuiet: true),
        new("window-in", -33, () => Breath(31, 0.2, 420, 1000)),
        new("window-out", -33, () => Breath(32, 0.17, 900, 380)),

        new("count", -36, () => Bars.Muted(8)),
        new("count-done", -28, () => Room.In(Bars.Wood(5).Add(Bars.Bell(8), 0.08, 0.8), 0.5, 0.2)),
        new("coin", -33, () => Bars.Bell(5, 0.35).Add(Bars.Bell(8, 0.3), 0.035, 0.6)),
        new("step-up", -29, () => Room.In(Bars.Wood(5).Add(Bars.Wood(7), 0.1), 0.4, 0.2)),
        new("fly", -31, () => Breath(33, 0.4, 450, 1500)),
        new("land", -27, () => Room.In(new Cards(34).Land(1.5).Add(Bars.Bell(5, 0.6), 0, 0.35), 0.4, 0.2)),
        new("unlock", -27, () => Room.In(new Cards(35).Snap(1400).Add(Bars.Muted(2), 0.06).Add(Bars.Wood(7), 0.14, 0.7), 0.4, 0.2)),
        new("break", -26, Crumble),
        new("appear", -27, () => Room.In(Melody(Bars.Bell, 0.06, 5, 7, 8, 10), 0.7, 0.3)),
        new("goal-1", -26, () => Goal(0)),
        new("goal-2", -26, () => Goal(1)),
        new("goal-3", -26, () => Goal(2)),
        new("goal-4", -25, () => Goal(3)),
        new("level-up", -24, () => Room.In(Melody(Bars.Wood, 0.08, 0, 3, 5, 8).Add(Bars.Bell(10), 0.34, 0.9), 0.8, 0.3)),
        new("goals-new", -29, () => Room.In(Bars.Bell(8, 0.6).Add(Bars.Bell(7, 0.6), 0.11, 0.7).Add(Bars.Bell(10), 0.22, 0.8), 0.6, 0.25)),
        new("goal-bonus", -23, () => Room.In(Melody(Bars.Bell, 0.07, 5, 8, 10, 8, 10, 13).Add(Bars.Wood(0, 1.5), 0.35, 0.9), 0.9, 0.3)),
        new("experience-bonus", -27, () => Room.In(Melody(Bars.Bell, 0.09, 8, 8, 12).Add(Bars.Wood(3), 0.18, 0.6), 0.5, 0.25)),
        new("new-title", -24, () => Room.In(Melody(Bars.Wood, 0.12, 3, 3, 5).Add(Bars.Wood(8, 1.4), 0.42).Add(Bars.Bell(12, 1.4), 0.42, 0.6), 0.9, 0.3)),
        new("trophy", -22, Trophy),
        new("shimmer", -35, Shimmer),

        new("flourish", -29, () => Room.In(Melody(Bars.Wood, 0.075, 3, 5, 6, 8), 0.5, 0.22)),
        new("victory", -20, Victory, HasQuiet: true),
        new("dance", -28, Dance),
    ];

    /// <summary>Air that moves: higher at its end for what comes, lower for what goes.</summary>
    private static Tape Breath(int seed, double seconds, double fromHertz, double toHertz) =>
        new Cards(seed).Slide(seconds, fromHertz, toHertz).Filter(Filter.LowPass(1.5 * Math.Max(fromHertz, toHertz)));

    /// <summary>
    /// Starts the notes a step apart and lets them grow from 0.7 towards 1 without reaching it:
    /// four notes get 0.7, 0.775, 0.85 and 0.925. The tape starts empty, and Add lengthens it as
    /// needed, so notes may ring over one another.
    /// </summary>
    private static Tape Melody(Func<int, double, Tape> instrument, double step, params int[] notes)
    {
        var tape = new Tape();
        for (int i = 0; i < notes.Length; i++) tape.Add(instrument(notes[i], 1), i * step, 0.7 + 0.3 * i / notes.Length);
        return tape;
    }

    /// <summary>
    /// Moves the whole figure up by place: 0 plays 3, 5 and 8, and 3 plays 6, 8 and 11.
    /// </summary>
    private static Tape Goal(int place) =>
        Room.In(Bars.Wood(3 + place).Add(Bars.Wood(5 + place), 0.08).Add(Bars.Bell(8 + place), 0.16, 0.7), 0.5, 0.25);

    private static Tape Trophy()
    {
        Tape tape = Melody(Bars.Wood, 0.1, 0, 2, 3, 5);
        // All four bells start together, 0.15 seconds after the last note of the melody, at half
        // gain because they add up.
        foreach (int note in (ReadOnlySpan<int>)[5, 7, 8, 10]) tape.Add(Bars.Bell(note, 1.4), 0.45, 0.5);
        return Room.In(tape, 1, 0.35);
    }

    /// <summary>A rising phrase, a breath, and a broad chord that rings out over one low bar.</summary>
    private static Tape Victory()
    {
        Tape tape = Melody(Bars.Wood, 0.11, 0, 2, 3, 5, 7).Add(Bars.Wood(8, 1.5), 0.62, 1.1);
        // The bells enter from low to high within 0.15 seconds, so the chord is rolled rather than
        // struck at once.
        foreach (var (note, at) in (ReadOnlySpan<(int, double)>)[(5, 0.95), (7, 0.98), (8, 1.01), (10, 1.04), (13, 1.1)])
            tape.Add(Bars.Bell(note, 1.8), at, 0.5);
        tape.Add(Bars.Wood(-5, 2), 0.95, 0.8);
        return Room.In(tape, 1.3, 0.35);
    }

    /// <summary>Carries the fanfare on while the cards dance: the same notes, slowly and softly, over two low bars.</summary>
    private static Tape Dance()
    {
        // Everything below counts in this step. The melody has 14 notes, so the closing bar and
        // bell at 14 steps, 5.04 seconds, come just where a next note would.
        const double Step = 0.36;
        Tape tape = Melody(Bars.Wood, Step, 5, 7, 8, 7, 10, 8, 7, 5, 3, 5, 7, 8, 7, 5);
        // Low bars fall on steps 0, 4 and 8, each answered by a bell two steps later; the middle
        // pair differs in pitch.
        for (int bar = 0; bar < 3; bar++) tape.Add(Bars.Wood(bar == 1 ? -2 : 0, 2), bar * 4 * Step, 0.5).Add(Bars.Bell(bar == 1 ? 7 : 8), (bar * 4 + 2) * Step, 0.25);
        return Room.In(tape.Add(Bars.Wood(0, 2), 14 * Step, 0.7).Add(Bars.Bell(10, 1.6), 14 * Step, 0.5), 1, 0.3);
    }

    private static Tape Crumble()
    {
        // One instance serves the whole sound, so its random numbers run on from snap to snap;
        // another order of calls gives another sound.
        var cards = new Cards(36);
        Tape tape = cards.Land(1.5);
        // The gap varies between about 0.009 and 0.035 seconds and stays above zero, which
        // guarantees that the loop ends. The snaps fade to about a third after 0.16 seconds.
        for (double at = 0.02; at < 0.45; at += cards.Vary(0.022, 0.6)) tape.Add(cards.Snap(1100), at, cards.Vary(0.6, 0.5) * Math.Exp(-at / 0.16));
        return tape;
    }

    /// <summary>Runs in a circle: what rings beyond its end is laid over its beginning.</summary>
    private static Tape Shimmer()
    {
        const double Length = 1.6;
        var tape = new Tape(Length);
        int[] notes = [10, 13, 11, 15, 12, 10, 13, 16];
        for (int i = 0; i < notes.Length; i++)
        {
            Tape bell = Bars.Bell(notes[i], 0.5);
            int start = Tape.Count(i * Length / notes.Length);
            // Written sample by sample, since Add would lengthen the tape instead of wrapping. The
            // last bell starts at sample 44800 of 51200, so its sample 6400 lands on 0.
            for (int s = 0; s < bell.Samples.Length; s++) tape.Samples[(start + s) % tape.Samples.Length] += bell.Samples[s];
        }
        return tape;
    }
}
