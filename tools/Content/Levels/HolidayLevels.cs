using Content.Deals;
using Game.EventArt;
using Game.Events;
using Game.Spider;

namespace Content.Levels;

/// <summary>The levels of the holidays for one number of suits, out of the winnable deals. What counts is how often the simulated
/// player reaches a level's objective: nearly always where a week begins, every other time where it ends. No deal is used twice.</summary>
internal sealed class HolidayLevels
{
    private const int LevelsInWeek = 50, TutorialLevels = 10, EasyLevels = 60;
    private const double FarFromWanted = 0.1;
    private const int TriesToConfirm = 40;

    /// <summary>Those of the last three badges are whole games.</summary>
    private static readonly int[] WholeGameLevels = [25, 40, 50];

    private readonly int suits;
    private readonly List<TriedDeal> unused;

    private HolidayLevels(int suits)
    {
        this.suits = suits;
        unused = [.. new WinnableDeals(SpiderRules.Spider, suits).Deals.AsParallel().AsOrdered().Select(deal => new TriedDeal(deal, suits))];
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

    /// <param name="week">Of the year, from 1.</param>
    public static IEnumerable<LevelTask> ReadTasks(int week, int suits)
    {
        var set = new KDRHolidayEventsObjectives();
        set.Read(File.ReadAllText(PathOf(suits)));
        return set.allDealObjectives.Skip(week % EventThemes.Weeks * LevelsInWeek).Take(LevelsInWeek)
            .Select(level => LevelKind.Of(level).Read(level, suits));
    }

    private static bool Prove(string[] texts) => ParallelEnumerable.Range(1, texts.Length).Sum(suits => LevelProof.CountFailures(texts, suits)) == 0;

    private static string PathOf(int suits) => $"content/{SpiderHolidayEventsManager.GetLevelsFile(suits)}";

    private KDRHolidayEventsObjectives Choose()
    {
        LevelOffer[] teaching = [.. Enumerable.Range(0, TutorialLevels).Select(level => TakeShort(level, hardness: 0, []))];
        KDRHolidayEventDealObjective[][] weeks = [.. ChooseWeeks().Select(week => week.Select(Write).ToArray())];
        new WeekMixer(weeks).Mix();
        return new()
        {
            maxObjectivesPerWeek = LevelsInWeek,
            tutorialDealObjectives = [.. teaching.Select(Write)],
            easyDealObjectives = [.. Enumerable.Range(0, EasyLevels).Select(level => Write(Take([level % 2 == 0 ? LevelKind.Reveal : LevelKind.OrderColumn], hardness: 0)))],
            allDealObjectives = [.. weeks.SelectMany(week => week)],
        };
    }

    /// <summary>The places that few deals fit choose first: whole games, then the others from the last level to the first.</summary>
    private LevelOffer[][] ChooseWeeks()
    {
        LevelOffer?[][] weeks = [.. Enumerable.Range(0, EventThemes.Weeks).Select(_ => new LevelOffer?[LevelsInWeek])];
        foreach (int level in WholeGameLevels.Reverse().Concat(Enumerable.Range(1, LevelsInWeek).Except(WholeGameLevels).Reverse()))
            for (int week = 0; week < weeks.Length; week++)
            {
                double hardness = (level - 1.0) / (LevelsInWeek - 1);
                IEnumerable<LevelOffer?> neighbours = weeks[week].Skip(level - 2).Take(level == 1 ? 2 : 3);
                weeks[week][level - 1] = Array.IndexOf(WholeGameLevels, level) is >= 0 and var badge
                    ? Take([LevelKind.WholeGames[(week + badge) % LevelKind.WholeGames.Length]], hardness)
                    : TakeShort(week * 4 + level, hardness, [.. neighbours.Select(neighbour => neighbour?.Kind.Aim)]);
            }
        return [.. weeks.Select(week => week.OfType<LevelOffer>().ToArray())];
    }

    /// <summary>The kind whose turn it is, or the next one of which there is such a level.</summary>
    private LevelOffer TakeShort(int turn, double hardness, Aim?[] neighbours) =>
        Take([.. Enumerable.Range(turn, LevelKind.Short.Length).Select(i => LevelKind.Short[i % LevelKind.Short.Length])
            .Where(kind => hardness <= kind.Hardest && !neighbours.Contains(kind.Aim))], hardness);

    /// <summary>The trials are few, and the best of many can be best by chance: each level is tried again.</summary>
    private LevelOffer Take(LevelKind[] kinds, double hardness)
    {
        double share = double.Lerp(0.97, 0.5, Math.Pow(hardness, 1.5));
        while (Find(kinds, share, moves: double.Lerp(20, 45, hardness)) is { } offer)
        {
            bool holds = Math.Abs(offer.Kind.Read(Write(offer), suits).Try(TriesToConfirm, luck: 0).Share - share) <= FarFromWanted;
            if (holds) unused.Remove(offer.Deal);
            else offer.Deal.Exclude(offer.Kind);
            if (holds) return offer;
        }
        throw new InvalidOperationException($"No deal with {suits} suits is left at hardness {hardness:0.00}: make more winnable ones");
    }

    private LevelOffer? Find(LevelKind[] kinds, double share, double moves)
    {
        LevelOffer? best = null;
        foreach (LevelKind kind in kinds)
        {
            LevelOffer? found = unused.AsParallel().AsOrdered().Select(deal => deal.FindLevel(kind, share, kind.IsWholeGame ? double.PositiveInfinity : moves))
                .OfType<LevelOffer>().MinBy(offer => offer.Distance);
            if (best is null || found?.Distance < best.Distance) best = found;
            if (best?.Distance <= FarFromWanted) break;
        }
        return best;
    }

    private static KDRHolidayEventDealObjective Write(LevelOffer offer)
    {
        (int value, int secondaryValue) = offer.Kind.ValuesFor(offer.Wanted, offer.Limit);
        return new() { dealNumber = offer.Deal.Seed, goalId = offer.Kind.GoalId, statValue = value, statSecondaryValue = secondaryValue };
    }
}
