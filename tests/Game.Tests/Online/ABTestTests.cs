/*
 * Follows an A/B test from its JSON setting to the bucket a player ends up in and the events that
 * tell of it. Start builds an OnlineGame from the test, a state parameter, a settings delay and a
 * launch link, and Bucket then reads the result from the manager's current instance. Starts within
 * one test share the same files, so a later start meets the player whom an earlier one saved. The
 * remaining tests check the draw by weights, faulty configurations and setting a bucket by hand.
 */
using Engine.Files;
using Game.Tests.Spider;

namespace Game.Tests.Online;

public class ABTestTests
{
    // everybody is drawn into A; 1 collapses to B at the next start, 2 at once, 3 for future players
    private const string Test = """
        [{
          "testName": "Colour", "targetedUserTypes": "New",
          "buckets": [{ "id": 4, "weight": 1, "name": "A", "nameForAnalytics": "a" }, { "id": 9, "weight": 0, "name": "B", "nameForAnalytics": "b" }],
          "testCollapseConfig": [
            { "adParamValue": 1, "bucketToCollapseTo": 9 },
            { "adParamValue": 2, "bucketToCollapseTo": 9, "collapseImmediately": true },
            { "adParamValue": 3, "bucketToCollapseTo": 9, "futureUsersOnly": true }]
        }]
        """;

    /// <summary>
    /// xUnit makes a new instance of the class for each case, so a case begins with fresh files and
    /// shares them only among its own starts.
    /// </summary>
    private readonly MemoryFiles files = PlayedGame.NewFiles();

    private static string? Bucket => KDRABTestManager.instance!["Colour"]!.GetBucket()?.name;

    /// <summary>
    /// States 0 and 7 match no adParamValue and change nothing. State 3 is for future players, so
    /// one who is already in A stays there.
    /// </summary>
    [Theory]
    [InlineData(0, "A", "A")]
    [InlineData(1, "A", "B")]
    [InlineData(2, "B", "B")]
    [InlineData(3, "A", "A")]
    [InlineData(7, "A", "A")]
    public void A_parameter_collapses_the_test_for_a_player_who_is_in_it(int state, string atOnce, string atNextStart)
    {
        using (Start()) Assert.Equal("A", Bucket);
        // The state arrives a second after the start, when the player is already in bucket A; 1.1
        // seconds of play just pass that delay.
        using (OnlineGame late = Start(state, delay: 1))
        {
            late.Program.Play(1.1f);
            Assert.Equal(atOnce, Bucket);
        }
        using OnlineGame game = Start();

        // This third start has state 0 again, so a B after state 1 can only come from what the
        // second start saved.
        Assert.Equal(atNextStart, Bucket);
        // The record lies in the shared files and covers all three starts, so each event must have
        // been sent once in total.
        Assert.Equal(atNextStart == "B" ? ["ab_TestName", "ab_TestNameCollapse"] : ["ab_TestName"], game.SentNames("warehouse").Where(name => name.StartsWith("ab_")));
        Assert.Equal(atNextStart.ToLower(), game.Sent("warehouse")[^1].GetProperty("abtest_bucket").GetString());
    }

    [Fact]
    public void A_future_player_gets_the_collapsed_bucket()
    {
        // There was no earlier start, so this player counts as a future one and state 3 applies.
        using (Start(state: 3)) Assert.Equal("B", Bucket);
    }

    [Fact]
    public void A_player_outside_the_target_stays_outside()
    {
        // This start without the test uses the same files, so the player is no longer new at the
        // next one. The test targets "New", and even the immediate collapse of state 2 gives no
        // bucket.
        new OnlineGame(files: files).Dispose();
        using (Start(state: 2)) Assert.Null(Bucket);
    }

    /// <summary>
    /// B has weight 0, so here it can only come from the link. Another test's name or the missing
    /// bucket C leaves the player with the draw, A.
    /// </summary>
    [Theory]
    [InlineData("spider://launch?abtest=AB_TESTNAMECOLLAPSE&abbucket=b", "B")]
    [InlineData("spider://parameters?abtest=ABTestState&abbucket=B", "B")]
    [InlineData("spider://launch?abtest=Other&abbucket=B", "A")]
    [InlineData("spider://launch?abtest=ABTestState&abbucket=C", "A")]
    public void The_link_of_the_first_start_chooses_the_bucket(string link, string bucket)
    {
        using (Start(link: link)) Assert.Equal(bucket, Bucket);
    }

