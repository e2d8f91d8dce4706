/*
 * Checks that safe-area pieces move an element or change a row's padding by the window's insets,
 * which are in pixels while layout counts two units to a pixel.
 */
using Game.UI;
using static Game.UI.KDRSafeAreaOffset;

namespace Game.Tests.UI;

public class SafeAreaTests
{
    /// <summary>
    /// 60 units are 30 pixels, so the element moves to 50; 300 units are 150 pixels, already clear,
    /// so it stays.
    /// </summary>
    [Theory]
    [InlineData(0, 50)]
    [InlineData(60, 50)]
    [InlineData(300, 150)]
    public void An_element_gives_way_only_as_far_as_it_is_covered(float leftInUnits, float leftInPixels)
    {
        using var game = new UIGame(1024, 1366, new(50, 0, 0, 0));
        var inner = new KDRSafeAreaOffset(OffsetOptions.All) { useOverlapMode = true };
        game.UI.uiRoot.Add(new Element { Anchor = Anchor.Fill, Inset = new(leftInUnits, 0, 0, 0), Children = [inner] });
        Assert.Equal(leftInPixels, inner.ScreenBox.Left, 0.1f);
    }

    [Fact]
    public void A_rows_padding_grows_and_shrinks_at_the_chosen_edges_while_the_piece_is_active()
    {
        using var game = new UIGame(1024, 1366, new(5, 10, 15, 20));
        var piece = new KDRSafeAreaPadding(OffsetOptions.Left | OffsetOptions.Top, invertPadding: OffsetOptions.Top);
        Row row = game.UI.uiRoot.Add(new Row { Padding = new(100), Children = [piece] });
        // Left gains 5 pixels, 10 units; inverted top loses 20 pixels, 40 units.
        Assert.Equal(new Padding(110, 100, 100, 60), row.Padding);
        piece.Active = false;
        Assert.Equal(new Padding(100), row.Padding);
    }
}
