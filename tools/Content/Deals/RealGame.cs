/*
 * Runs a headless game, deals the given cards, feeds it the moves one after another and reports
 * whether it ended as won. Between steps WaitUntil runs frames until the game is ready, since a
 * move must not meet a locked playfield.
 */
using Engine.Files;
using Engine.Machine;
using Game.App;
using Game.CardGame;
using Game.Spider;

namespace Content.Deals;

/// <summary>Plays a deal's solution in the real game, with restricted dealing, and tells whether it was won.</summary>
internal static class RealGame
{
    private const float FrameSeconds = 0.1f;
    private const int MostFrames = 200;

    public static bool Wins(SpiderDeal deal, IEnumerable<SpiderMove> moves)
    {
        var files = new MemoryFiles(new DiskFiles(Path.Combine(AppContext.BaseDirectory, "content"), AppContext.BaseDirectory));
        files.AddContent("deals/tutorial.txt", []); // or it would be dealt first
        using var program = new HeadlessGame(files: files);
        SpiderGameManager manager = GameScene.Build(program.Stage);
        program.RunFrame();
        manager.gameSettings.isAudioEnabled = false;
        manager.gameSettings.isReducedAnimationsEnabled = true;
        manager.gameSettings.unrestrictedDealOption = false;

        SpiderGameLogic logic = manager.gameLogic;
        logic.DealGame(deal, isReplay: false);
        WaitUntil(() => logic.gameState == KDRGameLogic.State.Normal);
        foreach (SpiderMove move in moves)
        {
            // Under restricted dealing the game may refuse a deal, and then the solution counts as
            // failed.
            if (move.IsDeal && !logic.CanPerformMiniDeal()) return false;
            if (move.IsDeal) logic.PerformMiniDeal();
            else logic.HandleMoveMade(new(move.From, move.To, move.Cards, logic.gameplayTime));
            WaitUntil(() => !logic.isPlayfieldLocked);
        }
        WaitUntil(() => logic.gameWonResult is not null);
        // A won game still fails if anything was logged as an error.
        return logic.HasGameBeenWon() && !program.Log.Errors.Any();

        void WaitUntil(Func<bool> isDone)
        {
            // Gives up silently after 200 frames, 20 s of game time. An incomplete solution thus
            // runs to this limit, and the final check answers false.
            for (int frame = 0; frame < MostFrames && !isDone(); frame++) program.RunFrame(FrameSeconds);
        }
    }
}
