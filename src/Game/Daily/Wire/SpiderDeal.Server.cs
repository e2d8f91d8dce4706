using System.Globalization;
using Game.Daily;
using static Game.Daily.SpiderWinningDealsManagerUtils;

namespace Game.Spider;

// Deals as a server tells them.
public sealed partial class SpiderDeal
{
    private const int RuleVariants = 16;

    private bool hasServersCards;

    /// <summary>The share of tries that win it, from 0 to 1; 0 when nobody knows.</summary>
    public float winningPercentage { get; set; }

    /// <summary>Null unless the reply's cards are exactly those that its rules need.</summary>
    public static SpiderDeal? CreateWinningDeal(KDRWinDealParserResult? parseResult, Type dealType, DateTime date) =>
        parseResult is not null && CreateServerDeal(parseResult, dealType, date) is { hasServersCards: true } deal && deal.HasWholeDeck() ? deal : null;

    public static SpiderDeal? CreateDailyChallengeDeal(KDRWinDealParserResult? parseResult, DateTime date) => CreateWinningDeal(parseResult, Type.Daily, date);

    /// <param name="deck">An encoded order with the server's numbers for the suits.</param>
    public static SpiderDeal CreateServerDeal(Type type, DateTime date, int dealTypeIndex, string deck, int gameId, string solution) =>
        CreateServerDeal(new() { gameTypeId = dealTypeIndex, deck = deck, gameId = gameId, solution = solution }, type, date);

    public static KDRCard.Suit ConvertSuitFromServer(int origSuit) => origSuit switch
    {
        2 => KDRCard.Suit.Hearts,
        3 => KDRCard.Suit.Clubs,
        4 => KDRCard.Suit.Diamonds,
        _ => KDRCard.Suit.Spades,
    };

    /// <summary>Spiderette has no boards, but a win rate.</summary>
    public override void LoadParsedWinDeal(KDRWinDealParserResult? parsed)
    {
        if (!CanLoad(parsed)) return;
        (gameId, solution) = (parsed.gameId, parsed.solution);
        LoadEncodedDealOrderWithoutValidation(parsed.deck);
        for (int i = 0; i < cardOrderList.Count; i++) cardOrderList[i] = cardOrderList[i] with { suit = ConvertSuitFromServer((int)cardOrderList[i].suit) };
        hasServersCards = ValidateAndReplaceDealOrder();
        if (!isSpiderette) LoadLeaderboards(parsed);
        else if (float.TryParse(parsed.extraKeyValues.GetValueOrDefault("win_rate"), CultureInfo.InvariantCulture, out float rate) && float.IsFinite(rate))
            winningPercentage = rate;
    }

    public override KDRWinningDealLeaderboardResults UpdateLeaderboards(KDRGameWonResult result, IReadOnlyList<string> playerAliases) =>
        GameLogic.unrestrictedDealWasChangedThisDeal ? KDRWinningDealLeaderboardResults.Unranked : base.UpdateLeaderboards(result, playerAliases);

    /// <summary>An unknown deal-type index leaves the rules that the player has chosen. A daily challenge is never Spiderette.</summary>
    private static SpiderDeal CreateServerDeal(KDRWinDealParserResult parsed, Type type, DateTime date)
    {
        (int numSuits, bool isUnrestricted, bool isSpiderette) = parsed.gameTypeId is >= 0 and < RuleVariants and var index
            ? (GetNumSuitsFromDealType(index), GetIsUnrestrictedFromDealType(index), GetIsSpideretteFromDealType(index))
            : (Settings.numSuitsOptionDesired, Settings.unrestrictedDealOption, GameLogic.nextDealIsSpiderette);
        var deal = new SpiderDeal(type, date, SpiderRules.GetLayoutId(isSpiderette && type != Type.Daily), numSuits, isUnrestricted);
        deal.LoadParsedWinDeal(parsed);
        return deal;
    }
}
