/*
 * Holds the list of the makers' apps and reports to the analytics which of them, this one left
 * out, are installed.
 */
namespace Game.Services;

/// <summary>The makers' apps.</summary>
public static class KDRCrossPromoGameList
{
    public const string OwnPackage = "com.quorvane.spider";

    public static readonly IReadOnlyList<KDRCrossPromoGameData> allGames = [new("Spider", OwnPackage, OwnPackage, "spider://")];

    public sealed record KDRCrossPromoGameData(
        string appName, string androidPackageName, string iOSBundleIdentifier, string iOSAppUrl, string iOSPaidBundleIdentifier = "")
    {
        /// <summary>
        /// The paid identifier is optional and empty by default, so the length check keeps an empty
        /// identifier from matching through it.
        /// </summary>
        public bool MatchesIdentifier(string identifier, bool isAndroid) => isAndroid
            ? identifier == androidPackageName
            : identifier == iOSBundleIdentifier || identifier.Length > 0 && identifier == iOSPaidBundleIdentifier;
    }

    /// <summary>Tells the warehouse which of the others the player has.</summary>
    public static void SendInstalledGameCheckEvent()
    {
        // The keys come from the names in lower case, as "Chess" would give "parameter_chess". Two
        // names that differ only in case would make ToDictionary throw.
        Dictionary<string, string> installed = allGames
            .Where(game => !game.MatchesIdentifier(OwnPackage, isAndroid: true) && KDRUtil.ApplicationInstalled(game.androidPackageName))
            .ToDictionary(game => "parameter_" + game.appName.ToLowerInvariant(), _ => "Yes");
        if (installed.Count == 0) installed["parameter_nogames"] = "Yes";
        KDRAnalyticsManager.LogEvent(AnalyticsServices.TreasureData, KDRAnalyticsKeys.INSTALLED_GAME_CHECK, installed);
    }
}
