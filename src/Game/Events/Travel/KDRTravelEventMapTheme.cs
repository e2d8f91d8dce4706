using Engine.Sound;
using Game.EventArt;

namespace Game.Events;

/// <summary>What a journey's map has besides the colours and the scenery of its theme.</summary>
public sealed class KDRTravelEventMapTheme(EventTheme theme)
{
    /// <summary>The weeks take turns with them. "dotnet run --project tools/Content music" writes the files.</summary>
    public static readonly IReadOnlyList<string> Tunes = ["meadow", "harbour", "mountains", "evening"];

    public MusicTrack GetMapThemeMusic() => Stage.Current.Shared<Tracks>().All[theme.Id % Tunes.Count];

    public sealed record MusicTrack(SoundClip audioClip, float volume = 1);

    /// <summary>A clip keeps its file, so the journeys share them.</summary>
    private sealed class Tracks
    {
        public MusicTrack[] All { get; } = [.. Tunes.Select(tune => new MusicTrack(new($"music/{tune}.ogg")))];
    }
}

/// <summary>The tune of the running journey, again and again.</summary>
public sealed class KDRTravelEventsMusicProviderSO : KDRMusicProviderBaseSO
{
    public KDRTravelEventMapTheme.MusicTrack? currentTravelEventMapThemeMusic => KDRTravelEventsManager.instance?.GetMapThemeMusic();

    public override SoundClip? GetNextSong() => currentTravelEventMapThemeMusic?.audioClip;

    public override float GetNextVolume() => currentTravelEventMapThemeMusic?.volume ?? 0;

    public override bool NoSongsLeftBeforeLooping() => false;

    public override void UnloadAllMusicClips() { }
}
