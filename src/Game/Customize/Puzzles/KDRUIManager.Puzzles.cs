/*
 * Opens the puzzle gallery, the detail view of one puzzle and the preview of its picture as a
 * table. The gallery and the detail view are each shown once at a time; a second request is
 * ignored. The detail view learns what to do through callbacks, which are wired here before it is
 * shown.
 */
using Game.Customize;

namespace Game.UI;

public abstract partial class KDRUIManager
{
    public bool shouldShowPuzzlePieceTimerOnResultsScreen { get; set; } = true;
    public bool shouldShowPuzzlePieceBadgeOnPlayMenu { get; set; } = true;

    public void ShowPuzzleGallery(string analyticsEventName)
    {
        if (IsShowingUI<KDRPuzzleGalleryController>()) return;
        ShowView(InstantiateMultiLayoutUI(() => new KDRPuzzleGalleryController()));
        // An empty name opens the gallery without an analytics event.
        if (analyticsEventName.Length > 0) CustomizeAnalytics.Puzzles(analyticsEventName);
    }

    /// <param name="onPreviewSet">The player has laid the picture on the table.</param>
    /// <param name="changePage">Gives the puzzle after or before one, or null.</param>
    public void ShowPuzzleGalleryDetail(KDRResourceDefinition definition, Action? onPreviewSet, Func<KDRResourceDefinition, bool, KDRResourceDefinition?>? changePage)
    {
        if (IsShowingUI<KDRPuzzleDetailController>()) return;
        KDRPuzzleDetailController detail = InstantiateMultiLayoutUI(() => new KDRPuzzleDetailController());
        detail.ConfigureWithResourceDefinition(definition);
        detail.onPreviewSetCB = () =>
        {
            // The detail view is dismissed before the caller's action runs, so that action finds
            // it already on its way out.
            DismissView(detail);
            onPreviewSet?.Invoke();
        };
        detail.onChangePageCB = (shown, isForward) =>
        {
            // Without a neighbour, or without a changePage, the page stays and no sound is played.
            if (changePage?.Invoke(shown, isForward) is not { } next) return;
            detail.ConfigureWithResourceDefinition(next);
            UISounds.Play(hooks => hooks.windowInSound);
        };
        ShowView(detail);
    }

    /// <summary>A puzzle's picture alone, to be set as the table.</summary>
    internal void ShowPuzzlePreview(KDRCustomizePreviewController.PreviewType mode, int backgroundId, Action? onSet, Action? onCancel = null) =>
        ShowCustomizePreviewer(mode, backgroundId, GameLogic.currentCardFace.UniqueId, GameLogic.currentCardBack.UniqueId, onSet, onCancel)
            ?.SetPreviewElementsVisibility(background: true, cardFaces: false, cardBack: false);
}
