using System.Numerics;

namespace Engine.Drawing.Particles;

/// <summary>What a particle was born with; where it is now follows from its age.</summary>
internal struct Particle
{
    public Vector2 Start, Velocity;
    public float Age, Lifetime, Size, Turn, Spin;
    public Color Color;
    public int Art;

    /// <param name="drag">Share of the speed that is lost in a second, at first.</param>
    public readonly Vector2 Place(float gravity, float drag)
    {
        Vector2 fall = new(0, -gravity);
        if (drag <= 0) return Start + Velocity * Age + fall * (Age * Age / 2);
        Vector2 lastSpeed = fall / drag;
        return Start + lastSpeed * Age + (Velocity - lastSpeed) * ((1 - MathF.Exp(-drag * Age)) / drag);
    }
}
