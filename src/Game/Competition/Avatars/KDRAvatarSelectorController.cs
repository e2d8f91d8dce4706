/*
 * Lets the player pick an avatar and reopens where the carousel last snapped. That index lives in
 * an object shared through the stage, not in the elements, so all layouts read the same one. Going
 * back clears it, while Done leaves it in place.
 */
namespace Game.Competition;

/// <summary>The plain selector. It opens on the avatar that was chosen last in this run of the program.</summary>
public class KDRAvatarSelectorController() : AvatarSelector<KDRAvatarSelectorElements>(() => new())
{
    public void SetFooterText(string text) => ForEachLayout(layout => layout.footerText.Text = text);

    public override void OnBackButtonPressed()
    {
        // Cleared before the caller's callback runs, so whatever that opens no longer sees the old
        // choice.
        KDRAvatarSelectorElements.ForgetChoice();
        base.OnBackButtonPressed();
    }
}

public sealed class KDRAvatarSelectorElements : AvatarCarouselElements
{
    private const float SmallestCell = 0.5f;

    public KDRAvatarSelectorElements()
    {
        Panel = new()
        {
            Spacing = Metrics.GroupGap,
            Children =
            [
                CentredText(Typography.PanelTitle, Tones.Text, KDRLocalization.Get(LocKey.KDR.CHOOSE_A_PROFILE_IMAGE)),
                carousel,
                footerText = CentredText(Typography.Body, Tones.TextSoft, KDRLocalization.Get(LocKey.KDR.CHOOSE_A_PROFILE_IMAGE_DESC)),
                new ButtonRow { Children = [backButton, doneButton] },
            ],
        };
        carousel.scrollerSnapped = index => LastChoice.snappedIndex = index;
    }

    public Label footerText { get; }

    private static Choice LastChoice => Stage.Current.Shared<Choice>();

    public static void ForgetChoice() => LastChoice.snappedIndex = null;

    public override void LoadWithAvatarDefinitions(IReadOnlyList<KDRAvatarDefinition> definitions)
    {
        base.LoadWithAvatarDefinitions(definitions);
        // The jump follows the loading, since it needs the new list. Without a remembered index
        // the game manager's offset counts; a missing manager or a negative offset gives 0.
        carousel.JumpToDataIndex(LastChoice.snappedIndex ?? Math.Max(0, KDRGameManagerBase.instance?.GetAvatarOffsetIndex() ?? 0));
    }

    /// <summary>
    /// Distance 0.2 gives 0.8 for both opacity and scale; 0.7 would give 0.3 and is held at 0.5.
    /// </summary>
    public override void DecorateCellView(KDRCarouselScroller scroller, KDRCarouselScrollerCellView cellView, float distance, int dataIndex, int cellIndex) =>
        (cellView as KDRAvatarSelectorCell)?.SetAlphaAndScale(Math.Max(SmallestCell, 1 - distance));

    private sealed class Choice
    {
        public int? snappedIndex;
    }
}
