/*
 * Decides what the play menu offers for the game at hand and what its buttons start. InitPlayMenu
 * binds the actions once; ShowPlayMenu then updates visibility, titles and captions before the
 * base class opens the menu. While it is open, RefreshPlayMenu renews only the day and the event.
 * A pressed button dismisses the menu and runs its action, which for new deals goes through Deal
 * to set the game mode and entry point before dealing.
 */
using Game.Events;
using Game.Weekly;

namespace Game.Screens;

// what the play menu starts
public partial class SpiderUIManager
{
    /// <summary>
    /// False without a deal, since the pattern doesn't match null.
    /// </summary>
    private static bool IsLevelOver => GameLogic.currDeal is { IsEventLevel: true } && !GameLogic.IsGameInProgress();

    /// <summary>A level of an event doesn't always come back with the same cards.</summary>
    private static (LocKey.KDR Title, LocKey.KDR Caption) ReplayRow =>
        GameLogic.eventLevel?.WillNextDealEase() == true ? (LocKey.KDR.RETRY, LocKey.KDR.REPLAY_DEAL_OTHER_CARDS_DESC)
        : (LocKey.KDR.REPLAY_DEAL, LocKey.KDR.REPLAY_DEAL_DESC);

    /// <summary>Many languages write the weekday small, but here it begins the line.</summary>
    private static string Today => KDRLocalization.Capitalize(
        KDRServerTimeManager.Now.ToString(KDRLocalization.Get(LocKey.KDR.DAILY_CHALLENGE_ROW_DESC), KDRLocalization.currentCulture));

    /// <summary>The first in the hub that has begun, with its time as on the button over the table.</summary>
    private static string? RunningEvent =>
        KDREventsHubManager.instance is { } hub && hub.GetSortedActiveEvents().FirstOrDefault(static listed => !listed.IsEventUpcoming()) is { } running
        && running.GetDefinition() is { } definition
            ? KDRLocalization.Get(LocKey.KDR.EVENTS_ROW_DESC, definition.GetEventName().Get(), hub.GetTimeLeftString(running, addLabel: false, eventButtonTimer: true))
            : null;

    public override void ShowPlayMenu(Action? onShown = null)
    {
        // Decided at each showing, which overrides the visibility that Bind gave the row.
        playMenu.SetPlayMenuButtonVisible(PlayMenuButtons.ReplayDeal, GameLogic.currDeal is not null && !IsLevelOver);
        // Offered only to players who choose the kind of deal each time, and only when there is a
        // cache of winning deals.
        playMenu.SetPlayMenuButtonVisible(PlayMenuButtons.WinningDeal, Settings.selectDealTypeEveryTime && GameLogic.winningDealCache is not null);
        // Title and caption both come from ReplayRow, so they change together when the next deal
        // of a level will be eased.
        playMenu.SetPlayMenuButtonLocalization(PlayMenuButtons.ReplayDeal, ReplayRow.Title);
        playMenu.SetPlayMenuButtonCaption(PlayMenuButtons.ReplayDeal, KDRLocalization.Get(ReplayRow.Caption));
        playMenu.ForEachLayout(static layout => layout.dailyChallengeButton.HasArrow = KnowsCalendar);
        NameDayAndEvent();
        NameNextDeal();
        // Comes last, so the menu opens with its texts and rows already set.
        base.ShowPlayMenu(onShown);
    }

    /// <summary>
    /// Reached about once a second while the menu is open, so it leaves out whatever can't change
    /// in that time.
    /// </summary>
    public override void RefreshPlayMenu() => NameDayAndEvent();

    protected override KDRPlayMenuController CreatePlayMenu() => new SpiderPlayMenuController();

    protected override void InitPlayMenu()
    {
        base.InitPlayMenu();
        Bind(PlayMenuButtons.RandomDeal, OnPlayMenuRandomDealPressed);
        Bind(PlayMenuButtons.ReplayDeal, OnPlayMenuReplayPressed);
        Bind(PlayMenuButtons.WinningDeal, OnPlayMenuWinningDealPressed);
        Bind(PlayMenuButtons.DailyChallenge, ShowCalendarOrDealDailyChallenge);
        // With neither feature available the row is never bound here and keeps the hidden state it
        // was built with.
        if (KDREventsHubManager.IsFeatureAvailable() || KDRWeeklyEventsManager.IsFeatureAvailable()) Bind(PlayMenuButtons.Events, OnPlayMenuEventsPressed);
        Bind(PlayMenuButtons.Multiplayer, OnPlayMenuSpideretteButtonPressed);
        playMenu.SetPlayMenuButtonLocalization(PlayMenuButtons.Multiplayer, LocKey.Game.SPIDERETTE_GAME_MODE_NAME);
        playMenu.SetPlayMenuButtonCaption(PlayMenuButtons.Multiplayer, KDRLocalization.Get(LocKey.Game.SPIDERETTE_GAME_MODE_DESC));

        // Shows the row and gives it its action in one step, so a bound button can't be left
        // without a callback.
        void Bind(PlayMenuButtons id, Action action)
        {
            playMenu.SetPlayMenuButtonVisible(id, true);
            playMenu.SetPlayMenuButtonCallback(id, () =>
            {
                // The menu goes before the action starts, because some actions open a screen or a
                // question of their own.
                DismissPlayMenu();
                action();
            });
        }
    }

