namespace Game.UI;

/// <summary>The one dialog for questions, notices and errors. Its setters chain; a box is used once:
/// <code>
/// KDRMessageBoxController.Ask(LocKey.KDR.GAME_OVER_TITLE, LocKey.KDR.GAME_OVER_MAIN_TEXT)
///     .First(LocKey.KDR.GAME_OVER_NO, ButtonColor.Grey)
///     .Second(LocKey.KDR.GAME_OVER_YES, ButtonColor.Blue, GiveUp)
///     .Show();
/// </code></summary>
public partial class KDRMessageBoxController() : PopupController<KDRMessageBoxElements>(() => new())
{
    public const float ALPHA_FADE_DURATION = 0.25f;
    public const float DIM_ALPHA_IN_DURATION = 0.12f, DIM_ALPHA_OUT_DURATION = 0.25f;

    public enum ButtonColor { Blue, Green, Red, Grey, Gold }

    private Action? onDismissedAction, onDismissedCompleteAction;

    /// <inheritdoc cref="PopupController{T}.MustBeRead"/>
    public KDRMessageBoxController SetMustBeRead()
    {
        MustBeRead = true;
        return this;
    }

    /// <summary>When the box starts to leave: before the action of the button that closed it.</summary>
    public KDRMessageBoxController SetOnDismissedAction(Action? dismissedAction)
    {
        onDismissedAction = dismissedAction;
        return this;
    }

    /// <summary>When the box has left.</summary>
    public KDRMessageBoxController SetOnDismissedCompleteAction(Action? dissmissCompleteAction)
    {
        onDismissedCompleteAction = dissmissCompleteAction;
        return this;
    }

    public override void Dismiss() => KDRUIManager.instance!.DismissMessageBox(this);

    public override void Init(KDRLayout currentLayout, KDRLayout supportedLayouts)
    {
        base.Init(currentLayout, supportedLayouts);
        (dimmer.endColor, dimmer.tweenDuration) = (Tones.MessageDim, DIM_ALPHA_IN_DURATION);
        dimmer.tweenEasingTypeIn = TweenEasing.Linear;
        SetTitle(KDRGameManagerBase.instance?.GetAppTitle() ?? Stage.Platform.Facts.ProductName);
        ForEachLayout(elements => elements.checkBoxRow.box.Changed = MirrorCheckBox);
    }

    public override void ViewWillBeDismissed() => onDismissedAction?.Invoke();

    public override void ViewWasDismissed()
    {
        ReleaseImage();
        onDismissedCompleteAction?.Invoke();
        base.ViewWasDismissed();
    }

    private void MirrorCheckBox(bool on) => ForEachLayout(elements => elements.checkBoxRow.box.IsOn = on);
}
