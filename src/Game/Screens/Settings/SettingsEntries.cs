/*
 * Describes the settings menu as a list of models, which List joins from six sections. Rows get
 * functions to read and write their values, so they follow the settings, while titles, conditions
 * and the folded state of headers are read once when the list is built. Small factories (Header,
 * Link, Toggle, Choice) turn the arguments into models, and When leaves out entries that don't
 * apply. The IDs also serve to find rows later, as RefreshEntry does after a change made
 * elsewhere.
 */
using Game.Competition;
using Game.Events;
using Game.Goals;
using Game.Services;
using static Game.Customize.KDRCustomizePickerController;

namespace Game.Screens;

/// <summary>What is on the settings menu, in its order. Rows read the settings each time they are seen; a change counts at
/// once.</summary>
internal sealed class SettingsEntries(SpiderGameManager game)
{
    /// <summary>
    /// Translated once, when the object is created. Their place in a list of options matters more
    /// than their text, because the setters receive the position.
    /// </summary>
    private readonly string off = Text(LocKey.KDR.OFF), on = Text(LocKey.KDR.ON), auto = Text(LocKey.KDR.AUTO);
    private readonly SpiderUserSettings settings = game.gameSettings;
    /// <summary>
    /// Read at construction, so the UI manager has to exist before this object is created.
    /// </summary>
    private readonly SpiderUIManager ui = SpiderUIManager.gameInstance;

    /// <summary>
    /// Each call evaluates the section properties anew and returns new models; conditions such as
    /// an available feature are checked again only then.
    /// </summary>
    public KDRListViewEntryModelBase[] List() => [.. First, .. Rules, .. Playing, .. Table, .. DailyGoals, .. Information];

    /// <summary>
    /// The suits row works with positions while the setting holds the number, so the getter takes
    /// one off and the setter adds it: "4" is position 3 and reaches SetNumSuitsOption as 4. The
    /// three customize links ask for the current background, face and back through a function, so
    /// their pictures follow a new choice. The badge link is left out when the feature is
    /// unavailable as the list is built; if the manager is gone by the time of the tap, the tap
    /// does nothing. The name given to RefreshEntry must equal the ID "Nickname".
    /// </summary>
    private KDRListViewEntryModelBase[] First =>
    [
        Link("SETTINGS_THEMES", Text(LocKey.KDR.SETTINGS_THEMES), "customise", () => ui.CreateAndShowThemeSelector()),
        Choice("NumberOfSuits", Text(LocKey.Game.NUMBER_OF_SUITS), "heart", ["1", "2", "3", "4"],
            () => settings.numSuitsOptionDesired - 1, index => game.SetNumSuitsOption(index + 1, userInitiated: true)),
        Link("SETTINGS_CUSTOMIZE_BACKGROUND", Text(LocKey.KDR.SETTINGS_CUSTOMIZE_BACKGROUND), "picture",
            () => SpiderGameManager.ShowCustomizationFromSettings(CustomizationType.Backgrounds),
            () => PictureOf(game.gameLogic.currentBackground)),
        Link("SETTINGS_CUSTOMIZE_CARD_FACE", Text(LocKey.KDR.SETTINGS_CUSTOMIZE_CARD_FACE), "cards",
            () => SpiderGameManager.ShowCustomizationFromSettings(CustomizationType.CardFace),
            () => PictureOf(game.gameLogic.currentCardFace)),
        Link("SETTINGS_CUSTOMIZE_CARD_BACK", Text(LocKey.KDR.SETTINGS_CUSTOMIZE_CARD_BACK), "spider",
            () => SpiderGameManager.ShowCustomizationFromSettings(CustomizationType.CardBack),
            () => PictureOf(game.gameLogic.currentCardBack)),
        new KDRListViewEntryModelToggleLink
        {
            ID = "DarkMode", name = Text(LocKey.KDR.SETTINGS_DARK_MODE_LABEL), icon = "icons/dark-mode",
            getCheckBoxValue = () => settings.isDarkModeEnabled, setCheckBoxValue = game.ChooseDarkMode,
        },
        .. When(KDREventsHubManager.IsFeatureAvailable(),
            Link("OPEN_BADGE_COLLECTION", Text(LocKey.KDR.WEEKLY_EVENT_BADGE_COLLECTION_SETTINGS_BUTTON), "trophy",
                () => KDREventsHubManager.IfEnabled?.ShowEventsRewardCollection())),
        Link("Statistics", Text(LocKey.KDR.STATISTICS), "statistics", () => ui.ShowStatisticsMenu(animate: true)),
        Choice("Sounds", Text(LocKey.KDR.SOUNDS), "sound", [off, Text(LocKey.KDR.REDUCED), on],
            game.GetSoundOption, game.SetSoundOption, Text(LocKey.KDR.SOUNDS_DESC)),
        Link("Nickname", Text(LocKey.KDR.NICKNAME_EDIT_SETTINGS), "person",
            () => KDRNicknameConfig.Show(_ => ui.settingsMenu?.RefreshEntry("Nickname")), value: () => Nickname),
        Link(Winning.KDRAnimationCollectionMenuController.SETTINGS_MENU_ENTRY_ID, Text(LocKey.KDR.WINNING_ANIMATION_COLLECTION_TITLE), "auto-complete",
            ui.OnAnimationCollectionEntrySelected),
    ];

