namespace Game.Spider;

public sealed partial class SpiderPlayfield
{
    private const string RunsSuffix = "_runs"; // each picture of an empty column has a sister that marks the first foundation

    private string cardSpot = "";

    /// <summary>Shows another picture in empty columns.</summary>
    public void ChangeCardSpotBackground(KDRCardStackBackgroundDefinition definition)
    {
        cardSpot = definition.resourceName;
        ChangeTableauCardSpotGraphic();
    }

    public override void RebuildDeckVisuals()
    {
        base.RebuildDeckVisuals();
        ChangeTableauCardSpotGraphic();
    }

    private void ChangeTableauCardSpotGraphic()
    {
        foreach (SpiderTableauCardStack column in tableaus) column.SetBackground(cardLoader, cardSpot);
        foundations.FirstOrDefault()?.SetBackground(cardLoader, cardSpot.Length > 0 ? cardSpot + RunsSuffix : "");
    }
}
