namespace Game.Spider;

public partial class SpiderGameLogic
{
    private const string NextTutorialDealIndexKey = "NextTutorialDealIndex";
    private const string ToolbarTutorialKey = "FTUE_OVERLAY_TOOLBAR";

    /// <summary>Only players who come from an older edition need it.</summary>
    public bool shouldShowFTUEToolbarLandscape { get; set; }

    public override void SaveMyData(KDRIStorageWriter writer)
    {
        base.SaveMyData(writer);
        writer.SetInt(NextTutorialDealIndexKey, nextTutorialDealIndex);
        writer.SetBool(ToolbarTutorialKey, shouldShowFTUEToolbarLandscape);
        SaveTwoSuitInvitation(writer);
    }

    public override void LoadMyData(KDRIStorageReader reader)
    {
        base.LoadMyData(reader);
        nextTutorialDealIndex = reader.GetInt(NextTutorialDealIndexKey, 0);
        shouldShowFTUEToolbarLandscape = reader.GetBool(ToolbarTutorialKey, false);
        LoadTwoSuitInvitation(reader);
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
