/*
 * Settles once, on construction, whether deals come from a configured server or from the local
 * service, and holds the base address and the paths for that choice. Without a "DealsBaseUrl" it
 * starts the local service and fixes each address to the service's own.
 */
namespace Game.Daily;

/// <summary>Where deals come from: the server of the settings, or else the service inside the program.</summary>
public sealed class DealServerAddresses
{
    public DealServerAddresses()
    {
        // This must come first, because Choose reads IsLocal; while still false, it would drop the
        // local values.
        IsLocal = !new KDRPlatformStrings("DealsBaseUrl").IsSet;
        // Start runs only in local mode. Otherwise Choose ignores the empty text and leaves
        // FixedValue null.
        Base = Choose("DealsBaseUrl", IsLocal ? LocalDealService.Start() : "");
        SpiderDeals = Choose("DealsPath", LocalDealService.DealPath);
        SpideretteDeals = Choose("SpideretteDealsPath", LocalDealService.DealPath);
        Results = Choose("DealResultsPath", LocalDealService.ResultsPath);
        RandomDeals = Choose("RandomDealsPath", LocalDealService.RandomDealsPath);
        CreateAlias = Choose("CreateAliasPath", LocalDealService.AliasPath);
    }

    public static DealServerAddresses Current => Stage.Current.Shared<DealServerAddresses>();

    public bool IsLocal { get; }

    public bool IsReachable => KDRNetworkingManager.IsReachable(Base.platformValue);

    public KDRPlatformStrings Base { get; }

    public KDRPlatformStrings SpiderDeals { get; }

    public KDRPlatformStrings SpideretteDeals { get; }

    public KDRPlatformStrings Results { get; }

    public KDRPlatformStrings RandomDeals { get; }

    public KDRPlatformStrings CreateAlias { get; }

    private KDRPlatformStrings Choose(string setting, string local) => new(setting) { FixedValue = IsLocal ? local : null };
}
