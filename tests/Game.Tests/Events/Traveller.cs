using System.Text;
using Engine.Files;
using Game.Events;
using Game.Tests.Services;
using Game.Tests.Spider;
using Game.UI;

namespace Game.Tests.Events;

/// <summary>A player of the shipped journeys, who starts the real program again and again over the same files.</summary>
internal sealed class Traveller : IDisposable
{
    /// <summary>The journey of that week runs from Tuesday the 5th to Friday the 8th.</summary>
    public static readonly DateTime Wednesday = new(2024, 3, 6, 10, 0, 0);

    private readonly MemoryFiles files = PlayedGame.NewFiles();

    public Traveller(DateTime? now = null, Dictionary<string, string>? settings = null) => Program = Start(now ?? Wednesday, settings, withBootScreen: false);

    public HeadlessGame Program { get; private set; }

    public SpiderGameManager Manager => SpiderGameManager.AsGM!;

    public SpiderGameLogic Logic => Manager.gameLogic;

    public KDRUIManager UI => KDRUIManager.instance!;

    public KDREventsHubManager Hub => KDREventsHubManager.instance!;

    public SpiderTravelEventsManager Journeys => SpiderTravelEventsManager.gameInstance!;

    public KDRTravelEventInstance Journey => Journeys.activeEvent!;

    public string JourneyName => Journey.eventDefinition!.GetEventName().Get();

    /// <summary>With the boot screen, and so with the prompts of a start.</summary>
    public Traveller Restart(DateTime? now = null, Dictionary<string, string>? settings = null)
    {
        DateTime then = now ?? Program.Clock.Now.DateTime;
        Manager.SavePreferences(ignoreMinTimeBetweenSavesRule: true);
        Program.Dispose();
        Program = Start(then, settings, withBootScreen: true);
        return this;
    }

    /// <summary>From the next start on.</summary>
    public Traveller ReplaceLevels(KDRTravelEventDealObjective level)
    {
        files.AddContent(KDRTravelEventsObjectives.GetFileName(numSuits: 1), Encoding.UTF8.GetBytes(new KDRTravelEventsObjectives([level]).ToFileText()));
        return this;
    }

    public Traveller SetClock(DateTime now)
    {
        Program.Clock.Now = new(now);
        return Wait(1.5f);
    }

    public Traveller Wait(float seconds)
    {
        for (float waited = 0; waited < seconds; waited += 0.2f) Program.RunFrame(0.2f);
        return this;
    }

    public Traveller WaitUntil(Func<bool> isDone)
    {
        Assert.True(Program.PlayUntil(isDone, seconds: 40), string.Join("\n", Program.Log.Errors));
        return this;
    }

    public Traveller Click(string text)
    {
        Program.Click(text);
        return Wait(1);
    }

    public bool IsShown(string text) => Program.FindShown(text) is not null;

    /// <summary>The level after so many won ones.</summary>
    public Traveller DealLevel(int levelsWon = 0)
    {
        Journey.SetEventProgress(levelsWon);
        Journey.Badges.Rank = Journeys.GetBadgeStatusForLevel(levelsWon);
        Journeys.DealNextEventGame();
        return WaitUntil(() => Logic.gameState == KDRGameLogic.State.Normal);
    }

    /// <summary>What is left of the stored solution, checked against the cards as they lie at the level's start.</summary>
    public List<SpiderMove> MovesLeft()
    {
        KDRTravelEventDealObjective level = Journeys.currentDealObjective!;
        List<KDRMiniMoveData> moves = TravelSolution.Read(level.solutionStringValue);
        int skipped = TravelSolution.CountMovesToSkip(moves, Journeys.GetPercentageOfDealToSkip(level.dealNumber));
        return Assert.IsType<List<SpiderMove>>(TravelSolution.Check(SpiderBoard.Read(Logic.tableaus, Logic.stock), moves[skipped..]));
    }

    public Traveller Play(IEnumerable<SpiderMove> moves)
    {
        foreach (SpiderMove move in moves)
        {
            Logic.Make(move);
            WaitUntil(() => !Logic.isPlayfieldLocked);
        }
        return this;
    }

    /// <summary>Until the last run has landed; the show follows.</summary>
    public Traveller WinLevel() => Play(MovesLeft()).WaitUntil(() => !Logic.IsGameInProgress());

    /// <summary>Until something has opened after the show, and takes input.</summary>
    public Traveller WatchTheShow() => WaitUntil(() =>
    {
        if (!Logic.IsDoingWinningSequence()) return UI.IsViewDisplayed() && Program.Stage.Pointer.Enabled;
        if (Array.Find(["Great", "Done"], IsShown) is { } button) Program.Click(button); // a new level of experience, a goal
        return false;
    }).Wait(1);

    public string Cards() => string.Join("\n", Logic.playfield.allStacks.Select(stack =>
        string.Join(" ", stack.cards.Select(card => $"{card.rank}{card.suit}{card.sideShown}"))));

    /// <summary>Of the open badge book, in their order.</summary>
    public List<KDREventsRewardCollectionBadgeReward> Tiles() => Shown<KDREventsRewardCollectionBadgeReward>();

    public List<T> Shown<T>() where T : Node
    {
        List<T> all = [];
        Program.Stage.Root.FindAll(all);
        return all.FindAll(one => one.ActiveInTree);
    }

    public void Dispose() => Program.Dispose();

    private HeadlessGame Start(DateTime now, Dictionary<string, string>? settings, bool withBootScreen)
    {
        var program = new HeadlessGame(files: files, facts: new() { Settings = settings ?? [] });
        program.Clock.Now = new(now);
        if (withBootScreen) program.StartWithConsent();
        else GameScene.Build(program.Stage);
        program.Play(withBootScreen ? 1.5f : 0.1f);
        Manager.gameSettings.isAudioEnabled = false;
        Manager.gameSettings.skipWinningCardAnimations = true;
        Manager.KnowTheGame();
        return program;
    }
}
