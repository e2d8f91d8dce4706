/*
 * Builds a table game and hangs an event map in it, below a driver node that passes the frame time
 * on to the map. The constructor loads a save, if there is one, and configures the map; Open then
 * puts it on a screen, and OpenAfterWin also starts the walk to the next level. Clicks and blocks
 * are collected in Clicked and TimesBlocked for the tests to read. Dispose fails the test if the
 * program has logged an error.
 */
using Game.EventArt;
using Game.LevelMap;
using Game.Tests.Spider;
using Game.UI;

namespace Game.Tests.LevelMap;

/// <summary>The whole game with a map that is driven as an event's manager would drive it.</summary>
internal sealed class MapGame : IDisposable
{
    /// <summary>
    /// For the holiday map of 50 levels. TransitionTests counts on 13 and 50 being badges and 17 a
    /// decoration.
    /// </summary>
    public static readonly int[] Badges = [3, 13, 25, 40, 50], Decorations = [5, 17, 27, 38, 47];

    private readonly EventTheme theme;

    /// <summary>
    /// The default distance of -1 means that no blocker stands on the map.
    /// </summary>
    public MapGame(int level, EventKind kind = EventKind.Holiday, int blockerDistance = -1, KDRIStorageReader? save = null)
    {
        theme = EventThemes.Get(kind, 9);
        Map = Program.Add(new Driver()).Add(new KDREventsHubSagaMapWorldSpaceController(
            theme.IsTravel ? new KDRTravelEventsSagaMapBackground() : new KDRHolidayEventsSagaMapBackground()));
        ((Driver)Map.Parent!).Map = Map;
        // Comes before Configure, so the saved state is in place when the map is set up.
        if (save is not null) Map.LoadMyData(save);
        var blocker = new KDRSagaMapBlockerDefinition { blockerLevelsDistance = blockerDistance };
        Map.Configure(theme.IsTravel
                ? new KDRTravelEventsSagaMapConfigData(Map, new KDRTravelEventsSagaMapDefinitions(), new(theme), blocker, 30, [10, 20, 30])
                : new KDRHolidayEventsSagaMapConfigData(Map, new(), new(theme), blocker, 50, Badges, Decorations),
            level, Clicked.Add, () => TimesBlocked++);
    }

    public TableGame Table { get; } = new();
    public HeadlessGame Program => Table.Program;
    public KDREventsHubSagaMapWorldSpaceController Map { get; }
    public KDREventsHubSagaMapProceduralVerticalScroller Scroller => Map.scroller!;
    public KDREventsHubSagaMapScreenController Screen { get; private set; } = null!;
    public List<int> Clicked { get; } = [];
    public int TimesBlocked { get; private set; }

    public MapGame Open(float seconds = 0.5f)
    {
        Screen = KDRUIManager.instance!.InstantiateMultiLayoutUI(() => new KDREventsHubSagaMapScreenController());
        Screen.Configure(Map, theme.Name.Get(), new(new KDREventMapTheme(theme)));
        Screen.SetSagaMapUIButtonCallback(play: null, home: Screen.Dismiss, rewards: null);
        KDRUIManager.instance.ShowView(Screen);
        Program.Play(seconds);
        return this;
    }

    /// <summary>Wins the level to play, opens the map at it, and starts the way to the next.</summary>
    public MapGame OpenAfterWin()
    {
        // Has to be read before OnDealCompleted, which is told of the level after it.
        int won = Map.currentDisplayedLevel;
        Map.OnDealCompleted(won + 1, KDRDateTime.Now.AddHours(24));
        Map.isUnlockNextLevelTransitionInProgress = true;
        // No time is played here, so the transition below starts before the opened map has moved
        // on.
        Open(seconds: 0);
        Map.TransitionFromLastLevelToCurrentLevel(KDRUIManager.instance!.EnableInput);
        // The map and its marker are put back to the won level, from which the walk has to start.
        Map.SetSagaMapToLevel(won);
        Map.SetSagaMapLevelMarkerToLevel(won);
        Map.ShowPathToHighestLevelLocked();
        return this;
    }

    /// <summary>
    /// Works for levels near the view; the scroller has no node for one that is far away, and this
    /// then throws.
    /// </summary>
    public KDREventsHubSagaMapNodeButtonBase Button(int level) => Scroller.GetNodeForLevel(level)!.activeButton!;

    /// <summary>From the window's top left corner.</summary>
    public Vector2 PlaceOf(int level) => Button(level).ScreenBox.Centre * new Vector2(1, -1) + new Vector2(0, Program.Window.Size.Y);

    public void Dispose()
    {
        // Copied before the table goes and asserted after it, so that a failure still leaves the
        // table disposed.
        string[] errors = [.. Program.Log.Errors];
        Table.Dispose();
        Assert.Empty(errors);
    }

    private sealed class Driver : Node
    {
        public KDREventsHubSagaMapWorldSpaceController? Map { get; set; }

        /// <summary>
        /// The driver keeps its own reference, so the map is updated wherever it hangs in the tree.
        /// It is null until the constructor has set it.
        /// </summary>
        protected override void Update(float seconds) => Map?.DoUpdate(new(seconds, seconds));
    }
}