    /// <summary>
    /// The deal's title comes from the game manager and is fixed when the list is built. Its switch
    /// goes through SetUnrestrictedDeal, whereas the switch for undo only writes the setting.
    /// </summary>
    private KDRListViewEntryModelBase[] Rules =>
    [
        Header("Game_Mode", Text(LocKey.Game.GAME_MODE_SETTINGS_HEADER),
            settings.gameModeHeaderCollapsed, isCollapsed => settings.gameModeHeaderCollapsed = isCollapsed),
        Toggle("UnrestrictedDeal", SpiderGameManager.GetDealRestrictionSettingName(), "new-deal",
            () => settings.unrestrictedDealOption, game.SetUnrestrictedDeal, Text(LocKey.Game.UNRESTRICTED_DEAL_DESC)),
        Toggle("UnrestrictedUndo", Text(LocKey.Game.UNRESTRICTED_UNDO), "undo",
            () => settings.unrestrictedUndoOption, isOn => settings.unrestrictedUndoOption = isOn,
            Text(LocKey.Game.UNRESTRICTED_UNDO_DESC)),
    ];

    /// <summary>
    /// The winning deals link exists only if the game has a cache for such deals; a share of 0.75
    /// is shown as 75 percent and 0 as the text for choosing each time. The position in Orientation
    /// is cast to KDRScreenOrientation, so the three names have to stay in the order of that enum's
    /// values. ChangeTable receives the landscape offset's assignment as an action and so controls
    /// when it runs. Emphasized hints are tied to automatic hints through isOfUse, which reads the
    /// other setting when it is called.
    /// </summary>
    private KDRListViewEntryModelBase[] Playing =>
    [
        Header("Preferences", Text(LocKey.Game.PREFERENCES_SETTINGS_HEADER),
            settings.preferencesHeaderCollapsed, isCollapsed => settings.preferencesHeaderCollapsed = isCollapsed),
        .. When(game.gameLogic.winningDealCache is not null,
            Link("Winning Deals Setting", Text(LocKey.KDR.WINNING_DEALS_SETTING_HEADER), "winning-deal", () => ui.ShowWinningDealsSettingMenu(
                () => settings.winningDealsAmount, SetWinningDealsAmount),
                value: () => settings.winningDealsAmount > 0 ? KDRLocalization.ToPercent(settings.winningDealsAmount, decimals: 0)
                    : Text(LocKey.KDR.WINNING_DEALS_SETTING_SELECT_EACH_TIME))),
        Choice("Orientation", Text(LocKey.KDR.ORIENTATION), "rotate", [Text(LocKey.KDR.PORTRAIT), Text(LocKey.KDR.LANDSCAPE), auto],
            () => (int)game.GetSupportedScreenOrientation(), index => game.SetSupportedScreenOrientation((KDRScreenOrientation)index)),
        Choice("TapToMoveOption", Text(LocKey.KDR.TAP_TO_MOVE_OPTION), "tap", [off, on, auto],
            game.GetTapToMoveOption, game.AttempToSetTapToMoveOption, Text(LocKey.KDR.TAP_TO_MOVE_OPTION_DESC)),
        Toggle("landscapeOffset", Text(LocKey.Game.LANDSCAPE_OFFSET), "landscape",
            () => settings.landscapeOffsetEnabled, isOn => game.ChangeTable(() => settings.landscapeOffsetEnabled = isOn),
            Text(LocKey.Game.LANDSCAPE_OFFSET_DESC)),
        Toggle("CardHighlighting", Text(LocKey.Game.CARD_HIGHLIGHTING), "moves",
            () => settings.cardHighlightingEnabled, game.SetCardHighlighting),
        Toggle("AutoHints", Text(LocKey.KDR.AUTO_HINTS), "hint",
            () => settings.isAutoHintsEnabled, game.SetAutoHintsEnabled, Text(LocKey.KDR.AUTO_HINTS_DESC)),
        Toggle("EmphasizedHints", Text(LocKey.KDR.EMPHASIZED_HINTS_SETTINGS_TITLE), "arrow-down",
            () => settings.emphasizedHints, isOn => settings.emphasizedHints = isOn, Text(LocKey.KDR.EMPHASIZED_HINTS_DESC),
            isOfUse: () => settings.isAutoHintsEnabled),
        Toggle("OutOfMovesDetection", Text(LocKey.KDR.SETTING_OUT_OF_MOVES_DETECTION), "warning",
            () => settings.outOfMovesDetectionEnabled, game.SetOutOfMovesDetection),
        Toggle("SwipeToToggleTooblar", Text(LocKey.KDR.SWIPE_TO_TOGGLE_TOOLBAR), "fold-down",
            () => settings.swipeToToggleToolbar, isOn => settings.swipeToToggleToolbar = isOn, Text(LocKey.KDR.SWIPE_TO_TOGGLE_TOOLBAR_DESC)),
    ];

