/*
 * Ages the particles and adds new ones. Update and Simulate call Advance, which drops those whose
 * life is over and then lets AddDue throw what became due; Emit goes straight to Add. Only Age
 * changes in flight, as drawing derives the place from it.
 */
using System.Numerics;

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
            // Survivors move forward over the dead; alive never passes i, so no unread particle is
            // overwritten.
            if (particles[i].Age < particles[i].Lifetime) particles[alive++] = particles[i];
        }
        Count = alive;
        if (playing) AddDue(seconds);
        Stage.Mark();
    }

    /// <summary>Those that were due since the last frame are already on their way.</summary>
    private void AddDue(float seconds)
    {
        // A delay counts up from below zero: at -0.1, a step of 0.25 leaves 0.15 as the burst's
        // age and for emitting.
        if (playedSeconds < 0)
        {
            playedSeconds += seconds;
            if (playedSeconds < 0) return;
            (seconds, playedSeconds) = ((float)playedSeconds, 0);
            for (int i = 0; i < Burst; i++) Add(age: seconds);
        }
        double left = Duration > 0 ? Duration - playedSeconds : double.MaxValue;
        float emitting = (float)Math.Min(seconds, left);
        playedSeconds += seconds;
        owed += emitting * PerSecond;
        while (owed >= 1)
        {
            owed--;
            // At 10 a second, a step of 0.25 owes 2.5: two are born, aged 0.15 and 0.05, and 0.5
            // stays owed.
            Add(age: owed / PerSecond + seconds - emitting);
        }
        if (seconds >= left || PerSecond <= 0) playing = false;
    }

    private void Add(float age)
    {
        float lifetime = Lifetime.Pick(Random);
        // Also keeps out a lifetime of 0, by which drawing would divide.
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
            Art = Random.Next(Art.Count),
        };
        Stage.Mark();
    }
}
