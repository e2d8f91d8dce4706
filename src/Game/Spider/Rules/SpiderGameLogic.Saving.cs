namespace Game.Spider;

public sealed partial class SpiderGameLogic
{
    private const string NextTutorialDealIndexKey = "NextTutorialDealIndex";

    public override void SaveMyData(KDRIStorageWriter writer)
    {
        base.SaveMyData(writer);
        writer.SetInt(NextTutorialDealIndexKey, nextTutorialDealIndex);
    }

    public override void LoadMyData(KDRIStorageReader reader)
    {
        base.LoadMyData(reader);
        nextTutorialDealIndex = reader.GetInt(NextTutorialDealIndexKey, 0);
    }

    protected override void SaveGameInProgress(KDRIStorageWriter writer)
    {
        base.SaveGameInProgress(writer);
        score.SaveMyData(writer);
    }

    protected override void LoadGameInProgress(KDRIStorageReader reader)
    {
        base.LoadGameInProgress(reader);
        score.LoadMyData(reader);
    }

    protected override KDRDealBase CreateEmptyDeal() => new SpiderDeal();
}
