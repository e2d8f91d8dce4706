namespace Game.Goals;

/// <summary>Tells what the player has done from what lay there when his deal began, by taking all his moves back in thought.</summary>
internal static class HeadStart
{
    public static bool WasEmpty(SpiderGameLogic game, SpiderTableauCardStack column)
    {
        int cards = column.cards.Count;
        foreach (KDRMoveData move in game.logicStateBase.moveDataStack)
        {
            if (move.fromStackIdx == move.toStackIdx) continue;
            if (move.fromStackIdx == column.stackIndex) cards += move.numCards;
            else if (move.toStackIdx == column.stackIndex) cards -= move.numCards;
        }
        return cards == 0;
    }

    /// <summary>Marks each card that a move has laid on the one below it; the others lie there since the beginning.</summary>
    /// <param name="isPlaced">For the cards of the columns, one column after the other.</param>
    public static void MarkPlacedCards(SpiderGameLogic game, Span<bool> isPlaced)
    {
        KDRCardStack[] stacks = game.playfield.allStacks; // the columns come first
        Span<byte> cards = stackalloc byte[stacks.Length * SpiderRules.MaxCards], sizes = stackalloc byte[stacks.Length];
        byte number = 0;
        for (int stack = 0; stack < stacks.Length; stack++)
            while (sizes[stack] < stacks[stack].cards.Count) cards[stack * SpiderRules.MaxCards + sizes[stack]++] = number++;

        foreach (KDRMoveData move in game.logicStateBase.moveDataStack)
        {
            (int from, int to) = (move.fromStackIdx, move.toStackIdx);
            if (from == to) continue;
            if (move.numCards > sizes[to]) return; // recorded, but its cards haven't moved yet
            sizes[to] -= (byte)move.numCards;
            Span<byte> group = cards.Slice(to * SpiderRules.MaxCards + sizes[to], move.numCards);
            isPlaced[group[0]] = true;
            group.CopyTo(cards[(from * SpiderRules.MaxCards + sizes[from])..]);
            sizes[from] += (byte)move.numCards;
        }
    }
}