    [Fact]
    public void Buckets_are_drawn_by_their_weights()
    {
        using var program = new HeadlessGame();
        program.Stage.Random = new(1);
        KDRABTest test = KDRABTest.CreateNew(new()
        {
            testName = "Draw", targetedUserTypes = KDRABTest.UserTypes.All, targetedUserPlatforms = KDRABTest.UserPlatforms.All,
            buckets = [new(0, 1, "a"), new(1, 1, "b"), new(2, 2, "c")],
        });
        var shares = Enumerable.Range(0, 8000).CountBy(_ => test.PickRandomBucketForUser()!.id).OrderBy(count => count.Key);

        // Weights 1, 1 and 2 of 4 should give 2000, 2000 and 4000 of the 8000 draws. Division by
        // 200 and rounding allow each count to be off by up to 100.
        Assert.Equal([10, 10, 20], shares.Select(count => Math.Round(count.Value / 200.0)));
    }

    /// <summary>
    /// An empty object is a valid test with default values, so each of the first three rows spoils
    /// a single field. Two empty objects share the default name: the second is refused and one is
    /// left. A null in or for the buckets rejects the whole setting.
    /// </summary>
    [Theory]
    [InlineData("""[{ "testName": "" }]""", "KDRABTest() initialized with invalid test name", 0)]
    [InlineData("""[{ "buckets": [] }]""", "KDRABTest() initialized with invalid number of buckets", 0)]
    [InlineData("""[{ "targetedUserTypes": 0 }]""", "KDRABTest() initialized with invalid targeted users", 0)]
    [InlineData("[{}, {}]", "Trying to override existing A/B test: New AB Test", 1)]
    [InlineData("""[{ "buckets": [null] }]""", "The setting \"ABTests\" must be a list of the documented form; its default is used", 0)]
    [InlineData("""[{ "buckets": null }]""", "The setting \"ABTests\" must be a list of the documented form; its default is used", 0)]
    public void A_faulty_test_is_told_and_left_out(string tests, string error, int left)
    {
        using var game = new OnlineGame(new Dictionary<string, string> { ["ABTests"] = tests });
        Assert.Equal((error, left), (Assert.Single(game.Errors), KDRABTestManager.instance!.GetActiveABTests().Length));
    }

    [Fact]
    public void A_bucket_can_be_set_by_hand_but_only_one_that_exists()
    {
        using OnlineGame game = Start();
        SpiderABTestManager manager = SpiderABTestManager.gameInstance!;
        KDRABTest test = manager["Colour"]!;
        manager.SetUserBucketForTest("Colour", test.GetBucketWithName("B")!.id);
        Assert.Equal(("B", true), (test.GetBucketName(), manager.IsUserInTest("Colour")));

        // No bucket has the id 77. The earlier choice of B is not kept: the name becomes empty and
        // the player leaves the test.
        manager.SetUserBucketForTest("Colour", 77);
        Assert.Equal(("", false), (test.GetBucketName(), manager.IsUserInTest("Colour")));
        Assert.Equal(["AB Test Bucket is null or has an empty name string"], game.Errors);
    }

    [Fact]
    public void Every_fault_of_a_configuration_is_told()
    {
        using var game = new HeadlessGame();
        Assert.False(KDRABTest.CreateNew(new()).IsValid);
        // The checks go on after the first fault, so one empty configuration gives three errors,
        // in this order.
        Assert.Equal(["test name", "number of buckets", "targeted users"], game.Log.Errors.Select(error => error.Split("invalid ")[1]));
    }

    /// <summary>
    /// The analytics keys are copied, so the shared dictionary stays unchanged. The link is queued
    /// in prepare because it must be there before the program starts.
    /// </summary>
    private OnlineGame Start(int state = 0, int delay = 0, string link = "") => new(
        new Dictionary<string, string>(OnlineGame.AnalyticsKeys) { ["ABTests"] = Test, ["ABTestState"] = $"{state}", ["SettingsDelaySeconds"] = $"{delay}" },
        files, prepare: program => program.Stage.Launches.Enqueue(new(link)));
}
