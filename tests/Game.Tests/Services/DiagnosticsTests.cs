/*
 * Checks the rows about game and device that SpiderServiceDataCenter gathers for support, once as
 * a dictionary for the help desk and once as text for a mail. A real game is brought into a known
 * state first, then the rows are asked for and compared. Titles holds the rows of an ordinary
 * game; those of a journey's level or a weekly event come on top while one is played, and have
 * tests of their own.
 */
using Game.Services;
using Game.Tests.Online;
using Game.Tests.Spider;

namespace Game.Tests.Services;

public sealed class DiagnosticsTests
{
    /// <summary>The support's tools find the rows by these.</summary>
    private static readonly string[] Titles =
    [
        "Device Orientation", "Screen Resolution", "Screen DPI", "Density", "Screen Size (inches)", ".NET Version", "Install Date",
        "Games Played", "Sounds", "Reduced Animations", "Dark Mode", "Goal Animations", "Goal Notifications", "Last Winning Animation",
        "Current Game", "Last Game Played", "Last Game Score", "Warehouse UUID", "Warehouse Session", "Advira Version", "Last Ad Networks",
        "Language", "Card Face", "Card Back", "Background", "Card Spot", "Store", "App Version Full", "App Identifier", "Environment",
        "Holiday Events Enabled", "Holiday Event", "Holiday Event Progress", "Holiday Events Num Badges", "Travel Events Enabled", "Travel Event",
        "Travel Event Progress", "Travel Events Num Badges", "Weekly Events Enabled",
        "Country Code", "Brand", "System Time", "Manufacturer", "CPU Architecture", "IDFA",
        "Android Version", "Android SDK", "Device Model", "Device", "Is Migrated Native User", "Migration Version", "Migration Date",
        "Don't Keep Activities", "Fullscreen", "tags", "Settings Remote Config Parameters", "Auto Hints Enabled", "Showing Score",
        "Showing Time/Moves", "Layout Rows", "Emphasized Hints", "High Score 1 Suit", "High Score 2 Suit", "High Score 3 Suit",
        "High Score 4 Suit", "Current Version Install Date", "Right Handed", "Tap To Move", "Card Highlighting", "Unrestricted Deal",
        "Number of Suits", "Free Version", "Show Congrats", "Notifications", "Device Orientation Option", "Game Mode",
        "Winning Animation Packs Unlocked", "Winning Animations Unlocked",
    ];

    /// <summary>
    /// These rows are in the mail but not at the help desk. The other way round it is "tags" alone,
    /// which the mail test leaves out.
    /// </summary>
    private static readonly string[] MailOnly = ["Language", "App Identifier", "Android Version", "Device Model"];

    [Fact]
    public void Mail_and_help_desk_get_their_rows_with_the_values_of_the_moment()
    {
        using var player = new NewPlayer { Settings = OnlineGame.AnalyticsKeys };
        // The first start over these files, so this day also becomes the install date expected
        // below.
        player.Start(daysLater: 3).GetToTable(); // a Tuesday, when a journey begins
        SpiderGameManager game = SpiderGameManager.AsGM!;
        // Made before the deal, the sound option and the record change, so the right values appear
        // only if they are read when the rows are asked for.
        var table = new SpiderServiceDataCenter();
        game.gameLogic.DealNewRandomGameWithSeed(KnownGame.Seed);
        game.SetSoundOption(1);
        // Only the record for two suits is raised; the one for three suits must stay at 0, which
        // shows that the rows are not mixed up.
        game.gameLogic.stats.GetRecord<KDRStatistics.MaximumRecord>("bestScore_2_suit")!.Update(1234);
        player.Wait(4);

        Dictionary<string, string> desk = table.RetrieveHelpDeskData();
        // Compares titles and order, so a missing, additional or moved row fails.
        Assert.Equal(Titles.Except(MailOnly), desk.Keys);
        Assert.Equal(("Reduced", "Random", "1234", "0", "03/17/2026", "android,new user", "DE", "No IDFA"), (desk["Sounds"], desk["Current Game"],
            desk["High Score 2 Suit"], desk["High Score 3 Suit"], desk["Install Date"], desk["tags"], desk["Country Code"], desk["IDFA"]));
        Assert.Equal(KDRAnalyticsManager.instance!.GetTreasureDataUUID(), desk["Warehouse UUID"]);
        // The name of the event depends on the date, so only the form is checked: a name, then ID
        // and digits.
        Assert.Matches(@"^\w.+, ID:\d+$", desk["Holiday Event"]);
        Assert.Equal("0/30", desk["Travel Event Progress"]);
        // A row whose value could not be found leaves such a line in the log; there must be none.
        Assert.DoesNotContain(player.Program.Log.Lines, line => line.Text.Contains("can't be told"));

        // Each line of the mail reads "title : value", and the part before the first separator is
        // the title.
        List<string> mailed = [.. table.RetrieveEmailData().TrimEnd('\n').Split('\n').Select(line => line.Split(" : ")[0])];
        // The mail has an order of its own, so both sides are sorted here; the next line checks
        // one piece of that order.
        Assert.Equal(Titles.Except(["tags"]).Order(), mailed.Order());
        Assert.True(mailed.IndexOf("Card Back") < mailed.IndexOf("CPU Architecture"));

        // A little more than a week after the install the player is no longer new, and the same
        // table drops that tag.
        player.Program.Clock.Now += TimeSpan.FromDays(7.1);
        Assert.Equal("android", table.RetrieveHelpDeskData()["tags"]);
    }

    [Fact]
    public void The_level_of_a_journey_is_told_by_its_deal_while_it_is_played()
    {
        using Events.Traveller player = new Events.Traveller().DealLevel(levelsWon: 2);

        // The journey's level is on the table, so the row with the seed of its deal is there,
        // which the list of ordinary titles lacks.
        Dictionary<string, string> desk = new SpiderServiceDataCenter().RetrieveHelpDeskData();

        // Two levels won of 30 give "2/30", and the seed has to be that of the current deal.
        Assert.Equal(("2/30", $"{player.Logic.currDeal!.gameId}"), (desk["Travel Event Progress"], desk["Current Travel Event Deal Seed"]));
    }

    [Fact]
    public void A_weekly_event_is_told_by_its_progress_and_its_badges()
    {
        using Events.HolidayGame game = Weekly.WeeklyGames.Start();
        var table = new SpiderServiceDataCenter();
        // Taken from the event itself, so the test holds for a week of any length above two.
        int levels = Weekly.WeeklyGames.Week.dealsInCurrentEvent;

        Weekly.WeeklyGames.Skip(2);
        // Rows asks the table again at each call, so both comparisons see the progress of their
        // moment.
        Assert.Equal(($"2/{levels}", "0"), Rows());
        // Skips what is left after the first two; only the full count brings the badge.
        Weekly.WeeklyGames.Skip(levels - 2);
        Assert.Equal(($"{levels}/{levels}", "1"), Rows());

        (string, string) Rows() => (table.RetrieveHelpDeskData()["Weekly Event Progress"], table.RetrieveHelpDeskData()["Weekly Events Num Badges"]);
    }
}
