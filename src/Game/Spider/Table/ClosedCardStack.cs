namespace Game.Spider;

/// <summary>A pile that the player neither puts cards on nor drags them from.</summary>
public abstract class ClosedCardStack : KDRCardStack
{
    public override bool CanAdd(KDRCard card) => false;

    public override bool CanAdd(KDRTouchCardGroup group) => false;

    public override bool CanRemove(KDRCard? card) => false;

    public override bool CanRemove(KDRTouchCardGroup group) => false;
}
