using System.Globalization;

namespace Game.CardGame;

public abstract partial class KDRGameLogic
{
    private const int LowestRandomSeed = 0;
    private const int RandomSeedsEnd = 100000;

    /// <summary>The follow-up of the current deal.</summary>
    public abstract void DealNextGame();

    public abstract void DealNewRandomGame();

    /// <summary>Deals what all the given wishes have in common.</summary>
    public void DealGameForDealDescriptions(KDRDealDescription[] descriptions) =>
        DealGameForDealDescription(KDRDealDescription.GetCombinedDealDescription(descriptions));

    public virtual void DealGameForDealDescription(KDRDealDescription description)
    {
        if (description.dealType == KDRDealBase.Type.Random) DealNewRandomGame();
        else DealNextGame();
    }

    /// <summary>Whether a deal serves a wish. What the wish doesn't say clearly matches.</summary>
    public static bool DealMatchesDescription(KDRDealBase deal, KDRDealDescription wish)
    {
        if (wish.dealType == KDRDealBase.Type.Random) return true;
        if (wish.dealType != deal.type) return false;
        return deal.type switch
        {
            KDRDealBase.Type.Winning or KDRDealBase.Type.Numbered =>
                !int.TryParse(wish.dealInfo, CultureInfo.InvariantCulture, out int gameId) || gameId == deal.gameId,
            KDRDealBase.Type.Daily when wish.dealInfo == "Today" => deal.date == KDRDateTime.Today,
            KDRDealBase.Type.Daily =>
                !DateTime.TryParse(wish.dealInfo, CultureInfo.InvariantCulture, out DateTime date) || date.Date == deal.date,
            _ => true,
        };
    }

    /// <summary>The seed of a new random deal. The range can be narrowed down to one seed, which makes games repeatable.</summary>
    protected static int GetRandomSeedFromAdParams()
    {
        int lowest = KDRAdManager.GetAdParamInt("RandomSeedMinValue", LowestRandomSeed);
        int end = KDRAdManager.GetAdParamInt("RandomSeedMaxValue", RandomSeedsEnd);
        bool isEnabled = KDRAdManager.GetAdParamBool("RandomSeedEnabled", true) && lowest < end;
        return isEnabled ? Random.Shared.Next(lowest, end) : KDRDateTime.RandomSeed;
    }
}
