namespace Game.CardGame;

public abstract partial class KDRGameLogic
{
    private KDRCardShadowDefinition? chosenShadow;

    /// <summary>The first one on offer, until another one is chosen; the choice isn't saved.</summary>
    public KDRCardShadowDefinition currentCardShadow => chosenShadow ?? playCustomizationOptions.cardShadows[0];

    /// <summary>All that the cards show.</summary>
    protected CardLook CurrentCardLook => new(currentCardFace, currentCardBack, currentCardShadow, playCustomizationOptions.cardspotBackgrounds);

    public void ChangeCardShadow(KDRCardShadowDefinition shadow)
    {
        if (shadow == currentCardShadow) return;
        chosenShadow = shadow;
        playfieldBase.ChangeCardVisuals(CurrentCardLook);
    }
}
