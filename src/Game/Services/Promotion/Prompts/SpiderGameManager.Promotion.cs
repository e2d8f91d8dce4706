/*
 * Pairs each of Spider's rewarded card backs with the app package that the settings hold under its
 * key, such as "RubyWebApp" for "RubyWeb".
 */
namespace Game.App;

public partial class SpiderGameManager
{
    private static readonly string[] RewardedCardBacks = ["RubyWeb", "SeaWaves", "EmeraldLattice", "GoldenRays"];

    /// <summary>The settings say which app earns which.</summary>
    protected override IReadOnlyList<(string Package, string RewardKey)> CardBackRewards =>
        [.. RewardedCardBacks.Select(key => (SettingsFile.Current.GetString($"{key}App"), key))];
}
