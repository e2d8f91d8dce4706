namespace Game.Online;

/// <summary>What analytics must know of the player from other features. Privacy and advertising put their answers here before
/// the scene is built.</summary>
public sealed class AnalyticsPlayer
{
    public static AnalyticsPlayer Current => Stage.Current.Shared<AnalyticsPlayer>();

    public Func<bool> HasOptedOutOfDataSale { get; set; } = () => false;

    /// <summary>Californian rules hold for the player, not European ones.</summary>
    public Func<bool> IsUnderCCPA { get; set; } = () => !KDRUtil.IsCountryInEU(defaultReturn: true);

    /// <summary>Calls back with the id that the makers' games share, now or when it arrives. Without advertising it is empty.</summary>
    public Action<Action<string>> WhenCrossAppIdIsKnown { get; set; } = answer => answer("");
}

/// <summary>A manager of the game's scene that adds columns to every row of the warehouse.</summary>
public interface IPlayerDataSource
{
    void PopulatePlayerData(Dictionary<string, object?> columns);
}
