/*
 * Throws suits out of a card with an emitter and lights a glow behind them. SetSuit gives the
 * pictures and a colour, which SetParticleColor can replace afterwards; SetScale fits everything
 * to the card. Emit then releases the suits and sets the glow growing, and Update drives bgPercent
 * up to full and back down to nothing. While any of this goes on, the game's frame rate limiter
 * has a blocker that answers true.
 */
using Engine.Drawing.Particles;

namespace Game.CardGame;

/// <summary>Suits that spring from a card, while it glows. One unit is the height of a card.</summary>
public sealed class KDRSuitParticleSystem : Node
{
    private const int particleEmitCountMin = 20, particleEmitCountMax = 26;

    // shares of the full glow in a second
    private const float bgGrowVal = 6, bgDecayVal = -1.4f;

    private const float SameScale = 0.1f;

    private static readonly Color
        RED_FADE_COLOR = new(1, 0, 0, 0.5f), BLACK_FADE_COLOR = new(0.3f, 0.3f, 0.3f, 0.5f),
        GOLD_FADE_COLOR = new(0.9f, 0.6f, 0.2f, 0.5f), BLUE_FADE_COLOR = new(0.65f, 0.8f, 1, 0.5f);

    private readonly Emitter suitParticles;
    private readonly MeshNode bgGlowMesh;
    private readonly Func<bool> blockFrameRateLimiter;
    private float bgPercent, lastScale;
    private bool isBgGrowing;

    public KDRSuitParticleSystem()
    {
        bgGlowMesh = Add(new MeshNode { Mesh = CardMesh.CreateCardMesh(), Shown = false });
        suitParticles = Add(new Emitter
        {
            Lifetime = new(0.6f, 1.1f), Size = new(0.09f, 0.2f), Speed = new(0.8f, 2.6f), ShapeRadius = 0.35f,
            Turn = new(-25, 25), Spin = new(-120, 120), Gravity = 1.1f, Drag = 1.6f, EndSize = 0.7f, FadesFrom = 0.45f,
        });
        // Kept in a field so that each Emit hands over the same delegate instead of creating one.
        blockFrameRateLimiter = BlockFrameRateLimiter;
    }

    /// <param name="loader">Has the picture of the glow.</param>
    public void SetSuit(KDRCard.Suit suit, Color color, KDRCardLoader loader)
    {
        suitParticles.Art = [SuitSigns.Drawing(suit)];
        suitParticles.StartColor = color;
        loader.SetGlowImage(bgGlowMesh);
    }

    /// <summary>A half transparent colour that goes with the suit on the player's cards.</summary>
    public void SetParticleColor(KDRCard.Suit suit)
    {
        // Without a running game this is false, and the colours for ordinary card faces are used.
        bool isDark = KDRGameManagerBase.instance?.gameLogicBase is { playCustomizationOptions: var options } game
            && options.IsDarkModeAvailable() && game.currentCardFace == options.GetDarkModeCardFaceDefinition();
        suitParticles.StartColor = KDRCard.GetStandardColorForSuit(suit) == KDRCard.SuitColor.Red
            ? isDark ? GOLD_FADE_COLOR : RED_FADE_COLOR
            : isDark ? BLUE_FADE_COLOR : BLACK_FADE_COLOR;
    }

    /// <param name="scale">The height of a card.</param>
    /// <param name="glowZ">The depth of the glow on the table, wherever the suits fly.</param>
    public void SetScale(float scale, float glowZ)
    {
        // Compares with the last scale that was accepted, so small changes add up until they pass
        // the limit. The field starts at 0, which lets the first real scale through.
        if (Math.Abs(scale - lastScale) <= SameScale) return;
        lastScale = scale;
        LocalScale = new(scale, scale, 1);
        bgGlowMesh.WorldPosition = bgGlowMesh.WorldPosition with { Z = glowZ };
    }

    /// <summary>
    /// Next excludes its upper bound; the added 1 makes 26 possible.
    /// </summary>
    public void Emit() => Emit(Stage.Random.Next(particleEmitCountMin, particleEmitCountMax + 1));

    public void Emit(int count)
    {
        suitParticles.Emit(count);
        // The last step of fading usually ends below 0, which would delay the new glow. One that
        // is still visible goes on growing from its present strength.
        bgPercent = Math.Max(0, bgPercent);
        isBgGrowing = true;
        KDRGameManagerBase.instance?.AddFrameRateLimiterBlocker(blockFrameRateLimiter);
    }

    /// <summary>Ends everything at once.</summary>
    public void Clear()
    {
        suitParticles.Clear();
        isBgGrowing = false;
        // Together with the flag this stops Update and lets the blocker answer false once no suit
        // is alive.
        SetBackgroundGlowPercent(0);
    }

    protected override void Update(float seconds)
    {
        if (!isBgGrowing && bgPercent <= 0) return;
        // Growing from nothing takes about 0.17 seconds (1 / 6), fading about 0.71 (1 / 1.4).
        SetBackgroundGlowPercent(bgPercent + seconds * (isBgGrowing ? bgGrowVal : bgDecayVal));
        // Turns to fading once the glow is full, and only Emit makes it grow again.
        isBgGrowing &= bgPercent < 1;
    }

    private void SetBackgroundGlowPercent(float percent)
    {
        bgPercent = percent;
        bgGlowMesh.Shown = percent > 0;
        // A growing step can pass 1, as from 0.95 to 1.05, and a fading one can pass 0, so the
        // drawn strength is clamped while bgPercent keeps the exact value.
        bgGlowMesh.Mesh!.Fill(Tones.Glow.Now.Fade(Math.Clamp(percent, 0, 1)));
    }

    private bool BlockFrameRateLimiter() => suitParticles.IsAlive || isBgGrowing || bgPercent > 0;
}
