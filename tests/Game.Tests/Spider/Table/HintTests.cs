/*
 * Checks when hints start, what they show and what ends them, both for hints that were asked for
 * and for those that come by themselves. The tests deal a known table, call the hint manager or
 * press the button, and let the program play for exact times. They then look at the texts, at the
 * state of the manager and, through ShownHintCards, at the copies of cards on the playfield. Much
 * depends on two times: a hint that was asked for stays for about a second, and the automatic one
 * waits between 14 and 16 seconds. The last test is about the darkening of cards that cannot be
 * picked up.
 */
namespace Game.Tests.Spider;

public class HintTests
{
    private const int ManyMovesSeed = 1;

    [Fact]
    public void Asked_for_hints_the_game_shows_one_move_after_the_other()
    {
        using var game = new TableGame();
        game.Logic.DealNewRandomGameWithSeed(8);
        game.Program.Play(0.5f);
        game.Logic.PerformHints();
        Assert.False(game.Logic.hintManager.ShowingHints()); // not while cards are dealt

        game.Program.Play(3);
        int moves = game.Logic.hintManager.GetUsefulMovesList().Count;
        game.Logic.PerformHints();
        game.Logic.PerformHints(); // they are being shown already
        // Every press is counted, even the one during the deal and the one that changed nothing.
        Assert.Equal(3, game.Logic.playerLogicState.hintsUsed);
        // One round takes 1.02 seconds, a little more than a hint. The check after half a second
        // therefore falls in the middle of hint i.
        for (int i = 1; i <= moves; i++)
        {
            game.Program.Play(0.5f);
            Assert.NotNull(game.Program.FindShown($"Move {i} of {moves}"));
            Assert.NotEmpty(ShownHintCards(game));
            game.Program.Play(0.52f);
        }
        game.Program.Play(0.1f);
        Assert.False(game.Logic.hintManager.ShowingHints());
        Assert.Empty(ShownHintCards(game));
    }

    [Fact]
    public void Hints_that_were_asked_for_while_a_run_was_being_completed_end_when_its_cards_leave()
    {
        using TableGame game = new TableGame().Deal(KnownGame.Seed);
        // The condition ignores the move and looks at the table. It is asked again before each
        // move, so the loop ends as soon as a drag has completed a run.
        foreach (SpiderMove move in KnownGame.Moves.TakeWhile(_ => !game.Logic.tableaus.Any(SpiderGameLogic.SpiderRunIsPossible)))
        {
            // Two seconds pass before each drag and none after it, so that the completed run is
            // still in its column when the hints are asked for.
            for (int i = 0; i < 10; i++) game.Program.RunFrame(0.2f);
            game.DragMove(move);
        }
        game.Logic.PerformHints();
        Assert.True(game.Logic.hintManager.hintsActive);

        while (game.Logic.GetNumberOfRunsCompletedThisGame() == 0) game.Program.RunFrame();
        // No further frame is played: the hints must be gone in the same one in which the run is
        // counted.
        Assert.Empty(ShownHintCards(game));
        Assert.False(game.Logic.hintManager.hintsActive);
    }

    [Fact]
    public void After_the_last_of_too_many_hints_the_next_press_asks_anew()
    {
        using TableGame game = new TableGame().Deal(seed: ManyMovesSeed);
        int moves = game.Logic.hintManager.numUsefulMoves;
        Assert.True(moves > 5);
        // Five moves take about five seconds, and after them comes the sentence that there are
        // more.
        game.Program.Click("Hint").Play(6);
        Assert.NotNull(game.Program.FindShown("There are more moves"));
        game.Program.Play(2);
        Assert.False(game.Logic.hintManager.ShowingHints());
        Assert.NotNull(game.Program.Click("Hint").Play(0.5f).FindShown($"Move 1 of {moves}"));
    }

    [Fact]
    public void In_a_window_of_another_size_the_next_hint_follows_at_once()
    {
        using var game = new TableGame();
        game.Deal().Logic.PerformHints();
        int moves = game.Logic.hintManager.GetUsefulMovesList().Count;
        // Far less than a hint's second, so the next hint can only come from the change of size.
        game.Program.Play(0.3f);
        Assert.NotNull(game.Program.FindShown($"Move 1 of {moves}"));
        game.Program.Resize(900, 1000);
        // Nothing is played after the resize. The new hint must already be there, with cards in
        // the new size.
        Assert.NotNull(game.Program.FindShown($"Move 2 of {moves}"));
        Assert.All(ShownHintCards(game), card => Assert.Equal(game.Playfield.GetCurrentCardRect().Height, card.GetNormalScale().Y));
    }

    [Fact]
    public void Source_and_target_stay_framed_while_the_copy_travels()
    {
        using var game = new TableGame();
        KDRMoveData move = game.Deal().Logic.hintManager.GetUsefulMovesList()[0];
        game.Logic.PerformHints();
        game.Program.Play(0.6f);
        foreach (int column in (int[])[move.fromStackIdx, move.toStackIdx])
        {
            Rect place = game.Logic.tableaus[column].GetTopCard()!.GetHitRect();
            // The copy that travels is somewhere between the two places by now, so it cannot stand
            // in for a frame.
            Assert.Contains(ShownHintCards(game), card => card.GetHitRect() == place && card.hintGlow.Strength == 1);
        }
    }

