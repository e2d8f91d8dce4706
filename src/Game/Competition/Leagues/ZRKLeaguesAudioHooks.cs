namespace Game.Competition;

public enum ZRKLeaguesAudioType
{
    None, NextButtonPressed, HubWindowAppear, GainPointsSounds, LosePointsSounds, PlayerPassSounds, OpponentsReadySound,
    ResultsScreenPointsSound, NewTierPopupSound, NewTierClosePopupSound, VsAnimPlayersSounds, VsAnimPlayersShrink,
}

public sealed class ZRKLeaguesAudioHooks
{
    public Dictionary<ZRKLeaguesAudioType, KDRAudioHook> Single { get; } = [];

    /// <summary>For the types whose name ends in "Sounds": one for each point, or for each bot that is passed.</summary>
    public Dictionary<ZRKLeaguesAudioType, KDRAudioHook[]> Series { get; } = [];
}

/// <summary>The sounds of a game with leagues.</summary>
public class ZRKCoreAudioHooks : KDRCoreAudioHooks
{
    public ZRKLeaguesAudioHooks leaguesAudioHooks { get; } = new();

    public override T? GetSubHooks<T>() where T : class => leaguesAudioHooks as T ?? base.GetSubHooks<T>();
}
