/*
 * Fills the diagnostics table with rows about the game, its settings and its looks, and ends with
 * those about events. The lambdas run only when a row is read, so the values are current, while
 * the conditions around Add are tested once, when the table is built. A feature that is off at
 * that moment therefore has no row at all. Rows marked Email are left out of the help desk's data.
 */
using System.Globalization;
using Game.Goals;
using static Game.Services.DeliveryLocation;

namespace Game.Services;

// The rows about the game and its features.
public abstract partial class KDRServiceDataCenter
{
    private void PopulateApplicationInformation()
    {
        KDRGameLogic logic = Manager.gameLogicBase;
        KDRUserSettings settings = Manager.baseSettings;
        Add(".NET Version", () => Environment.Version);
        Add("Install Date", () => $"{Manager.freshInstallDateTime:MM/dd/yyyy}");
        Add("Games Played", () => logic.statisticsBase.numGamesEverStarted);
        // Off wins over Reduced: the reduced setting is looked at only while audio is enabled.
        Add("Sounds", () => !settings.isAudioEnabled ? "Off" : settings.isReducedAudioEnabled ? "Reduced" : "On");
        Add("Reduced Animations", () => OnOff(settings.isReducedAnimationsEnabled));
        if (logic.darkModeAvailable) Add("Dark Mode", () => OnOff(settings.isDarkModeEnabled));
        if (KDRGoalsManager.IfEnabled is { } goals)
        {
            Add("Goal Animations", () => OnOff(goals.goalAnimationsEnabled));
            Add("Goal Notifications", () => OnOff(goals.goalNotificationsEnabled));
        }
        Add("Last Winning Animation", () => logic.winningAnimations.lastAnimationPlayedDescription);
        Add("Current Game", () => logic.currDealDescription);
        Add("Last Game Played", () => logic.previousDealDescription);
        Add("Last Game Score", () => logic.lastGameScoreInfo);
        // Without an analytics manager this gives null, which entryData turns into an empty text,
        // not into N/A.
        Add("Warehouse UUID", () => KDRAnalyticsManager.instance?.GetTreasureDataUUID());
        Add("Warehouse Session", () => KDRAnalyticsManager.instance?.GetTreasureDataSessionID());
        Add("Advira Version", () => KDRAdManager.IfEnabled?.GetAdviraVersion() ?? KDRServiceData.Unknown);
        Add("Last Ad Networks", () => KDRAdManager.IfEnabled?.GetLastAdNets() ?? KDRServiceData.Unknown);
        Add("Language", () => CultureInfo.GetCultureInfo(Facts.Language).EnglishName, Email);
        Add("Card Face", () => logic.currentCardFace.UniqueId);
        // The shared id of a card back of the player's own is told as Custom; any other id goes
        // out as it is.
        Add("Card Back", () => logic.currentCardBack.UniqueId is var id and not KDRCustomCardBackDefinition.CUSTOM_CARD_BACK_ID ? id : "Custom");
        Add("Background", () => logic.currentBackground.UniqueId is var id and not KDRCustomBackgroundDefinition.CUSTOM_BACKGROUND_ID ? id : "Custom");
        Add("Card Spot", () => logic.currentCardSpot.UniqueId);
        Add("Store", () => "Google");
        Add("App Version Full", () => KDRUtil.versionFull);
        // A null or empty store id falls back to the product name.
        Add("App Identifier", () => Manager.GetAppStoreID() is { Length: > 0 } id ? id : Facts.ProductName, Email);
        Add("Environment", () => KDRGameManagerBase.ENV);
        PopulateEventInformation();
    }
}