    [Fact]
    public void Listeners_hear_of_hints_that_are_shown()
    {
        using var game = new TableGame();
        KDRHintManager hints = game.Deal().Logic.hintManager;
        var heard = new List<string>();
        hints.onHintRequested.Subscribe(() => heard.Add("asked"));
        hints.onAutoHintTriggered.Subscribe(() => heard.Add("by itself"));
        hints.ScheduleAutoHintsWithDelay(0.5f);
        game.Program.Play(0.6f);
        hints.PerformHints();
        // The hints are already being shown, so this second call must not be heard.
        hints.PerformHints();
        Assert.Equal(["by itself", "asked"], heard);
    }

    [Fact]
    public void Highlights_pulse_together_and_hold_hints_back_until_they_are_gone()
    {
        using var game = new TableGame();
        KDRHintManager hints = game.Deal().Logic.hintManager;
        (KDRCard card, KDRCard other, KDRCardStack stack) = (game.Logic.tableaus[0].GetTopCard()!, game.Logic.tableaus[1].GetTopCard()!, game.Logic.stock);
        // The pulse needs one second to rise to full strength and then falls again.
        hints.HighlightCards([card, other], duration: 1, PlayStyle.PingPong, removeOthers: false);
        game.Program.Play(0.5f);
        hints.HighlightCards([card, stack], duration: 1, PlayStyle.PingPong, removeOthers: true); // the pulse goes on
        game.Program.Play(0.5f);
        Assert.Null(other.Find<KDRHintCardGlow>());
        // One second after the first call the pulse is at its peak, also for the stock, which
        // joined halfway. A pulse that began anew with the second call would be at about half.
        Assert.All<Node>([card, stack], target => Assert.InRange(target.Find<KDRHintCardGlow>()!.Strength, 0.95f, 1));

        hints.SetCardHighlightVisibility(false);
        // Only the glow is hidden; the card itself stays active.
        Assert.Equal((true, false), (card.ActiveInTree, card.Find<KDRHintCardGlow>()!.Shown));
        // Longer than the automatic hint usually waits. Highlights hold it back even while they
        // are invisible.
        game.Program.Play(16);
        Assert.False(hints.autoHintsActive);
        hints.RemoveCardHighlights([card, stack]);
        game.Program.Play(16);
        Assert.True(hints.autoHintsActive);
    }

    [Fact]
    public void A_touch_ends_the_hints()
    {
        using var game = new TableGame();
        game.Deal().Logic.PerformHints();
        game.Program.Play(0.3f).Press(640, 600).Release().RunFrame();
        Assert.False(game.Logic.hintManager.ShowingHints());
    }

    [Fact]
    public void The_best_move_glows_after_a_while_unless_the_player_does_something()
    {
        using var game = new TableGame();
        game.Deal().Program.Play(14).Press(640, 600).Release();
        // 28 seconds have passed, but only 14 since the touch, which started the wait anew. Two
        // more are enough.
        game.Program.Play(14);
        Assert.False(game.Logic.hintManager.autoHintsActive);
        game.Program.Play(2);
        Assert.True(game.Logic.hintManager.autoHintsActive);
        KDRMoveData best = game.Logic.hintManager.GetUsefulMovesList()[0];
        // A hint that comes by itself shows just the card to be moved, without a copy at the
        // target.
        Assert.Equal(game.Logic.tableaus[best.fromStackIdx].GetTopCard()!.rank, Assert.Single(ShownHintCards(game)).rank);

        game.Settings.isAutoHintsEnabled = false;
        game.Logic.hintManager.CancelHints();
        game.Program.Play(20);
        Assert.False(game.Logic.hintManager.autoHintsActive);
    }

    [Fact]
    public void The_best_move_glows_again_some_time_after_a_refused_deal()
    {
        using var game = new TableGame();
        game.Deal().Program.Play(16);
        game.Logic.hintManager.ShowUnrestrictedMovesMessage();
        game.Program.Play(20);
        Assert.True(game.Logic.hintManager.autoHintsActive);
    }

    [Fact]
    public void Cards_that_cannot_be_picked_up_are_darker_while_the_player_wants_it()
    {
        using var game = new TableGame();
        game.Deal(suits: 4);
        game.Logic.PerformMiniDeal();
        game.Program.Play(2);
        KDRCard[] faceUp = [.. game.Logic.tableaus.SelectMany(column => column.cards).Where(card => card.sideShown == KDRCard.Side.Front)];
        // Makes sure that there are dark cards at all, so that the next check covers both cases.
        Assert.Contains(faceUp, IsDark);
        Assert.All(faceUp, card => Assert.Equal(!card.myStack!.CanRemove(card), IsDark(card)));

        game.Deal(seed: 9, suits: 4); // dealt anew, all are bright
        // Looks at the whole deck, since cards that were dark in the last game are used again in
        // this one.
        Assert.DoesNotContain(game.Playfield.deck.myCards, IsDark);
        game.Logic.PerformMiniDeal();
        game.Program.Play(2);
        faceUp = [.. game.Playfield.deck.myCards.Where(card => card.sideShown == KDRCard.Side.Front)];

        game.Manager.SetCardHighlighting(false);
        Assert.DoesNotContain(faceUp, IsDark);

        // The darkening is a tint in the mesh's colours, and the first one is enough to tell.
        static bool IsDark(KDRCard card) => card.Mesh!.Colors[0] != Color.White;
    }

    private static List<KDRHintCard> ShownHintCards(TableGame game)
    {
        var found = new List<KDRHintCard>();
        game.Playfield.FindAll(found, withInactive: false);
        return found;
    }
}
