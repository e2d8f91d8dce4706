/*
 * Plots every tween easing as a row of dots, with a ball beside it that moves by the same
 * function. Build makes one Curve for each enum value; its constructor places the dots once, and
 * Update then moves only the ball.
 */
using Engine.Layout;
using Game.EngineServices;
using Game.UI;
using Box = Engine.Widgets.Box;

namespace Gallery;

internal static class EasingPage
{
    public static Element Build()
    {
        var samples = new List<(string, Element)>();
        foreach (var easing in Enum.GetValues<KDRTweenerBase.TweenEasing>()) samples.Add(($"{easing}", new Curve(easing)));
        return Samples.Sheet(Samples.Section("The value over time, and a ball that follows it", new(280, 240), [.. samples]));
    }

    private sealed class Curve : Element
    {
        private const float TurnSeconds = 2, MoveSeconds = 1;
        private const int Points = 60;

        private readonly KDRTweenerBase.TweenEasing easing;
        private readonly Box ball;
        private readonly Element plot;

        public Curve(KDRTweenerBase.TweenEasing easing)
        {
            this.easing = easing;
            Anchor = Anchor.Fill;
            Add(new Box { Anchor = Anchor.Fill, Radius = 20, Tone = Tones.Sunk });
            plot = Add(new Element { Anchor = Anchor.Fill, Inset = new(24, 56, 64, 56) });
            // Runs to Points inclusive, so 61 dots cover both 0 and 1. The cast avoids
            // whole-number division.
            for (int i = 0; i <= Points; i++) plot.Add(Dot(8, i / (float)Points, Value(i / (float)Points), Tones.TextSoft));
            ball = plot.Add(Dot(28, 1, 0, Tones.AccentText));
            // Moves the ball 32 to the right of the plot's edge, clear of the last dots.
            ball.AnchoredPosition = new(32, 0);
        }

        protected override void Update(float seconds)
        {
            // Runs from 0 up to 2 and starts again. The cap at 1 below makes the ball move for one
            // second and rest for one: 2.25 s gives 0.25, 3.5 s gives 1. The shared stage clock
            // keeps the balls in step.
            float time = (float)(Stage.Time.GameSeconds % TurnSeconds) / MoveSeconds;
            ball.AnchorMin = ball.AnchorMax = new(1, Value(Math.Min(1, time)));
        }

        private float Value(float share) => KDRTweenerBase.EaseValue(easing, share);

        private static Box Dot(float size, float x, float y, Tone tone) =>
            new() { AnchorMin = new(x, y), AnchorMax = new(x, y), Size = new(size), Radius = size / 2, Tone = tone };
    }
}
