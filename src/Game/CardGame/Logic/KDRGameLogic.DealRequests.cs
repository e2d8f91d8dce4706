using System.Globalization;

namespace Game.CardGame;

public abstract partial class KDRGameLogic
{
    private const string AD_PARAMS_KEY_LOW_MEMORY_FEATURE_THRESHOLD = "LowMemoryFeatureThreshold";
    private const double DEFAULT_LOW_MEMORY_FEATURE_THRESHOLD = 4; // gigabytes

    /// <summary>Null in a game without winnable deals.</summary>
    public IWinningDealCache? winningDealCache { get; set; }

    /// <summary>The follow-up of the current deal.</summary>
    public abstract void DealNextGame();

    public abstract void DealNewRandomGame();

    /// <summary>The place for a game that has winnable deals.</summary>
    public virtual void DealNewWinningGame() { }

    /// <summary>The place for a game that has special events with deals of their own.</summary>
    public virtual void DealGameForSpecialEvent() { }

    /// <summary>The place for an ordinary game that counts for a special event.</summary>
    public virtual void DealClassicGameForSpecialEvent() { }

    /// <summary>Deals what all the given wishes have in common.</summary>
    public void DealGameForDealDescriptions(KDRDealDescription[] descriptions) =>
        DealGameForDealDescription(KDRDealDescription.GetCombinedDealDescription(descriptions));

    public virtual void DealGameForDealDescription(KDRDealDescription description)
    {
        switch (description.dealType)
        {
            case KDRDealBase.Type.Random: DealNewRandomGame(); break;
            case KDRDealBase.Type.Winning when int.TryParse(description.dealInfo, CultureInfo.InvariantCulture, out int id):
                DealWinningGame(id, cancellable: false);
                break;
            case KDRDealBase.Type.Winning: DealNewWinningGame(); break;
            case KDRDealBase.Type.Daily: DealDailyChallengeBasedOnDescriptionDate(description, replayLatestIfAllComplete: true); break;
            case KDRDealBase.Type.Multi: RequestMultiplayerMatch(); break;
            case KDRDealBase.Type.SpecialEvent: DealGameForSpecialEvent(); break;
            case var type when DealEventGame(type): break;
            default: DealNextGame(); break;
        }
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

    /// <summary>For features that need much memory; the makers say how much.</summary>
    public static bool DoesDeviceMeetMemoryFeatureThreshold()
    {
        string wanted = KDRAdManager.GetAdParamString(AD_PARAMS_KEY_LOW_MEMORY_FEATURE_THRESHOLD, "");
        if (!double.TryParse(wanted, CultureInfo.InvariantCulture, out double gigabytes)) gigabytes = DEFAULT_LOW_MEMORY_FEATURE_THRESHOLD;
        return KDRUtil.GetDeviceRAMSize() >= Math.Round(gigabytes * 1024);
    }

    /// <summary>The end is the first seed that isn't dealt.</summary>
    protected virtual (int lowest, int end) GetRandomSeedDefaultRange() => (0, 100000);

    /// <summary>The seed of a new random deal. The range can be narrowed down to one seed, which makes games repeatable.</summary>
    protected int GetRandomSeedFromAdParams()
    {
        (int defaultLowest, int defaultEnd) = GetRandomSeedDefaultRange();
        int lowest = KDRAdManager.GetAdParamInt("RandomSeedMinValue", defaultLowest);
        int end = KDRAdManager.GetAdParamInt("RandomSeedMaxValue", defaultEnd);
        bool isEnabled = KDRAdManager.GetAdParamBool("RandomSeedEnabled", true) && lowest < end;
        return isEnabled ? Stage.Random.Next(lowest, end) : KDRDateTime.RandomSeed;
    }
}
