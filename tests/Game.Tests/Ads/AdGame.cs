/*
 * Builds the game that the advertising tests play with and drives it by short steps that can be
 * chained. Start writes the settings and settles the game, after which Deal, Click and Wait run
 * its frames and return the same game. IsShown and Column only look at the outcome: the screen and
 * the analytics rows sent so far.
 */
using System.Text.Json;
using Engine.Files;
using Game.Tests.Online;
using Game.Tests.Spider;

namespace Game.Tests.Ads;

/// <summary>The whole game with advertising switched on, and analytics that can be read.</summary>
internal static class AdGame
{
    /// <summary>
    /// Read anew at each use, since a test may start a second game.
    /// </summary>
    public static KDRAdManager Manager => KDRAdManager.instance!;

    public static OnlineGame Start(
        string behaviour = "Normal", bool isOn = true, MemoryFiles? files = null, double daysLater = 0, Func<bool>? hasNetwork = null, GameVariant? variant = null)
    {
        // A copy, so the shared analytics keys stay as they are for the next game.
        var settings = new Dictionary<string, string>(OnlineGame.AnalyticsKeys)
        {
            ["AdvertisingEnabled"] = $"{isOn}", ["AdStandInBehaviour"] = behaviour, ["AdStandInSecondsBetweenAds"] = "0",
        };
        return new OnlineGame(settings, files, daysLater, variant: variant, hasNetwork: hasNetwork ?? (() => true)).Settle();
    }

    /// <summary>Past the first deal, without sounds, goals and explanations.</summary>
    public static OnlineGame Settle(this OnlineGame game)
    {
        game.Manager.gameSettings.isAudioEnabled = false;
        game.Manager.WithoutGoals();
        game.Manager.KnowTheGame();
        return game.Wait(5);
    }

    public static OnlineGame Wait(this OnlineGame game, float seconds)
    {
        // Time passes in frames of a tenth of a second, so Wait(5) runs about 50 of them and
        // Wait(0) none.
        for (float passed = 0; passed < seconds; passed += 0.1f) game.Program.RunFrame(0.1f);
        return game;
    }

    public static OnlineGame Deal(this OnlineGame game)
    {
        game.Manager.gameLogic.DealGame(SpiderDeal.CreateRandomDeal(seed: 8), isReplay: false);
        return game.Wait(0.5f);
    }

    public static OnlineGame Click(this OnlineGame game, string text)
    {
        // The second beforehand gives the wanted button time to appear.
        game.Wait(1).Program.Click(text);
        return game.Wait(0.5f);
    }

    public static bool IsShown(this OnlineGame game, string text) => game.Program.FindShown(text) is not null;

    /// <summary>One column of all rows of an event.</summary>
    public static List<string> Column(this OnlineGame game, string eventName, string parameter) =>
    [
        .. game.Sent("warehouse").Where(row => row.GetProperty(KDRAnalyticsManager.EventNameColumn).ToString() == eventName)
            .Select(row => row.TryGetProperty("parameter_" + parameter, out JsonElement value) ? value.ToString() : ""),
    ];
}
