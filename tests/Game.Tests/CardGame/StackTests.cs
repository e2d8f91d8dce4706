/*
 * Tests card stacks, layout tables and the positioner that measures the playing area, through
 * small subclasses that fill in the abstract parts. Fan logs additions and removals, Table records
 * the layouts it is asked to build, and Positioner makes a card a tenth of the area's width.
 * WithLayouts puts a layout document into memory, where KDRLayoutsReader finds it. The positioner
 * tests take the camera's rectangle from a running TableGame and compare distances, partly in
 * canvas units.
 */
using System.Text;
using Engine.Files;
using Game.Tests.Spider;
using Game.UI;

namespace Game.Tests.CardGame;

public class StackTests
{
    [Fact]
    public void Cards_come_and_go_alone_and_in_groups_and_the_stack_hears_of_each()
    {
        using var game = new HeadlessGame();
        KDRCard[] cards = [new(), new(), new()];
        Fan fan = new(), other = new();
        Assert.True(fan.AddIfValid(cards[1]));
        // The fan already has cards[1], so the group is refused as a whole and nothing is added.
        Assert.False(fan.AddIfValid(new KDRTouchCardGroup(cards)));
        Assert.False(fan.AddAlways(new KDRTouchCardGroup(cards))); // all but the one that it has
        Assert.Equal([cards[1], cards[0], cards[2]], fan.cards);

        // The cards move one at a time from the top, which reverses their order.
        KDRCardStack.TransferAllCardsAlways(fan, other);
        Assert.Equal([cards[2], cards[0], cards[1]], other.cards);
        Assert.Equal("+++---", fan.Heard);
        // The card now belongs to the other stack, and a failed removal must leave its myStack
        // alone.
        Assert.False(fan.RemoveAlways(cards[0], handleCardVisibility: true));
        Assert.Same(other, cards[0].myStack);
        // An empty group may be removed even from an empty stack, while cards that lie elsewhere
        // are refused.
        Assert.True(fan.CanRemove(new KDRTouchCardGroup()));
        Assert.False(fan.RemoveIfValid(new KDRTouchCardGroup(cards)));
    }

    [Fact]
    public void A_fan_lies_to_the_left_of_its_top_card_and_shows_only_its_highest_cards()
    {
        using var game = new HeadlessGame();
        var fan = new Fan { cardXOffset = 5, LocalPosition = new(100, 7, 50) };
        fan.AddAlways(new KDRTouchCardGroup(new KDRCard(), new KDRCard(), new KDRCard()));
        // The top card lies at the stack's X of 100 and each card below it 5 further left. With a
        // shadow count of 2, only the upper two are visible.
        Assert.Equal([90, 95, 100], fan.cards.Select(card => fan.GetPositionForCard(card).X));
        Assert.Equal([false, true, true], fan.cards.Select(card => card.GetVisibility()));
        Assert.Equal([KDRCard.Side.Back, KDRCard.Side.Front, KDRCard.Side.Front], fan.cards.Select(fan.GetSideForCard));
    }

    [Fact]
    public void A_table_builds_the_layouts_of_a_document()
    {
        using HeadlessGame game = WithLayouts("""
            <all><group><layout name="Peak" id="4" normalWeight="3">
              <tableau cards="OX" x="1.5" y="far" blockedBy="3,,x,5"/><note/>
              <tableau cards="OO" x="-2" y="1" rotation="10" CardsCount="2"/>
            </layout></group><layout name="Bare" id="5"/></all>
            """);
        // Layouts are found inside nested groups, and an element such as note is passed over.
        var table = game.Add(new Table());
        table.LoadLayouts(KDRLayoutsReader.DEFAULT_LAYOUT_XML_FILENAME);
        table.ChangeLayout(4);
        // The repeated id builds nothing new and the unknown id only logs an error, so Built holds
        // one layout.
        table.ChangeLayout(4);
        table.ChangeLayout(9);
        KDRLayoutsReader.Layout peak = Assert.Single(table.Built)!;
        Assert.Equal(["ERROR : layout requested does not exist, id = 9"], game.Log.Errors);
        Assert.Equal(("Peak", 3), (peak.name, peak.weight));
        // OX lies face down and OO face up. The unreadable y counts as 0, as do the missing
        // rotation and card count.
        Assert.Equal([(false, new(1.5f, 0), 0, 0), (true, new Vector2(-2, 1), 10f, 2)],
            peak.cards.Select(card => (card.showingFront, card.position, card.rotation, card.stackCount)));
        // Of the two bad items between 3 and 5, one becomes -1 and the other is dropped.
        Assert.Equal([3, -1, 5], peak.cards[0].blockedByList);
    }

