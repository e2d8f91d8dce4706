using Engine.Widgets;
using Game.Screens;
using Game.Tests.UI;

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
}
