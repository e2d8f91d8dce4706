using Engine.Drawing.Particles;

namespace Game.Winning;

/// <summary>The four suits fly up and away on both sides of what is celebrated.</summary>
public sealed class SuitSparks : Element
{
    private const float Beside = 160, Below = 250, Spread = 560; // they start in a fan that opens up and outward
    private const float RoomAtEdge = 250;

    private readonly Emitter left = Side(new(95, 178)), right = Side(new(2, 85));

    public SuitSparks()
    {
        Add(left);
        Add(right);
    }

    /// <param name="width">Of what must stay free.</param>
    public void Play(float width, float seconds)
    {
        if (KDRGameManagerBase.instance!.baseSettings.isReducedAnimationsEnabled) return;
        // long words fill an upright window: there the sparks rise above their ends
        float side = Math.Min(width / 2 + Beside, ScreenFit.CanvasSize.X / 2 - RoomAtEdge);
        left.LocalPosition = new(-side, -Below, 0);
        right.LocalPosition = new(side, -Below, 0);
        Play(left, seconds);
        Play(right, seconds);
    }

    public void Stop(bool clear)
    {
        left.Stop(clear: clear);
        right.Stop(clear: clear);
    }

    private static void Play(Emitter side, float seconds)
    {
        side.Duration = seconds;
        foreach (Node suit in side.Children) ((Emitter)suit).Duration = seconds;
        side.Play();
    }

    /// <summary>Black suits can't be seen on the darkened table: they are white and gold.</summary>
    private static Emitter Side(NumberRange direction)
    {
        Emitter all = Suit("h", Tones.RedSpark, direction);
        all.Add(Suit("s", Tones.OnFelt, direction));
        all.Add(Suit("d", Tones.RedSpark, direction));
        all.Add(Suit("c", Tones.Glow, direction));
        return all;
    }

    private static Emitter Suit(string suit, Tone tone, NumberRange direction) => new()
    {
        Art = [$"cards/suits/{suit}"], StartColor = tone.Now, Burst = 7, PerSecond = 7, Direction = direction,
        Delay = Motion.Dim, Lifetime = new(1.2f, 2.2f), Size = new(40, 96), Speed = new(100, 1100), ShapeRadius = Spread,
        Turn = new(-30, 30), Spin = new(-160, 160), Gravity = 450, Drag = 1.4f, GrowSeconds = 0.3f, EndSize = 0.6f, FadesFrom = 0.5f,
    };
}
