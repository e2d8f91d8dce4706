namespace Game.CardGame;

/// <summary>Where a deal can be started from.</summary>
public static class DealEntryPoint
{
    public const string Launch = "Launch";
    public const string NextDeal = "NextDeal";
    public const string OutOfMovesPrompt = "OutOfMovesPrompt";
    public const string PlayMenu = "PlayMenu";
    public const string ShowMeHowToWin = "ShowMeHowToWin";
}
