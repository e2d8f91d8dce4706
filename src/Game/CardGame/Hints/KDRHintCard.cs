namespace Game.CardGame;

/// <summary>A copy of a card with a glow around it.</summary>
public sealed class KDRHintCard : KDRCard
{
    private const float DepthStep = 0.1f;

    private readonly MeshNode hintGlow;

    public KDRHintCard() => hintGlow = Add(new MeshNode { Name = "HintGlow", Mesh = CardMesh.CreateCardMesh(), Tie = -2 });

    /// <summary>The next copy of a run.</summary>
    public KDRHintCard? NextOfRun { get; set; }

    public override KDRCard? CardOnTop => NextOfRun;

    /// <summary>From 0 to 1.</summary>
    public float GlowStrength { set => hintGlow.Mesh!.Fill(Tones.Glow.Now.Fade(value)); }

    /// <summary>Takes the look of a card, and lies where that one rests.</summary>
    /// <param name="depth">Lower copies of a run lie deeper, but the glow lies behind all of them.</param>
    public void Imitate(KDRCard source, KDRCardLoader loader, int order, float depth)
    {
        Name = "Hint_" + source.Name;
        CancelAllAnimations();
        SetRankAndSuit(source.rank, source.suit);
        UpdateNormalScale(source.GetNormalScale().X);
        ShowPictures(loader);
        FlipToSide(source.sideShown, animate: false);
        SetVertexColor(Color.White);
        NextOfRun = null;
        SetVisibility(true, alsoSetShadowVisibility: false);
        SetShadowVisibility(false); // the card below has one already
        LocalPosition = source.GetLocalPositionAfterAnimationCompletes() with { Z = depth - order * DepthStep };
        hintGlow.LocalPosition = new(0, 0, (Math.Max(0, order) + 0.5f) * DepthStep);
        GlowStrength = 0;
    }

    public override void ShowPictures(KDRCardLoader loader)
    {
        base.ShowPictures(loader);
        loader.SetGlowImage(hintGlow);
    }
}
