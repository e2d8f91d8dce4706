namespace Game.Ads;

/// <summary>The parameters as the mediator of adverts delivers them. It is ready on the mediator's thread.</summary>
public sealed class KDRAdvira2AdParams : KDRAdParamsProvider
{
    private readonly Advira facade;

    public KDRAdvira2AdParams(Advira facade)
    {
        this.facade = facade;
        facade.adParamsReady += (_, _) => OnAdParamsReady();
    }

    public override string GetString(string key, string defaultValue = "") => facade.getAdparamString(key, defaultValue);

    public override int GetInt(string key, int defaultValue = 0) => facade.getAdparamInt(key, defaultValue);

    public override bool GetBool(string key, bool defaultValue = false) => facade.getAdparamBool(key, defaultValue);

    public override string[] GetArray(string key) => AdParamArrayWrapperStringToArray(facade.getAdparamArray(key, ""));
}
