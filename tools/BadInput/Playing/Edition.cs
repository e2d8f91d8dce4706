using Engine.Scene;

namespace BadInput;

/// <summary>Spider, or a game with one of the features that Spider leaves off, which have input of their own.</summary>
internal sealed record Edition(string Name, Action<Stage> Build)
{
    public static readonly Edition Spider = new("Spider", GameScene.Start);

    private static readonly Edition[] Others =
    [
        new("Downloads", DownloadsGame.Build),
        new("Matches", MatchGame.Build),
        new("Community", stage => CommunityGame.Build(stage, daysToStart: 0)),
        new("Weekly", WeeklyGame.Build),
        new("Leagues", stage => LeagueVariant.Build(stage)),
        new("Puzzles", PuzzleGame.Build),
    ];

    /// <summary>Spider has two of three rounds, among them the first ones, which the tests play.</summary>
    public static Edition For(Round round) => round.Number % 18 is >= 12 and var turn ? Others[turn - 12] : Spider;
}
