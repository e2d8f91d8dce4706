namespace Game.Spider;

/// <summary>Where a script takes hold of cards: see <see cref="IPile"/>.</summary>
internal static class CardGrip
{
    private const float BelowEdge = 3; // pixels; of a covered card little more is seen

    public static Vector2? Find(KDRCardStack stack, int count)
    {
        SpiderGameLogic logic = SpiderGameManager.AsGM!.gameLogic;
        if (count > stack.cards.Count || logic.isPlayfieldLocked || !logic.CanCardsBeTouchedRightNow()) return null;
        if (logic.playfield.deck.myCards.Any(card => card.IsMoving() || card.IsAnimatingFlip())) return null; // they may be in the way
        if (stack.IsEmpty()) return stack.Stage.WorldToScreen(stack.WorldPosition);
        Rect area = stack.cards[^Math.Max(1, count)].GetHitRect();
        return stack.Stage.WorldToScreen(new(area.Centre.X, count == 1 ? area.Centre.Y : area.Top - BelowEdge, 0));
    }
}
