namespace Game.Spider;

/// <summary>The place of one completed run, which comes and goes by itself.</summary>
public partial class SpiderFoundationCardStack : KDRCardStack
{
    public SpiderFoundationCardStack() => type = StackType.FOUNDATION;

    /// <summary>A run is on its way here.</summary>
    public bool isAnimating { get; set; }

    public override int MaxCardShadowStackCount => 4;

    public override bool CanAdd(KDRCard card) => false;

    public override bool CanRemove(KDRCard? card) => false;
}
