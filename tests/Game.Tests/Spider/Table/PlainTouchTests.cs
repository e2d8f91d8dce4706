/*
 * Checks what the general touch handling does by itself, without Spider's own rules for input.
 * Each test deals a table and then calls PlainInput.TakeOver, which replaces the input manager of
 * the game. After that it drags, taps or clicks and looks at where the cards are. PlainInput fills
 * in only what the base class asks for and remembers which empty stack was tapped.
 */
namespace Game.Tests.Spider;

/// <summary>What touches do in a game that overrides nothing, on Spider's table.</summary>
public class PlainTouchTests
{
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_drop_or_a_tap_moves_cards_without_a_record(bool isDrag)
    {
        using var game = new TableGame();
        KDRCard queen = game.Deal().Logic.tableaus[4].GetTopCard()!;
        SpiderTableauCardStack first = game.Logic.tableaus.First(column => column.CanAdd(queen));
        SpiderTableauCardStack last = game.Logic.tableaus.Last(column => column.CanAdd(queen));
        // With two different targets a drag and a tap can be told apart: the drag goes to the last
        // one, the tap picks the first.
        Assert.NotSame(first, last);
        PlainInput.TakeOver(game);

        if (isDrag) game.DragMove(new(4, last.stackIndex, 1));
        else game.Tap(queen);
        game.Program.Play(0.5f);
        Assert.Same(isDrag ? last : first, queen.myStack);
        // The card has not only changed its stack but also arrived at its place there.
        Assert.Equal(queen.myStack!.GetPositionForCard(queen), queen.LocalPosition);
        // The cards are moved without passing through the game's count of moves.
        Assert.Equal(0, game.Logic.playerLogicState.movesMade);
    }

    [Fact]
    public void An_empty_stack_can_be_tapped()
    {
        using var game = new TableGame();
        SpiderTableauCardStack column = game.Deal().Logic.tableaus[4];
        KDRCardStack.TransferAllCardsAlways(column, game.Playfield.unusedCards);
        game.Playfield.PositionAllCards();
        PlainInput input = PlainInput.TakeOver(game);
        // The stack knows its place on the table, while a click needs window coordinates.
        Vector2 place = game.ToWindow(column.GetHitRect().Centre);
        game.Program.Click(place.X, place.Y);
        Assert.Same(column, input.Tapped);
    }

    [Fact]
    public void Chosen_cards_go_to_the_stack_that_is_tapped_next()
    {
        using var game = new TableGame();
        KDRCard queen = game.Deal().Logic.tableaus[4].GetTopCard()!;
        // The last fitting column, because a card that picked its own target would go to the
        // first.
        SpiderTableauCardStack last = game.Logic.tableaus.Last(column => column.CanAdd(queen));
        PlainInput.TakeOver(game).TapToMove = KDRTapToMoveOption.On;
        game.Tap(queen).Program.Play(1);
        // With this option the first tap only selects the card; the second one names the target
        // and ends the selection.
        Assert.True(queen.selected);
        game.Tap(last.GetTopCard()!).Program.Play(0.5f);
        Assert.Equal((last, false), (queen.myStack, queen.selected));
    }

    private sealed class PlainInput(KDRGameLogic logic) : KDRTouchInputManager
    {
        public KDRCardStack? Tapped { get; private set; }

        /// <summary>
        /// As long as a test does not set it, a tap moves the card at once.
        /// </summary>
        public KDRTapToMoveOption TapToMove { get; set; }

        protected override KDRGameLogic gameLogicBase => logic;

        public static PlainInput TakeOver(TableGame game)
        {
            // The old manager has to go first, or two of them would answer the same touch.
            instance!.DestroyNow();
            return game.Program.Add(new PlainInput(game.Logic));
        }

        protected override KDRTapToMoveOption GetCurrTapToMoveOption() => TapToMove;

        protected override void OnEmptyStackTapped(KDRCardStack stack) => Tapped = stack;
    }
}
