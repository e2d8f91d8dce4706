namespace Game.CardGame;

public partial class KDRCard
{
    /// <summary>In the player's language.</summary>
    public static string GetCardRankName(Rank rank) => KDRLocalization.Get(GetLocKeyForCardRank(rank));

    public static LocKey.KDR GetLocKeyForCardRank(Rank rank) => rank switch
    {
        Rank.Ace => LocKey.KDR.ACE,
        Rank.Two => LocKey.KDR.RANK_2,
        Rank.Three => LocKey.KDR.RANK_3,
        Rank.Four => LocKey.KDR.RANK_4,
        Rank.Five => LocKey.KDR.RANK_5,
        Rank.Six => LocKey.KDR.RANK_6,
        Rank.Seven => LocKey.KDR.RANK_7,
        Rank.Eight => LocKey.KDR.RANK_8,
        Rank.Nine => LocKey.KDR.RANK_9,
        Rank.Ten => LocKey.KDR.RANK_10,
        Rank.Jack => LocKey.KDR.JACK,
        Rank.Queen => LocKey.KDR.QUEEN,
        Rank.King => LocKey.KDR.KING,
        _ => LocKey.KDR.INVALID_KEY,
    };
}
