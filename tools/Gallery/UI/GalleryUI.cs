/*
 * Runs the game's interface manager inside the gallery, with timers, tweens and a frame time
 * report. Running returns the existing manager or makes one, and Update passes one step of time to
 * each part in a fixed order.
 */
using Game.EngineServices;
using Game.Foundation;
using Game.UI;

namespace Gallery;

/// <summary>The game's own interface manager without a game, stepped in the game's order.</summary>
internal sealed class GalleryUI : KDRUIManager
{
    private readonly KDRTimerManager timers;
    private readonly KDRTweenManager tweens;
    private readonly KDRFrameTimeReport frameTimes;

    private GalleryUI()
    {
        timers = Add(new KDRTimerManager());
        tweens = Add(new KDRTweenManager());
        frameTimes = overlayCanvas.Add(new KDRFrameTimeReport());
    }

    /// <summary>Made when the first page needs it.</summary>
    public static KDRUIManager Running
    {
        get
        {
            if (instance is { } running) return running;
            // This class never sets instance itself. The check above relies on the base class for
            // that, or each access would add another manager.
            var made = Engine.Scene.Stage.Current.Root.Add(new GalleryUI());
            made.DoFirstUpdate();
            return made;
        }
    }

    protected override void Update(float seconds)
    {
        var times = new KDRTimeVals(seconds, seconds);
        timers.DoUpdate(times);
        tweens.DoUpdate(times);
        DoUpdate(times);
        frameTimes.RecordUpdate(times);
    }
}
