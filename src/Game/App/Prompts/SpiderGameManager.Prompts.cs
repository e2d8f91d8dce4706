namespace Game.App;

public sealed partial class SpiderGameManager
{
    /// <summary>Without a prompt and without a game to go on with, the player chooses a new one.</summary>
    protected override bool ShowStartupPrompts()
    {
        if (base.ShowStartupPrompts()) return true;
        if (!gameLogic.IsGameInProgress() && !gameLogic.IsDoingWinningSequence()) KDRUIManager.instance!.ShowPlayMenu();
        return false;
    }
}
