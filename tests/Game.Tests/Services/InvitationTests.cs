/*
 * Checks when the game asks for a rating or invites to a survey, and what the answers lead to.
 * Most tests start a program with chosen settings and let DaysAsked move its clock day by day, ask
 * once a day and click the answers; the list of days on which a question came is then compared.
 * Store replaces the platform's review service where its failures matter, and NewPlayer is used
 * where the answer has to outlast a restart.
 */
using Game.Services;
using Game.Tests.Online;
using Game.Tests.Spider;
using Game.UI;

namespace Game.Tests.Services;

/// <summary>To rate the game, and to take a survey.</summary>
public sealed class InvitationTests
{
    private const string Survey = "https://makers.example/survey";

    private static SpiderGameManager Manager => SpiderGameManager.AsGM!;

    /// <summary>
    /// The milestones are days 3, 7 and 14. After the last question they count again from a year
    /// later: 14 + 365 + 3 = 382, then 386 and 393. Starting on day 13 gives 13 and then 16, as
    /// three days lie between two questions. Rating or declining for good ends the round, so the
    /// next question comes on day 3 + 365 + 3 = 371.
    /// </summary>
    [Theory]
    [InlineData(0, "Later", new[] { 3, 7, 14, 382, 386, 393 })]
    [InlineData(9, "Later", new[] { 9, 14, 382, 386, 393 })]
    [InlineData(13, "Later", new[] { 13, 16, 384, 388, 395 })]
    [InlineData(0, "Rate", new[] { 3, 371 })]
    [InlineData(0, "Don't ask again,Later", new[] { 3, 371 })]
    public void A_rating_is_asked_for_once_at_each_milestone_and_again_a_year_later(int firstDay, string clicks, int[] askedOn)
    {
        using HeadlessGame program = Start(new() { ["AppStorePageUrl"] = "https://store.example/{0}", ["AppStoreID"] = "spider" });
        Assert.Equal(askedOn, DaysAsked(program, firstDay, 400, Manager.AttemptToShowAppRater, clicks));
        // AppStoreID fills the {0} of the page's address. Rate is clicked on both days, so the
        // page opens twice.
        Assert.Equal(clicks == "Rate" ? 2 : 0, program.Window.OpenedAddresses.Count(address => address == "https://store.example/spider"));
        Assert.NoErrors(program.Log.Errors);
    }

    /// <summary>
    /// An error can come from requesting the review or from launching it; in both cases the game
    /// falls back on its own question.
    /// </summary>
    [Theory]
    [InlineData(null, null, false)]
    [InlineData("NoNetwork", null, true)]
    [InlineData(null, "Busy", true)]
    public void The_games_own_question_stands_in_for_a_store_review_that_fails(string? requestError, string? launchError, bool asksItself)
    {
        using HeadlessGame program = Start(new() { ["AppStorePageUrl"] = "https://store.example/{0}" });
        var store = new Store(requestError, launchError);
        Manager.appRater.ReviewClient = store;
        // On the first day no milestone is reached, so preparing must not bother the store yet.
        Manager.PrepareAppRater();
        Assert.Equal(0, store.Requests);
        program.Clock.Now += TimeSpan.FromDays(3);
        // Day 3 is the first milestone, and now the review is requested ahead of the question.
        Manager.PrepareAppRater();
        Assert.True(Manager.AttemptToShowAppRater());
        // One request serves both preparing and asking. The half second lets the game's own
        // question appear, if it is to come.
        Assert.Equal((1, asksItself), (store.Requests, program.Play(0.5f).FindShown("Rate") is not null));
    }

    [Theory]
    [InlineData(Survey, "Take Survey")]
    [InlineData("", "Rate")]
    public void After_a_win_the_survey_comes_before_the_rating(string survey, string shown)
    {
        using var game = new PlayedGame(settings: new() { ["AppStorePageUrl"] = "https://store.example/{0}", ["surveyUrl"] = survey, ["surveyMinDays"] = "0" });
        // Moves the rater's beginning four days back, past the milestone of day 3, so that the
        // rating is due as well and the order decides.
        game.Manager.appRater.Reset(KDRDateTime.Now.AddDays(-4));
        game.Settings.skipWinningCardAnimations = true;
        game.Deal(KnownGame.Seed).Play(KnownGame.Moves).Wait(15);
        // Exactly one of the two may be on the screen.
        Assert.Equal([shown], ((string[])["Take Survey", "Rate"]).Where(game.IsShown));
    }

    [Fact]
    public void Without_addresses_nobody_is_asked()
    {
        using HeadlessGame program = Start([]);
        // Nothing is ever asked, so the empty click text is never used.
        Assert.Empty(DaysAsked(program, 0, 20, () => Manager.AttemptToShowAppRater() || Manager.AttemptToShowSurvey(), ""));
    }

