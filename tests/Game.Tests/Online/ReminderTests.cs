/*
 * Schedules reminders in a headless game, moves time on by long frames and checks what the window
 * shows, what stays pending and what a click leads to. The class is a notification provider whose
 * answer is the list wanted; Want replaces that list, registers the class and refreshes, which
 * makes the manager ask for it. Times are relative to the game's clock, so a frame of 290 seconds
 * brings a reminder of five minutes close to its due time. Clicks arrive either as window input or
 * as launches with reminder data, and the tests then look at the manager's flags or the open
 * views.
 */
using Game.Daily;
using Game.Goals;
using Game.Tests.Spider;
using Game.UI;

namespace Game.Tests.Online;

public sealed class ReminderTests : KDRINotificationProvider
{
    private List<KDRNotification> wanted = [];

    private static KDRNotificationManager Manager => KDRNotificationManager.instance!;

    List<KDRNotification> KDRINotificationProvider.GetLocalNotificationsToSchedule() => wanted;

    [Theory]
    [InlineData(InputKind.FocusLost, 1)]
    [InlineData(InputKind.FocusGained, 0)]
    public void A_due_reminder_is_shown_once_and_only_to_a_player_who_looks_elsewhere(InputKind focus, int shown)
    {
        using var game = new OnlineGame();
        // One reminder of four can appear in this test: "Past" was due before it was scheduled,
        // "Later" lies beyond the time played, and "No channel" differs from "Due" in its channel
        // alone.
        Want(Reminder("Due", code: 11, minutes: 5), Reminder("Past", code: 12, minutes: -1), Reminder("Later", code: 13, minutes: 60),
            Reminder("No channel", code: 14, minutes: 5) with { notificationChannelID = KDRNotificationManager.NOTIFICATION_CHANNEL_ID_PUZZLE_PIECE });
        game.Program.Window.Send(new(focus));

        game.Program.RunFrame(290);
        Assert.Empty(game.Program.Window.Notifications);
        // Due at 300 seconds: 290 have passed without a notification, the first frame of 20
        // crosses the mark at 310, and the second shows that it is not repeated.
        game.Program.RunFrame(20).RunFrame(20);
        Assert.Equal(Enumerable.Repeat(("Due", "Text", ""), shown), game.Program.Window.Notifications);

        // Coming back to the window clears what was shown, so the list is empty for both rows.
        game.Program.Window.Send(new(InputKind.Minimised));
        game.Program.Window.Send(new(InputKind.Restored));
        Assert.Empty(game.Program.RunFrame().Window.Notifications);
    }

    [Fact]
    public void A_click_on_a_reminder_hands_its_data_over_and_the_others_go_when_the_player_is_back()
    {
        using var game = new OnlineGame();
        Want(Reminder("Goals", code: 11, minutes: 1) with { userInfo = new() { [KDRGameManagerBase.NewGoalsReminderKey] = true } }, Reminder("Other", code: 12, minutes: 1));
        game.Program.Window.Send(new(InputKind.FocusLost));
        string data = game.Program.RunFrame().RunFrame(90).Window.Notifications.Single(note => note.Title == "Goals").Data;

        // The click comes before the focus, and the frame after both removes "Other" as well,
        // though nobody clicked on it.
        game.Program.Window.Send(new(InputKind.NotificationClicked) { Text = data });
        game.Program.Window.Send(new(InputKind.FocusGained));

        Assert.Empty(game.Program.RunFrame().Window.Notifications);
        Assert.True(game.Manager.enteredFromGoalsNotification);
    }

    [Theory]
    [InlineData(KDRGameManagerBase.DailyChallengeReminderKey, false)]
    [InlineData(KDRGameManagerBase.DailyChallengeReminderKey, true)]
    [InlineData(KDRGameManagerBase.NewGoalsReminderKey, true)]
    public void In_the_running_game_a_click_opens_what_was_announced_as_soon_as_nothing_is_in_the_way(string key, bool isBusy)
    {
        using var game = new OnlineGame();
        KDRUIManager ui = KDRUIManager.instance!;
        if (isBusy) ui.ShowSettingsMenu();
        game.Program.Play(1);

        game.Launch(reminderData: $$"""{"{{key}}":true}""");
        game.Program.Play(1);
        Assert.Equal(!isBusy, IsOpen());
        // Clears the way in both cases. If the settings menu was open, the announced view has been
        // waiting and opens now; if not, it had opened already, is dismissed here and must not
        // come back.
        ui.DismissAllViewsImmediately();
        game.Program.Play(1);
        Assert.Equal(isBusy, IsOpen());

        bool IsOpen() => key == KDRGameManagerBase.NewGoalsReminderKey ? ui.IsShowingUI<KDRGoalsController>() : ui.IsShowingUI<KDRDailyChallengesController>();
    }

    [Fact]
    public void The_reminder_that_welcomes_the_player_back_grants_its_reward_at_once()
    {
        using var game = new OnlineGame();
        Assert.False(EarnsDouble());
        game.Launch(reminderData: """{"doubleXpComeBackNotificationDay":1}""");
        Assert.True(EarnsDouble());
        // No frame runs between the change of the clock and the next question, so the end of the
        // bonus is found from the clock at the moment of asking.
        game.Program.Clock.Now += TimeSpan.FromDays(2);
        Assert.False(EarnsDouble());

        static bool EarnsDouble() => KDRProgressionManager.instance!.AddExpForGameWon(null).HasBonusType(KDRGameWonExpResult.BonusType.XpEvent);
    }

