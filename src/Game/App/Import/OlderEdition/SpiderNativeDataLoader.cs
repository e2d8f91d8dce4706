using System.Text;
using System.Text.RegularExpressions;
using Game.Services;

namespace Game.App;

/// <summary>What the older edition kept in files of its own.</summary>
public static partial class SpiderNativeDataLoader
{
    private static string ScoresFile => PathOf("winning-deal-scores.txt");

    private static string ChallengesFile => PathOf("daily-challenges.json");

    public static string PathOf(string file) => $"{KDRUtil.GetAndroidFilesDir()}/{file}";

    /// <summary>The numbers of a date, which may be written in any script's digits, with a space between them.</summary>
    public static string SanitizeDailyDateString(string text) => string.Join(' ',
        Number().Matches(text).Select(number => string.Concat(number.Value.Select(digit => (int)char.GetNumericValue(digit)))));

    /// <summary>JSON in Base64; empty when there is none.</summary>
    public static string GetWinningDealScoresData() => Read(ScoresFile);

    /// <summary>JSON; empty when there is none.</summary>
    public static string GetDailyChallengeData() => Read(ChallengesFile);

    public static void DeleteNativeFiles() => PersonalFiles.Delete(ScoresFile, ChallengesFile);

    private static string Read(string path) => Encoding.UTF8.GetString(Stage.Current.Platform.Files.Read(path) ?? []).TrimStart('\uFEFF');

    [GeneratedRegex(@"\d+")]
    private static partial Regex Number();
}
