/*
 * Shows the game's own compound pieces with sample content: a carousel of card backs, a grid,
 * tabs, suit signs with badges, and names drawn into an atlas. Build makes the whole page and
 * gives the carousel an instance of this class as its delegate. The carousel then asks that
 * instance for the number, size and content of its cells and for their look at a given distance.
 */
using Engine.Layout;
using Engine.Widgets;
using Game.CardGame;
using Game.UI;

namespace Gallery;

/// <summary>Pieces that show many things at once: the carousel, the grid, tabs with icons, texts as pictures.</summary>
internal sealed class CarouselPage : KDRICarouselScrollerDelegate
{
    /// <summary>
    /// The order here is the order in the carousel, and each name must exist as a picture under
    /// cards/backs.
    /// </summary>
    private static readonly string[] Backs = ["web", "waves", "lattice", "moon", "suits", "rays", "garden", "stars"];

    public static Element Build()
    {
        _ = GalleryUI.Running; // the carousel moves with its tweens
        return Samples.Sheet(
            Samples.Section("Carousel", new KDRCarouselScroller { PreferredHeight = 380, carouselDelegate = new CarouselPage() }),
            Samples.Section("Grid whose cells share the room", Grid()),
            Samples.Section("Tabs with icons", Tabs()),
            Samples.Section("Suits in texts, badges", Signs()),
            Samples.Section("Names in an atlas", Names("Ada", "Žofia Dvořáková", "A name that is far too long for its place")));
    }

    public int GetNumberOfCells() => Backs.Length;

    /// <summary>
    /// The picture is 235 wide, so 45 of each cell's 280 remain as a gap between neighbours.
    /// </summary>
    public float GetCellViewSize() => 280;

    /// <summary>
    /// A cell handed back for reuse keeps its icon and only gets another picture. The search for
    /// the icon relies on cells being created here, with an Icon inside.
    /// </summary>
    public KDRCarouselScrollerCellView GetCellView(KDRCarouselScrollerCellView? unused, int dataIndex)
    {
        KDRCarouselScrollerCellView cell = unused ?? new() { Children = [new Icon { Size = new(235, 350) }] };
        cell.Find<Icon>()!.Art = "cards/backs/" + Backs[dataIndex];
        return cell;
    }

    /// <summary>
    /// A cell at distance 0 has full size and opacity. At 0.5 both are 0.75, and at 1 it has half
    /// its size and is invisible. The square makes the fade slow near the middle and fast further
    /// out.
    /// </summary>
    public void DecorateCellView(KDRCarouselScroller scroller, KDRCarouselScrollerCellView cellView, float distance, int dataIndex, int cellIndex) =>
        (cellView.Scale, cellView.Opacity) = (1 - distance / 2, 1 - distance * distance);

    /// <summary>
    /// Seven buttons in four columns leave the second row incomplete. MinHeight 0 lets the buttons
    /// become as low as the grid's fixed height demands.
    /// </summary>
    private static KDRDynamicGridGroupLayout Grid() => new()
    {
        PreferredHeight = 240, spacing = new(24), columnConstraint = 4,
        Children = [.. Enumerable.Range(1, 7).Select(number => new KDRTMPButton { Text = $"{number}", Look = ButtonLook.Quiet, MinHeight = 0 })],
    };

    private static KDRToggleGroup Tabs()
    {
        var tabs = new KDRToggleGroup(asTabs: true);
        // Creates the two tabs that the next lines fetch by index, so it has to come first, and
        // the count must cover both indexes.
        tabs.PopulateDynamicTabs(2, startingIndex: 0);
        tabs.GetToggleAtIndex(0)!.InitializeDynamicToggle("Records", "icons/star-full", "icons/star");
        tabs.GetToggleAtIndex(1)!.InitializeDynamicToggle("Sound", "icons/sound", "icons/sound-off");
        return tabs;
    }

    private static Row Signs()
    {
        string signs = string.Join("  ", KDRCard.allSuits.Select(suit => KDRCard.FormatCardToTMPLabel(suit, KDRCard.Rank.Queen, colorize: false)
            + KDRCard.FormatSuitToGoldTMPLabel(suit) + KDRCard.FormatSuitToOutlinedTMPLabel(suit)));
        KDRTMPButton video = new() { Text = "Video", Look = ButtonLook.Blue }, star = new() { Text = "Star", Look = ButtonLook.Blue };
        KDRBadge.Attach(video, kind: KDRBadge.Kind.RewardedVideo);
        KDRBadge.Attach(star)!.SetDisplayedIcon(KDRBadge.IconType.Star);
        return new() { Spacing = 48, Align = Anchor.Left, Children = [new Label { Text = signs, Tone = Tones.Text }, video, star] };
    }

    private static Row Names(params string[] names)
    {
        var row = new Row { Spacing = 64 };
        // The images are added in the callback, so the row may be returned empty and filled later.
        // Without an atlas the images are still added, but with a null sprite.
        KDRNativeTextHandler.RenderTextToAtlas(names, fontSize: 48, maxWidth: 600, atlas =>
        {
            foreach (string name in names) row.Add(new Image { Sprite = atlas?[name], Tone = Tones.Text });
        });
        return row;
    }
}
