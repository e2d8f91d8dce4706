namespace Game.CardGame;

/// <summary>A wanted deal: its type, and a game number, a date or another selector that may be empty.</summary>
public readonly record struct KDRDealDescription(KDRDealBase.Type dealType, string dealInfo)
{
    /// <summary>One deal that serves all the given wishes. Any deal serves a wish for a random one.</summary>
    public static KDRDealDescription GetCombinedDealDescription(KDRDealDescription[] descriptions)
    {
        if (descriptions.Length == 1) return descriptions[0];

        KDRDealDescription[] special =
            [.. descriptions.Where(one => one.dealType is not (KDRDealBase.Type.Invalid or KDRDealBase.Type.Random))];
        if (special.Length == 0) return new(KDRDealBase.Type.Invalid, "");

        if (special.Any(one => one.dealType != special[0].dealType))
        {
            KDRLogger.LogError("The stats for this goal have conflicting deal requirements. Make sure its configured properly. - "
                + "Dealing based on first description.");
            return special[0];
        }
        return special.Where(one => one.dealInfo.Length > 0).DefaultIfEmpty(special[0]).First();
    }
}
