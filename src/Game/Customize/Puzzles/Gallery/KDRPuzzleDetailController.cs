/*
 * Runs the detail page of one puzzle. Init connects the elements of each layout to their actions,
 * and ConfigureWithResourceDefinition then chooses the puzzle that those actions work on. A
 * sideways drag does not change the page itself: it reports the current puzzle and the direction
 * through onChangePageCB.
 */
namespace Game.Customize;

/// <summary>One puzzle, large, and what can be done about it. A drag to the side leads to its neighbour.</summary>
public sealed class KDRPuzzleDetailController() : PopupController<KDRPuzzleDetailElements>(() => new())
{
    // in 160ths of an inch: in one move, and since the press
    private const float changePuzzleDragThreshold = 40, changePuzzleDragDistance = 75, UnitsOfAnInch = 160;

    /// <summary>
    /// Null until ConfigureWithResourceDefinition has run, which must happen before the player can
    /// press Preview or drag.
    /// </summary>
    private KDRResourceDefinition? puzzle;
    /// <summary>
    /// Limits a drag to one change of page; DragEnded sets it back.
    /// </summary>
    private bool changedPuzzleOnDrag;

    public Action? onPreviewSetCB { get; set; }
    public Action<KDRResourceDefinition, bool>? onChangePageCB { get; set; }

    public override bool backKeyDismissesView => true;

    public override void Init(KDRLayout currentLayout, KDRLayout supportedLayouts)
    {
        base.Init(currentLayout, supportedLayouts);
        ForEachLayout(elements =>
        {
            // Assigned rather than added, so a second Init would not double the handlers.
            elements.backButton.Clicked = Dismiss;
            elements.playButton.Clicked = Play;
            // Puzzle and callback are read at the click, so the button follows later changes of
            // page.
            elements.previewButton.Clicked = () =>
                KDRUIManager.instance!.ShowPuzzlePreview(KDRCustomizePreviewController.PreviewType.Background, puzzle!.UniqueId, onPreviewSetCB);
            elements.puzzleImage.Dragged = OnDrag;
            elements.puzzleImage.DragEnded = _ => changedPuzzleOnDrag = false;
            elements.puzzleNotificationToggle.box.Changed = KDRPuzzleManager.instance!.SetPuzzlePieceNotificationsEnabled;
        });
    }

    public void ConfigureWithResourceDefinition(KDRResourceDefinition definition)
    {
        // The same definition again changes nothing, not even the toggle, which has its own
        // refresh below.
        if (definition == puzzle) return;
        puzzle = definition;
        ForEachLayout(elements => elements.PrepareToDisplay(definition));
        RefreshNotificationToggle();
    }

    /// <summary>
    /// Shows what the manager holds, which can differ from the player's click when the system
    /// refuses reminders.
    /// </summary>
    public void RefreshNotificationToggle() =>
        ForEachLayout(elements => elements.puzzleNotificationToggle.box.SetSilently(KDRPuzzleManager.instance!.puzzlePieceNotificationsEnabled));

    private static void Play()
    {
        (KDRUIManager ui, KDRGameLogic game) = (KDRUIManager.instance!, KDRGameManagerBase.instance!.gameLogicBase);
        // Has to be asked before the views are dismissed, since the results screen is one of them.
        if (ui.IsResultsUIShowing()) game.OnEndGameFlowFinished();
        ui.DismissAllViewsImmediately();
        // A running game is simply uncovered, and no new one is dealt.
        if (game.IsGameInProgress()) return;
        game.SetLastKnownEntryPoint(DealEntryPoint.None);
        game.DealNewRandomGame();
    }

    private void OnDrag(PointerEvent drag)
    {
        // At 320 dots per inch a unit is 2 pixels, so a single move of 80 pixels or a way of more
        // than 150 since the press is enough.
        float unit = KDRUtil.GetScreenDPI() / UnitsOfAnInch;
        Vector2 move = Vector2.Abs(drag.Movement);
        bool isFarEnough = move.X >= changePuzzleDragThreshold * unit || Math.Abs(drag.Position.X - drag.PressPosition.X) > changePuzzleDragDistance * unit;
        // The latest move must also be at least as wide as it is high, so a vertical drag does not
        // turn the page.
        if (changedPuzzleOnDrag || !isFarEnough || move.X < move.Y) return;
        changedPuzzleOnDrag = true;
        // A move to the left asks for the next puzzle, one to the right for the previous.
        onChangePageCB?.Invoke(puzzle!, drag.Movement.X < 0);
    }
}
