namespace Game.Spider;

/// <summary>The cards still to be dealt, one row at a time. Nobody puts cards here or drags them away.</summary>
public partial class SpiderStockCardStack : KDRCardStack
{
    public SpiderStockCardStack() => type = StackType.STOCK;

    public override int MaxCardShadowStackCount => 4;

    public override bool CanAdd(KDRCard card) => false;

    public override bool CanRemove(KDRCard? card) => false;
}
