namespace Game.App;

// The names under which the player stands on leaderboards.
public abstract partial class KDRGameManagerBase
{
    public virtual string GetPlayerAlias() => GetAnonymousAlias();

    public virtual string GetAnonymousAlias() => ".";

    /// <summary>New entries get the first.</summary>
    public string[] GetPlayerAliases() => GetPlayerAlias() == GetAnonymousAlias() ? [GetPlayerAlias()] : [GetPlayerAlias(), GetAnonymousAlias()];
}
