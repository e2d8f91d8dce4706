/*
 * Shows the loading indicator and a separate background dummy. StartLoading and StopLoading go
 * straight to the indicator and are paired by the operation's id, while the dummy is built when
 * first shown and destroyed once its dismissal ends.
 */
namespace Game.UI;

// while the player waits
public abstract partial class KDRUIManager
{
    private KDRLoadingScreenBackgroundDummy? loadingScreenBackgroundDummy;

    /// <summary>Answers the operation's id, by which it must be stopped.</summary>
    public uint StartLoading(KDRLoadingIndicator.OnLoadingCancelled? cancellationCallback = null,
        float showDelay = KDRLoadingIndicator.DEFAULT_DISPLAY_DELAY, bool cancelable = true, bool isAdPlacement = true) =>
        loadingIndicator.StartLoading(cancellationCallback, showDelay, cancelable, isAdPlacement);

    public void StopLoading(uint operationId) => loadingIndicator.StopLoading(operationId);

    public void ShowLoadingScreenBackgroundDummy() => (loadingScreenBackgroundDummy ??= overlayCanvas.Add(new KDRLoadingScreenBackgroundDummy())).Show();

    public void DismissLoadingScreenBackgroundDummy(bool immediately, Action? onDismissed = null)
    {
        // With no dummy to dismiss the callback still runs, at once, so a caller's next step isn't
        // lost.
        if (loadingScreenBackgroundDummy is null) onDismissed?.Invoke();
        else loadingScreenBackgroundDummy.Dismiss(immediately, () =>
        {
            loadingScreenBackgroundDummy?.Destroy();
            // Emptied before the caller is told, so that showing the dummy again from onDismissed
            // builds a new one.
            loadingScreenBackgroundDummy = null;
            onDismissed?.Invoke();
        });
    }

    public bool IsLoadingScreenBackgroundDummyVisible() => loadingScreenBackgroundDummy is { isVisible: true };

    private void SetLoadingIndicatorVisibility(bool visible)
    {
        if (visible) ShowView(loadingIndicator);
        else DismissView(loadingIndicator);
    }
}
