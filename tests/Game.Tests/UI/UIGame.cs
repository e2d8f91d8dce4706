/*
 * Runs a headless game in which a timer, a tween and a UI manager are advanced once per frame, so
 * that tests can play views forward.
 */
using Game.UI;

namespace Game.Tests.UI;

/// <summary>A headless game in which only the interface runs, stepped in the game's own order.</summary>
internal sealed class UIGame : IDisposable
{
    public UIGame(int width = 1280, int height = 800, Insets insets = default)
    {
        Game = new(width, height);
        Game.Window.SafeInsets = insets;
        Game.Add(new KDRTimerManager());
        Game.Add(new KDRTweenManager());
        UI = Game.Add(new TestUIManager());
        Game.Add(new Steps());
        UI.DoFirstUpdate();
        Game.RunFrame();
    }

    public HeadlessGame Game { get; }

    public KDRUIManager UI { get; }

    public void Dispose() => Game.Dispose();

    private sealed class TestUIManager : KDRUIManager;

    private sealed class Steps : Node
    {
        /// <summary>
        /// Timers go first, then tweens, then the interface, so that the interface sees what the
        /// other two did in the same frame.
        /// </summary>
        protected override void Update(float seconds)
        {
            var times = new KDRTimeVals(seconds, seconds);
            KDRTimerManager.instance!.DoUpdate(times);
            KDRTweenManager.instance!.DoUpdate(times);
            KDRUIManager.instance!.DoUpdate(times);
        }
    }
}
