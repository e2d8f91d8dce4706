/*
 * Runs a headless game with leagues for other tests: the constructor fixes the settings and starts
 * the program, and the static shortcuts then reach into the managers which that program has set
 * up. They look their objects up at each use, so they need a running program. Every start shares
 * the same memory files, settings and variant, which lets Restart end one program and begin
 * another that finds what the first one saved.
 */
using Engine.Files;
using Game.Competition;
using Game.Tests.Spider;
using Game.UI;

namespace Game.Tests.Competition;

/// <summary>The gallery's game with leagues, without a window.</summary>
internal sealed class LeagueSeason : IDisposable
{
    /// <summary>
    /// Default both for the setting and for the hash in Restore, so a link made without a secret
    /// argument matches a season made without one.
    /// </summary>
    public const string Secret = "0123456789abcd";

    private readonly MemoryFiles files = PlayedGame.NewFiles();
    private readonly Dictionary<string, string> settings;
    private readonly LeagueVariant variant;

    public LeagueSeason(string secret = Secret, bool hasAds = false, LeagueVariant? variant = null)
    {
        this.variant = variant ?? new();
        settings = new() { ["LeaguesRestoreSecret"] = secret, ["AdvertisingEnabled"] = $"{hasAds}" };
        Program = Start(TimeSpan.Zero);
    }

    public static ZRKLeaguesManager Leagues => ZRKLeaguesManager.instance!;

    public static ZRKLeaguesParticipantData Player => Leagues.humanPlayerParticipantData;

    public static ZRKLeaguesHubElements Hub => Leagues.uiManager.leaguesHubController!.currentlyDisplayedElement;

    public static LeagueGame Logic => (LeagueGame)SpiderGameManager.AsGM!.gameLogic;

    public static KDRUIManager Interface => KDRUIManager.instance!;

    public HeadlessGame Program { get; private set; }

    /// <summary>A whole game with these scores, the player's first.</summary>
    public static void Finish(params int[] scores)
    {
        Leagues.UpdateLeaguesPointsForGameResult(Seats(scores));
        Leagues.OnLeaguesGameCompleted();
    }

    /// <summary>
    /// The place in the argument list becomes the seat: Seats(500, 300) gives seat 0 with 500
    /// points and seat 1 with 300.
    /// </summary>
    public static LeagueGame.Seat[] Seats(params int[] scores) => [.. scores.Select((score, seat) => new LeagueGame.Seat(seat, score))];

    public static string Standings() =>
        string.Join(", ", Leagues.sortedParticipantsInTier.Select(one => $"{one.currentRankInTier}. {one.participantDefinition.uniqueId}: {one.currentPoints}"));

    public void Restart(double daysLater = 0)
    {
        // The save must come before the disposal, because the next program learns of this one only
        // through the files.
        SpiderGameManager.AsGM!.SavePreferences(ignoreMinTimeBetweenSavesRule: true);
        Program.Dispose();
        Program = Start(TimeSpan.FromDays(daysLater));
    }

    public LeagueSeason Click(string text)
    {
        Program.Click(text).Play(1);
        return this;
    }

    public void PlayMoves(int count)
    {
        Program.Play(3);
        // The move counter sets the end, not the number of passes: with 12 moves made and a count
        // of 5, play goes on until the counter reaches 17.
        for (int end = Logic.logicState.movesMade + count; Logic.logicState.movesMade < end; Program.Play(1))
        {
            SpiderMove move = new SpiderBot(skill: 1).Choose(SpiderBoard.Read(Logic.tableaus, Logic.stock), new(1));
            Logic.Make(move);
        }
    }

    public void Restore(string tier, string secret = Secret)
    {
        // The hash covers the tier followed by the secret, so another secret than the season's
        // gives a link whose hash does not fit.
        Program.Stage.Launches.Enqueue(new($"spider://launch?lrst={tier}&lrsth={KDRUtil.CalcMD5(tier + secret)}", ""));
        Program.RunFrame().RunFrame();
    }

    public void Dispose() => Program.Dispose();

    private HeadlessGame Start(TimeSpan later)
    {
        var program = new HeadlessGame(files: files, facts: new() { Settings = settings });
        // Clock and random numbers are set before the game is built, so that the building already
        // sees the later day and the fixed seed.
        program.Clock.Now += later;
        program.Stage.Random = new(1);
        variant.BuildOn(program.Stage).WithoutGoals();
        program.Play(1);
        Assert.NoErrors(program.Log.Errors);
        return program;
    }
}
