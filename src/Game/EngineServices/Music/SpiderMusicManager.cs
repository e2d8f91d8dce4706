namespace Game.EngineServices;

public sealed class SpiderMusicManager : KDRMusicManager
{
    public static SpiderMusicManager? gameInstance => instance as SpiderMusicManager;

    public override void DoFirstUpdate()
    {
        base.DoFirstUpdate();
        musicVolume = 1;
    }

    /// <summary>Goes to a place in the song; to its start when the song is shorter.</summary>
    public void AttemptToOffsetMusicTracksStartTime(int seconds)
    {
        if (activeMusicSource.Clip is not { } song) return;
        bool isInside = seconds >= 0 && seconds < song.Seconds;
        activeMusicSource.Seconds = isInside ? seconds : 0;
        if (!isInside) KDRLogger.LogErrorFormat("Music start time value: {0} is out of bounds.", seconds);
    }
}
