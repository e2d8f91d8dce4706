/*
 * Checks how texts from outside are read: server replies, event settings, picture paths, buckets
 * and dates. The event tests take the valid settings from Announced, spoil or extend one text, and
 * only then call Start, which builds the game from them. A wrong text has to end in a logged
 * reason or a fallback, without harm to other events.
 */
using Game.Goals;
using Game.Tests.Events;
using Game.Weekly;

namespace Game.Tests.Weekly;

// What the makers and their server write.
public partial class CommunityEventTests
{
    /// <summary>
    /// A total of -1 means that none was found. The stat is looked up by its id, so 1200 is taken
    /// although it stands second. A successful reply without that stat gives -1 and no error.
    /// </summary>
    [Theory]
    [InlineData("""{"success":false,"payload":"bad"}""", -1, "bad")]
    [InlineData("""{"success":false}""", -1, "unknown error")]
    [InlineData("""{"success":true,"payload":{"event_obj":{"stats":[{"stat_id":2,"value":7},{"stat_id":1,"value":1200}]}}}""", 1200, null)]
    [InlineData("""{"success":true,"payload":{"event_obj":{"stats":[{"stat_id":2,"value":7}]}}}""", -1, null)]
    public void A_reply_gives_a_total_or_the_servers_reason(string text, int total, string? error) =>
        Assert.Equal(new(total, error), CommunityReply.Read(text, statId: 1));

    [Theory]
    [InlineData("Variants", "[1]", "no JSON object")]
    [InlineData("Variants", """{"a": {"ID": "x", "name": "X", "rewards": [[]]}}""", "a tier without rewards")]
    [InlineData("Variants", """{"a": {"ID": "x", "name": "X", "rewards": [[{"resourceID": 1, "resourceType": 0}]]}}""", "inconsistent tier counts")]
    [InlineData("Config", """{"startDate": "3/7/2024", "endDate": "3/7/2024", "tierRequirements": [1]}""", "End date is before start date")]
    public void A_wrong_text_costs_only_its_own_event(string name, string text, string reason)
    {
        Dictionary<string, string> settings = Announced();
        settings["CommunityEvent_DynamicKeys"] = """["wrong", 7, "spring"]""";
        (settings["CommunityEvent_wrong_Config"], settings["CommunityEvent_wrong_Variants"]) = (Config, Variants);
        // Written after the valid pair, so exactly one text of the "wrong" event is bad. The 7
        // among the keys is no name and is passed over without an error of its own.
        settings[$"CommunityEvent_wrong_{name}"] = text;

        using HolidayGame game = Start(settings);

        Assert.Equal("spring", Assert.Single(Community.eventList).eventDefinition.eventId);
        Assert.Contains(reason, Assert.Single(game.TakeErrors()));
    }

    [Theory]
    [InlineData("icons/gift", true)]
    [InlineData("../../secret", false)]
    [InlineData("/etc/hosts", false)]
    [InlineData("CustomBack.png", false)]
    public void A_picture_that_the_makers_name_has_to_be_a_shipped_one(string path, bool isTaken)
    {
        using HolidayGame game = Start([]);

        // A path that is refused is replaced by another picture and logs one error; an accepted
        // one comes back unchanged.
        string? shown = new KDRCommunityEventTierReward(20, KDRVisualCustomizationRewardType.CardBack, path).GetResourceDefinitionForReward()!.GetPicturePath();

        Assert.Equal((isTaken, isTaken ? 0 : 1), (shown == path, game.TakeErrors().Length));
    }

    [Theory]
    [InlineData("", true)]
    [InlineData("A", true)]
    [InlineData("B", false)]
    public void An_event_for_one_bucket_is_kept_from_the_others(string required, bool isOffered)
    {
        Dictionary<string, string> settings = Announced();
        // Config holds a single opening brace, so the bucket is inserted once, as the first entry
        // of the object.
        settings["CommunityEvent_spring_Config"] = Config.Replace("{", $$"""{"bucket": "{{required}}", """);
        using HolidayGame game = Start(settings);
        // The game's own test manager has to go before InBucket is added, so that the event asks
        // the latter for its bucket.
        KDRABTestManager.instance!.DestroyNow();
        game.Program.Add(new InBucket("A"));

        Assert.Equal(isOffered, Event.IsEligibleForCurrentBucket());
    }

    /// <summary>
    /// An empty text keeps the date of the definition, and a written one replaces only its own
    /// side.
    /// </summary>
    [Theory]
    [InlineData("", "", 7, 14)]
    [InlineData("3/9/2024", "", 9, 14)]
    [InlineData("", "3/20/2024", 7, 20)]
    public void A_shipped_event_takes_the_dates_that_are_written_beside_it(string start, string end, int firstDay, int lastDay)
    {
        var written = new KDRCommunityEventDefinition { eventId = "spring", startDate = new(2024, 3, 7), endDate = new(2024, 3, 14) };

        KDRCommunityEventDefinition taken = new KDRCommunityEventDefinitionSO(written, start, end).GetDefinition();

        Assert.Equal((new DateTime(2024, 3, firstDay), new DateTime(2024, 3, lastDay)), (taken.startDate, taken.endDate));
        // The dates go into what GetDefinition returns; the definition that was passed in keeps
        // its own.
        Assert.Equal((7, 14), (written.startDate.Day, written.endDate.Day));
    }

    private sealed class InBucket(string bucket) : KDRABTestManager, KDRICommunityEventABTest
    {
        public string GetCommunityEventBucketName() => bucket;
    }
}
