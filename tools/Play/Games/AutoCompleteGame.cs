using Engine.Scene;
using Game.App;
using Game.CardGame;
using Game.Spider;

namespace Play;

/// <summary>A Spider that offers to finish the game when all its columns are in order. Each deal is one move short of that.</summary>
public sealed class AutoCompleteGame : SpiderGameLogic
{
    /// <summary>The one card that is out of order, a queen, goes to its king.</summary>
    public static KDRMoveData OpeningMove => new(0, 1, 1, 0);

    public static void Build(Stage stage) => GameScene.Build(stage, new AutoCompleteGame());

    /// <summary>Nobody needs the rules explained here.</summary>
    public override bool IsFirstDeal() => false;

    public override bool IsGameReadyForAutoComplete() =>
        IsGameInProgress() && stock.IsEmpty() && tableaus.All(column => column.IsEmpty() || column.CanRemove(column[0]));

    /// <summary>Builds on a king. With all columns in order, there is always one that fits.</summary>
    protected override void AdvanceAutoComplete()
    {
        base.AdvanceAutoComplete();
        if (!isAutoCompleteRunning || isPlayfieldLocked) return;
        KDRMoveData? move = (
            from target in tableaus
            from source in tableaus
            where target[0]?.rank == KDRCard.Rank.King && source[0] is { } lowest && lowest.suit == target[0]!.suit && target.CanAdd(lowest)
            select new KDRMoveData(source, target, source.cards.Count, gameplayTime)).FirstOrDefault();
        if (move is not null) HandleMoveMade(move);
    }

    protected override void PreparePlayfieldForNewDeal(KDRDealBase deal, bool isReplay)
    {
        base.PreparePlayfieldForNewDeal(deal, isReplay);
        if (deal.layoutId != SpiderRules.SPIDER_LAYOUT_ID) return;
        playfield.ClearAllStacks();
        KDRCard[][] runs = [.. playfield.deck.myCards.Chunk(SpiderRules.NUM_CARDS_IN_RUN)]; // each from the ace to the king
        for (int i = 2; i < runs.Length; i++) Lay(foundations[i - 2], runs[i]);
        KDRCard[] first = [.. runs[0].Reverse()], second = [.. runs[1].Reverse()];
        Lay(tableaus[0], [.. first[..4], second[1]]);
        Lay(tableaus[1], second[..1]);
        Lay(tableaus[2], first[4..8]);
        Lay(tableaus[4], second[2..6]);
        Lay(tableaus[5], first[8..]);
        Lay(tableaus[7], second[6..9]);
        Lay(tableaus[8], second[9..]);
    }

    protected override void AnimateCardsIntoDealPosition() => FinishDealAnimationImmediately();

    private static void Lay(KDRCardStack stack, KDRCard[] cards)
    {
        FlipAllCards(cards, KDRCard.Side.Front, animate: false);
        foreach (KDRCard card in cards) stack.AddAlways(card, handleCardVisibility: false);
    }
}
