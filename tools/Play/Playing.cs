using Engine.Machine;
using Game.Spider;

namespace Play;

/// <summary>What every program does that plays the game without a window.</summary>
public static class Playing
{
    private const float FrameSeconds = 0.2f;

    extension(HeadlessGame program)
    {
        /// <summary>In long frames; false when it doesn't happen in time.</summary>
        public bool PlayUntil(Func<bool> isDone, float seconds)
        {
            for (float played = 0; !isDone(); played += FrameSeconds)
            {
                if (played >= seconds) return false;
                program.RunFrame(FrameSeconds);
            }
            return true;
        }
    }

    extension(SpiderGameLogic logic)
    {
        /// <summary>Hands the game a move as its input would.</summary>
        public void Make(SpiderMove move)
        {
            if (move.IsDeal) logic.PerformMiniDeal();
            else logic.HandleMoveMade(new(move.From, move.To, move.Cards, logic.gameplayTime));
        }
    }
}
