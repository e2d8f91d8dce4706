/*
 * Lays an image over the whole UI root that takes the input, transparent until SetDimmed darkens
 * it. SetEnabled creates and destroys the image; dimming is a second state on top, so enable first
 * if the darkening is to be seen.
 */
namespace Game.UI;

/// <summary>Keeps all clicks from what is on the screen, and can darken it meanwhile.</summary>
public sealed class KDRInputBlocker
{
    public const float DIM_ANIM_IN_TIME = 0.13f;

    public static readonly Color DIM_COLOR = Color.Black.Fade(0.75f);

    private Image? inputBlockerImage;
    private KDRTweenerBase? dimTweener;

    public bool enabled { get; private set; }

    public bool dimmed { get; private set; }

    public void SetEnabled(bool enable)
    {
        if (enable == enabled) return;
        enabled = enable;
        if (enable)
        {
            inputBlockerImage ??= KDRUIManager.instance!.uiRoot.Add(new Image { Anchor = Anchor.Fill, Color = DIM_COLOR, Opacity = 0, TakesInput = true });
            return;
        }
        // The dimming ends before the image goes, so no tweener is left working on a destroyed
        // image.
        SetDimmed(false);
        RemoveDimView();
    }

    /// <summary>It darkens in a moment and clears at once. The action runs only when something changes.</summary>
    public void SetDimmed(bool dim, Action? onAnimationCompleteAction = null)
    {
        if (dim == dimmed) return;
        dimmed = dim;
        // A running animation is finished early and its action still runs, before the action of
        // this call.
        dimTweener?.Remove(tweenValueToEnd: true, callOnComplete: true);
        // With nothing to animate, because it clears or has no image, the action runs at once.
        if (!dim || inputBlockerImage is null)
        {
            inputBlockerImage?.Opacity = 0;
            onAnimationCompleteAction?.Invoke();
            return;
        }
        dimTweener = new KDRCanvasGroupAlphaTweener(0, 1, inputBlockerImage, DIM_ANIM_IN_TIME, onComplete: () =>
        {
            dimTweener = null;
            onAnimationCompleteAction?.Invoke();
        });
        dimTweener.Start();
    }

    public void RemoveDimView()
    {
        inputBlockerImage?.DestroyNow();
        inputBlockerImage = null;
    }
}