    /// <summary>
    /// Each case adds one parameter to the survey's address, or replaces the address. Declining
    /// allows another invitation three days later, up to the maximum; taking the survey ends it. A
    /// list of versions or platforms invites only a program it names, and an address that leads to
    /// a file invites nobody.
    /// </summary>
    [Theory]
    [InlineData("surveyVersion", "1", "No Thanks", new[] { 3, 6 })]
    [InlineData("surveyVersion", "1", "Take Survey", new[] { 3 })]
    [InlineData("surveyMaxPrompts", "3", "No Thanks", new[] { 3, 6, 9 })]
    [InlineData("surveyAppVersions", """["0.0.0"]""", "Take Survey", new[] { 3 })]
    [InlineData("surveyPlatforms", """["toaster"]""", "Take Survey", new[] { 3 })]
    [InlineData("surveyAppVersions", """["2.0.0"]""", "", new int[0])]
    [InlineData("surveyPlatforms", """["iOS"]""", "", new int[0])]
    [InlineData("surveyExistingUsersOnly", "true", "", new int[0])]
    [InlineData("surveyABTestName", "absent", "", new int[0])]
    [InlineData("surveyUrl", "file:///etc/passwd", "", new int[0])]
    public void The_parameters_say_who_is_invited_to_the_survey_and_how_often(string name, string value, string click, int[] askedOn)
    {
        using HeadlessGame program = Start(new() { ["surveyUrl"] = Survey, [name] = value });
        Assert.Equal(askedOn, DaysAsked(program, 0, 20, Manager.AttemptToShowSurvey, click));
        // The page opens once when the survey is taken and otherwise not at all.
        Assert.Equal(click == "Take Survey" ? [Survey] : [], program.Window.OpenedAddresses);
    }

    [Fact]
    public void A_taken_survey_stays_taken_until_there_is_a_new_one()
    {
        // The player hands the same settings to each run, so a change made between two starts
        // reaches the next one.
        using var player = new NewPlayer { Settings = { ["surveyUrl"] = Survey, ["surveyMinDays"] = "0" } };
        Assert.True(IsInvited(day: 0));
        player.Wait(1).Click("Take Survey");
        Assert.False(IsInvited(day: 1));
        // A new version makes it another survey, so having taken the first no longer counts.
        player.Settings["surveyVersion"] = "2";
        Assert.True(IsInvited(day: 2));

        // Starts the program again over the same files, so the answer must come from what was
        // saved.
        bool IsInvited(int day)
        {
            player.Start(daysLater: day).GetToTable();
            return Manager.AttemptToShowSurvey();
        }
    }

    [Fact]
    public void The_fixed_values_invite_at_once_and_escape_counts_as_no()
    {
        using HeadlessGame program = Start(OnlineGame.AnalyticsKeys);
        // The provider with fixed values needs neither a setting nor a waiting time, so the
        // invitation comes on the first day.
        Assert.True(new KDRSurveyPrompter(new KDRStaticSurveyDataProvider(Survey)).AttemptToShowSurveyPrompt());
        program.Play(1).Press(Key.Escape);
        // The events are read back from the files. Escape has to be recorded as a refusal, after
        // the prompt and once.
        Assert.Equal(["SurveyPrompt", "SurveyNo"],
            OnlineGame.Sent(program.Files, "events").Select(sent => $"{sent.GetProperty("name")}").Where(name => name.StartsWith("Survey")));
    }

    /// <summary>
    /// Builds the game over fresh files and with a network at hand; the caller disposes the
    /// program.
    /// </summary>
    private static HeadlessGame Start(Dictionary<string, string> settings)
    {
        var program = new HeadlessGame(files: PlayedGame.NewFiles(), facts: new() { Settings = settings, HasNetwork = () => true });
        GameScene.Build(program.Stage);
        return program.Play(0.2f);
    }

    /// <summary>
    /// Asks once on each day from firstDay to lastDay and returns the days on which the answer was
    /// yes. The clicks, separated by commas, are made one after the other each time a question
    /// comes.
    /// </summary>
    private static List<int> DaysAsked(HeadlessGame program, int firstDay, int lastDay, Func<bool> ask, string clicks)
    {
        DateTime start = program.Clock.Now.LocalDateTime;
        List<int> days = [];
        for (int day = firstDay; day <= lastDay; day++)
        {
            program.Clock.Now = start.AddDays(day).AddSeconds(10 * day); // later than the day before, also when summer time ends
            program.RunFrame(1.1f); // events end and begin
            // Clears away what a new day has brought up, which could otherwise stand in the way of
            // the question.
            KDRUIManager.instance!.DismissAllViewsImmediately();
            if (!ask()) continue;
            days.Add(day);
            // A second before each click gives the view time to open.
            foreach (string text in clicks.Split(',')) program.Play(1).Click(text);
            program.Play(0.5f);
        }
        return days;
    }

    /// <summary>
    /// A store whose answers are fixed beforehand and come at once; null means success.
    /// </summary>
    private sealed class Store(string? requestError, string? launchError) : IStoreReview
    {
        /// <summary>
        /// Shows whether the game asked the store too early or twice.
        /// </summary>
        public int Requests { get; private set; }

        public Task<ReviewFlow> RequestReviewFlow()
        {
            Requests++;
            return Task.FromResult(new ReviewFlow(requestError));
        }

        public Task<string?> LaunchReviewFlow(ReviewFlow flow) => Task.FromResult(launchError);
    }
}
