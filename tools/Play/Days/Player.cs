using Game.App;
using Game.Events;
using Game.Screens;
using Game.Spider;

namespace Play.Days;

/// <summary>Somebody who plays the real game day after day on a computer that sometimes crashes. All that he does follows
/// from his seed.</summary>
public sealed partial class Player(Computer computer, int seed) : IDisposable
{
    private readonly Random random = new(seed);
    private Sitting? sitting;

    public Diary Diary { get; } = new();

    public Ledger Ledger => field ??= new(Diary);

    /// <summary>He neither quits nor crashes, and the pictures are drawn: what piles up in one run can be seen.</summary>
    public bool KeepsRunning { get; set; }

    /// <summary>The share of won games in which the program is killed.</summary>
    public double Crashes { get; init; } = 0.15;

    public Sitting Sitting => sitting ?? throw new InvalidOperationException("The program isn't running");

    private static SpiderGameLogic Logic => SpiderGameManager.AsGM!.gameLogic;

    private static SpiderUIManager UI => SpiderUIManager.gameInstance;

    /// <param name="levels">How many he tries of each event, at most.</param>
    public void PlayDay(DateTimeOffset begin, int levels)
    {
        Diary.Did("days");
        ComeBack(begin);
        List<Action> errands = [PlayChallenge, PlayOrdinaryGame, Wander];
        if (Chance(0.5)) errands.Add(PlayForGoal);
        if (Chance(0.2)) errands.Add(PlayChallenge);
        if (Chance(0.25)) errands.Add(ChooseSuits);
        errands.Add(() => PlayLevels(() => KDRHolidayEventsManager.instance!.activeEvent, levels));
        errands.Add(() => PlayLevels(() => KDRTravelEventsManager.instance!.activeEvent, levels));
        foreach (Action errand in errands.OrderBy(_ => random.Next())) Do(errand);
    }

    /// <summary>Leaves a new deal on the table, and nothing over it.</summary>
    public void Rest() => Do(() =>
    {
        ChooseFromPlayMenu(PlayMenuButtons.RandomDeal);
        Sitting.Wait(10);
        GoToTable();
    });

    public void Dispose() => Quit();

    private void Do(Action errand)
    {
        try
        {
            if (sitting is null) Start();
            errand();
            if (sitting is not null) Ledger.Audit();
        }
        catch (StuckException stuck)
        {
            Diary.Fault(stuck.Message, $"on top lies {(Sitting.IsLoaded ? UI.GetTopmostUI() : null)}");
            Quit();
        }
    }

    private bool Chance(double share) => random.NextDouble() < share;

    private T Any<T>(IReadOnlyList<T> choices) => choices[random.Next(choices.Count)];
}
