namespace Game.Spider;

// Face-up cards that can't be picked up are darker, if the player likes that.
public sealed partial class SpiderHintManager
{
    private static readonly Color disabledColor = Color.Hex("#D2D2D2"), disabledColorAtNight = Color.Hex("#C7C7C7");

    private Color DimColor =>
        !SpiderGameManager.AsGM!.gameSettings.cardHighlightingEnabled ? Color.White
        : gameLogic.playCustomizationOptions.IsResourceDefinitionForDarkMode(gameLogic.currentCardFace) ? disabledColorAtNight
        : disabledColor;

    /// <summary>Cards on their way to the column cover nothing yet: it is coloured when they have landed.</summary>
    internal void ColorTableauCards(SpiderTableauCardStack column)
    {
        if (column.cards.Exists(static card => card.IsChangingStack())) return;
        Color dim = DimColor;
        for (int i = 0; i < column.cards.Count; i++)
        {
            KDRCard card = column.cards[i];
            if (!card.selected) card.SetVertexColor(card.sideShown == KDRCard.Side.Back || column.CardIsInGroup(i) ? Color.White : dim);
        }
    }
}
