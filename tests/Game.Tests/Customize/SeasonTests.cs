/*
 * Checks which season a day belongs to, whether the shipped seasons find their pictures, and how a
 * started program suggests them. The first tests ask KDRThemeEvents directly. The others start the
 * same StartedProgram several times, on days given by number, and rely on what it has kept from
 * the start before. StartUntil repeats a start until the wanted prompt has its turn.
 */
using Game.Customize;
using Game.Tests.App;
using Game.Tests.Online;
using static Game.Customize.KDRThemeEventSpecification.Month;

namespace Game.Tests.Customize;

public class SeasonTests
{
    private const string Spring = "Spring is here. Would you like it on your table?", Reminder = "Your table, your way";

    /// <summary>
    /// Winter runs over the end of the year, so 10 January 2025 belongs to the period that started
    /// in 2024. The feast lies inside winter and wins on its days; of the two periods on 1 May the
    /// one listed first wins. Null and 0 mean no period.
    /// </summary>
    [Theory]
    [InlineData("2024-11-30", null, 0)]
    [InlineData("2024-12-01", "winter", 2024)]
    [InlineData("2024-12-24", "feast", 2024)]
    [InlineData("2024-12-27", "winter", 2024)]
    [InlineData("2025-01-10", "winter", 2024)]
    [InlineData("2025-01-11", null, 0)]
    [InlineData("2025-05-01", "first", 2025)]
    public void A_day_belongs_to_the_innermost_period_and_among_equal_ones_to_the_first(string day, string? title, int startYear)
    {
        var events = new KDRThemeEvents
        {
            themeEventSpecs = new(
                new("winter", December, 1, January, 10), new("feast", December, 20, December, 26), new("first", May, 1, May, 1), new("second", May, 1, May, 1)),
        };
        DateTime date = DateTime.Parse(day);
        KDREventPeriod? period = events.GetThemeEventForDate(date);
        Assert.Equal((title, startYear), (period?.title, period?.GetStartYearForDate(date) ?? 0));
    }

    [Fact]
    public void Every_shipped_season_has_its_days_and_its_pictures()
    {
        using var game = new OnlineGame();
        var events = new KDRThemeEvents { themeEventSpecs = KDRThemeEventSpecifications.Shipped };
        KDRCustomizationOptions options = game.Manager.gameLogic.playCustomizationOptions;
        Assert.All(events.themeEventSpecs.themeEventSpecifications, season =>
        {
            // Asked on its first day, a season must get itself back, so no other one may take that
            // day from it.
            Assert.Equal(season.title, events.GetThemeEventForDate(new(2026, (int)season.startMonth, season.startDay))?.title);
            // The event name doubles as the resource name of the season's background, and the
            // message picture is the asset of its card back. A renamed picture therefore fails
            // here.
            Assert.Equal(season.messageBoxShowEventName, options.GetBackgroundForId(season.backgroundCustomizationId)?.resourceName);
            Assert.Equal(season.messageBoxImage, options.GetCardBackForId(season.cardBackCustomizationId)?.GetDefaultAssetName());
        });
    }

    [Fact]
    public void A_season_is_suggested_once_but_not_at_the_first_start_and_closing_brings_one_reminder()
    {
        using var program = new StartedProgram();
        // The first start suggests nothing. It has to come before the others, which count as later
        // starts only because of it.
        Assert.Null(program.Start(day: 20).FindShown(Spring));
        StartUntil(program, Spring, day: 21).Click("Close").Play(0.5f);
        // The reminder does not follow on the day of closing, but is there by day 23.
        Assert.Null(program.Start(day: 21).FindShown(Reminder));
        StartUntil(program, Reminder, day: 23).Click("Great").Play(0.5f);
        HeadlessGame later = program.Start(day: 25);
        Assert.Null(later.FindShown(Spring) ?? later.FindShown(Reminder));
    }

    [Fact]
    public void The_suggested_look_can_be_set_from_its_preview()
    {
        using var program = new StartedProgram();
        program.Start(day: 20);
        StartUntil(program, Spring, day: 21).Click("Preview").Play(0.5f).Click("Set").Play(1.2f);
        Assert.Equal((502, 502), (program.Manager.gameLogic.currentBackground.UniqueId, program.Manager.gameLogic.currentCardBack.UniqueId));
    }

    [Fact]
    public void A_player_whose_photo_is_gone_is_told()
    {
        using var program = new StartedProgram();
        program.Start();
        // Selects the player's own photo as background although none was ever stored. The start
        // before it has made the save that is changed here.
        program.ChangeSave(save => save.SetInt("KDRGameLogic.CurrentBackgroundID", KDRCustomBackgroundDefinition.CUSTOM_BACKGROUND_ID));
        Assert.NotNull(program.Start().FindShown("Picture not found"));
    }

    /// <summary>Other prompts may come first, one at each start.</summary>
    private static HeadlessGame StartUntil(StartedProgram program, string text, int day)
    {
        // All six starts fall on the same day. The game is returned with the prompt still open, so
        // the caller can click in it.
        for (int start = 0; start < 6; start++)
            if (program.Start(seconds: 2.5f, day: day) is var game && game.FindShown(text) is not null) return game;
        throw new InvalidOperationException($"'{text}' never came");
    }
}
