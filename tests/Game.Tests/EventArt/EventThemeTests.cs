/*
 * Checks the drawn themes of weekly events: that their names differ, that the pictures they refer
 * to exist as content, that the scenery dice repeat, and that recolouring stays with one badge.
 * Layers gathers the layers of a theme's pictures and of its whole scenery grid, so the file check
 * covers them in one pass.
 */
using Game.EventArt;
using Game.Events;

namespace Game.Tests.EventArt;

public class EventThemeTests
{
    [Theory]
    [InlineData(EventKind.Holiday)]
    [InlineData(EventKind.Travel)]
    public void Every_week_has_a_name_of_its_own_and_all_its_drawings(EventKind kind)
    {
        using var game = new HeadlessGame();
        EventTheme[] themes = [.. Enumerable.Range(1, EventThemes.Weeks).Select(week => EventThemes.Get(kind, week))];

        Assert.Equal(EventThemes.Weeks, themes.Select(theme => theme.Name.Get()).Where(name => name.Length > 0).Distinct().Count());
        // A layer may carry no art, so empty names are skipped; the name is also the failure
        // message, which tells the missing drawing.
        Assert.All(themes.SelectMany(Layers).Select(layer => layer.Art).Where(art => art.Length > 0).Distinct(),
            art => Assert.True(game.Files.HasContent($"art/events/{art}.svg"), art));
    }

    [Fact]
    public void The_dice_of_the_scenery_never_change()
    {
        var dice = new SceneryDice(9);
        // The seed fixes the whole sequence, so a change to the generator shows up here.
        Assert.Equal([599, 409, 845], [dice.Next(1000), dice.Next(1000), dice.Next(1000)]);
    }

    [Fact]
    public void Only_a_badge_that_is_not_white_is_recoloured_and_no_other_badge_with_it()
    {
        using var game = new HeadlessGame();
        var badge = new KDREventHubBadgeWidget(380);
        EventTheme theme = EventThemes.Holiday(1);

        badge.SetEvent(theme.BadgeFace(), theme.Frame(1), Color.Black, Color.White, "2026");

        Material?[] materials = [badge.icon.Material, badge.badgeBorderImage!.Material, badge.recolorEffectMaterial];
        Assert.Equal([1, 0, 0], materials.Select(material => material!.GetNumber(KDREventHubBadgeWidget.BADGE_SHADER_ENABLED_PROPERTY)));
    }

    private static IEnumerable<PictureLayer> Layers(EventTheme theme)
    {
        var scenery = new Scenery(theme);
        EventPicture[] pictures =
        [
            theme.Marker(), theme.Gate(), theme.Banner(EventBanners.InHub),
            .. Enumerable.Range(0, 6).Select(badge => theme.Badge(badge, isWon: badge > 0)),
            .. theme.Decorations.Select((_, index) => theme.Decoration(index)),
        ];
        // Numbers the cells of the grid row by row: the quotient is the row, the remainder the
        // column, so with 5 columns cell 7 is row 1, column 2.
        IEnumerable<Plot> plots = Enumerable.Range(0, Scenery.Rows * Scenery.Columns).Select(i => scenery.PlotAt(i / Scenery.Columns, i % Scenery.Columns));
        return pictures.SelectMany(picture => picture.Layers)
            .Concat(plots.SelectMany(plot => plot.Flat.Concat(plot.Standing.SelectMany(thing => thing.Layers))));
    }
}
