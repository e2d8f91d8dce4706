/*
 * Builds a padlock from two images and opens it in two halves: the shackle first rises, then
 * swings about its hinge. PlayOpening drives the Opening setter through a tween and reports back
 * on a separate timer.
 */
using Game.EventArt;

namespace Game.LevelMap;

/// <summary>A padlock whose shackle lifts and swings aside.</summary>
public sealed class Padlock : Element
{
    private const float OpeningSeconds = 0.35f, Lift = 0.12f, SwingDegrees = -28;

    private static readonly Vector2 Hinge = new(0.69f, 0.56f);

    private readonly EventImage shackle, lockBody;

    public Padlock(float size)
    {
        Size = new(size);
        shackle = Add(new EventImage("parts/lock-shackle", size) { Pivot = Hinge });
        lockBody = Add(new EventImage("parts/lock-body", size));
        Opening = 0;
    }

    public Color Color { set => shackle.Color = lockBody.Color = value; }

    /// <summary>From 0, closed, to 1.</summary>
    public float Opening
    {
        set
        {
            // At 0.25 the shackle is lifted by 0.06 of the width and still upright; from 0.5 on
            // the lift stays at 0.12 while the angle runs to -28. Subtracting 0.5 makes up for the
            // pivot being off the middle.
            shackle.AnchoredPosition = (Hinge - new Vector2(0.5f, 0.5f - Lift * Math.Min(1, 2 * value))) * Width;
            shackle.LocalEuler = new(0, 0, SwingDegrees * Math.Max(0, 2 * value - 1));
        }
    }

    public void PlayOpening(float onCompleteDelay, Action? onComplete)
    {
        MapTweens.Play(share => Opening = share, OpeningSeconds, easing: TweenEasing.CubeOut);
        UISounds.Play(hooks => hooks.sagaMapUnlockOpen);
        // The delay counts from the end of the opening.
        MapTweens.After(OpeningSeconds + onCompleteDelay, onComplete);
    }
}
