using Engine.Sound;
using Game.EventArt;
using Game.LevelMap;

namespace Game.Events;

/// <summary>What a journey paints its map with, and what is heard there. All comes from the event's palette, unless a definition
/// chooses otherwise.</summary>
public sealed record KDRTravelEventMapTheme(EventTheme palette) : MapFrameTheme(palette)
{
    /// <summary>The weeks take turns with them. "dotnet run --project tools/Content music" writes the files.</summary>
    public static readonly IReadOnlyList<string> Tunes = ["meadow", "harbour", "mountains", "evening"];

    // the country
    public Color mapBackgroundBaseColor { get; init; } = palette["ground"];
    public Color mapBackgroundGradientColor { get; init; } = palette["groundTop"];

    /// <summary>Those of the palette are made when a map asks for them, so that a past journey keeps none.</summary>
    public KDRSagaMapPropsDefinitions propsDefinitions { get => field ?? KDRSagaMapPropsDefinitions.Of(new(palette)); init; }

    // the way through it
    public TravelEventsBaseNodeConfigData nodeConfigThemeData { get; init; } = new(palette);
    public Color pathSegmentBaseColor { get; init; } = palette["road"];

    /// <summary>The left wing of the gate.</summary>
    public EventPicture blockerSprite { get; init; } =
        new(new(200, 240), new PictureLayer("parts/blocker-wing", default, new Vector2(200, 240)) { Tint = palette.GateColor() });

    public KDREventHubWidgetThemeDefinition eventHubWidgetTheme { get; init; } =
        new() { headerColor = palette["header"], footerColor = palette["footer"] };

    public MusicTrack musicTrack { get; init; } = Stage.Current.Shared<Tracks>().All[palette.Id % Tunes.Count];

    public MusicTrack GetMapThemeMusic() => musicTrack;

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
