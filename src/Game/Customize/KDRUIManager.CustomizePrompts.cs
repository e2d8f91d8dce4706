/*
 * Builds two message boxes that lead on to the customization views. The one for a lost choice
 * opens the picker at the type concerned. The one for a new card face opens the preview directly
 * and reports to analytics when it is shown, closed, previewed and applied.
 */
using Game.Customize;
using static Game.Customize.KDRCustomizePickerController;
using static Game.UI.KDRMessageBoxController;

namespace Game.UI;

public abstract partial class KDRUIManager
{
    /// <summary>What the player had chosen is gone.</summary>
    public void ShowCustomizationOptionsReset(CustomizationType type) => Ask(
        LocKey.KDR.CUSTOMIZATION_LOAD_FAIL_TITLE, LocKey.KDR.CUSTOMIZATION_LOAD_FAIL_DESCRIPTION, "Message Box Images/Img_Popup_Icon_MessageBox_Cry_")
        .First(LocKey.KDR.MAYBE_LATER, ButtonColor.Grey)
        .Second(LocKey.KDR.CUSTOMIZE, ButtonColor.Blue, () => ShowThemesPickerMenu(CustomizationPage.BasicCustomization, type))
        .Show();

    /// <summary>For a version that brings new faces.</summary>
    public void ShowNewCardFacePopup(KDRCardFaceDefinition cardFace, bool isFourColor)
    {
        // Not cancelable, so the player answers with one of the two buttons, and each of them
        // reports its own event.
        ShowMessageBox(CreateMessageBox()
            .SetTitle(KDRLocalization.Get(LocKey.KDR.NEW_CARD_FACE_PROMPT_TITLE))
            .SetMainText(KDRLocalization.Get(LocKey.KDR.NEW_CARD_FACE_PROMPT_DESCRIPTION, KDRGameManagerBase.instance!.GetAppTitle()))
            .SetImage(GetNewCardFacePopUpImageName(isFourColor))
            .SetCancelable(false)
            .First(LocKey.KDR.CLOSE, ButtonColor.Grey, () => CustomizeAnalytics.NewCardFace(KDRAnalyticsKeys.NEW_CARD_FRONT_CANCEL))
            .Second(LocKey.KDR.PREVIEW, ButtonColor.Blue, Preview));
        CustomizeAnalytics.NewCardFace(KDRAnalyticsKeys.NEW_CARD_FRONT_SHOWN);

        void Preview()
        {
            // A commit sets table, face and back together, so the current table and back are
            // passed along to stay as they are. The apply event hangs on the preview's set
            // callback and is left out if the player cancels there.
            ShowCustomizePreviewer(KDRCustomizePreviewController.PreviewType.CardFace, GameLogic.currentBackground, cardFace,
                GameLogic.currentCardBack, () => CustomizeAnalytics.NewCardFace(KDRAnalyticsKeys.NEW_CARD_FRONT_APPLY));
            CustomizeAnalytics.NewCardFace(KDRAnalyticsKeys.NEW_CARD_FRONT_PREVIEW);
        }
    }

    /// <summary>
    /// Four colours only add "_4-color" to the name, so a picture is needed under both names.
    /// </summary>
    public virtual string GetNewCardFacePopUpImageName(bool isFourColor) =>
        "Message Box Images/img_KDR_ui_v5_img_messagebox_new_card_face_split_ibm_plex_serif" + (isFourColor ? "_4-color" : "");
}