    /// <summary>
    /// Tablets get no row for the layout. Elsewhere position 1 means two rows of columns and
    /// position 0 one; the assignment is handed to ChangeTable as an action. Card spots pass their
    /// position on to the game: 0 for off, 1 for light, 2 for dark, so a new option in between
    /// would shift the meaning of those after it. The row for Android's full screen appears only if
    /// the game manager asks for it as the list is built.
    /// </summary>
    private KDRListViewEntryModelBase[] Table =>
    [
        Header("Visual_Style", Text(LocKey.Game.VISUAL_STYLE_SETTINGS_HEADER),
            settings.visualStylesHeaderCollapsed, isCollapsed => settings.visualStylesHeaderCollapsed = isCollapsed),
        Toggle("Show_Score", Text(LocKey.Game.SHOW_SCORE_SETTING), "star", () => settings.showScoreText, game.SetScoreShown),
        Toggle("Show_Time_Moves", Text(LocKey.Game.SHOW_TIME_MOVES_SETTING), "clock",
            () => settings.showTimeMovesText, game.SetTimeAndMovesShown),
        .. When(!ui.isTablet, Choice("playfieldLayout", SpiderGameManager.GetLayoutSettingName(), "numbered-deal",
            [Text(LocKey.Game.NUM_ROWS_LAYOUT_SETTING_1), Text(LocKey.Game.NUM_ROWS_LAYOUT_SETTING_2)],
            () => settings.doubleTableauRowEnabled ? 1 : 0,
            index => game.ChangeTable(() => settings.doubleTableauRowEnabled = index == 1))),
        Choice("Card Spots", Text(LocKey.KDR.CARD_SPOTS), "portrait",
            [off, Text(LocKey.Game.LIGHT_CARD_SPOT_OPTION), Text(LocKey.Game.DARK_CARD_SPOT_OPTION)],
            game.GetCardSpotOption, game.SetCardSpotOption, Text(LocKey.KDR.CARD_SPOTS_DESC)),
        Toggle("ResultScreenShow", Text(LocKey.KDR.RESULT_SCREEN_SHOW_OPTION), "crown",
            () => settings.showResultsScreen, isOn => settings.showResultsScreen = isOn,
            Text(LocKey.KDR.RESULT_SCREEN_SHOW_OPTION_DESC)),
        Toggle("RIGHT_HANDED", Text(LocKey.KDR.RIGHT_HANDED), "right-hand", game.IsRightHandMode, game.SetRightHandMode),
        Toggle("FewerAnimations", Text(LocKey.Game.FEWER_ANIMATIONS_AND_SOUNDS), "fast",
            () => settings.isReducedAnimationsEnabled, isOn => settings.isReducedAnimationsEnabled = isOn),
        Toggle("SkipWinningAnimations", Text(LocKey.KDR.SKIP_CARD_WINNING_ANIMATIONS_SETTING), "skip",
            () => settings.skipWinningCardAnimations, isOn => settings.skipWinningCardAnimations = isOn),
        .. When(game.ShouldShowAndroidFullscreenSetting(), Toggle("AndroidFullscreen", Text(LocKey.KDR.SETTINGS_ANDROID_FULLSCREEN), "full-screen",
            game.GetAndroidFullscreenSetting, game.SetAndroidFullscreenSetting, Text(LocKey.KDR.SETTINGS_ANDROID_FULLSCREEN_DESC))),
    ];

