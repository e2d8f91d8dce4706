using Content.Deals;
using Game.EventArt;
using Game.Events;
using Game.Spider;

namespace Content.Levels;

/// <summary>The levels of the holidays for one number of suits, out of the winnable deals. Along a week's path the deals grow
/// harder, as <see cref="HintPlayer"/> finds them, and the objectives ask for more. No deal is used twice.</summary>
internal sealed class HolidayLevels
{
    private const int LevelsInWeek = 50, TutorialLevels = 10, EasyLevels = 60;
    private const int GamesForMeasure = 12;

    /// <summary>Those of the badges after the first are whole games.</summary>
    private static readonly int[] WholeGameLevels = [13, 25, 40, 50];

    private readonly int suits;
    private readonly List<KnownWay> unused; // the easiest first

    private HolidayLevels(int suits)
    {
        this.suits = suits;
        var player = new HintPlayer(isRestricted: false);
        unused = [.. new WinnableDeals(SpiderRules.Spider, suits).Deals.Select(deal => new KnownWay(deal, suits))
            .OrderByDescending(way => player.AverageOrder(way.Start, GamesForMeasure, new Random(way.Deal.seed)))];
    }

    /// <summary>Writes a list only when all its levels were won in the real game.</summary>
    public static int Write()
    {
        KDRHolidayEventsObjectives[] sets = [new HolidayLevels(1).Choose(), new HolidayLevels(2).Choose()];
        string[] texts = [.. sets.Select(set => set.ToString())];
        if (!Prove(texts)) return 1;
        for (int suits = 1; suits <= texts.Length; suits++) File.WriteAllText(PathOf(suits), texts[suits - 1]);
        return 0;
    }

    public static int ProveShipped() => Prove([File.ReadAllText(PathOf(1)), File.ReadAllText(PathOf(2))]) ? 0 : 1;

    private static bool Prove(string[] texts) => ParallelEnumerable.Range(1, texts.Length).Sum(suits => LevelProof.CountFailures(texts, suits)) == 0;

    private static string PathOf(int suits) => $"content/{SpiderHolidayEventsManager.GetLevelsFile(suits)}";

    private KDRHolidayEventsObjectives Choose()
    {
        var set = new KDRHolidayEventsObjectives { maxObjectivesPerWeek = LevelsInWeek };
        for (int level = 0; level < TutorialLevels; level++) set.tutorialDealObjectives.Add(Take(ShortKind(level), level * 0.01));
        for (int level = 0; level < EasyLevels; level++) set.easyDealObjectives.Add(Take(level % 2 == 0 ? LevelKind.Reveal : LevelKind.OrderColumn, 0.1));

        var all = new KDRHolidayEventDealObjective[EventThemes.Weeks * LevelsInWeek];
        // a whole game needs a kinder deal than its place on the path would get
        foreach (int level in WholeGameLevels.Concat(Enumerable.Range(1, LevelsInWeek).Except(WholeGameLevels)))
            for (int week = 0; week < EventThemes.Weeks; week++)
                all[week * LevelsInWeek + level - 1] = Take(KindOf(week, level), hardness: (level - 1.0) / (LevelsInWeek - 1));
        set.allDealObjectives.AddRange(all);
        return set;
    }

    private static LevelKind KindOf(int week, int level) => Array.IndexOf(WholeGameLevels, level) switch
    {
        < 0 => ShortKind(week * 4 + level - 1),
        0 => LevelKind.Win,
        var badge => LevelKind.WholeGames[(week + badge) % LevelKind.WholeGames.Length],
    };

    private static LevelKind ShortKind(int turn) => LevelKind.Short[turn % LevelKind.Short.Length];

    private KDRHolidayEventDealObjective Take(LevelKind kind, double hardness)
    {
        for (int i = 0; i < unused.Count; i++)
        {
            if (kind.FindValues(unused[i], suits, hardness) is not var (value, secondaryValue)) continue;
            int seed = unused[i].Deal.seed;
            unused.RemoveAt(i);
            return new() { dealNumber = seed, goalId = kind.GoalId, statValue = value, statSecondaryValue = secondaryValue };
        }
        throw new InvalidOperationException($"No deal with {suits} suits is left for goal {kind.GoalId} at hardness {hardness:0.00}: make more winnable ones");
    }
}
