using Game.Competition;

namespace Game.UI;

public abstract partial class KDRUIManager
{
    /// <summary>True asks for names with <see cref="KDRNicknameConfig"/>, false with <see cref="ShowNicknameUpdate"/>.</summary>
    public virtual bool UseNewNicknameUI() => false;

    public KDRNicknamePopupController ShowNicknameUpdate()
    {
        KDRNicknamePopupController popup = InstantiateMultiLayoutUI(() => new KDRNicknamePopupController());
        popup.SetCancelButtonCallback(popup.Dismiss);
        ShowView(popup);
        return popup;
    }
}
