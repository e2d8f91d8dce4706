using System.Numerics;
using Engine.Layout;

namespace Engine.Drawing.Particles;

public partial class Emitter
{
    private void Advance(float seconds)
    {
        if (Count == 0 && !playing) return;
        int alive = 0;
        for (int i = 0; i < Count; i++)
        {
            particles[i].Age += seconds;
            if (particles[i].Age < particles[i].Lifetime) particles[alive++] = particles[i];
        }
        Count = alive;
        if (playing) AddDue(seconds);
        Stage.Mark();
    }

    /// <summary>Those that were due since the last frame are already on their way.</summary>
    private void AddDue(float seconds)
    {
        double left = Duration > 0 ? Duration - playedSeconds : double.MaxValue;
        float emitting = (float)Math.Min(seconds, left);
        playedSeconds += seconds;
        owed += emitting * PerSecond;
        while (owed >= 1)
        {
            owed--;
            Add(age: owed / PerSecond + seconds - emitting);
        }
        if (seconds >= left || PerSecond <= 0) playing = false;
    }

    private void Add(float age)
    {
        float lifetime = Lifetime.Pick(Random);
        if (age >= lifetime) return;
        if (Count == particles.Length) Array.Resize(ref particles, Count * 2);

        (float sin, float cos) = MathF.SinCos(float.DegreesToRadians(Direction.Pick(Random)));
        Vector2 away = new(cos, sin);
        particles[Count++] = new Particle
        {
            Start = away * ShapeRadius * MathF.Sqrt(Random.NextSingle()), // even over the circle's area
            Velocity = away * Speed.Pick(Random),
            Age = age,
            Lifetime = lifetime,
            Size = Size.Pick(Random),
            Turn = Turn.Pick(Random),
            Spin = Spin.Pick(Random),
            Color = StartColor,
            Sprite = Sprites.Count == 0 ? null : Sprites[Random.Next(Sprites.Count)],
        };
        Stage.Mark();
    }

    protected override void Draw(Painter painter)
    {
        painter.Material = Material;
        Vector2 scale = Vector2.One;
        if (ScalesLocally && Parent is not null)
        {
            Vector3 above = Parent.WorldScale;
            if (above.X == 0 || above.Y == 0) return;
            scale = new(1 / above.X, 1 / above.Y);
        }
        for (int i = 0; i < Count; i++) Draw(painter, particles[i], scale);
    }

    private void Draw(Painter painter, in Particle particle, Vector2 scale)
    {
        float share = particle.Age / particle.Lifetime;
        Vector2 middle = particle.Place(Gravity, Drag) * scale;
        float height = particle.Size * (1 + (EndSize - 1) * share);
        float opacity = share <= FadesFrom ? 1 : (1 - share) / (1 - FadesFrom);

        Sprite sprite = particle.Sprite ?? painter.Atlas.White;
        float width = particle.Sprite is null ? height : height * sprite.Area.Width / sprite.Area.Height;
        (float sin, float cos) = MathF.SinCos(float.DegreesToRadians(particle.Turn + particle.Spin * particle.Age));
        Vector2 right = new Vector2(cos, sin) * width / 2 * scale, up = new Vector2(-sin, cos) * height / 2 * scale;
        uint color = particle.Color.Fade(opacity * painter.Opacity).Packed;
        Rect part = sprite.Coordinates;
        painter.Quad(
            [
                new(new(middle - right - up, 0), new(part.Left, part.Bottom), color), new(new(middle - right + up, 0), new(part.Left, part.Top), color),
                new(new(middle + right - up, 0), new(part.Right, part.Bottom), color), new(new(middle + right + up, 0), new(part.Right, part.Top), color),
            ],
            sprite.Texture);
    }
}
