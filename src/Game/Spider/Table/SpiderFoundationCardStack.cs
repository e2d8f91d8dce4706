namespace Game.Spider;

/// <summary>The place of one completed run, which comes and goes by itself.</summary>
public sealed class SpiderFoundationCardStack : ClosedCardStack
{
    public SpiderFoundationCardStack() => type = StackType.FOUNDATION;

    /// <summary>A run is on its way here.</summary>
    public bool isAnimating { get; set; }

    /// <summary>Only the King, who lies on top.</summary>
    public override void SetMaxCardsVisible()
    {
        for (int i = 0; i < cards.Count; i++) cards[i].SetVisibility(i == SpiderRules.NUM_CARDS_IN_RUN - 1, alsoSetShadowVisibility: true);
    }
}
