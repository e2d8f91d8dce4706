using Game.Weekly;
using static Game.UI.KDRMessageBoxController;

namespace Game.App;

// What the player can choose, where a choice does more than to be remembered.
public partial class SpiderGameManager
{
    private bool tellsIfStuck; // when the settings close

    /// <param name="userInitiated">The player chose the number itself, and is told that it doesn't change the game in play.</param>
    public void SetNumSuitsOption(int numSuits, bool userInitiated)
    {
        bool isChanged = numSuits != gameSettings.numSuitsOptionDesired;
        gameSettings.numSuitsOptionDesired = numSuits;
        SpiderWeeklyEventsManager.gameInstance?.OnNumberOfSuitsOptionChanged();
        if (!isChanged) return;
        if (userInitiated && gameLogic.IsGameInProgress() && gameLogic.currDeal!.numSuits != numSuits) ShowChangeSuitsWarning();
        KDRUIManager.instance!.settingsMenu?.RefreshEntry("NumberOfSuits");
        gameLogic.winningDealCache?.FillCache();
    }

    /// <summary>0 is off, 1 reduced, 2 on.</summary>
    public int GetSoundOption() => !gameSettings.isAudioEnabled ? 0 : gameSettings.isReducedAudioEnabled ? 1 : 2;

    public string GetSoundOptionName() => GetSoundOption() switch { 0 => "Off", 1 => "Reduced", _ => "On" };

    public void SetSoundOption(int option)
    {
        if (option is < 0 or > 2) return;
        (gameSettings.isAudioEnabled, gameSettings.isReducedAudioEnabled) = (option > 0, option == 1);
        KDRAdManager.instance?.SetAdAudioEnabled(gameSettings.isAudioEnabled);
    }

    /// <summary>0 is off, 1 on, 2 automatic.</summary>
    public int GetTapToMoveOption() => gameSettings.tapToMoveOption switch
    {
        KDRTapToMoveOption.Off => 0,
        KDRTapToMoveOption.On => 1,
        _ => 2,
    };

    public void AttempToSetTapToMoveOption(int option) => gameSettings.tapToMoveOption = option switch
    {
        0 => KDRTapToMoveOption.Off,
        1 => KDRTapToMoveOption.On,
        _ => KDRTapToMoveOption.Auto,
    };

    /// <summary>Cards that can't be picked up are darker.</summary>
    public void SetCardHighlighting(bool isEnabled)
    {
        gameSettings.cardHighlightingEnabled = isEnabled;
        gameLogic.hintManager.SetupTableauGroups();
    }

    public void SetAutoHintsEnabled(bool isEnabled)
    {
        gameSettings.isAutoHintsEnabled = isEnabled;
        if (!isEnabled) gameLogic.hintManager.ClearHints(forceClearTutorialHints: true);
        KDRUIManager.instance!.settingsMenu?.RefreshEntry("EmphasizedHints");
    }

    /// <summary>Who is stuck already hears it as soon as he is back at the table.</summary>
    public void SetOutOfMovesDetection(bool isEnabled) => gameSettings.outOfMovesDetectionEnabled = tellsIfStuck = isEnabled;

    public void SetScoreShown(bool isShown)
    {
        gameSettings.showScoreText = isShown;
        SpiderUIManager.gameInstance.inGameHeader.SetScoreVisibility(isShown);
    }

    public void SetTimeAndMovesShown(bool isShown)
    {
        gameSettings.showTimeMovesText = isShown;
        SpiderUIManager.gameInstance.inGameHeader.SetTimeVisibility(isShown);
        SpiderUIManager.gameInstance.inGameHeader.SetMovesVisibility(isShown);
    }

    /// <summary>What empty columns show: 0 is nothing, 1 a light place, 2 a dark one.</summary>
    public int GetCardSpotOption() => gameLogic.currentCardSpot.UniqueId switch
    {
        SpiderCustomizationOptions.NO_CARD_SPOTS_ID => 0,
        SpiderCustomizationOptions.DARK_CARD_SPOTS_ID => 2,
        _ => 1,
    };

    public void SetCardSpotOption(int option)
    {
        if (option is < 0 or > 2) return;
        int id = option switch
        {
            0 => SpiderCustomizationOptions.NO_CARD_SPOTS_ID,
            2 => SpiderCustomizationOptions.DARK_CARD_SPOTS_ID,
            _ => SpiderCustomizationOptions.LIGHT_CARD_SPOTS_ID,
        };
        gameLogic.ChangeCardSpotBackground(gameLogic.playCustomizationOptions.GetCardSpotBackgroundForIdOrDefault(id));
    }

    /// <summary>Changes a setting by which the cards get other places.</summary>
    public void ChangeTable(Action change)
    {
        change();
        KDRUIManager.instance!.HandleScreenResize();
        gameLogic.HandleScreenSizeChanged();
    }

    protected override bool DoesAppSupportAndroidFullscreenSetting() => true;

    private static void ShowChangeSuitsWarning()
    {
        Ask(LocKey.Game.NUMBER_OF_SUITS, LocKey.Game.CHANGE_SUITS_WARNING)
            .First(LocKey.KDR.OK, ButtonColor.Blue)
            .Show();
    }
}
