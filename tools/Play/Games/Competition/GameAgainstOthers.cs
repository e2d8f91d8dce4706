using Game.Spider;

namespace Play;

/// <summary>A Spider whose games can end while cards still lie in the columns.</summary>
public abstract class GameAgainstOthers : SpiderGameLogic
{
    /// <summary>Nobody needs the rules explained here.</summary>
    public override bool IsFirstDeal() => false;

    /// <summary>Spider itself lays out only a game that goes on.</summary>
    public override void HandleScreenSizeChanged()
    {
        base.HandleScreenSizeChanged();
        if (!IsGameInProgress() && tableaus.Any(column => column.GetTopCard() is { ActiveInTree: true })) playfield.PositionAllCards();
    }
}
