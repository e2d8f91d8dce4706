/*
 * Carries out single errands by clicking through menus and, except for the choice of suits, then
 * calling PlayGame. The results of ClickOn are ignored, so a button that isn't there leads to no
 * error and PlayGame goes on with whatever lies on the table. An errand needs a running program
 * when it begins, and PlayLevels starts it again if a game has ended it.
 */
using Engine.Layout;
using Engine.Scene;
using Game.Daily;
using Game.Events;
using Game.Goals;
using Game.LevelMap;
using Game.UI;
using static Game.Screens.PlayMenuButtons;

namespace Play.Days;

// What the player sets out to do. A prompt may lead him elsewhere; then he plays what he is dealt.
public sealed partial class Player
{
    private void PlayOrdinaryGame()
    {
        // A game in progress is played on in 60% of cases. Otherwise a row is drawn, with a random
        // deal in two of five.
        if (!Logic.IsGameInProgress() || Chance(0.4)) ChooseFromPlayMenu(Any([RandomDeal, RandomDeal, WinningDeal, Multiplayer, ReplayDeal]));
        PlayGame(resolve: 0.7);
    }

    private void PlayChallenge()
    {
        ChooseFromPlayMenu(DailyChallenge);
        bool isDone = KDRDailyChallengesManager.instance!.archives.HasChallengeBeenCompleted(Game.Foundation.KDRDateTime.Today);
        // With today's challenge done, he picks another day: one without a crown, or a crowned one
        // that passes its own 10% draw. If none is left, AnyOf gives null and the selected day
        // stays.
        if (isDone || Chance(0.05))
            ClickOn<KDRDailyChallengesElements>(calendar => AnyOf(All<KDRDailyChallengeDayIcon>(calendar).FindAll(day => !day.HasCrown || Chance(0.1))));
        ClickOn<KDRDailyChallengesElements>(calendar => calendar.details.playButton);
        PlayGame(resolve: 0.95);
    }

    private void PlayForGoal()
    {
        GoToTable();
        if (All<RoundButton>(UI.inGameHeader).Find(button => button.Name == "Goals button") is { } goals && Sitting.CanReach(goals)) Sitting.Click(goals);
        ClickOn<KDRGoalsElements>(screen => AnyOf(All<KDRTMPButton>(Any(screen.goalViews))));
        PlayGame(resolve: 0.9);
    }

    /// <summary>The running event is asked for anew each time: the program may have been started again.</summary>
    private void PlayLevels(Func<KDRIEventInstance?> running, int levels)
    {
        for (; levels > 0 && sitting is not null && running() is { } wanted && wanted.IsEventInProgress() && !wanted.IsEventCompleted(); levels--)
        {
            // The map on top may belong to another event, so the last level's manager must still
            // list the wanted one. Otherwise the way leads through the hub.
            bool isOnItsMap = TopView is KDREventsHubSagaMapScreenController
                && Logic.eventLevel?.owner is KDRIEventManager last && last.GetActiveEvents().Contains(wanted);
            if (!isOnItsMap)
            {
                ChooseFromPlayMenu(Events);
                ClickOn<KDREventsHubElements>(hub => All<KDREventsHubEventCard>(hub).Find(card => card.currentEventInstance == wanted)?.playButton);
            }
            ClickOn<KDREventsHubSagaMapScreenElements>(map => map.buttonPlay);
            PlayGame(resolve: 0.9);
            // Without this the loop would end at its null check after a crash, with levels left to
            // play.
            if (sitting is null) Start();
        }
    }

    private void ChooseSuits()
    {
        // One suit comes up in four of nine draws, two in three, three and four in one each.
        // Toggles count from zero, so three suits is toggle 2.
        int suits = Any([1, 1, 1, 1, 2, 2, 2, 3, 4]);
        ClickOnToolbar(() => Toolbar.settingsButton);
        ClickOn<KDRListViewElements>(settings => All<KDRListViewEntryBase>(settings).Find(row => row.dataModel?.ID == "NumberOfSuits")
            ?.Find<KDRToggleGroup>()?.GetToggleAtIndex(suits - 1));
    }

    /// <summary>
    /// Any would throw on an empty list; ClickOn takes null to mean that there is no such button.
    /// </summary>
    private Element? AnyOf<T>(List<T> buttons) where T : Element => buttons.Count > 0 ? Any(buttons) : null;

    private static List<T> All<T>(Node below) where T : class
    {
        List<T> found = [];
        below.FindAll(found, withInactive: false);
        return found;
    }
}