    /// <summary>
    /// Without a goals manager the whole section disappears, header included. The switches hold on
    /// to the manager found here, so a list built earlier keeps talking to that one.
    /// </summary>
    private KDRListViewEntryModelBase[] DailyGoals => KDRGoalsManager.IfEnabled is not { } goals ? [] :
    [
        Header("Goals", Text(LocKey.KDR.GOALS), settings.goalsHeaderCollapsed, isCollapsed => settings.goalsHeaderCollapsed = isCollapsed),
        Toggle("GOAL_ANIMATIONS", Text(LocKey.KDR.GOAL_ANIMATIONS), "goals", () => goals.goalAnimationsEnabled, goals.SetGoalAnimationsEnabled),
        Toggle("GOAL_NOTIFICATIONS", Text(LocKey.KDR.GOAL_NOTIFICATIONS), "reminder", () => goals.goalNotificationsEnabled, goals.SetGoalNotificationsEnabled),
    ];

    /// <summary>
    /// Support takes a long press only when there is a mail address; otherwise the handler is null.
    /// The links to the social page and to more games depend on whether such a page exists.
    /// </summary>
    private KDRListViewEntryModelBase[] Information =>
    [
        Header("Information", Text(LocKey.KDR.INFORMATION),
            settings.informationHeaderCollapsed, isCollapsed => settings.informationHeaderCollapsed = isCollapsed),
        Link("HowToPlay", Text(LocKey.KDR.HOW_TO_PLAY), "help", game.ShowHowToPlayFromSettings),
        new KDRListViewEntryModelLink
        {
            ID = "Support", name = Text(LocKey.KDR.SUPPORT), icon = "icons/mail", onSelected = game.ShowHelpDeskFromSettings,
            onLongPressed = KDREmailCustomerServiceProvider.HasAddress ? game.ShowCustomerSupportEmail : null,
        },
        .. When(SpiderGameManager.HasSocialPage,
            Link("LikeUsOnFacebook", Text(LocKey.KDR.LIKE_US_ON_FACEBOOK), "thumbs-up", SpiderGameManager.ShowLikeUsOnFacebookPageFromSettings)),
        .. When(KDRGameManagerBase.HasMoreGamesPage,
            Link("MoreGames", Text(LocKey.KDR.MORE_GAMES), "more-games", SpiderGameManager.ShowMoreGamesPageFromSettings)),
        Link("Legal", Text(LocKey.KDR.GDPR_SETTINGS_LEGAL_ENTRY), "privacy", ui.ShowLegalSettings),
        Copyright,
    ];

