namespace Game.LevelMap;

/// <summary>Whoever plays the music of a map.</summary>
public interface IMapMusic
{
    /// <summary>It is about to play.</summary>
    void PrepareMusic();

    void HandlePlayMusic();

    void HandlePauseMusic();

    void HandleStopMusic();
}

/// <summary>A journey has music, which pauses for the screens that open over its map.</summary>
public sealed class KDRTravelEventsHubSagaMapScreenController(IMapMusic music) : KDREventsHubSagaMapScreenController
{
    public override void ViewWillBeShown()
    {
        music.PrepareMusic();
        base.ViewWillBeShown();
    }

    public override void ViewWasShown()
    {
        music.HandlePlayMusic();
        base.ViewWasShown();
    }

    public override void ViewWasDismissed()
    {
        music.HandleStopMusic();
        base.ViewWasDismissed();
    }

    protected override void ShowSettings() => Interrupt(base.ShowSettings);

    protected override void ShowRewardsScreen() => Interrupt(base.ShowRewardsScreen);

    protected override void ShowGoals() => Interrupt(base.ShowGoals);

    private void Interrupt(Action showScreen)
    {
        if (ActiveInTree) music.HandlePauseMusic();
        showScreen();
    }
}
