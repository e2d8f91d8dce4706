/*
 * Builds the five pages of the tutorial, each a text with a CardExample whose calls add their
 * pieces from left to right, mostly the table before an arrow and after it.
 */
using static Game.UI.CardPicture;

namespace Game.Screens;

/// <summary>The rules for someone who has never played Spider: one thing on each page, shown with cards.</summary>
public sealed class SpiderTutorialElements() : TutorialElements(
    Page(LocKey.Game.HOW_TO_PLAY_1, new CardExample().Run(KDRCard.Suit.Spades)),
    Page(LocKey.Game.HOW_TO_PLAY_2, new CardExample()
        .Column(0, Back, "h9").Column(1, Back, Back, "s8").Arrow().Column(1, Back, "h9", "s8")),
    Page(LocKey.Game.HOW_TO_PLAY_3, new CardExample()
        .Column(0, "s8").Column(3, "h7", "h6", "h5").Arrow().Column(3, "s8", "h7", "h6", "h5")),
    Page(LocKey.Game.HOW_TO_PLAY_4, new CardExample()
        .Column(1, "s4", "h11").EmptyColumn().Arrow().Column(0, "s4").Column(1, "h11")),
    Page(LocKey.Game.HOW_TO_PLAY_5, new CardExample()
        .Stock(3).Arrow().Column(1, "h9", "s8", "s3").Column(1, "h12", "h6").Column(1, "s5", "h10"),
        button: KDRLocalization.Get(LocKey.KDR.LETS_GO)))
{
    /// <summary>
    /// The number that opens each Column call counts the glowing cards at its end: Column(3, "s8",
    /// "h7", "h6", "h5") lights all but s8.
    /// </summary>
    private static KDRPaginatedPopupPage Page(LocKey.Game text, CardExample picture, string button = "") =>
        new() { pageText = KDRLocalization.Get(text), Picture = picture, pageButtonLabelText = button };
}
