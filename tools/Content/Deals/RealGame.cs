using Engine.Files;
using Engine.Machine;
using Game.App;
using Game.CardGame;
using Game.Spider;

namespace Content.Deals;

/// <summary>Shows a deal's solution in the real game, as a player would see it, and tells whether it was won.</summary>
internal static class RealGame
{
    private const float FrameSeconds = 0.25f; // one move
    private const int MostFrames = 20_000;

    public static bool Wins(SpiderDeal deal)
    {
        var files = new MemoryFiles(new DiskFiles(Path.Combine(AppContext.BaseDirectory, "content"), AppContext.BaseDirectory));
        files.AddContent("deals/tutorial.txt", []); // or it would be dealt first
        using var program = new HeadlessGame(files: files);
        SpiderGameManager manager = GameScene.Build(program.Stage);
        program.RunFrame();
        manager.gameSettings.isAudioEnabled = false;
        manager.gameSettings.isReducedAnimationsEnabled = true;
        SpiderGameLogic logic = manager.gameLogic;
        logic.ReplaySolutionForDeal(deal);
        logic.replayer.ResumeAtSpeed(KDRDealReplayer.ReplaySpeed.Triple);
        for (int frame = 0; frame < MostFrames && logic.IsGameBeingReplayed(); frame++) program.RunFrame(FrameSeconds);
        return logic.HasGameBeenWon() && !program.Log.Errors.Any();
    }
}
