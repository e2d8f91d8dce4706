using Engine.Drawing.Particles;

namespace Game.CardGame;

/// <summary>Suits that spring from a card, while it glows. One unit is the height of a card.</summary>
public sealed class KDRSuitParticleSystem : Node
{
    private const int particleEmitCountMin = 20, particleEmitCountMax = 26;

    // shares of the full glow in a second
    private const float bgGrowVal = 6, bgDecayVal = -1.4f;

    private readonly Emitter suitParticles;
    private readonly MeshNode bgGlowMesh;
    private readonly Func<bool> blockFrameRateLimiter;
    private float bgPercent;
    private bool isBgGrowing;

    public KDRSuitParticleSystem()
    {
        bgGlowMesh = Add(new MeshNode { Mesh = CardMesh.CreateCardMesh(), Shown = false });
        suitParticles = Add(new Emitter
        {
            Lifetime = new(0.6f, 1.1f), Size = new(0.09f, 0.2f), Speed = new(0.8f, 2.6f), ShapeRadius = 0.35f,
            Turn = new(-25, 25), Spin = new(-120, 120), Gravity = 1.1f, Drag = 1.6f, EndSize = 0.7f, FadesFrom = 0.45f,
        });
        blockFrameRateLimiter = BlockFrameRateLimiter;
    }

    /// <param name="suitDrawing">A white one.</param>
    public void Emit(string suitDrawing, Color color, KDRCardLoader loader)
    {
        suitParticles.Art = [suitDrawing];
        suitParticles.StartColor = color;
        suitParticles.Emit(Stage.Random.Next(particleEmitCountMin, particleEmitCountMax + 1));
        loader.SetGlowImage(bgGlowMesh);
        isBgGrowing = true;
        KDRGameManagerBase.instance?.AddFrameRateLimiterBlocker(blockFrameRateLimiter);
    }

    /// <summary>Ends everything at once.</summary>
    public void Clear()
    {
        suitParticles.Clear();
        isBgGrowing = false;
        SetBackgroundGlowPercent(0);
    }

    protected override void Update(float seconds)
    {
        if (!isBgGrowing && bgPercent <= 0) return;
        SetBackgroundGlowPercent(bgPercent + seconds * (isBgGrowing ? bgGrowVal : bgDecayVal));
        isBgGrowing &= bgPercent < 1;
    }

    private void SetBackgroundGlowPercent(float percent)
    {
        bgPercent = percent;
        bgGlowMesh.Shown = percent > 0;
        bgGlowMesh.Mesh!.Fill(Tones.Glow.Now.Fade(Math.Clamp(percent, 0, 1)));
    }

    private bool BlockFrameRateLimiter() => suitParticles.IsAlive || isBgGrowing || bgPercent > 0;
}
