using Engine.Widgets;
using Game.Screens;
using Game.Tests.UI;
using Game.UI;

namespace Game.Tests.Screens;

public class ResultsRowTests
{
    [Fact]
    public void A_number_counts_up_when_the_screen_stands()
    {
        using var game = new UIGame();
        KDRResultsController results = game.UI.ShowResultsUI(performNewRecordAnimations: true);
        results.InsertTableEntries(new("You", "Best", Row("Score", 1234)));
        Assert.NotNull(game.Game.FindShown("0"));
        game.Game.Play(0.5f);
        Assert.NotNull(game.Game.FindShown("0"));
        game.Game.Play(1.1f);
        Label number = Assert.IsType<Label>(game.Game.FindShown("1234"), exactMatch: false);
        game.Game.Play(0.1f);
        Assert.InRange(number.LocalScale.X, 1.1f, 1.4f);
        game.Game.Play(0.3f);
        Assert.Equal(1, number.LocalScale.X, 0.001f);
    }

    [Fact]
    public void Only_a_record_without_a_place_among_others_gets_a_star()
    {
        using var game = new UIGame();
        KDRResultsController results = game.UI.ShowResultsUI(performNewRecordAnimations: true);
        results.InsertTableEntries(new("You", "Best",
            new("Score", "1", "1", newPersonalRecord: true),
            new("Time", "2", "2", newPersonalRecord: true, leaderboardRank: 3),
            new("Moves", "3", "3", newPersonalRecord: false)));
        game.Game.Play(1);
        var stars = new List<Icon>();
        results.FindAll(stars, withInactive: false);
        Assert.Single(stars, star => star.Art == "icons/star-full" && star.FindAbove<KDRResultsElementsRow>() is not null);
        Assert.NotNull(game.Game.FindShown("#3"));
    }

    [Theory]
    [InlineData(0.4f, 0)] // before the first one
    [InlineData(1.1f, 7)]
    public void The_ticking_ends_with_the_screen(float seconds, int ticks)
    {
        using var game = new UIGame();
        var audio = game.Game.Add(new CountingAudio { settings = new() { isAudioEnabled = true } });
        KDRResultsController results = game.UI.ShowResultsUI(performNewRecordAnimations: true);
        results.InsertTableEntries(new("You", "Best", Row("Score", 1234), Row("Time", 20)));
        game.Game.Play(seconds);
        game.UI.DismissViewImmediately(results);
        Assert.Equal(ticks, audio.Ticks);
        game.Game.Play(2);
        Assert.Equal(ticks, audio.Ticks);
    }

    private sealed class CountingAudio : KDRAudioManager
    {
        public int Ticks { get; private set; }

        public override KDRCoreAudioHooks coreAudioHooks { get; } = new();

        protected override void DoPlayRequest(KDRAudioRequest request)
        {
            if (request.requestedHook == coreAudioHooks.resultsScoreCountUp) Ticks++;
        }
    }

    private static KDRResultsData.KDRResultDataRow Row(string title, float value) => new(title,
        new KDRResultsTweenedValue(value, number => ((int)number).ToString()), new KDRResultsStaticValue("9"), newPersonalRecord: false);

    [Fact]
    public void Features_add_to_the_results_and_a_second_table_replaces_the_first()
    {
        using var game = new UIGame();
        List<string> log = [];
        KDRResultsController results = game.UI.ShowResultsUI(performNewRecordAnimations: true);
        results.SetHeaderText("Results");
        results.InsertTableEntries(new("You", "Best", new("Score", "1", "2", false), new("Time", "3", "4", false)));
        results.InsertTableEntries(new("You", "Best", new KDRResultsData.KDRResultDataRow("Moves", "5", "6", false)));
        results.AttachCustomContent(KDRResultsElements.ModularContentSection.Header, KDRResultsElements.ModularContentPlacement.Replacement,
            () => new Guest(log) { Text = "Event" });
        results.AttachCustomContent(KDRResultsElements.ModularContentSection.Stats, KDRResultsElements.ModularContentPlacement.After,
            () => new Guest([]) { Text = "Details" });
        results.SetupLeaderboardButton(2, () => log.Add("leaderboard"), LeaderboardImages.Daily);
        game.Game.Play(1);
        Assert.All((string[])["Results", "Score", "Time"], text => Assert.Null(game.Game.FindShown(text)));
        float[] heights = [.. ((string[])["Event", "Moves", "Details"]).Select(text => game.Game.FindShown(text)!.ScreenBox.Top)];
        Assert.Equal(heights.OrderDescending(), heights);

        KDRTMPButton button = results.currentlyDisplayedElement.leaderboardButton;
        Assert.NotNull(button.Find<KDRBadge>());
        game.Game.Click(button.ScreenBox.Centre.X, 800 - button.ScreenBox.Centre.Y);
        Assert.Null(button.Find<KDRBadge>());
        game.UI.DismissResultsUI();
        game.Game.Play(1);
        Assert.Equal(["init", "shown", "leaderboard", "leaves", "gone"], log);
    }

    private sealed class Guest(List<string> log) : Engine.Widgets.Label, KDRResultsController.IModularContent
    {
        public void Init(KDRResultsController controller) => log.Add("init");

        public void ContainerWasShown(KDRResultsController controller) => log.Add("shown");

        public void ContainerWillBeDismissed(KDRResultsController controller) => log.Add("leaves");

        public void ContainerWasDismissed(KDRResultsController controller) => log.Add("gone");
    }
}
