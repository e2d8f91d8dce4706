using Game.Tests.Table;
using Game.Winning;

namespace Game.Tests.Winning;

public class DanceTests
{
    public static TheoryData<string> Animations
    {
        get
        {
            using var game = new HeadlessGame();
            return [.. KDRWinningAnimationsList.Load().winningAnimationObjects.Select(animation => animation.name)];
        }
    }

    [Theory]
    [MemberData(nameof(Animations))]
    public void The_cards_are_seen_and_have_left_the_table_at_the_end(string animation)
    {
        using TableGame game = new TableGame(800, 1000).Choose(animation).Win().PlayBanner();
        game.Program.Play(4);
        Assert.InRange(CountInSight(game), 40, 104);
        for (int i = 0; i < 360 && game.Logic.IsDoingWinningSequence(); i++) game.Program.RunFrame();
        Assert.False(game.Logic.IsDoingWinningSequence());
        Assert.Equal(0, CountInSight(game));
        Assert.Empty(game.Program.Log.Errors);
    }

    [Theory]
    [InlineData(0, 0, 1)]
    [InlineData(90, -1, 0)]
    [InlineData(-90, 1, 0)]
    public void Places_on_a_circle_begin_at_the_top_and_turn_outwards(float angle, float x, float y)
    {
        using var game = new HeadlessGame();
        var place = new KDRWinningAnimationCardDestination { card = game.Add(new KDRCard()) };
        place.PlaceOnCircle(new(10, 20), radius: 1, angle);
        Assert.True(Vector3.Distance(new(10 + x, 20 + y, 0), place.position) < 1e-5f);
        Vector3 up = Vector3.Transform(Vector3.UnitY, place.rotation);
        Assert.True(Vector3.Distance(new(x, y, 0), up) < 1e-5f);
    }

    private static int CountInSight(TableGame game) =>
        game.Playfield.deck.myCards.Count(card => card.Shown && card.GetHitRect().Overlaps(game.Playfield.GetCameraRect()));
}
