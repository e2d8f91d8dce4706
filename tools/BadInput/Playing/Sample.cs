/*
 * Plays the game on a simulated computer and keeps the files it leaves, so that rounds can start
 * from a save with some history. For chooses edition and last deal by the round and has each such
 * sample made once; Install writes its files to a new computer. The constructor plays a day eight
 * days back, another an hour before Computer.Today, and then starts a last deal and makes some
 * moves in it. Faults on the way, or no crown won, make it throw.
 */
using System.Collections.Concurrent;
using Engine.Drawing.Art;
using Game.Competition;

namespace BadInput;

/// <summary>The data folder of somebody who has played for some days: goals, crowns, levels of events, a nickname, his own photos,
/// what servers have sent, and a game in progress.</summary>
internal sealed class Sample
{
    /// <summary>
    /// 8 × 8 pixels of four bytes take 256 values. Setting the two lowest bits makes the bytes of a
    /// pixel equal: 0 to 3 become 3, 4 to 7 become 7, and the last four 255.
    /// </summary>
    public static readonly byte[] Photo = PictureFile.ToPng(8, 8, [.. Enumerable.Range(0, 256).Select(value => (byte)(value | 3))]);

    /// <summary>
    /// GetOrAdd may call its factory on several threads at once, but they all get the one Lazy that
    /// was stored, so the long play runs once per key. If it throws, later callers get the same
    /// exception.
    /// </summary>
    private static readonly ConcurrentDictionary<(Edition, int), Lazy<Sample>> Made = [];

    /// <summary>What lies on the table in the end.</summary>
    private static readonly Action[] LastDeals =
    [
        () => Player.Manager.gameLogic.DealDailyChallenge(Computer.Today.Date),
        () => Player.Manager.gameLogic.DealHolidayEventGame(),
        () => Player.Manager.gameLogic.DealTravelEventGame(),
        () => Player.Manager.gameLogic.DealNewWinningSpideretteGame(),
        () => Player.Manager.gameLogic.DealNewRandomGameWithSeed(8),
    ];

    private readonly Dictionary<string, byte[]> files;

    private Sample(Edition edition, int lastDeal)
    {
        Round round = Round.Of("sample", lastDeal, _ => { });
        using var computer = new Computer(round, edition) { Now = Computer.Today.AddDays(-8) };
        foreach (string name in (string[])["CustomBack.png", "CustomBackground_ls.jpg", "CustomBackground_ls_thumb.jpg"]) computer.Files.Write(name, Photo);
        PlayDay(computer);
        // Set after the first day, because a player that is disposed of writes its own clock into
        // the computer.
        computer.Now = Computer.Today.AddHours(-1);
        PlayDay(computer.Tune().Connect());
        using (var player = new Player(computer))
        {
            player.GetBackToTable();
            player.Deal(LastDeals[lastDeal]);
            player.Move(8);
            // Read while the game still runs, as the numbers come from its managers.
            Progress = Progress.Now;
        }
        // Checked after the player is closed, since closing reads the log a last time and may add
        // faults.
        if (round.Faults.Count > 0 || Progress.Crowns == 0)
            throw new InvalidOperationException($"The sample has failed: {string.Join('\n', round.Faults)}\n{round.Story}");
        files = computer.Files.List("").Where(name => !name.StartsWith("analytics/")).ToDictionary(name => name, name => computer.Files.Read(name)!);
        var preferences = System.Text.Json.JsonElement.Parse(files["preferences.json"]);
        NewerSave = preferences.GetProperty("KDR_LastSaveFile").GetString()!;
    }

    public Progress Progress { get; }

    public string NewerSave { get; }

    /// <summary>
    /// Single throws unless exactly one name differs from the newer save's.
    /// </summary>
    public string OlderSave => KDRFileSaveLoad.FileNames.Single(name => name != NewerSave);

    public IReadOnlyDictionary<string, byte[]> Files => files;

    public static Sample For(Round round)
    {
        Edition edition = Edition.For(round);
        // Eighteen rounds in a row share a deal: 40 / 18 is 2, the travel event. Other editions
        // get the last entry, a random game with a seed.
        int lastDeal = edition == Edition.Spider ? round.Number / 18 % LastDeals.Length : LastDeals.Length - 1;
        return Made.GetOrAdd((edition, lastDeal), _ => new(() => new(edition, lastDeal))).Value;
    }

    public Computer Install(Round round)
    {
        var computer = new Computer(round, Edition.For(round));
        // False sorts before true, so the newer save is written last.
        foreach ((string name, byte[] bytes) in files.OrderBy(file => file.Key == NewerSave)) computer.Files.Write(name, bytes);
        return computer;
    }

    private static void PlayDay(Computer computer)
    {
        using var player = new Player(computer);
        Game.Spider.SpiderGameLogic logic = Player.Manager.gameLogic;
        KDRNicknameConfig.AttemptToSetNickname("Ada");
        player.Wait(1);
        // Without an events hub, the two event games are left out.
        Action[] events = Game.Events.KDREventsHubManager.instance is null ? [] : [logic.DealHolidayEventGame, logic.DealTravelEventGame];
        foreach (Action deal in (Action[])[logic.DealNewRandomGame, logic.DealNewWinningGame, () => logic.DealDailyChallenge(KDRDateTime.Today), .. events])
        {
            player.GetBackToTable();
            player.Deal(deal);
            player.Move(2);
            player.Win();
        }
        player.GetBackToTable();
        player.VisitOwnFeature();
        player.Wait(2);
    }
}