    [Fact]
    public void A_repeating_reminder_does_not_make_up_for_a_long_sleep()
    {
        using var game = new OnlineGame();
        Want(Reminder("Hourly", code: 11, minutes: 1) with { interval = KDRNotification.RepeatInterval.Hour });
        game.Program.Window.Send(new(InputKind.FocusLost));

        // Due at minute 1 and hourly from then on. The long frame ends at minute 330 and passes
        // six due times (1, 61, 121, 181, 241, 301), but one notification is shown for them, and
        // the minute after it adds none.
        Assert.Single(game.Program.RunFrame(5.5f * 3600).RunFrame(60).Window.Notifications);
        // The rhythm of the first due time is kept: the next one is minute 361, and 331 minutes
        // plus 1801 seconds ends one second after it.
        Assert.Equal(2, game.Program.RunFrame(1801).Window.Notifications.Count);
    }

    [Fact]
    public void A_refresh_forgets_what_is_not_wanted_any_more_and_asks_the_player_back_in_the_evening()
    {
        using var game = new OnlineGame();
        Want(Reminder("Gone", code: 11, minutes: 5));
        // An empty list withdraws "Gone", since a refresh schedules what the providers want now.
        Want();
        Dictionary<int, Reminder> pending = game.Program.Stage.Reminders.Pending;

        // Codes 7 to 9 belong to the plain reminders to come back, which this game replaces by its
        // own, such as 102.
        Assert.DoesNotContain(pending.Keys, code => code is 11 or 7 or 8 or 9);
        Assert.Equal((KDRDateTime.Today.AddDays(28).AddHours(19), """{"doubleXpComeBackNotificationDay":2}"""), (pending[102].Time.LocalDateTime, pending[102].Data));
    }

    [Theory]
    [InlineData("true", "7:3 8:28 9:60")]
    [InlineData("false", "")]
    public void The_plain_reminders_to_come_back_follow_the_parameters(string isEnabled, string codesAndDays)
    {
        using var program = new HeadlessGame(facts: new()
        {
            Settings = new Dictionary<string, string> { ["ComeBackNotificationsEnabled"] = isEnabled, ["ComeBackNotificationsDay1"] = "3" },
        });
        program.Add(new KDRThreadManager());
        program.Add(new KDRAdManager());
        // Built from three managers without the game's scene, so that no other provider adds to
        // the pending reminders.
        program.Add(new KDRNotificationManager { localNotificationService = new KDRAndroidNotificationService() }).DoFirstUpdate();
        Assert.Equal(0, Manager.scheduledLocalNotificationCount);
        // The count is still zero after the first update; initialising the ads, even without
        // loading any, is what gets the reminders scheduled.
        KDRAdManager.instance!.InitializeAds(loadAds: false);

        // Written as code:days, so "7:3" is code 7 in three days, the one number that this test
        // sets itself.
        Assert.Equal(codesAndDays, string.Join(' ', program.Stage.Reminders.Pending.Select(one => $"{one.Key}:{(one.Value.Time.Date - KDRDateTime.Today).Days}")));
    }

    [Theory]
    [InlineData(13, false)]
    [InlineData(15, true)]
    public void Two_weeks_away_earn_the_reward(int days, bool isEarned)
    {
        var files = PlayedGame.NewFiles();
        // The first game is disposed before the second starts on the same files, from which the
        // second learns how long the player was away.
        using (new OnlineGame(files: files)) Assert.False(SpiderNotificationManager.gameInstance!.hasTriggeredDoubleXP);
        using (new OnlineGame(files: files, daysLater: days)) Assert.Equal(isEarned, SpiderNotificationManager.gameInstance!.hasTriggeredDoubleXP);
    }

    [Fact]
    public void The_reminders_of_a_provider_that_has_left_go_with_the_next_refresh()
    {
        using var game = new OnlineGame();
        Want(Reminder("Wanted", code: 11, minutes: 5));
        int pending = Manager.scheduledLocalNotificationCount;
        Manager.UnRegisterNotificationProvider(this);
        Manager.RefreshLocalNotifications();
        // Compared with the earlier count because the game has reminders of its own pending;
        // leaving the manager takes away the one from this class, once a refresh has run.
        Assert.Equal(pending - 1, Manager.scheduledLocalNotificationCount);
    }

    private static KDRNotification Reminder(string title, int code, int minutes) => new(title, "Text")
    {
        requestCode = code, fireDate = KDRDateTime.Now.AddMinutes(minutes), notificationChannelID = KDRNotificationManager.NOTIFICATION_CHANNEL_ID_NEW_GOALS,
    };

    /// <summary>
    /// The list must be in place before the refresh, which reads it through
    /// GetLocalNotificationsToSchedule.
    /// </summary>
    private void Want(params List<KDRNotification> reminders)
    {
        wanted = reminders;
        Manager.RegisterNotificationProvider(this);
        Manager.RefreshLocalNotifications();
    }
}
