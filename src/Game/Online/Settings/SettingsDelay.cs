namespace Game.Online;

/// <summary>Lets parameters and remote values come late, as they would over a slow network.</summary>
internal static class SettingsDelay
{
    /// <summary>At once, unless the settings ask for a delay.</summary>
    public static void Deliver(Action arrive)
    {
        double seconds = SettingsFile.Current.GetDouble("SettingsDelaySeconds");
        if (seconds > 0) Stage.Current.Root.Run(After(seconds, arrive));
        else arrive();
    }

    private static IEnumerator<Wait?> After(double seconds, Action arrive)
    {
        yield return Wait.ForSeconds(seconds);
        arrive();
    }
}
