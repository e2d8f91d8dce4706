/*
 * Plays one game of cards the way a person might, from sitting down to the show after a win.
 * PlayGame takes each move from a solution or from the hints, and Make carries it out, by a direct
 * call or by dragging. Between moves Fidget may undo, ask for a hint or interrupt. TakeUpCards
 * guards each round, and WatchShow follows when the loop has run out. If the program is ended on
 * the way, the methods return at once.
 */
using System.Numerics;
using Engine.Layout;
using Game.CardGame;
using Game.Spider;

namespace Play.Days;

// At the table. Most moves are handed to the game as its input would; some are dragged with the pointer.
public sealed partial class Player
{
    private const int MostMoves = 600;

    private readonly Solutions solutions = new();

    private static bool IsPlaying => Logic.IsGameInProgress() && !Logic.IsWaitingOnAnimationForGameWon();

    private static ulong Table => SpiderBoard.Read(Logic.tableaus, Logic.stock).Fingerprint;

    /// <param name="resolve">The chance that he means to win; else he follows the hints for a while.</param>
    private void PlayGame(double resolve)
    {
        Sitting.Wait();
        GoToTable();
        if (!TakeUpCards()) return;
        bool meansToWin = Chance(resolve);
        Queue<SpiderMove> way = [];
        // Differs from practically any real table, so the first round asks for a solution.
        ulong expected = 0;
        for (int moves = meansToWin ? MostMoves : random.Next(5, 60); moves > 0 && TakeUpCards(); moves--)
        {
            // The way holds only while the table is as the last move should have left it. An undo,
            // or a move that wasn't made, changes the fingerprint, and a new way is sought from
            // the cards as they lie.
            if (meansToWin && Table != expected) way = new(solutions.Find(Logic) ?? []);
            // No way is left, so he turns to the hints for good and for 60 more rounds at most:
            // 400 become 60, while 30 stay 30.
            if (meansToWin && way.Count == 0) (meansToWin, moves) = (false, Math.Min(moves, 60));
            SpiderMove move = meansToWin ? way.Dequeue() : FindHint();
            if (move.IsDeal && !Logic.CanPerformMiniDeal()) break;
            // Plays the move on a board of its own to learn the fingerprint to expect. The table
            // must be read before the real move changes it.
            SpiderBoard after = SpiderBoard.Read(Logic.tableaus, Logic.stock);
            after.Play(move);
            expected = after.Fingerprint;
            Make(move);
            if (IsPlaying) Fidget();
            else InterruptSometimes(0.02);
            if (EndsProgram(IsPlaying ? 0.0005 : Crashes / 3, IsPlaying ? "in a game" : "as the last cards fly")) return;
        }
        if (IsPlaying) Diary.Did("games left unfinished");
        if (IsPlaying && Chance(0.5)) Sitting.Wait(12); // long enough to be told that no move is left
        WatchShow();
    }

    /// <summary>Waits until the cards can be touched; false when the game is over.</summary>
    private bool TakeUpCards()
    {
        // The wait also ends when a view opens, a replay runs or the game is over, so the state is
        // checked anew after each one.
        while (IsPlaying && !(Logic.CanCardsBeTouchedRightNow() && !Logic.isPlayfieldLocked))
        {
            Sitting.WaitUntil(() => !IsPlaying || UI.IsViewDisplayed() || Logic.IsGameBeingReplayed()
                || Logic.CanCardsBeTouchedRightNow() && !Logic.isPlayfieldLocked, "cards that can be touched");
            if (UI.IsViewDisplayed() || Logic.IsGameBeingReplayed()) GoToTable();
        }
        return IsPlaying;
    }

    /// <summary>
    /// Takes the first hint nine times in ten. Otherwise, or without a hint, it deals, and PlayGame
    /// stops if that isn't possible.
    /// </summary>
    private SpiderMove FindHint() => Logic.hintManager.GetUsefulMovesList() is [var hint, ..] && Chance(0.9)
        ? new(hint.fromStackIdx, hint.toStackIdx, hint.numCards) : SpiderMove.Deal;

    private void Make(SpiderMove move)
    {
        // Moving three cards off a stack of eight takes those at 5, 6 and 7; the first of them is
        // the one to grip.
        List<KDRCard> cards = move.IsDeal ? [Logic.stock.GetTopCard()!] : Logic.tableaus[move.From].cards[^move.Cards..];
        bool isDragged = !move.IsDeal && Chance(0.03);
        Sitting.WaitUntil(() => !cards.Exists(card => card.IsMoving()), "a card to land");
        // The table may have been locked during the wait. The move is then dropped, and PlayGame
        // notices by the fingerprint.
        if (!Logic.CanCardsBeTouchedRightNow()) return;
        Diary.Count(isDragged ? "moves dragged" : "moves");
        if (isDragged) Drag(cards[0], Logic.tableaus[move.To]);
        else Logic.Make(move);
        if (IsPlaying && Chance(0.2)) Sitting.Wait();
    }

    private void Drag(KDRCard card, SpiderTableauCardStack to)
    {
        Rect area = card.GetHitRect();
        // Grips close to the top edge, because the cards that lie on this one cover the rest.
        Vector2 grip = Sitting.Program.Stage.WorldToScreen(new(area.Centre.X, area.Top - 2, 0));
        // An empty stack has no top card, so its own position is the goal.
        Vector3 way = (to.GetTopCard()?.LocalPosition ?? to.LocalPosition) - card.LocalPosition;
        Sitting.Drag(grip, grip + new Vector2(way.X, way.Y));
    }

    private void Fidget()
    {
        InterruptSometimes(0.001);
        // At most one of these happens per move, as each is tried only if those before it didn't
        // come about.
        if (Chance(0.001)) Hurry();
        else if (Chance(0.01) && Logic.CanPerformUndo()) Press(Toolbar.undoButton, "undos");
        else if (Chance(0.004)) Press(Toolbar.hintButton, "hints");

        void Press(Element button, string what)
        {
            // A button out of reach is passed over and not counted.
            if (!Sitting.CanReach(button)) return;
            Diary.Count(what);
            Sitting.Click(button);
        }
    }

    private void WatchShow()
    {
        Sitting.WaitUntil(() => !Logic.IsWaitingOnAnimationForGameWon(), "the last card to land");
        if (!Logic.IsDoingWinningSequence()) return;
        // Drawn once for each show: he never clicks it away, does so now and then, or tries at
        // every step.
        double impatience = Any([0, 0.3, 1]);
        // Each round waits one second, so the count is roughly the length of the show, and one
        // that goes on past the limit counts as stuck.
        for (int seconds = 0; Logic.IsDoingWinningSequence(); seconds++)
        {
            if (seconds > MostSteps) throw new StuckException("The show doesn't end");
            // Ending the program is ten times as likely in the first round as in each later one.
            if (EndsProgram(seconds == 0 ? Crashes / 3 : Crashes / 30, "in a show")) return;
            InterruptSometimes(0.005);
            Sitting.Wait(1);
            Sitting.Paint();
            if (UI.IsViewDisplayed() && seconds > 20) ClickAnything();
            else if (Chance(0.03)) Hurry();
            else if (Chance(impatience)) Sitting.Click(Sitting.Program.Stage.WindowSize * new Vector2(0.03f, 0.5f));
        }
        if (Chance(0.1)) Hurry();
        InterruptSometimes(0.03);
        Sitting.Wait(1);
        AnswerPrompts();
        if (UI.IsResultsUIShowing() && Chance(0.5)) ClickAnything();
    }
}
