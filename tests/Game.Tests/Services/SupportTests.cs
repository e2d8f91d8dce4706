/*
 * Checks the help desk from two sides. NewPlayer clicks through the built-in answers and the
 * support mail, while the other tests build a scene around RemoteDesk, a client that records what
 * the game asks of it and passes on unread counts through Tell. Start must run before a test
 * reaches for SpiderGameManager.AsGM or calls Tell, since building the scene creates the manager
 * and connects the listener. Two small subclasses at the end provoke a failing row and a doubled
 * title in the support data.
 */
using Game.Services;
using Game.Tests.Spider;
using Game.UI;

namespace Game.Tests.Services;

public sealed class SupportTests
{
    [Fact]
    public void The_answers_need_no_network_and_mail_is_offered_only_with_an_address()
    {
        const string Write = "Write an e-mail to support";
        using var player = new NewPlayer();
        player.Start().GetToTable().OpenFromSettings("Support");
        Assert.False(player.Shows(Write));
        Assert.True(player.Click("Can I take a move back?").ShowsPartOf("Undo takes back one move"));
        Assert.NoErrors(player.Program.Log.Errors);

        // The same player starts again, now with an address, and the mail can be offered. The
        // window size given here must reappear in the body of the mail.
        player.Settings["SupportEmail"] = "help@makers.example";
        player.Start(width: 800, height: 1400).GetToTable().OpenFromSettings("Support", Write);
        string mail = Assert.Single(player.Program.Window.OpenedAddresses);
        Assert.StartsWith("mailto:help@makers.example?subject=Spider%20Support&body=", mail);
        // The body is percent-encoded inside the address, so it is decoded before line breaks and
        // spaces can be compared.
        Assert.Contains("\nScreen Resolution : 800 x 1400\n", Uri.UnescapeDataString(mail));
    }

    [Fact]
    public void One_section_or_one_answer_can_be_opened_by_its_id()
    {
        using var player = new NewPlayer();
        player.Start().GetToTable();
        KDRHelpDeskProvider desk = SpiderGameManager.AsGM!.helpDeskProvider!;
        desk.ShowFaqSection("rewards");
        Assert.Equal((true, false), (player.Wait(1).Shows("What are goals?"), player.Shows("How do I win?")));
        desk.ShowFaqPage("folder");
        Assert.True(player.Wait(1).ShowsPartOf("--data"));
    }

    [Fact]
    public void Each_question_for_waiting_replies_is_answered_once_and_only_a_new_count_is_news()
    {
        var desk = new RemoteDesk();
        using HeadlessGame program = Start(desk);
        SpiderGameManager game = SpiderGameManager.AsGM!;
        List<bool> answers = [];
        List<int> news = [];
        game.helpDeskProvider!.customerServiceResponseReceived += news.Add;
        game.IsCustomerServiceResponseWaiting(answers.Add);
        game.IsCustomerServiceResponseWaiting(answers.Add);
        // The first count answers both waiting questions, and the later ones don't answer them
        // again. Of the seven counts three are news: 3, the text "4" read as a number, and one
        // later 4. The repeated 3, the unreadable "many" and the 0 are never announced themselves.
        foreach (object count in (object[])[3, 3, "4", "many", 4, 0, 4]) desk.Tell(count, program);
        Assert.Equal([true, true], answers);
        Assert.Equal([3, 4, 4], news);

        // Each opening from the settings is followed by a count: with 4 the conversation is shown,
        // with the unreadable "many" the list of questions.
        game.ShowHelpDeskFromSettings();
        desk.Tell(4, program);
        game.ShowHelpDeskFromSettings();
        desk.Tell("many", program);
        Assert.Equal(["conversation", "questions"], desk.Shown);
    }

    [Fact]
    public void A_client_may_tell_its_events_as_texts()
    {
        using HeadlessGame program = Start(new RemoteDesk());
        KDRHelpDeskProvider provider = SpiderGameManager.AsGM!.helpDeskProvider!;
        List<string> heard = [];
        provider.GetUnreadMessagesCount(count => heard.Add($"{count} unread"));
        provider.customerServiceResponseReceived += count => heard.Add($"{count} new");
        provider.viewedResponse += () => heard.Add("viewed");
        // An unreadable text counts as 0 here and still answers the question. The count of in-app
        // notifications is stricter and throws a FormatException, as the last line shows.
        provider.didReceiveUnreadMessagesCount("many");
        provider.didReceiveInAppNotificationCount("2");
        provider.helpDeskSessionBegan();
        Assert.Equal(["0 unread", "2 new", "viewed"], heard);
        Assert.Throws<FormatException>(() => provider.didReceiveInAppNotificationCount("many"));
    }

