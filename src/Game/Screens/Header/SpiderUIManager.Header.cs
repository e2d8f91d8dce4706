using System.Text;

namespace Game.Screens;

// The header follows the game by itself: moves, undos, replays and new deals need not tell it anything.
public partial class SpiderUIManager
{
    private readonly StringBuilder clock = new();
    private int shownScore = -1, shownSeconds = -1, shownMoves = -1;

    /// <summary>Shows the game's values anew, whatever was written in their place.</summary>
    public override void ResetHUDHeaderValues()
    {
        shownScore = shownSeconds = shownMoves = -1;
        UpdateHeaderValues();
    }

    private void UpdateHeaderValues()
    {
        int seconds = (int)GameLogic.gameplayTime, moves = GameLogic.logicStateBase.movesMade;
        int score = moves == 0 ? 0 : GameLogic.CalculateGameScore(); // a shown solution leaves its score behind
        if (score != shownScore) inGameHeader.SetScoreText((shownScore = score).ToDelimitedString());
        if (moves != shownMoves) inGameHeader.SetMovesText((shownMoves = moves).ToString(KDRLocalization.currentCulture));
        if (seconds == shownSeconds) return;
        KDRLocalization.ToTimeString(shownSeconds = seconds, clock);
        inGameHeader.SetTimeText(clock.ToString());
    }
}
