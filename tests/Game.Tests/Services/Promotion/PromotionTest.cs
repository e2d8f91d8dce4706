/*
 * Gives the promotion tests a server and a game that can be started again and again. The server,
 * its configuration and the settings last for the whole test, while each Start replaces the game
 * and hands the files on. Derived tests change Configuration or Settings first and then call
 * Start, since a new run is what reads them.
 */
using System.Text.Json.Nodes;
using Engine.Files;
using Game.Services;
using Game.Tests.Ads;
using Game.Tests.Online;
using Game.UI;
using Server;

namespace Game.Tests.Services;

/// <summary>The whole game against a server that promotes seven apps.</summary>
public abstract class PromotionTest : IDisposable
{
    /// <summary>
    /// Null until the first Start, which takes over the files that OnlineGame has made.
    /// </summary>
    private MemoryFiles? files;
    private OnlineGame? running;

    protected static KDRCrossPromoManager Promotions => KDRCrossPromoManager.instance!;

    private protected StandInServer server { get; } = new();

    private protected OnlineGame game => running!;

    protected JsonObject Configuration => server.Find<PromotionService>().Configuration;

    /// <summary>
    /// Built once and then kept, so that a test's changes reach each later start. Of the server's
    /// own settings only those for identity are taken; a key that occurs twice among the sources
    /// would throw.
    /// </summary>
    protected Dictionary<string, string> Settings => field ??= server.Settings.Where(setting => setting.Key.StartsWith("Identity"))
        .Concat(server.Find<PromotionService>().Settings).Concat(OnlineGame.AnalyticsKeys).ToDictionary();

    public void Dispose()
    {
        // The game goes first, while its server still answers.
        running?.Dispose();
        server.Dispose();
        GC.SuppressFinalize(this);
    }

    /// <summary>
    /// The ids count from 1, the list from 0.
    /// </summary>
    protected JsonNode App(int id, string list = "tray") => Configuration[list]!["promotions"]![id - 1]!;

    /// <summary>Again over the same files, and until the pictures are in their places.</summary>
    protected void Start(double daysLater = 0, Action<KDRCrossPromoManager>? prepare = null, bool getsPromotions = true, GameVariant? variant = null)
    {
        // Saves without regard to the minimum time between saves, as the runs of a test follow
        // each other closely.
        running?.Manager.SavePreferences(ignoreMinTimeBetweenSavesRule: true);
        running?.Dispose();
        server.Requests.Clear();
        running = new OnlineGame(Settings, files, daysLater, _ => prepare?.Invoke(Promotions), variant: variant);
        files = running.Files;
        // The first card's readiness shows that configuration and pictures have arrived.
        if (getsPromotions) running.WaitUntil(() => Promotions.IsCrossPromoAdReady("tray1"));
        running.Settle();
    }

    /// <summary>The counters whose paths begin so, when so many have been told.</summary>
    protected List<string> Counted(string path, int count)
    {
        // Waits for at least so many but returns all, so a counter told too often makes the
        // comparison fail.
        game.WaitUntil(() => Told().Count() >= count);
        return [.. Told().Order()];

        // Evaluated anew at each use. With "prompt/", a path ending in "prompt/click/1" becomes
        // "click/1", with its query unescaped behind it.
        IEnumerable<string> Told() => server.Requests.Where(request => request.Path.StartsWith("/promotion/count/" + path))
            .Select(request => request.Path[("/promotion/count/" + path).Length..] + Uri.UnescapeDataString(request.Query));
    }

    protected void WinAndShowResults()
    {
        SpiderGameLogic logic = game.Deal().Wait(5).Manager.gameLogic;
        AlmostWonGame.Lay(logic);
        AlmostWonGame.Win(logic);
        // Tries for at most 50 seconds to skip what comes between the win and the results, and
        // goes on without an error if they never show.
        for (int i = 0; i < 100 && !KDRUIManager.instance!.IsResultsUIShowing(); i++) game.Wait(0.5f).Manager.gameLogic.AttemptToSkipEndGameAnimations();
        game.Wait(3);
    }
}
