/*
 * Tests the reminders of new goals: when they are scheduled, what happens if the system refuses
 * them, and how often the player is asked to switch them on. Each test starts a whole game and
 * works through its goals manager.
 */
using Engine.Files;
using Game.Goals;
using Game.Tests.Online;
using Game.Tests.Spider;

namespace Game.Tests.Goals;

public class GoalReminderTests
{
    [Fact]
    public void Reminders_come_on_five_evenings_and_go_with_their_switch()
    {
        using var game = new GoalsGame();
        GoalsGame.Goals.SetGoalNotificationsEnabled(true);
        Assert.Equal([1, 2, 3, 7, 30], Reminders().Select(time => (time - KDRDateTime.Today.AddHours(20)).TotalDays));
        GoalsGame.Goals.SetGoalNotificationsEnabled(false);
        Assert.Empty(Reminders());

        // Looks at the pending reminders afresh on each call and keeps only those of the goals, so
        // other notifications don't disturb the count.
        IEnumerable<DateTime> Reminders() => game.Program.Stage.Reminders.Pending
            .Where(one => KDRNotificationManager.newGoalsRequestCodes.Contains(one.Key)).Select(one => one.Value.Time.LocalDateTime).Order();
    }

    [Fact]
    public void Reminders_that_the_system_forbids_are_asked_about_and_go_off_again()
    {
        using var game = new OnlineGame(prepare: _ =>
        {
            // The old manager has to go first, as the new one with a bare notification service
            // takes its place before the first frame.
            KDRNotificationManager.instance!.DestroyNow();
            SpiderGameManager.AsGM!.Add(new KDRNotificationManager { localNotificationService = new() });
        });
        KDRGoalsManager goals = GoalsGame.Goals;
        goals.SetGoalNotificationsEnabled(true);
        Assert.False(goals.goalNotificationsEnabled);
        game.Program.Play(1).Click("Yes").Play(1);
        Assert.True(goals.goalNotificationsEnabled);
        goals.OnAppResume();
        Assert.False(goals.goalNotificationsEnabled);
    }

    [Fact]
    public void Reminders_are_offered_three_times_with_a_week_between()
    {
        MemoryFiles files = PlayedGame.NewFiles();
        // The games share their files, so each knows of earlier offers. Day 6 is too soon after
        // day 0, day 8 and day 16 each come eight days after the last offer, and day 30 would be
        // the fourth.
        Assert.Equal([0, 8, 16], new[] { 0, 6, 8, 16, 30 }.Where(day =>
        {
            using var game = new GoalsGame(files: files, daysLater: day);
            return GoalsGame.Goals.notificationPrompt.AttemptToShow(null);
        }));
    }
}
