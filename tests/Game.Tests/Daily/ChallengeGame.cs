/*
 * Sets up a complete game for the daily challenge tests and offers the steps of a player as
 * methods. Most of them act, let game time pass with Wait and return the same object, so that
 * tests can chain them. UI, Challenges and Archives go through static instances, so they mean the
 * current game and not necessarily this one. Disposing it disposes the headless program
 * underneath.
 */
using Engine.Files;
using Game.Daily;
using Game.Tests.Spider;
using Game.UI;

namespace Game.Tests.Daily;

/// <summary>The whole game on a day of the test's choice, without a network. Its player knows the rules, and sees no dancing cards.</summary>
internal sealed class ChallengeGame : IDisposable
{
    public static readonly DateTime Today = new(2026, 12, 18);

    public ChallengeGame(DateTime? day = null, MemoryFiles? files = null, Dictionary<string, string>? settings = null, GameVariant? variant = null)
    {
        Program = new(files: files ?? PlayedGame.NewFiles(), facts: new() { Settings = settings ?? [], HasNetwork = () => false });
        // Set before the scene is built, so that it starts on this day. Noon keeps short waits
        // away from midnight.
        Program.Clock.Now = (day ?? Today).AddHours(12);
        Manager = GameScene.Build(Program.Stage, variant: variant);
        Manager.WithoutGoals();
        Wait(0.5f);
        Manager.KnowTheGame();
        Manager.gameSettings.isAudioEnabled = false;
    }

    public HeadlessGame Program { get; }

    public SpiderGameManager Manager { get; }

    public SpiderGameLogic Logic => Manager.gameLogic;

    public KDRUIManager UI => KDRUIManager.instance!;

    public KDRDailyChallengesManager Challenges => KDRDailyChallengesManager.instance!;

    public KDRDailyChallengesArchives Archives => Challenges.archives;

    public KDRDailyChallengesElements Calendar => UI.dailyChallengesMenu!.currentlyDisplayedElement;

    public ChallengeGame Wait(float seconds)
    {
        // Ten frames to the second, with a begun frame counted in full: 0.1 gives one frame and
        // 0.25 gives three.
        for (int frame = 0; frame < seconds * 10; frame++) Program.RunFrame(0.1f);
        return this;
    }

    /// <summary>For a server: the clock stands still meanwhile.</summary>
    public ChallengeGame WaitUntil(Func<bool> isDone)
    {
        Program.WaitUntil(isDone);
        return this;
    }

    public ChallengeGame Click(string text)
    {
        Program.Click(text);
        return Wait(1);
    }

    public bool IsShown(string text) => Program.FindShown(text) is not null;

    /// <summary>
    /// Writes results straight into the archives without playing. Tests compare against the fixed
    /// 300 and 100.
    /// </summary>
    public ChallengeGame Crown(DateTime first, int days)
    {
        for (int day = 0; day < days; day++) Archives.SetDataForDay(first.AddDays(day), KDRDailyChallengeStatus.CompletedOnTime, 900, 300, 100);
        return this;
    }

    public ChallengeGame OpenCalendar()
    {
        // Set first, so that the calendar opens as for a player who has seen it before.
        Challenges.hasViewedDailyChallengeMenu = true;
        UI.ShowDailyChallengesUI();
        return Wait(1);
    }

    public ChallengeGame Deal(DateTime day)
    {
        Logic.DealDailyChallenge(day);
        return Wait(3);
    }

    /// <summary>Makes the moves of the deal's solution as the player's own.</summary>
    public ChallengeGame Play(int moves = int.MaxValue)
    {
        // One deal from the stock appears in the solution as a move to each tableau; only the one
        // to stack 0 is kept, so it is performed once. Moves to stacks beyond the tableaus are
        // left out, as they are not the player's to make.
        IEnumerable<KDRMoveData> ownMoves = Logic.currDeal!.GetSolutionMoves()!.Where(move =>
            move.fromStackIdx == Logic.stock.stackIndex ? move.toStackIdx == 0 : move.toStackIdx < Logic.tableaus.Length);
        foreach (KDRMoveData move in ownMoves.Take(moves))
        {
            if (move.fromStackIdx == Logic.stock.stackIndex) Logic.PerformMiniDeal();
            else Logic.HandleMoveMade(new(move.fromStackIdx, move.toStackIdx, move.numCards, Logic.gameplayTime));
            Wait(2);
        }
        return this;
    }

    /// <summary>Skips the steps before it.</summary>
    public ChallengeGame SkipTo<TStep>()
    {
        for (int tries = 0; tries < 200 && Logic.winningSequencesQueue.currWinningSequence is not TStep; tries++)
        {
            Logic.AttemptToSkipEndGameAnimations();
            // Looks again after the skip, so that no frame runs once the step is reached and it is
            // handed over at its start.
            if (Logic.winningSequencesQueue.currWinningSequence is not TStep) Wait(0.1f);
        }
        Assert.IsType<TStep>(Logic.winningSequencesQueue.currWinningSequence);
        return this;
    }

    /// <summary>Plays the deal out, and waits for the results and what is asked over them.</summary>
    public ChallengeGame Win()
    {
        Play();
        // Allows 200 tries of 0.2 seconds, 40 seconds of game time, before the assertion fails.
        for (int tries = 0; tries < 200 && !UI.IsResultsUIShowing(); tries++)
        {
            Logic.AttemptToSkipEndGameAnimations();
            Wait(0.2f);
        }
        Assert.True(UI.IsResultsUIShowing());
        return Wait(2);
    }

    public void Dispose() => Program.Dispose();
}
