/*
 * Adds to a promoted app whether it is installed on the device, which decides its place in the
 * list and whether opening it tries the app before the store page.
 */
namespace Game.Services;

/// <summary>One promotion of a tray or of the results.</summary>
public sealed class KDRCrossPromoSpotData(SpotPromoJsonObject entry, bool appIsAlreadyInstalledOnClient) : PromotedApp<SpotPromoJsonObject>(entry)
{
    public override bool isValid => base.isValid && AreGiven(entry.iOsStoreId);

    public bool GoesToTheBack => entry.clientSortWhenInstalled && appIsAlreadyInstalledOnClient;

    /// <summary>False when nothing could be opened.</summary>
    public bool OpenAppOrNavigateToStorePage(bool isConnected)
    {
        // An installed app whose link can't be opened falls through to the store page, which needs
        // a connection.
        if (appIsAlreadyInstalledOnClient && PromotionLinks.Open(entry.androidAppUrl)) return true;
        if (isConnected) NavigateToStorePage();
        return isConnected;
    }

    public override string ToString() =>
        $"CrossPromoSpotData - text: {entry.titleText}, imageUrl: {entry.imageUrl} isInstalled: {appIsAlreadyInstalledOnClient}";
}
