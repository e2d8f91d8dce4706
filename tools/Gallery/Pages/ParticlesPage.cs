/*
 * Shows two particle emitters under one label: a burst that throws 125 particles at once, when the
 * page is built and again on a press, and a fountain that keeps emitting by itself.
 */
using Engine.Drawing;
using Engine.Drawing.Particles;
using Engine.Layout;
using Engine.Widgets;
using Game.UI;

namespace Gallery;

internal static class ParticlesPage
{
    public static Element Build()
    {
        var burst = new Emitter
        {
            Art = ["cards/suits/s", "cards/suits/h", "cards/suits/d", "cards/suits/c"], StartColor = Color.Hex("#E6B450"),
            Size = new(24, 60), Speed = new(300, 1300), Lifetime = new(0.8f, 1.6f),
            Gravity = 1400, Drag = 1, Spin = new(-360, 360), ShapeRadius = 60, EndSize = 0.4f,
        };
        var fountain = new Emitter
        {
            LocalPosition = new(0, -500, 0), PerSecond = 120, Size = new(10, 24), Speed = new(900, 1300), Direction = new(78, 102),
            Lifetime = new(1.6f, 2.2f), Gravity = 900, StartColor = Color.Hex("#8FD0B0"),
        };
        // Three seconds are longer than the longest lifetime of 2.2, so the fountain opens in full
        // flow instead of filling up first.
        fountain.Simulate(3);
        burst.Emit(125);
        return new Element
        {
            TakesInput = true, Pressed = _ => burst.Emit(125),
            Children = [new Label { Anchor = Anchor.Top, AnchoredPosition = new(0, -48), Text = "Press anywhere", Tone = Tones.Text }, fountain, burst],
        };
    }
}
