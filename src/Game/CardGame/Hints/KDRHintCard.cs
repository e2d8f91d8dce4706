namespace Game.CardGame;

/// <summary>A copy of a card with a glow around it.</summary>
public sealed class KDRHintCard : KDRCard
{
    private KDRHintCard() => hintGlow = KDRHintCardGlow.CreateHintCardGlow(this);

    public KDRHintCardGlow hintGlow { get; }

    /// <summary>The next copy of a run.</summary>
    public KDRHintCard? NextOfRun { get; set; }

    public override KDRCard? CardOnTop => NextOfRun;

    /// <summary>Lies beside the source in the scene.</summary>
    public static KDRHintCard CreateHintCardFromSource(KDRCard source)
    {
        KDRHintCard card = source.Parent!.Add(new KDRHintCard());
        card.Imitate(source);
        return card;
    }

    /// <summary>Takes the look that a card has at rest.</summary>
    public void Imitate(KDRCard source)
    {
        Name = "Hint_" + source.Name;
        CopyCard(source, this, makeMaterialCopies: false);
        CancelAllAnimations();
        SetVertexColor(Color.White);
    }

    public override void ShowPictures(KDRCardLoader loader)
    {
        base.ShowPictures(loader);
        loader.SetGlowImage(hintGlow);
    }

    public override string ToString() => $"[KDRHintCard: rank={rank}, suit={suit}]";

    /// <summary>Who counts turned cards doesn't mean their copies.</summary>
    protected override void TellOfFlip() { }
}
