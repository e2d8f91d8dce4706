/*
 * Puts a puzzle mark on two deal buttons of the play menu, and shows or hides it each time the
 * state is asked for.
 */
using Game.Customize;

namespace Game.Screens;

public sealed partial class KDRPlayMenuElements
{
    private Icon[]? puzzlePieceIcons;

    /// <summary>Marks the deals with which a piece can be won now.</summary>
    public void SetPuzzlePieceIconsEnabledOrDisabled()
    {
        bool show = KDRUIManager.instance!.shouldShowPuzzlePieceBadgeOnPlayMenu && KDRPuzzleManager.IfShown?.CanAwardNewPieceNow() == true;
        // The icons are made the first time they are needed and then reused. Until then the loop
        // below runs over an empty list.
        if (show) puzzlePieceIcons ??= [Mark(randomDealButton, Tones.OnAccent), Mark(winningDealButton, Tones.GoldText)];
        foreach (Icon icon in puzzlePieceIcons ?? []) icon.Active = show;

        static Icon Mark(Button button, Tone tone) => button.Add(new Icon
        {
            Art = "icons/puzzle", Anchor = Anchor.Right, AnchoredPosition = new(-Metrics.RowPadding, 0), Size = new(Metrics.Icon), Tone = tone, IgnoresLayout = true,
        });
    }
}
