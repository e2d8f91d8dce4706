/*
 * Puts pictures behind the columns and the first foundation, and again whenever the definition
 * changes or the deck's visuals are rebuilt.
 */
namespace Game.Spider;

public sealed partial class SpiderPlayfield
{
    private KDRCardStackBackgroundDefinition? currCardStackDefinition;

    /// <summary>In the order of a definition's drawings.</summary>
    private enum StackBackgroundType { Tableau, FirstFoundation }

    /// <summary>Shows another picture in empty columns.</summary>
    public void ChangeCardSpotBackground(KDRCardStackBackgroundDefinition definition)
    {
        currCardStackDefinition = definition;
        ChangeTableauCardSpotGraphic();
    }

    public override void RebuildDeckVisuals()
    {
        base.RebuildDeckVisuals();
        ChangeTableauCardSpotGraphic();
    }

    private void ChangeTableauCardSpotGraphic()
    {
        foreach (SpiderTableauCardStack column in tableaus) column.SetBackground(cardLoader, GetCardSpot(StackBackgroundType.Tableau));
        // There is no foundation until the stacks are created, hence the null check.
        foundations.FirstOrDefault()?.SetBackground(cardLoader, GetCardSpot(StackBackgroundType.FirstFoundation));
    }

    /// <summary>
    /// The enum's value is the index into the names: 0 for columns, 1 for the foundation. Without a
    /// definition the name is empty.
    /// </summary>
    private string GetCardSpot(StackBackgroundType type) => currCardStackDefinition?.backgroundAssetNames.GetIndexOrDefault((int)type) ?? "";
}
