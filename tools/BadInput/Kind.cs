namespace BadInput;

/// <summary>One way by which bad input reaches the game.</summary>
/// <param name="CasesPerRound">The least that a round has. A case is one damaged file, link or reply.</param>
/// <param name="Percent">Of the cases of a run. Those that need a whole game each are the dear ones.</param>
public sealed record Kind(string Name, Action<Round> Play, int CasesPerRound, double Percent)
{
    public static readonly IReadOnlyList<Kind> All =
    [
        new("save-files", SaveFiles.Play, SaveFiles.Cases, 41),
        new("save-values", SaveValues.Play, 1, 1.5),
        new("data-files", DataFiles.Play, 1, 0.5),
        new("start-files", StartFiles.Play, 1, 0.25),
        new("card-cache", CardCache.Play, CardCache.Cases, 0.75),
        new("settings", Settings.Play, 1, 0.5),
        new("links", Links.Play, Links.Cases, 50),
        new("replies", Replies.Play, Replies.Cases, 5),
        new("older-edition", OlderEdition.Play, 1, 0.5),
    ];

    public static Kind? Find(string name) => All.FirstOrDefault(kind => kind.Name == name);

    public IEnumerable<Round> RoundsFor(int casesOfRun, int first) =>
        Enumerable.Range(first, (int)Math.Ceiling(casesOfRun * Percent / 100 / CasesPerRound)).Select(number => new Round(this, number));
}