    [Fact]
    public void Each_deal_asks_for_replies_while_the_help_desk_is_switched_on()
    {
        var desk = new RemoteDesk();
        using HeadlessGame program = Start(desk);
        SpiderGameManager game = SpiderGameManager.AsGM!;
        foreach (bool isOn in (bool[])[true, false, true])
        {
            game.helpDeskProvider!.Active = isOn;
            // The counter runs on through all three rounds, so each round compares it with its own
            // starting value. A deal adds one request while the provider is active and none while
            // it isn't.
            int before = desk.TimesAsked;
            game.gameLogic.DealNewRandomGameWithSeed(8);
            program.Play(4);
            Assert.Equal(isOn ? 1 : 0, desk.TimesAsked - before);
        }
    }

    [Fact]
    public void A_waiting_reply_brings_the_support_row_into_view()
    {
        var desk = new RemoteDesk();
        using HeadlessGame program = Start(desk);
        KDRUIManager.instance!.ShowSettingsMenu();
        // The argument is evaluated first: the settings get half a second to open, and only then
        // the count arrives. Another half second lets the row come into view before it is clicked.
        desk.Tell(1, program.Play(0.5f));
        program.Play(0.5f).Click("Support");
        desk.Tell(1, program);
        Assert.Equal(["conversation"], desk.Shown);
    }

    [Fact]
    public void A_row_that_fails_does_not_cost_the_message()
    {
        using HeadlessGame program = Start(new RemoteDesk());
        string mail = new BrokenTable().RetrieveEmailData();
        Assert.Contains("\nBroken : N/A\n", mail);
        Assert.Contains("\nGames Played : 0\n", mail);
    }

    [Fact]
    public void A_developer_is_told_of_a_title_that_comes_twice()
    {
        using HeadlessGame program = Start(new RemoteDesk());
        DoubledProvider provider = SpiderGameManager.AsGM!.Add(new DoubledProvider());
        // The check runs over several frames, so it is started on a provider that belongs to the
        // game, and the frames played below let it finish before the log is read.
        provider.Run(provider.ValidateServiceKeys());
        Assert.Equal(["KDRServiceDataCenter - Duplicate key detected: Store"],
            program.Play(0.2f).Log.Lines.Select(line => line.Text).Where(text => text.Contains("Duplicate key")));
    }

    /// <summary>
    /// Builds a scene with the given client as its help desk and plays the first frames. The caller
    /// owns the returned game and has to dispose it.
    /// </summary>
    private static HeadlessGame Start(IHelpDeskClient desk)
    {
        var program = new HeadlessGame(files: PlayedGame.NewFiles());
        GameScene.Build(program.Stage, variant: new() { HelpDesk = desk });
        return program.Play(0.2f);
    }

    private sealed class BrokenTable : SpiderServiceDataCenter
    {
        protected override void PopulateServiceData()
        {
            base.PopulateServiceData();
            // Adding the row succeeds; the exception comes when its value is fetched. The mail
            // then shows "N/A" for this row and keeps the others.
            Add("Broken", () => throw new IOException("The system doesn't answer"));
        }
    }

    /// <summary>
    /// Supplies its own table through CreateServiceDataCenter and ignores replies, so that nothing
    /// but the check of the titles is at work.
    /// </summary>
    private sealed class DoubledProvider() : KDRHelpDeskProvider(new RemoteDesk())
    {
        public override void ReceivedCustomerServiceResponseNotification(int messageCount) { }
        public override void ViewedResponse() { }
        protected override KDRServiceDataCenter CreateServiceDataCenter() => new Table();

        private sealed class Table : SpiderServiceDataCenter
        {
            protected override void PopulateServiceData()
            {
                base.PopulateServiceData();
                // The base class has already added a row of this title, so the second one makes
                // the duplicate.
                Add("Store", () => "");
            }
        }
    }

    private sealed class RemoteDesk : IHelpDeskClient
    {
        public Action<string, IReadOnlyDictionary<string, object?>?>? Listener { private get; set; }

        public List<string> Shown { get; } = [];

        public int TimesAsked { get; private set; }

        public void Tell(object count, HeadlessGame program)
        {
            // The event is raised on a thread of its own, as a client might do it. Join makes sure
            // it has been delivered, and the frame after it lets the game deal with it on its own
            // thread.
            var own = new Thread(() => Listener!(IHelpDeskClient.UnreadCountEvent, new Dictionary<string, object?> { ["count"] = count }));
            own.Start();
            own.Join();
            program.RunFrame();
        }

        public void Install(string appId, string domainName, Dictionary<string, object?> configuration) { }
        public void RequestUnreadMessageCount(bool fetchFromServer) => TimesAsked++;
        public void ShowFaqs(Dictionary<string, object?> metadata) => Shown.Add("questions");
        public void ShowFaqSection(string section, Dictionary<string, object?> metadata) => Shown.Add(section);
        public void ShowFaqPage(string publishId, Dictionary<string, object?> metadata) => Shown.Add(publishId);
        public void ShowConversation(Dictionary<string, object?> metadata) => Shown.Add("conversation");
    }
}
