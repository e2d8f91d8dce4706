/*
 * Carries the number and deal-type index of a wanted deal to the code that builds the request's
 * parameters; a daily challenge adds its date.
 */
namespace Game.Daily;

/// <summary>Which deal is wanted.</summary>
/// <param name="gameId">0 is any.</param>
public abstract record KDRWinningDealRequestInfoBase(int gameId, int gameTypeIndex);

/// <summary>
/// Without an index it asks for type 0, which is restricted Spider with one suit.
/// </summary>
public sealed record KDRPlayableWinningDealRequestInfo(int gameId, int gameTypeIndex = 0) : KDRWinningDealRequestInfoBase(gameId, gameTypeIndex);

public sealed record KDRDailyChallengeRequestInfo(int gameId, int gameTypeIndex, DateTime date) : KDRWinningDealRequestInfoBase(gameId, gameTypeIndex);
