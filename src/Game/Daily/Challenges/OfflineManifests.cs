using System.Text;

namespace Game.Daily;

/// <summary>A deal as editions without a server ship it: its number, and its deck and solution with one byte for each character.</summary>
public sealed record KDROrvelSavedDeal(int i, byte[] d, byte[] s)
{
    public KDROrvelSavedDeal(int id, string deck, string solution) : this(id, ToBytes(deck), ToBytes(solution)) { }

    public string deckString => field ??= Encoding.Latin1.GetString(d);

    public string solutionString => field ??= Encoding.Latin1.GetString(s);

    private static byte[] ToBytes(string text) => [.. text.Select(character => (byte)character)];
}

/// <summary>One deal for each day from the start on.</summary>
public sealed record KDROrvelDailyChallengesManifest(List<KDROrvelSavedDeal> dailyChallenges,
    int dailyChallengeStartYear = 2020, int dailyChallengeStartMonth = 1, int dailyChallengeStartDay = 1)
{
    public DateTime GetDailyChallengeStartDate() => new(dailyChallengeStartYear, dailyChallengeStartMonth, dailyChallengeStartDay);
}

public sealed record KDROrvelWinningDealsManifest(List<KDROrvelSavedDeal> winningDeals);
