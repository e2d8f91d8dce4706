using System.Globalization;

namespace Content.Music;

/// <summary>A piece for a journey's map. All are in D major or B minor, like the game's other sounds.</summary>
/// <param name="Chords">One for each bar.</param>
/// <param name="Melody">Notes as "F#5:2" with their length in beats, "-" for a rest, "|" between the bars.</param>
/// <param name="Picking">The chord's note for each half beat, from 0 for the lowest; -1 for none.</param>
internal sealed record Tune(string Name, double BeatsPerMinute, string Chords, string Melody, int[] Picking)
{
    public static readonly Tune[] All =
    [
        new("meadow", 88, "D A Bm G D A G A Bm G D A G A D D",
            """
            F#5:2 A5:1 | E5:2 C#5:1 | D5:1 F#5:1 B5:1 | B5:2 A5:1 | F#5:2 A5:1 | E5:1 F#5:1 E5:1 | D5:2 B4:1 | C#5:3 |
            D5:1 F#5:1 B5:1 | B5:2 G5:1 | A5:1 F#5:1 D5:1 | E5:3 | G5:1 F#5:1 D5:1 | E5:2 C#5:1 | D5:3 | -:3
            """, [0, 1, 2, 3, 2, 1]),
        new("harbour", 70, "Bm G D A Bm G Em A",
            """
            F#5:1.5 E5:0.5 D5:1 B4:1 | D5:3 E5:1 | F#5:1.5 A5:0.5 F#5:1 D5:1 | E5:4 |
            F#5:1.5 A5:0.5 B5:2 | B5:1 A5:1 G5:1 D5:1 | E5:1.5 G5:0.5 E5:1 B4:1 | C#5:3 -:1
            """, [0, -1, 1, 2, 3, -1, 2, 1]),
        new("mountains", 66, "G D Em Bm G D A A",
            """
            B4:1 D5:1 G5:2 | F#5:1 E5:1 D5:2 | E5:1 G5:1 B5:1.5 A5:0.5 | F#5:4 |
            G5:1 B5:1 A5:1 G5:1 | F#5:1.5 E5:0.5 D5:2 | E5:1 A5:1 E5:1 C#5:1 | A4:3 -:1
            """, [0, 1, 2, -1, 4, 3, 2, -1]),
        new("evening", 80, "D F#m G D Em Bm G A D F#m G Em G A D D",
            """
            A4:1 D5:1 E5:1 | F#5:3 | G5:1 F#5:1 D5:1 | A4:3 | B4:1 E5:1 G5:1 | F#5:2 D5:1 | B4:1 D5:1 G5:1 | E5:3 |
            A5:2 F#5:1 | A5:1 F#5:1 C#5:1 | D5:2 B4:1 | G5:2 E5:1 | D5:1 B4:1 D5:1 | C#5:2 E5:1 | D5:3 | -:3
            """, [0, -1, 2, 1, 3, -1]),
    ];

    public double BeatSeconds => 60 / BeatsPerMinute;

    public int BeatsInBar => Picking.Length / 2;

    /// <summary>Each bar's chord, spread over two octaves: root, fifth, octave, third, fifth. Pitches are semitones, 60 the middle C.</summary>
    public int[][] Harmony => [.. Chords.Split(' ').Select(chord =>
    {
        int root = PitchOf(chord.TrimEnd('m') + 3), third = chord.EndsWith('m') ? 3 : 4;
        if (root > PitchOf("G3")) root -= 12;
        return (int[])[root, root + 7, root + 12, root + 12 + third, root + 19];
    })];

    public IEnumerable<(double Beat, int Pitch)> Notes()
    {
        double beat = 0;
        foreach (string word in Melody.Split([' ', '\r', '\n'], StringSplitOptions.RemoveEmptyEntries))
        {
            if (word.Split(':') is [var name, var beats])
            {
                if (name != "-") yield return (beat, PitchOf(name));
                beat += double.Parse(beats, CultureInfo.InvariantCulture);
            }
            else if (beat % BeatsInBar != 0) throw new InvalidOperationException($"A bar of '{Name}' ends at beat {beat}");
        }
    }

    private static int PitchOf(string note) => "C D EF G A B".IndexOf(note[0]) + (note[1] == '#' ? 1 : 0) + 12 * (note[^1] - '0' + 1);
}