    /// <summary>
    /// The broken layouts have, in turn, no name, a weight that is not a number, and a tableau
    /// without y. A missing y is an error, unlike the unreadable one in the test above.
    /// </summary>
    [Theory]
    [InlineData("""<layout id="2"/>""")]
    [InlineData("""<layout name="b" id="2" normalWeight="much"/>""")]
    [InlineData("""<layout name="b" id="2"><tableau cards="OO" x="0"/></layout>""")]
    public void A_broken_layout_ends_the_reading_and_those_before_it_stay(string broken)
    {
        using HeadlessGame game = WithLayouts($"""<all><layout name="a" id="1"/>{broken}</all>""");
        var reader = new KDRLayoutsReader();
        Assert.Throws<FormatException>(() => reader.LoadLayouts());
        // Layout 2 was not stored, so its weight of 7 is ignored, while layout 1 takes the weight
        // 0.
        reader.SetLayoutOverrideWeights(new Dictionary<int, int> { [1] = 0, [2] = 7 });
        Assert.Equal((1, 0), (reader.NumLayouts, reader.GetLayout(1)!.weight));
    }

    [Theory]
    [InlineData(1920, 1080, false, -105.47f)]
    [InlineData(768, 1024, true, 0)]
    public void A_plain_table_lies_between_header_and_toolbar(int width, int height, bool isMoreSquare, float loweredForBanner)
    {
        using var game = new TableGame(width, height);
        var positioner = new Positioner { cameraRect = game.Playfield.GetCameraRect() };
        Rect area = positioner.GetPlayfieldRect();
        Assert.Equal((width, isMoreSquare), (area.Width, positioner.IsScreenMoreSquare()));
        // Y grows upwards from the middle of the window, so the gap above the area is height / 2 -
        // Top and the gap below it is Bottom + height / 2.
        Assert.Equal(TableEdges.Current.HeaderHeight, positioner.ConvertPlayfieldSpaceScalarToCanvasSpace(height / 2f - area.Top), 0.01f);
        Assert.Equal(TableEdges.Current.ToolbarHeight, positioner.ConvertPlayfieldSpaceScalarToCanvasSpace(area.Bottom + height / 2f), 0.01f);
        // The area moves down by 105.47 in the wide window and stays where it is in the one that
        // counts as more square.
        Assert.Equal(loweredForBanner, positioner.ModifyPlayfieldRectForQuickWinningAnimation(area).Y - area.Y, 0.01f);
    }

    [Theory]
    [InlineData(1080, 2340, KDRLayout.LayoutOrientations.Landscape, 176)] // 175.5, rounded up
    [InlineData(2340, 1090, KDRLayout.LayoutOrientations.Portrait, 82)]
    [InlineData(900, 610, KDRLayout.LayoutOrientations.Any, 45)] // 45.75, rounded down in a small window
    public void A_plain_table_tells_the_size_of_its_cards_before_it_is_laid_out(int width, int height, KDRLayout.LayoutOrientations orientation, int scale)
    {
        using var game = new HeadlessGame(width, height);
        // The table is asked before a frame has run. For a scale of 176 the card measures 234.67
        // by 352, a ratio of 2 to 3.
        Vector2 size = game.Add(new Table()).GetCardSizePixelsForOrientation(orientation);
        Assert.Equal(scale * 4 / 3f, size.X, 0.01f);
        Assert.Equal(scale * 2, size.Y, 0.01f);
        // A ratio of 1 keeps the height and widens the card to match it: 352 by 352 for a scale of
        // 176.
        Assert.Equal(scale * 2, game.Add(new SquareTable()).GetCardSizePixelsForOrientation(orientation).X, 0.01f);
    }

