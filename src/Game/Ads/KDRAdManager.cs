namespace Game.Ads;

/// <summary>Starts the channel through which the makers' parameters arrive.</summary>
public partial class KDRAdManager : KDRSingletonManagerBehaviour<KDRAdManager>
{
    private const string MinAdTimeAfterRVKey = "minAdTimeAfterRV";

    /// <summary>Seconds from a reward to the next interstitial.</summary>
    public int minAdTimeAfterRV { get; private set; } = 30;

    public int loadingScreenMaxDurationSeconds { get; private set; } = 7;

    public override void DoFirstUpdate() => RegisterOnAdParamsReadyCB(HandleAdParamsReady);

    /// <param name="forceNewParams">Asks for the parameters again, also when they have been asked for.</param>
    public void InitializeAds(bool forceNewParams = false)
    {
        if (adParamsProvider is null || forceNewParams) UseAdParamsProvider(new KDRAndroidAdParamsLite());
    }

    public override void SaveMyData(KDRIStorageWriter argWriter) => argWriter.SetInt(MinAdTimeAfterRVKey, minAdTimeAfterRV);

    public override void LoadMyData(KDRIStorageReader argReader) => minAdTimeAfterRV = argReader.GetInt(MinAdTimeAfterRVKey, minAdTimeAfterRV);

    private void HandleAdParamsReady() =>
        loadingScreenMaxDurationSeconds = GetAdParamInt("AdLoadingScreen_MaxDuration", loadingScreenMaxDurationSeconds);
}
