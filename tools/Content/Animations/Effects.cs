/*
 * Describes fireworks and confetti as lists of particle sources and writes each list as a JSON
 * array. Fireworks and Confetti build a full source first and derive its siblings using "with", so
 * a change to the first reaches all that don't override it. Write only serialises what they yield.
 */
using System.Text.Json;
using Game.Winning;
using static Content.Animations.AnimationTool;

namespace Content.Animations;

/// <summary>The animations that are made of particles.</summary>
internal static class Effects
{
    private static readonly string[] Colors = ["#F7CE70", "#EE5A57", "#FFFFFF", "#9DC4EE", "#F0A0D0"];
    private static readonly string[] Shapes = ["icons/star-full", "cards/suits/h", "cards/suits/s", "cards/suits/c", "cards/suits/d"];

    public static IEnumerable<(string, string)> All() => [Write("fireworks", Fireworks()), Write("confetti", Confetti())];

    /// <summary>Rockets one by one, and three together at the end.</summary>
    private static IEnumerable<ParticleSource> Fireworks()
    {
        // The two belong to the rocket's speeds: its fastest particles cover 1830 * 0.6 = 1098 of
        // the 1100 it starts below its goal.
        const float Rise = 1100, RiseSeconds = 0.6f;
        (float At, float X, float Y)[] rockets =
        [
            (0, 0, 0.35f), (0.6f, -0.55f, 0.15f), (1.1f, 0.55f, 0.45f), (1.7f, -0.3f, 0.5f), (2.1f, 0.4f, -0.1f), (2.7f, -0.6f, -0.15f),
            (3.1f, 0.1f, 0.2f), (3.6f, 0.6f, 0.3f), (4.3f, -0.5f, 0.2f), (4.4f, 0.5f, 0.2f), (4.6f, 0, 0.4f),
        ];
        foreach ((int i, (float at, float x, float y)) in rockets.Index())
        {
            var rocket = new ParticleSource([x, y], Colors[0], [RiseSeconds, RiseSeconds], [30, 48], [1400, 1830], [89.5f, 90.5f],
                Art: [Shapes[0]], Offset: [0, -Rise], Delay: at, Burst: 12, FadesFrom: 0.85f);
            // Bursts when the rocket's rise ends: for a start at 1.1 the delay is 1.7. Rounding
            // keeps float noise out of the file.
            var shell = new ParticleSource([x, y], Colors[i % Colors.Length], [1.5f, 2], [70, 100], [1450, 1600], [0, 360],
                Art: [Shapes[i % Shapes.Length]], Delay: Rounded(at + RiseSeconds)[0], Burst: 60, Spin: 120, Gravity: 330, Drag: 2.4f, EndSize: 0.5f);
            yield return rocket;
            yield return shell;
            // Same place and moment as the shell, but with a wide range of lower speeds, so these
            // stars fill the space inside the shell's narrow ring.
            yield return shell with { Color = Colors[(i + 2) % Colors.Length], Art = [Shapes[0]], Size = [34, 56], Speed = [300, 1250], Burst = 64 };
        }
    }

    /// <summary>A shot from each lower corner, and then rain from above.</summary>
    private static IEnumerable<ParticleSource> Confetti()
    {
        // The index also picks the shape of the rain, so Shapes needs at least as many entries as
        // Colors.
        foreach ((int i, string color) in Colors.Index())
        {
            var shot = new ParticleSource([-1, -1], color, [3, 4], [26, 44], [1500, 5200], [35, 80], Burst: 40, Spin: 420, Gravity: 1100, Drag: 1.9f, FadesFrom: 0.8f);
            yield return shot;
            // The mirror image of the shot: 35 to 80 degrees become 180 less that, 100 to 145.
            yield return shot with { Place = [1, -1], Direction = [100, 145] };
            foreach (float x in (float[])[-0.7f, 0, 0.7f])
            {
                // Burst is switched off in favour of a steady flow: 6 a second for 3.4 s is about
                // 20 particles from each of the 15 sources. Colour, drag and fading still come
                // from the shot.
                yield return shot with
                {
                    Place = [x, 1],
                    Offset = [0, 320],
                    Radius = 260,
                    Speed = [200, 1700],
                    Direction = [180, 360],
                    Gravity = 1500,
                    Lifetime = [2.6f, 3.2f],
                    Art = [Shapes[i]],
                    Size = [48, 76],
                    Spin = 200,
                    Burst = 0,
                    Delay = 0.6f,
                    PerSecond = 6,
                    Duration = 3.4f,
                };
            }
        }
    }

    private static (string, string) Write(string name, IEnumerable<ParticleSource> sources) => ($"particles/{name}.json",
        $"[\n{string.Join(",\n", sources.Select(source => JsonSerializer.Serialize(source, AnimationJson.Default.ParticleSource)))}\n]");
}
