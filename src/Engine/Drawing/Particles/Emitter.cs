using Engine.Scene;

namespace Engine.Drawing.Particles;

/// <summary>Throws small pictures that fly, turn and fade: by hand with <see cref="Emit"/>, or while it plays. Works on
/// the table and on a canvas. Emitters below it belong to the same effect.</summary>
public partial class Emitter : Node, ISorted
{
    private Particle[] particles = new Particle[64];
    private double playedSeconds;
    private float owed; // parts of a particle
    private bool playing;

    // ---- what a particle is born with ----

    /// <summary>Drawings such as "cards/suits/h", of which each particle takes one. Without any they are squares.</summary>
    public IReadOnlyList<string> Art { get; set; } = [];

    public Color StartColor { get; set; } = Color.White;

    public NumberRange Lifetime { get; set; } = new(1);

    /// <summary>Height in the node's units.</summary>
    public NumberRange Size { get; set; } = new(20);

    /// <summary>Units a second, away from the emitter's middle.</summary>
    public NumberRange Speed { get; set; } = new(100);

    /// <summary>Degrees, anticlockwise from the right.</summary>
    public NumberRange Direction { get; set; } = new(0, 360);

    public NumberRange Turn { get; set; }

    /// <summary>Degrees a second.</summary>
    public NumberRange Spin { get; set; }

    /// <summary>Particles start anywhere in a circle of this size.</summary>
    public float ShapeRadius { get; set; }

    // ---- what happens to all of them ----

    /// <summary>Units a second, each second, downwards.</summary>
    public float Gravity { get; set; }

    /// <summary>Share of the speed that the air takes in a second.</summary>
    public float Drag { get; set; }

    /// <summary>Seconds from a particle's birth until it has its size.</summary>
    public float GrowSeconds { get; set; }

    /// <summary>Size at the end of a life, as a factor of that at its beginning.</summary>
    public float EndSize { get; set; } = 1;

    /// <summary>Share of a life after which the particle fades away.</summary>
    public float FadesFrom { get; set; } = 0.6f;

    // ---- what it does while it plays ----

    /// <summary>Seconds from <see cref="Play"/> to the first particle.</summary>
    public float Delay { get; set; }

    /// <summary>Particles that <see cref="Play"/> throws at once.</summary>
    public int Burst { get; set; }

    public float PerSecond { get; set; }

    /// <summary>Seconds of <see cref="PerSecond"/>; 0 goes on until <see cref="Stop"/>.</summary>
    public float Duration { get; set; }

    /// <summary>Only the emitter's own scale counts, not that of its parents.</summary>
    public bool ScalesLocally { get; set; }

    public Material? Material { get; set; }

    public int DrawOrder { get; set; }

    public int Tie { get; set; }

    /// <summary>A test sets its own, with a seed.</summary>
    public Random Random { get; set; } = Random.Shared;

    /// <summary>Particles that fly now.</summary>
    public int Count { get; private set; }

    /// <summary>It or an emitter below it has particles or will have some.</summary>
    public bool IsAlive
    {
        get
        {
            if (Count > 0 || playing) return true;
            for (int i = 0; i < Children.Count; i++)
                if (Children[i] is Emitter { IsAlive: true }) return true;
            return false;
        }
    }

    public void Emit(int count)
    {
        for (int i = 0; i < count; i++) Add(age: 0);
    }

    public void Play()
    {
        (playing, playedSeconds, owed) = (true, -Delay, 0);
        if (Delay <= 0) Emit(Burst);
        for (int i = 0; i < Children.Count; i++) (Children[i] as Emitter)?.Play();
    }

    /// <summary>Ends <see cref="Play"/>. What flies goes on, unless it is cleared.</summary>
    public void Stop(bool withChildren = true, bool clear = false)
    {
        playing = false;
        if (clear) Clear();
        for (int i = 0; withChildren && i < Children.Count; i++) (Children[i] as Emitter)?.Stop(true, clear);
    }

    /// <summary>Removes what flies; emitters below keep theirs.</summary>
    public void Clear()
    {
        Count = 0;
        Stage.Mark();
    }

    /// <summary>Puts the effect as many seconds ahead, from its beginning if it shall restart.</summary>
    public void Simulate(float seconds, bool restart = true)
    {
        if (restart)
        {
            Stop(clear: true);
            Play();
        }
        Advance(seconds);
        for (int i = 0; i < Children.Count; i++) (Children[i] as Emitter)?.Simulate(seconds, restart: false);
    }

    protected override void Update(float seconds) => Advance(seconds);
}
