/*
 * Runs the real GameLoop on a hidden SDL window with headless graphics and silent sound. SDL has
 * one event queue for the whole process, so each test empties it first, and the shared collection
 * keeps these tests from running beside the window tests.
 */
using Engine.Desktop;
using Engine.Files;
using Engine.Machine;
using Engine.Scene;
using SDL;

namespace Engine.Tests;

[Collection(nameof(SdlWindowTests))]
public sealed class GameLoopTests
{
    [Fact]
    public async Task A_minimised_game_can_be_closed()
    {
        using var window = new SdlWindow("", new(400, 400), visible: false);
        while (window.TryRead(out _)) { } // what was left by other windows
        var platform = new Platform(window, new HeadlessGraphics(), new SilentSound(), new MemoryFiles(), new SystemClock(), new MemoryLog(), new());
        using var stage = new Stage(platform);
        // Queued before the request to quit, so the loop is already minimised when that arrives.
        Push(SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED);
        SdlWindow.AskToQuit();

        using var ended = new CancellationTokenSource();
        // If Run is still waiting after five seconds, the restored event wakes it, and the test
        // fails instead of hanging. Cancelling the delay still runs the continuation, which then
        // returns false.
        Task<bool> hangs = Task.Delay(TimeSpan.FromSeconds(5), ended.Token).ContinueWith(delay =>
        {
            if (delay.IsCanceled) return false;
            Push(SDL_EventType.SDL_EVENT_WINDOW_RESTORED);
            return true;
        });
        new GameLoop(stage, window).Run();
        ended.Cancel();
        Assert.False(await hangs);
    }

    [Fact]
    public unsafe void A_display_that_has_become_slower_shows_each_picture_at_its_next_chance()
    {
        using var window = new SdlWindow("", new(400, 400), visible: false);
        while (window.TryRead(out _)) { } // what was left by other windows
        // Every fourth refresh of 240 gives 60 pictures a second.
        SDL3.SDL_GL_SetSwapInterval(4); // for 240 pictures a second
        var platform = new Platform(window, new HeadlessGraphics(), new SilentSound(), new MemoryFiles(), new SystemClock(), new MemoryLog(), new());
        using var stage = new Stage(platform);
        stage.Root.Add(new LateFrames());
        new GameLoop(stage, window).Run();
        int every;
        SDL3.SDL_GL_GetSwapInterval(&every);
        Assert.Equal(1, every);
    }

    private static unsafe void Push(SDL_EventType type)
    {
        var source = new SDL_Event { window = new() { type = type } };
        SDL3.SDL_PushEvent(&source);
    }

    private sealed class LateFrames : Node
    {
        private int left = 12;

        protected override void Update(float seconds)
        {
            // 25 ms is more than the 16.7 ms of a sixtieth, so each frame comes too late.
            Thread.Sleep(25);
            Stage.Mark();
            if (--left == 0) Stage.Quit();
        }
    }
}
