namespace Game.Online;

/// <summary>To whom an event goes.</summary>
[Flags]
public enum AnalyticsServices
{
    /// <summary>Event analytics: sessions, and at most ten texts to an event.</summary>
    Flurry = 1,

    /// <summary>The warehouse: typed columns, and the player's properties with every event.</summary>
    TreasureData = 4,

    /// <summary>App analytics.</summary>
    Firebase = 8,

    /// <summary>Install attribution.</summary>
    AppsFlyer = 16,

    FlurryAndTD = Flurry | TreasureData,
    FirebaseAndAppsFlyer = Firebase | AppsFlyer,
    FirebaseAndTD = Firebase | TreasureData,
    FirebaseAndFlurry = Firebase | Flurry,
    All = 0x0FFFFFFF,
}
