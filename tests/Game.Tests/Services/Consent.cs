using Game.Services;

namespace Game.Tests.Services;

internal static class Consent
{
    /// <summary>The program of a player who isn't asked any more.</summary>
    public static void StartWithConsent(this HeadlessGame program)
    {
        KDRUserDataRightsFlags.SettleDesignation();
        if (!KDRUserDataRightsFlags.HasUserConsented())
        {
            KDRUserDataRightsFlags.CCPA_UserOptIn();
            KDRUserDataRightsFlags.UserConsentApproved();
        }
        GameScene.Start(program.Stage);
    }
}
