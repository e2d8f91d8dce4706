using Engine.Drawing.Particles;

namespace Game.Winning;

/// <summary>One emitter of an effect, as the effect's file describes it. Lengths are canvas units; the pairs are the least
/// and the most.</summary>
/// <param name="Place">In halves of the window, from its middle.</param>
/// <param name="Offset">From there.</param>
public sealed record ParticleSource(
    float[] Place, string Color, float[] Lifetime, float[] Size, float[] Speed, float[] Direction, string[]? Art = null, float[]? Offset = null,
    float Delay = 0, int Burst = 0, float PerSecond = 0, float Duration = 0,
    float Radius = 0, float Spin = 0, float Gravity = 0, float Drag = 0, float EndSize = 1, float FadesFrom = 0.6f)
{
    /// <param name="window">Its size in canvas units.</param>
    public Emitter CreateEmitter(Vector2 window) => new()
    {
        LocalPosition = new(new Vector2(Place) * window / 2 + new Vector2(Offset ?? [0, 0]), 0), Layer = ShowCameras.Card3DLayer,
        Art = Art ?? [], StartColor = Engine.Drawing.Color.Hex(Color),
        Lifetime = Range(Lifetime), Size = Range(Size), Speed = Range(Speed), Direction = Range(Direction),
        Delay = Delay, Burst = Burst, PerSecond = PerSecond, Duration = Duration,
        ShapeRadius = Radius, Turn = new(0, 360), Spin = new(-Spin, Spin), Gravity = Gravity, Drag = Drag, EndSize = EndSize, FadesFrom = FadesFrom,
    };

    private static NumberRange Range(float[] pair) => new(pair[0], pair[1]);
}
