namespace Game.UI;

// The back key and a click beside the box never leave its caller without an answer.
public partial class KDRMessageBoxController
{
    private static readonly LocKey.KDR[] Refusals = [LocKey.KDR.NO, LocKey.KDR.CANCEL, LocKey.KDR.CLOSE, LocKey.KDR.NO_THANKS, LocKey.KDR.LATER];

    private readonly HashSet<KDRTMPButton> buttonsWithoutAction = [];
    private bool isCancelable = true, takesBackKey = true;
    private Action? cancelAction;

    public override bool clickingDimmerDismissesView => isCancelable;

    public override bool backKeyDismissesView => takesBackKey;

    /// <summary>Off for a box that must be answered with one of its buttons, such as a lone "Accept".</summary>
    /// <param name="byBackKey">Keeps the back key for a box that only a stray click must not close.</param>
    public KDRMessageBoxController SetCancelable(bool isCancelable, bool byBackKey = false)
    {
        (this.isCancelable, takesBackKey) = (isCancelable, isCancelable || byBackKey);
        return this;
    }

    /// <summary>Without one, cancelling presses the only button or the one that declines. A box that has neither stays.</summary>
    public KDRMessageBoxController SetCancelAction(Action? cancelAction)
    {
        this.cancelAction = cancelAction;
        return this;
    }

    public override void ViewDismissedByClickingDimmer()
    {
        KDRMessageBoxElements elements = currentlyDisplayedElement;
        KDRTMPButton[] shown = [.. new[] { elements.button1, elements.button2 }.Where(button => button.Active)];
        if (cancelAction is not null || shown.Length == 0) Close(dismisses: true, cancelAction);
        else if ((shown.Length == 1 ? shown[0] : FindDeclining(shown)) is { Interactable: true } button) button.Clicked?.Invoke();
    }

    private KDRTMPButton? FindDeclining(KDRTMPButton[] buttons) =>
        Array.Find(buttons, button => Refusals.Any(key => KDRLocalization.Get(key) == button.Text))
        ?? Array.Find(buttons, button => button.Look == ButtonLook.Grey)
        ?? Array.Find(buttons, buttonsWithoutAction.Contains);
}
