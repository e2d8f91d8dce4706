using Game.Daily;

namespace Game.UI;

public abstract partial class KDRUIManager
{
    /// <summary>Waits for the deal server or the clock, behind the loading indicator.</summary>
    /// <param name="then">Isn't called when the player stops waiting: he plays on, and a late deal would end his game.</param>
    /// <param name="delaysSpinner">For a screen that is only being opened.</param>
    public void WaitFor<T>(Action<Action<T>> ask, Action<T> then, bool cancelable = true, bool delaysSpinner = false)
    {
        bool isAbandoned = false;
        // the program's own service answers within a few frames: a spinner would only flicker
        uint loading = StartLoading(() => isAbandoned = true, cancelable: cancelable, isAdPlacement: !delaysSpinner && !DealServerAddresses.Current.IsLocal);
        ask(answer =>
        {
            if (isAbandoned) return;
            StopLoading(loading);
            then(answer);
        });
    }
}
