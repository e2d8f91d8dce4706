namespace Server;

/// <summary>One of the game's services. The server finds every class that derives from this one.</summary>
public abstract class Service
{
    /// <summary>Maps the service's paths, and puts into the server's settings what the game needs to reach them.</summary>
    public abstract void Map(IEndpointRouteBuilder routes, StandInServer server);

    /// <summary>A new one for each run, so that none stands in the code.</summary>
    protected static string NewSecret() => System.Security.Cryptography.RandomNumberGenerator.GetHexString(32);
}