    private void NameDayAndEvent()
    {
        playMenu.SetPlayMenuButtonCaption(PlayMenuButtons.DailyChallenge, Today);
        // RunningEvent is null when there is no hub, no event has begun or the event has no
        // definition; the general caption then takes its place.
        playMenu.SetPlayMenuButtonCaption(PlayMenuButtons.Events, RunningEvent ?? KDRLocalization.Get(LocKey.KDR.NAVIGATION_EXPEDITION_FOOTER));
    }

    /// <summary>The first button always deals Spider, and says so while Spiderette lies on the table. Each button deals at once, so
    /// whoever would lose a game is told of that instead.</summary>
    private void NameNextDeal()
    {
        bool isRandom = Settings.selectDealTypeEveryTime, isSpiderette = GameLogic.currDeal is { isSpiderette: true };
        string suits = SpiderDeal.GetUserFacingSuitNumber(Settings.numSuitsOptionDesired);
        // The warning comes first and needs at least one move: a fresh deal with 0 moves shows the
        // suits as if no game were on. Spiderette gets the suits alone, Spider its name as well.
        playMenu.SetSubHeaderText(
            GameLogic.IsGameInProgress() && GameLogic.logicStateBase.movesMade > 0 ? KDRLocalization.Get(LocKey.KDR.DEAL_IN_PROGRESS_MESSAGE)
            : isSpiderette ? suits
            : KDRLocalization.Get(LocKey.Game.GAME_AND_SUITS, KDRLocalization.Get(LocKey.Game.SPIDER_GAME_MODE_NAME), suits));
        // Sets one of four titles. With Spiderette on the table both choices name Spider;
        // otherwise they are the plain random or new deal.
        if (isSpiderette) playMenu.SetPlayMenuButtonLocalization(PlayMenuButtons.RandomDeal, isRandom ? LocKey.Game.RANDOM_SPIDER_DEAL : LocKey.Game.NEW_SPIDER_DEAL);
        else playMenu.SetPlayMenuButtonLocalization(PlayMenuButtons.RandomDeal, isRandom ? LocKey.KDR.RANDOM_SHUFFLE : LocKey.KDR.NEW_DEAL);
    }

    /// <summary>
    /// The deal method itself picks between winning and random; this row only fixes the mode to
    /// Spider.
    /// </summary>
    private static void OnPlayMenuRandomDealPressed() => Deal(isSpiderette: false, GameLogic.DealNewWinningOrRandomGame);

    private static void OnPlayMenuWinningDealPressed() => Deal(isSpiderette: false, GameLogic.DealNewWinningGame);

    /// <summary>Its row names only the game, not that it is dealt anew.</summary>
    private void OnPlayMenuSpideretteButtonPressed() => AskToLeaveGame(() => Deal(isSpiderette: true, GameLogic.DealNewWinningSpideretteGame));

    /// <summary>A finished level of an event can't be played again from here.</summary>
    private static void OnPlayMenuReplayPressed()
    {
        // Set before dealing, as in Deal. The game mode is left alone, since a replay keeps to the
        // game on the table.
        GameLogic.SetLastKnownEntryPoint(DealEntryPoint.PlayMenu);
        // ShowPlayMenu hides the row for a finished level, but the state is checked again at the
        // press; a random game is dealt then.
        if (IsLevelOver) GameLogic.DealNewRandomGame();
        else GameLogic.DealReplay();
    }

    private static void Deal(bool isSpiderette, Action deal)
    {
        // Mode and entry point are stored before deal runs, so that the dealing code finds the new
        // values and not those of the last game.
        Settings.selectedGameModeIsSpiderette = isSpiderette;
        GameLogic.SetLastKnownEntryPoint(DealEntryPoint.PlayMenu);
        deal();
    }
}
