using Engine.Sound;

namespace Game.EngineServices;

/// <summary>Says which songs are played.</summary>
public abstract class KDRMusicProviderBaseSO
{
    /// <summary>The song to play next; each call may go on to another one.</summary>
    public abstract SoundClip? GetNextSong();

    /// <summary>The volume of the song that was just given out.</summary>
    public virtual float GetNextVolume() => 1;

    public abstract bool NoSongsLeftBeforeLooping();

    /// <summary>Called whenever the music stops.</summary>
    public abstract void UnloadAllMusicClips();
}
