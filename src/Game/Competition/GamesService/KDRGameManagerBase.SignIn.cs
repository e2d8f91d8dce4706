using Game.Competition;

namespace Game.App;

// Once in a run, shortly after the boot screen, the player is signed in to the games service.
public abstract partial class KDRGameManagerBase
{
    private bool userAuthenticationScheduled;

    /// <summary>Tells whether the player is signed in, also when that wasn't tried.</summary>
    public KDREvent<bool> onLaunchAuthentication { get; } = new();

    protected void ScheduleUserAuthentication() => userAuthenticationScheduled = true;

    /// <param name="authenticateFromLaunch">Without asking the player anything.</param>
    public void AuthenticateUserIfScheduled(bool authenticateFromLaunch, float delay)
    {
        if (!userAuthenticationScheduled || KDRSocialManager.instance is not { socialEnabled: true } social)
        {
            onLaunchAuthentication.Trigger(false);
            return;
        }
        userAuthenticationScheduled = false;
        Action<bool>? onAnswer = authenticateFromLaunch ? onLaunchAuthentication.Trigger : null;
        KDRTimerManager.instance!.StartCountdownTimer(delay, _ => social.AuthenticateUser(onAnswer, silent: authenticateFromLaunch));
    }
}
