using Game.Customize;
using static Game.Customize.KDRCustomizePickerController;
using static Game.UI.KDRMessageBoxController;

namespace Game.UI;

public abstract partial class KDRUIManager
{
    /// <summary>What the player had chosen is gone.</summary>
    public void ShowCustomizationOptionsReset(CustomizationType type) => ShowMessageBox(CreateMessageBox()
        .SetTitle(KDRLocalization.Get(LocKey.KDR.CUSTOMIZATION_LOAD_FAIL_TITLE))
        .SetMainText(KDRLocalization.Get(LocKey.KDR.CUSTOMIZATION_LOAD_FAIL_DESCRIPTION))
        .SetImage("Message Box Images/Img_Popup_Icon_MessageBox_Cry_")
        .SetButton1(KDRLocalization.Get(LocKey.KDR.MAYBE_LATER), null, ButtonColor.Grey)
        .SetButton2(KDRLocalization.Get(LocKey.KDR.CUSTOMIZE), () => ShowThemesPickerMenu(CustomizationPage.BasicCustomization, type), ButtonColor.Blue));

    /// <summary>For a version that brings new faces.</summary>
    public void ShowNewCardFacePopup(KDRCardFaceDefinition cardFace, bool isFourColor)
    {
        ShowMessageBox(CreateMessageBox()
            .SetTitle(KDRLocalization.Get(LocKey.KDR.NEW_CARD_FACE_PROMPT_TITLE))
            .SetMainText(KDRLocalization.Get(LocKey.KDR.NEW_CARD_FACE_PROMPT_DESCRIPTION, KDRGameManagerBase.instance!.GetAppTitle()))
            .SetImage(GetNewCardFacePopUpImageName(isFourColor))
            .SetCancelable(false)
            .SetButton1(KDRLocalization.Get(LocKey.KDR.CLOSE), () => CustomizeAnalytics.NewCardFace(KDRAnalyticsKeys.NEW_CARD_FRONT_CANCEL), ButtonColor.Grey)
            .SetButton2(KDRLocalization.Get(LocKey.KDR.PREVIEW), Preview, ButtonColor.Blue));
        CustomizeAnalytics.NewCardFace(KDRAnalyticsKeys.NEW_CARD_FRONT_SHOWN);

        void Preview()
        {
            ShowCustomizePreviewer(KDRCustomizePreviewController.PreviewType.CardFace, CustomizedGame.currentBackground, cardFace,
                CustomizedGame.currentCardBack, () => CustomizeAnalytics.NewCardFace(KDRAnalyticsKeys.NEW_CARD_FRONT_APPLY));
            CustomizeAnalytics.NewCardFace(KDRAnalyticsKeys.NEW_CARD_FRONT_PREVIEW);
        }
    }

    public virtual string GetNewCardFacePopUpImageName(bool isFourColor) =>
        "Message Box Images/img_KDR_ui_v5_img_messagebox_new_card_face_split_ibm_plex_serif" + (isFourColor ? "_4-color" : "");
}
