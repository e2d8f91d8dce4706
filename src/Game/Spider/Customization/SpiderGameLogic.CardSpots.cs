namespace Game.Spider;

public partial class SpiderGameLogic
{
    /// <summary>What empty columns show from now on.</summary>
    public void ChangeCardSpotBackground(KDRCardStackBackgroundDefinition definition)
    {
        currentCardSpot = definition;
        playfield.ChangeCardSpotBackground(definition);
    }
}
