/*
 * Checks that GroupColumns lays itself out anew when a group becomes active and a size is read
 * before the next frame.
 */
using Game.UI;

namespace Game.Tests.UI;

public class GroupColumnsTests
{
    [Fact]
    public void A_group_that_has_just_come_counts_when_a_height_is_read_first()
    {
        using var game = new UIGame();
        // The first of four groups starts inactive, so the first layout has only three to place.
        Element[] groups = [.. Enumerable.Range(0, 4).Select(i => new Element { MinHeight = 100, MinWidth = 100, Active = i > 0 })];
        var columns = game.UI.uiRoot.Add(new GroupColumns { FitsWidth = true, FitsHeight = true, Children = groups });
        game.Game.RunFrame();
        groups[0].Active = true;
        // This read has to come first: asking a group, not the columns, must already bring the
        // layout up to date.
        Assert.Equal(100, groups[1].Height);
        // Four groups of 100 in two columns make a height of 200.
        Assert.Equal((200, groups[0].BoxIn(columns).Top), (columns.Height, groups[1].BoxIn(columns).Top)); // side by side
    }
}