    /// <summary>Leads to the makers where they have a home page.</summary>
    private static KDRListViewEntryModelBase Copyright
    {
        get
        {
            const string id = "Copyright", icon = "info";
            // The year is put into the text when the list is built.
            string name = KDRLocalization.Get(LocKey.KDR.COPYRIGHT, KDRDateTime.Now.Year);
            // Without a home page the row can't be opened and gets the version as a function. The
            // link below gets it as finished text, read once. Both carry the same ID, so a search
            // by ID finds either.
            if (!KDRGameManagerBase.HasHomePage)
                return new KDRListViewEntryModelStat { ID = id, name = name, icon = $"icons/{icon}", stat = KDRGameManagerBase.GetVersionDescriptionLabel };
            KDRListViewEntryModelLink link = Link(id, name, icon, KDRGameManagerBase.ShowQuorvaneWebpage);
            link.description = KDRGameManagerBase.GetVersionDescriptionLabel();
            return link;
        }
    }

    /// <summary>
    /// The row reads this through its value function, so a refresh after editing picks up the new
    /// name. A name that fails the check is replaced by an empty text.
    /// </summary>
    private string Nickname => KDRNickname.HasValidNickname(game.nicknameManager.nickname) ? game.nicknameManager.nickname : "";

    private void SetWinningDealsAmount(float share)
    {
        // Two decimals are whole percents, which is also how the row shows them: 0.333 becomes
        // 0.33. A share of 0.004 becomes 0 and thereby selects asking each time.
        settings.winningDealsAmount = MathF.Round(share, 2);
        // The name must equal the row's ID in Playing. While no menu has been built there is
        // nothing to refresh.
        ui.settingsMenu?.RefreshEntry("Winning Deals Setting"); // on phones it stays behind the question
    }

    /// <summary>
    /// The folded state is a plain value, unlike the functions of the other rows: the header starts
    /// with what the settings held when the list was built and reports later changes through
    /// onCollapsed.
    /// </summary>
    private static KDRListViewEntryModelHeader Header(string id, string name, bool isCollapsed, Action<bool> onCollapsed) =>
        new() { ID = id, header = name, isCollapsed = isCollapsed, collapsibleStatusChanged = onCollapsed };

    /// <summary>
    /// The picture and the value are optional functions; a link that passes neither has null for
    /// both.
    /// </summary>
    private static KDRListViewEntryModelLink Link(
        string id, string name, string icon, Action open, Func<string>? picture = null, Func<string>? value = null) =>
        new() { ID = id, name = name, icon = $"icons/{icon}", onSelected = open, getPicture = picture, getValue = value };

    /// <summary>
    /// Some choices consist of several drawings, of which the first stands for all here, so the
    /// list of names must not be empty. The orientation is read at each call.
    /// </summary>
    private static string PictureOf(KDRResourceDefinition choice) => choice.GetCustomizationUIAssetNames(KDRUIManager.currentLayout.orientation)[0];

    /// <summary>
    /// A null isOfUse means that the row names no condition on another setting.
    /// </summary>
    private static KDRListViewEntryModelToggle Toggle(
        string id, string name, string icon, Func<bool> get, Action<bool> set, string description = "", Func<bool>? isOfUse = null) => new()
        {
            ID = id, name = name, description = description, icon = $"icons/{icon}", isOfUse = isOfUse,
            getCheckBoxValue = get, setCheckBoxValue = set,
        };

    /// <summary>
    /// Both get and set speak of positions in options, counted from 0. For the sounds, off is 0,
    /// reduced 1 and on 2, so the order of the options must match what the two functions expect.
    /// </summary>
    private static KDRListViewEntryModelToggleGroup Choice(
        string id, string name, string icon, string[] options, Func<int> get, Action<int> set, string description = "") => new()
        {
            ID = id, name = name, description = description, icon = $"icons/{icon}",
            multiSelectionOptions = options, getSelection = get, setSelection = set,
        };

    /// <summary>
    /// Made for spreading into a list, where an empty array adds nothing. The entry has already
    /// been created when this is called, so its arguments are evaluated even if it is then dropped;
    /// they must not depend on the condition being true.
    /// </summary>
    private static KDRListViewEntryModelBase[] When(bool isThere, KDRListViewEntryModelBase entry) => isThere ? [entry] : [];

    /// <summary>
    /// Static because the field initializers above call it, and C# allows no instance members
    /// there. The type of the key picks the overload.
    /// </summary>
    private static string Text(LocKey.KDR key) => KDRLocalization.GetTranslatedValue(key);

    private static string Text(LocKey.Game key) => KDRLocalization.GetTranslatedValue(key);
}
