namespace Game.Ads;

/// <summary>Answers everything with the caller's default, and is ready as soon as it is asked.</summary>
public sealed class KDRDummyAdParams : KDRAdParamsProvider
{
    public override string GetString(string key, string defaultValue = "") => defaultValue;

    public override int GetInt(string key, int defaultValue = 0) => defaultValue;

    public override bool GetBool(string key, bool defaultValue = false) => defaultValue;

    public override string[] GetArray(string key) => [];

    public override void SetOnAdParamsReadyCB(Action? callback)
    {
        base.SetOnAdParamsReadyCB(callback);
        if (!adParamsReceived) OnAdParamsReady();
    }
}
