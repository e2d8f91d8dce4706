namespace Game.UI;

/// <summary>The bare ground of the boot screen: it hides the table while something is prepared behind it.</summary>
public sealed class KDRLoadingScreenBackgroundDummy : Image
{
    private const float FadeOutTime = 0.5f;

    private KDRTweenerBase? fade;

    public KDRLoadingScreenBackgroundDummy()
    {
        (Anchor, TakesInput) = (Anchor.Fill, true);
        this.Tone = Tones.Felt;
    }

    public bool isVisible => Active;

    public void Show()
    {
        fade?.Remove(tweenValueToEnd: false, callOnComplete: false);
        (Active, Opacity) = (true, 1);
    }

    public void Dismiss(bool dismissImmediately, Action? onDismissed)
    {
        if (dismissImmediately) End();
        else (fade = new KDRCanvasGroupAlphaTweener(1, 0, this, FadeOutTime, onComplete: End)).Start();

        void End()
        {
            Active = false;
            onDismissed?.Invoke();
        }
    }
}
