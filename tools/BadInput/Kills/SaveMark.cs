namespace BadInput;

/// <summary>Tells one save from another, by values that a start leaves as they are.</summary>
internal static class SaveMark
{
    private const string CardsKey = "GameStateCards";
    private const int NumbersOfCard = 5;

    private static readonly string[] OfPlayer = ["NumGamesEverWon", "Profile_Progression_Level", "Profile_Progression_Exp"];
    private static readonly string[] OfTable = ["MovesMade", "ScoreValue"];

    /// <summary>A save without a game has the shorter mark.</summary>
    public static string Of(KDRDictionaryStorage save) => Join(save, OfPlayer) + (save.HasKey(CardsKey) ? Join(save, OfTable) + Cards(save) : "");

    /// <summary>A start may deal onto an empty table.</summary>
    public static bool Fits(string running, string saved) => running.StartsWith(saved, StringComparison.Ordinal);

    private static string Join(KDRDictionaryStorage save, string[] keys) => string.Concat(keys.Select(key => $"{save.GetDictionary()[key]}|"));

    /// <summary>Sorted, since equal cards may change places.</summary>
    private static string Cards(KDRDictionaryStorage save) =>
        KDRUtil.CalcMD5(string.Join(',', save.GetString(CardsKey, "")!.Split(' ').Chunk(NumbersOfCard).Select(card => string.Join(' ', card)).Order()));
}
