namespace Game.Spider;

public sealed partial class SpiderPlayfield
{
    private const float GlowZ = 299; // behind all cards

    // seen on the table as well as on the cards; black suits become gold
    private static readonly Color
        BlackSuits = Color.Hex("#EDBB55"), RedSuits = Color.Hex("#EE5A57"),
        GreenClubs = Color.Hex("#7FD3A0"), BlueDiamonds = Color.Hex("#8DBDF2");

    private readonly KDRSuitParticleSystem suitParticles;

    /// <summary>A completed run has come to its foundation.</summary>
    public void CelebrateRun(SpiderFoundationCardStack foundation)
    {
        if (foundation.GetTopCard() is not { } king) return;
        suitParticles.LocalPosition = foundation.LocalPosition with { Z = 0 };
        suitParticles.SetScale(GetCardScale(), GlowZ);
        suitParticles.SetSuit(king.suit, GetColorForSuit(king.suit), cardLoader);
        suitParticles.Emit();
    }

    /// <summary>The run is taken back.</summary>
    public void EndCelebration() => suitParticles.Clear();

    private Color GetColorForSuit(KDRCard.Suit suit)
    {
        bool hasFourColors = gameLogic.currentCardFace.is4ColorCardFace;
        return suit switch
        {
            KDRCard.Suit.Clubs when hasFourColors => GreenClubs,
            KDRCard.Suit.Diamonds when hasFourColors => BlueDiamonds,
            KDRCard.Suit.Diamonds or KDRCard.Suit.Hearts => RedSuits,
            _ => BlackSuits,
        };
    }
}