    [Fact]
    public void A_plain_table_leaves_the_room_that_header_and_bottom_bar_take()
    {
        using var game = new TableGame(1280, 800);
        KDRUIManager ui = KDRUIManager.instance!;
        var positioner = new Positioner { cameraRect = game.Playfield.GetCameraRect() };
        float below = positioner.GetPlayfieldRect().Bottom;
        ui.AddToolbarCompanion(new Strip());
        // The strip's 100 canvas units raise the lower edge of the area by the same amount, so the
        // distance is converted before it is compared.
        Assert.Equal(100, positioner.ConvertPlayfieldSpaceScalarToCanvasSpace(positioner.GetPlayfieldRect().Bottom - below), 0.01f);
        game.Program.Window.SafeInsets = new(Left: 20, Bottom: 0, Right: 30, Top: 40);
        game.Program.RunFrame();
        Rect area = positioner.GetPlayfieldRect();
        // The window reaches from -640 to 640 and from -400 to 400, so the insets show up as
        // distances from those edges. The header's height is added below the upper inset of 40.
        Assert.Equal((20, 30), (area.Left + 640, 640 - area.Right));
        Assert.Equal(40 + positioner.ConvertCanvasSpaceScalarToPlayfieldSpace(TableEdges.Current.HeaderHeight), 400 - area.Top, 0.01f);
    }

    private static HeadlessGame WithLayouts(string document)
    {
        var files = new MemoryFiles();
        // Both the table and a reader called without a name find their document under this name.
        files.AddContent("allLayoutsXml.xml", Encoding.UTF8.GetBytes(document));
        return new(files: files);
    }

    private sealed class Fan : KDRSplayedCardStack
    {
        public string Heard { get; private set; } = "";
        protected override int MaxCardShadowStackCount => 2;
        public override KDRCard.Side GetSideForCardIndex(int index) => index == 0 ? KDRCard.Side.Back : KDRCard.Side.Front;
        protected override void HandleCardAdded(KDRCard card) => Heard += "+";
        protected override void HandleCardRemoved(KDRCard card) => Heard += "-";
    }

    private sealed class SquareTable : Table
    {
        public override float GetCardWidthHeightRatio() => 1;
    }

    private sealed class Strip : IToolbarCompanion
    {
        public float HeightAboveToolbar => 100;
        public void SetButtonsInteraction(bool canInteract) { }
        public void OnToolbarToggled(bool isShowing) { }
        public void RefreshVisibility() { }
        public void HandleScreenSizeChanged(KDRLayout currentLayout) { }
        public void DoUpdate(KDRTimeVals timeVals) { }
    }

    private class Table : KDRLayoutPlayfield
    {
        /// <summary>
        /// Grows by one with each call to build stacks, which shows whether a change of layout was
        /// carried out or skipped.
        /// </summary>
        public List<KDRLayoutsReader.Layout?> Built { get; } = [];
        public override KDRPlayfieldPositioner positioner { get; } = new Positioner();
        public override void PositionAllCards() { }
        public override void AddDealCardsToStacks(KDRDealBase deal) { }
        protected override void CreateStacksBasedOnLayout(KDRLayoutsReader.Layout? layout) => Built.Add(layout);
    }

    private sealed class Positioner : KDRPlayfieldPositioner
    {
        public override void LayoutCardStacks() { }
        public override float CalculateCardWidth(Rect playfieldRect) => playfieldRect.Width / 10;
    }
}
