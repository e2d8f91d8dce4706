/*
 * Lays out screens at several window sizes and compares the boxes that result. The list tests
 * build a settings menu through Show, let it settle for half a second, and read where its groups
 * landed. The last test uses its own small screen with one tall scrolling box and one staying box,
 * so that scrolling moves the first and must leave the second alone.
 */
using Engine.Widgets;
using Game.UI;

namespace Game.Tests.UI;

/// <summary>How a screen of its own lays out what it shows.</summary>
public sealed class ScreenGroupsTests : IDisposable
{
    private readonly UIGame game = new();

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(1280, 800, new[] { 0, 1, 1, 0, 1 })]
    [InlineData(1110, 800, new[] { 0, 0, 0, 0, 0 })]
    [InlineData(600, 1000, new[] { 0, 0, 0, 0, 0 })]
    public void Each_group_goes_below_the_shorter_column_of_a_wide_window(int width, int height, int[] columns)
    {
        game.Game.Resize(width, height).Play(0.2f);
        // Group 0 goes left with 5 rows, groups 1 and 2 go right with 2 + 3 rows and two headers,
        // so the left is shorter for group 3. Now the right has fewer rows, and group 4 goes
        // there.
        KDRListViewController menu = Show(5, 2, 3, 1, 1);
        Assert.Equal(columns, Columns(menu));

        // If the closed group counted as its header alone, group 2 would move to the left column
        // and the result would change.
        menu.SetHeaderCollapseState("Section 0", true);
        game.Game.Play(0.5f);
        Assert.Equal(columns, Columns(menu)); // it still counts as open
    }

    [Fact]
    public void A_short_list_is_a_panel_over_the_table_and_a_click_beside_it_closes_it()
    {
        KDRListViewController menu = Show(2);
        Assert.False(menu.IsCovering());
        Assert.True(menu.currentlyDisplayedElement.headerArea.ScreenBox.Width < game.Game.Stage.WindowSize.X / 2);
        game.Game.Click(20, 20).Play(0.5f);
        Assert.False(game.UI.IsViewDisplayed(menu));
        Assert.True(Show(3, 4).IsCovering());
    }

    [Fact]
    public void A_staying_group_stands_beside_or_below_the_groups_that_scroll()
    {
        PicturesController screen = game.UI.InstantiateMultiLayoutUI(() => new PicturesController());
        game.UI.ShowView(screen);
        PicturesElements shown = screen.currentlyDisplayedElement;
        game.Game.Play(0.5f);
        Rect stays = shown.Stays.ScreenBox, scrolls = shown.scrollRect.ScreenBox;
        Assert.Equal((scrolls.Top, true), (stays.Top, stays.Left > scrolls.Right));
        // The pointer must be over the scrolling part before the wheel turns.
        game.Game.Move(300, 400).Wheel(-5).Play(1);
        Assert.Equal(stays, shown.Stays.ScreenBox);
        Assert.True(shown.Scrolls.ScreenBox.Top > stays.Top);

        game.Game.Resize(600, 1000).Play(0.5f);
        // Y grows upwards, so a top less than another box's bottom means standing below it.
        Assert.True(shown.Stays.ScreenBox.Top < shown.scrollRect.ScreenBox.Bottom && shown.Stays.ScreenBox.Bottom >= 0);
        Assert.True(shown.scrollRect.Height > 1000);
    }

    private sealed class PicturesElements : ScreenElements
    {
        public PicturesElements()
        {
            Content = [Scrolls = new Box { PreferredHeight = 4000 }];
            StayingGroup = Stays = new Box { PreferredHeight = 800 };
        }

        public Box Scrolls { get; }

        public Box Stays { get; }
    }

    private sealed class PicturesController() : ScreenController<PicturesElements>(() => new());

    /// <summary>
    /// Makes one header per number, followed by that many rows: Show(2) gives "Section 0", "Row 0"
    /// and "Row 1". The header IDs are what the collapse call refers to.
    /// </summary>
    private KDRListViewController Show(params int[] rows)
    {
        KDRListViewController menu = game.UI.CreateSettingsMenu("Menu",
        [
            .. rows.SelectMany((count, section) => Enumerable.Range(0, count)
                .Select(KDRListViewEntryModelBase (row) => new KDRListViewEntryModelStat { name = $"Row {row}", stat = () => "1" })
                .Prepend(new KDRListViewEntryModelHeader { ID = $"Section {section}", header = $"Section {section}" })),
        ], null);
        menu.delOnDoneButtonPressed = menu.Dismiss;
        game.UI.ShowView(menu);
        game.Game.Play(0.5f);
        return menu;
    }

    /// <summary>
    /// A header further right than the first one counts as column 1, so the first group is 0 by
    /// definition.
    /// </summary>
    private static int[] Columns(KDRListViewController menu)
    {
        float[] places = [.. menu.currentlyDisplayedElement.entryViews.OfType<KDRListViewEntryViewHeader>().Select(header => header.ScreenBox.X)];
        return [.. places.Select(place => place > places[0] ? 1 : 0)];
    }
}
