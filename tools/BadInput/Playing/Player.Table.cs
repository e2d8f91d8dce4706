/*
 * Plays at the card table through the game's logic object and through clicks. Move, Win and Undo
 * get back to the table first, then run frames until the logic lets cards be touched; when that
 * wait runs out they stop quietly. Frames pass in Wait, WaitUntil and RunFrame, where the game's
 * log is read too, so a fault caused here shows up there.
 */
using System.Numerics;
using Engine.Layout;
using Engine.Scene;
using Engine.Widgets;
using Game.Ads;

namespace BadInput;

// What the player does with his hands.
internal sealed partial class Player
{
    public void Move(int moves)
    {
        GetBackToTable();
        for (int i = 0; i < moves && Logic.IsGameInProgress() && WaitUntil(Logic.CanCardsBeTouchedRightNow, seconds: 5); i++)
        {
            // The pattern is tested first, so a random number is drawn only when there is a hint.
            // Without a hint, or when the draw says so, cards are dealt instead.
            if (Logic.hintManager.GetUsefulMovesList() is [var move, ..] && !Random.OneIn(4))
                Logic.HandleMoveMade(new(move.fromStackIdx, move.toStackIdx, move.numCards, Logic.gameplayTime));
            else Logic.PerformMiniDeal();
            Wait(0.4f);
        }
    }

    /// <summary>By a short cut: all cards but one are laid where they belong.</summary>
    public void Win()
    {
        GetBackToTable();
        if (!Logic.IsGameInProgress() || !WaitUntil(Logic.CanCardsBeTouchedRightNow, seconds: 5)) return;
        AlmostWonGame.Lay(Logic);
        AlmostWonGame.Win(Logic);
        WaitUntil(() => !Logic.IsGameInProgress(), seconds: 5);
        // Wait(0.6f) runs three frames, so 20 rounds wait for 12 seconds of game time at most,
        // even if the sequence goes on.
        for (int i = 0; i < 20 && Logic.IsDoingWinningSequence(); i++)
        {
            Wait(0.6f);
            if (!ClickAnything()) game.Click(320, 240);
        }
        Wait(0.6f);
    }

    private void Undo()
    {
        GetBackToTable();
        for (int left = Random.Pick<int>([1, 3, 20]); left > 0 && WaitUntil(Logic.CanCardsBeTouchedRightNow, seconds: 2) && Logic.CanPerformUndo(); left--)
            Logic.PerformUndo();
    }

    private void WatchSolution()
    {
        if (!Logic.CanCardsBeTouchedRightNow() || Logic.currDeal?.CanViewShowMeHowToWin() != true) return;
        Logic.ReplaySolutionForCurentDeal();
        Wait(5);
        if (Logic.IsGameBeingReplayed()) Logic.StopReplay();
    }

    /// <summary>A button of the topmost screen; false when there is none.</summary>
    private bool ClickAnything()
    {
        List<Button> buttons = [];
        (Stage.Root.Find<StandInAdPanel>(withInactive: false) ?? UI.GetTopDisplayedView() as Node)?.FindAll(buttons, withInactive: false);
        // A button whose centre lies outside the window could not be hit.
        buttons.RemoveAll(button => !new Rect(default, game.Window.Size).Contains(button.ScreenBox.Centre));
        if (buttons.Count == 0) return false;
        Vector2 place = Random.Pick(buttons).ScreenBox.Centre;
        // Boxes count upwards from the bottom, clicks downwards from the top: in a window 480
        // high, a centre at 100 is clicked at 380.
        game.Click(place.X, game.Window.Size.Y - place.Y);
        return true;
    }

    private void LeaveAndComeBack()
    {
        foreach (InputKind change in (InputKind[])[InputKind.FocusLost, InputKind.Minimised, InputKind.Restored, InputKind.FocusGained])
        {
            game.Window.Send(new(change));
            RunFrame();
        }
    }
}
