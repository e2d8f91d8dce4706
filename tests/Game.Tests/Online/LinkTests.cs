/*
 * Launches links and reminder data into a whole headless game and checks what its handlers and
 * managers make of them. The test class is itself a link handler: Start registers it for the key
 * "place" at three moments, and takesAt decides at which of them it reports a link as taken.
 * Offers pile up in a list as text, which the tests compare with the expected sequence. Links come
 * in through the stage's launch queue, either before the first frame or later through game.Launch,
 * and frames have to run before they are handled.
 */
using Engine.Desktop;
using Game.UI;
using static Game.Online.KDRLinkManager.HandlingContext;

namespace Game.Tests.Online;

public sealed class LinkTests : KDRILinkHandler
{
    private readonly List<string> offers = [];
    private KDRLinkManager.HandlingContext takesAt;

    bool KDRILinkHandler.AttemptHandleLink(string link, string linkParams, KDRLinkManager.HandlingContext context)
    {
        offers.Add($"{link}={linkParams} {context}");
        // Taken at the chosen moment only; false at an earlier one leaves the link waiting for the
        // next moment it is registered for.
        return context == takesAt;
    }

    [Fact]
    public void A_link_is_offered_at_each_moment_until_it_is_taken()
    {
        using OnlineGame game = Start(ViewDismissed, link: "spider://launch?place=1&source=mail");
        game.Launch("spider://launch?place=1");
        game.Launch("spider://launch?other=2&place=a=b");
        // Three dismissals, yet each value is expected once under ViewDismissed, because a link
        // that was taken then is not offered again. The value "a=b" also shows that the parameter
        // is split at its first equals sign.
        for (int i = 0; i < 3; i++) KDRUIManager.instance!.OnViewDismissed.Trigger();

        Assert.Equal(["place=1 BeforeDoFirstUpdate", "place=1 LinkReceived", "place=a=b LinkReceived", "place=1 ViewDismissed", "place=a=b ViewDismissed"], offers);
        Assert.Equal(["mail", ""], game.Sent("events").Where(sent => sent.GetProperty("name").GetString() == "DeepLinkLaunched")
            .Select(sent => sent.GetProperty("parameters").GetProperty("parameter_deep_link_source").GetString()));
    }

    [Fact]
    public void A_second_start_hands_its_link_to_the_running_game()
    {
        using OnlineGame game = Start(LinkReceived);
        string folder = Path.Combine(Path.GetTempPath(), Guid.NewGuid().ToString());
        bool isClosing = false;
        using var running = new SecondStart(folder, launch =>
        {
            if (!isClosing) game.Program.Stage.Launches.Enqueue(launch);
            return !isClosing;
        }, game.Program.Log);

        // Repeated until the running side accepts, since it may not be listening yet. One success
        // means one queued launch, hence the single offer expected below.
        game.WaitUntil(() => SecondStart.HandOver(folder, new("spider://launch?place=ä")));
        Assert.False(SecondStart.HandOver(folder, new(new string('x', 20_000))));
        Assert.True(SecondStart.HandOver(folder + "/", new(ReminderData: """{"isNewGoalsReminder":true}""")));
        isClosing = true;
        // The callback reads isClosing when it is called, so this hand-over is refused and its
        // link is not queued.
        Assert.False(SecondStart.HandOver(folder, new("spider://launch?place=late")));
        game.Program.Play(0.1f);

        Assert.Equal(["place=ä LinkReceived"], offers);
        Assert.True(game.Manager.enteredFromGoalsNotification);
    }

    [Theory]
    [InlineData("://launch?place=1")]
    [InlineData("https://example.org/?place=1")]
    [InlineData("spider://launch?")]
    [InlineData("spider://launch?&&==&place=&%zz&lrst=&lrsth=\0")]
    [InlineData("{\"a\":")]
    public void Garbage_does_nothing(string garbage)
    {
        using OnlineGame game = Start(LinkReceived);
        // Sent flushes the queued events before it reads the file, so both counts are complete and
        // any event caused by the garbage would show as a difference.
        int events = game.Sent("warehouse").Count;
        game.Launch(garbage, reminderData: garbage);

        Assert.Empty(offers);
        Assert.NoErrors(game.Errors);
        Assert.Equal(events, game.Sent("warehouse").Count);
    }

    [Theory]
    [InlineData("secret", "secret", true, true)]
    [InlineData("secret", "secret", false, true)]
    [InlineData("secret", "guess", false, false)]
    [InlineData("", "", true, false)]
    public void A_restore_link_counts_when_it_is_signed_with_a_secret_that_is_set(string secret, string signedWith, bool atStart, bool isRestored)
    {
        // The hash covers the value of lrst followed by the secret, here "1" + signedWith. The
        // upper-case LRSTH shows that the key is found whatever its case.
        string link = $"spider://launch?lrst=1&LRSTH={KDRUtil.CalcMD5("1" + signedWith)}";
        using var game = new OnlineGame(
            new Dictionary<string, string> { ["PackRestoreSecret"] = secret }, prepare: program => program.Stage.Launches.Enqueue(new(atStart ? link : "")));
        if (!atStart) game.Launch(link);

        Assert.Equal(isRestored, game.Manager.gameLogic.winningAnimations.GetCurrentWinningAnimationPackIndex() == 1);
    }

    /// <summary>
    /// A known key decides even when its value is false: the second row reports nothing, although a
    /// true goals key follows. The number 0 in the third row still counts as an entry from goals.
    /// </summary>
    [Theory]
    [InlineData("""{"isDailyChallengeReminder":true,"isNewGoalsReminder":true}""", "EnteredFromDailyNotification")]
    [InlineData("""{"isDailyChallengeReminder":false,"isNewGoalsReminder":true}""", "")]
    [InlineData("""{"isNewGoalsReminder":0}""", "EnteredFromGoalNotification")]
    [InlineData("""{"isPuzzlePieceReminder":true}""", "EnteredFromPuzzleNotification")]
    [InlineData("""{"comeBackNotificationDay":2}""", "Comeback_Notification")]
    [InlineData("""{"doubleXpComeBackNotificationDay":3}""", "EnteredFromDoubleXpNotification")]
    public void The_first_known_key_of_a_reminder_tells_where_the_player_comes_from(string data, string told)
    {
        using OnlineGame game = Start(LinkReceived);
        int before = game.Sent("warehouse").Count;
        game.Launch(reminderData: data);

        Assert.Equal(told, string.Concat(game.SentNames("warehouse").Skip(before).Take(1)));
        Assert.Equal(told.Contains("Daily"), game.Manager.enteredFromDailyChallengeNotification);
    }

    /// <summary>
    /// Everything is set in prepare, before the first frame, because a link queued at the start is
    /// already offered at BeforeDoFirstUpdate.
    /// </summary>
    private OnlineGame Start(KDRLinkManager.HandlingContext moment, string link = "") => new(OnlineGame.AnalyticsKeys, prepare: program =>
    {
        takesAt = moment;
        KDRLinkManager.instance!.linkHandlers.Add(new(this, "place", BeforeDoFirstUpdate | LinkReceived | ViewDismissed));
        program.Stage.Launches.Enqueue(new(link));
    });
}
