namespace Game.Ads;

public enum AdviraPlatforms { None, Android, iOS }

/// <param name="name">Of the set of parameters.</param>
/// <param name="isUnderGDPR">European rules hold for the player.</param>
public sealed record AdviraSetup(string name, AdviraPlatforms platform, bool hasConsent, bool isUnderGDPR, bool isTest = false);

/// <summary>The place where a real mediator would be plugged in.</summary>
public static class Advira2ClientFactory
{
    public static IAdvira2Client getAdvira2Client(IAdvira2Listener listener, AdviraSetup setup) =>
        setup.platform == AdviraPlatforms.Android ? new StandInAdClient(listener, setup) : new InactiveClient();
}
