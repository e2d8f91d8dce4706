/*
 * Hosts an event's level map and the screen over it, and stands in for the game that would report
 * wins. The constructor makes and configures the map, Started opens the screen, and Update drives
 * the map each frame. Play either unblocks the path or runs Celebrate, which reports a win, shows
 * a badge if one is due and walks the marker on. Theme, map and screen are shared state: Config,
 * Badges and the button's text are worked out from them on each call.
 */
using Engine.Layout;
using Engine.Widgets;
using Game.EngineServices;
using Game.EventArt;
using Game.Foundation;
using Game.LevelMap;
using Game.UI;

namespace Gallery;

/// <summary>A level map without its event: Play wins the level at once, or opens the gate; Badges shows the next week's theme.</summary>
internal sealed class MapPage : Element
{
    private const int BlockerDistance = 10;

    /// <summary>
    /// Levels that earn a badge, in rising order. The last one is also the map's last level: 50 for
    /// holidays, 30 for journeys.
    /// </summary>
    private static readonly int[] HolidayBadges = [3, 13, 25, 40, 50], TravelBadges = [10, 20, 30], Decorations = [5, 17, 27, 38, 47];

    private readonly KDREventsHubSagaMapWorldSpaceController map;
    private KDREventsHubSagaMapScreenController? screen;
    private EventTheme theme;

    public MapPage(EventTheme theme, int level, bool isWeekly = false)
    {
        this.theme = theme;
        // A click on the felt opens the screen again after it was dismissed.
        Add(new Image { Anchor = Anchor.Fill, Tone = Tones.Felt, TakesInput = true, Clicked = Open });
        map = Add(isWeekly ? new KDRSagaMapWorldSpaceController()
            : new KDREventsHubSagaMapWorldSpaceController(theme.IsTravel ? new KDRTravelEventsSagaMapBackground() : new KDRHolidayEventsSagaMapBackground()));
        // Config looks at the type of map, so map must be assigned first. The map starts one level
        // low and the Win below reports the next: for level 18 it is configured with 17.
        map.Configure(Config(), level - 1, clicked => { if (clicked == Level) Play(); }, onNodeBlocked: null);
        Win();
        // Subscribed after the first Win, while there is no screen yet whose button could be
        // named.
        map.onLevelBlockerStateUpdated += NamePlayButton;
    }

    private static KDRUIManager UI => GalleryUI.Running;

    private int Level => map.currentDisplayedLevel;

    private int[] Badges => theme.IsTravel ? TravelBadges : HolidayBadges;

    /// <summary>
    /// The new theme must be set before Config, which reads it. Keep to themes of the same kind,
    /// because the map's background was chosen in the constructor.
    /// </summary>
    public void Show(EventTheme other)
    {
        theme = other;
        map.SetSagaMapConfigData(Config());
        UI.DismissAllViewsImmediately();
        Open();
    }

    protected override void Started()
    {
        UI.OnViewDismissed.Subscribe(HideHUD);
        Open();
    }

    protected override void Update(float seconds) => map.DoUpdate(new(seconds, seconds));

    protected override void Destroying()
    {
        // Views are dismissed while HideHUD is still subscribed, so it can answer these dismissals
        // too.
        UI.DismissAllViewsImmediately();
        UI.OnViewDismissed.Unsubscribe(HideHUD);
    }

    /// <summary>A map that closes brings back header and toolbar, but here is no table.</summary>
    private void HideHUD() => UI.ShowHUD(false);

    private KDREventsHubSagaMapConfigData Config()
    {
        // The weekly map is tested first, since its config is the same type for holidays and
        // journeys; the theme still decides its badges.
        if (map is KDRSagaMapWorldSpaceController weekly)
            return new KDRSagaMapWeeklyEventsConfigData(weekly, new() { blockerLevelsDistance = BlockerDistance }, new(theme), Badges[^1], Badges, Decorations);
        var blocker = new KDRSagaMapBlockerDefinition { blockerLevelsDistance = BlockerDistance };
        return theme.IsTravel
            ? new KDRTravelEventsSagaMapConfigData(map, new KDRTravelEventsSagaMapDefinitions(), new(theme), blocker, Badges[^1], Badges)
            : new KDRHolidayEventsSagaMapConfigData(map, new(), new(theme), blocker, Badges[^1], Badges, Decorations);
    }

    private void Open()
    {
        screen = UI.InstantiateMultiLayoutUI(() => map is KDRSagaMapWorldSpaceController ? new KDRSagaMapScreenController() : new KDREventsHubSagaMapScreenController());
        screen.Configure(map, theme.Name.Get(), new(new KDREventMapTheme(theme)));
        // The remainder makes the weeks go round: an Id equal to Weeks leads to 1, a smaller one
        // to the next number.
        screen.SetSagaMapUIButtonCallback(Play, screen.Dismiss, () => Show(EventThemes.Get(theme.Kind, theme.Id % EventThemes.Weeks + 1)));
        screen.UpdateTimeLeftLabel(1, () => "3d 14h left");
        screen.SetPlayButtonEnabled(true, shouldGleam: true);
        UI.ShowView(screen);
        // Level can pass the end after the last win; at 51 of 50 the marker stays on 50.
        map.SetSagaMapLevelMarkerToLevel(Math.Min(Level, Badges[^1]));
    }

    private void Play()
    {
        // A closed gate comes before a win. Past the last level neither branch runs.
        if (map.IsLevelBlocked(Level)) map.UnblockLevel(onComplete: null);
        else if (Level <= Badges[^1] && screen is not null) Celebrate(screen);
    }

    private void Celebrate(KDREventsHubSagaMapScreenController on)
    {
        // IndexOf gives -1 for a level without a badge, so 0 means none and holiday level 13 means
        // badge 2. It is read before Win, which reports the next level.
        int badge = Array.IndexOf(Badges, Level) + 1;
        map.isUnlockNextLevelTransitionInProgress = true;
        Win();
        // Input comes back only in Walk's callback, so both branches below have to reach Walk.
        UI.DisableInput();
        if (badge == 0) Walk();
        else new BadgeEarnedAnimation(theme.BadgeFace(), theme.Frame(badge), $"{KDRDateTime.Now.Year}", badge == Badges.Length).Play(on, onLanded: null, Walk);

        void Walk() => map.TransitionFromLastLevelToCurrentLevel(() =>
        {
            UI.EnableInput();
            NamePlayButton();
        });
    }

    private void Win() => map.OnDealCompleted(Level + 1, KDRDateTime.Now.AddMinutes(2));

    private void NamePlayButton()
    {
        bool isBlocked = map.IsLevelBlocked(Level);
        // The completed text is tested first and so wins over a closed gate.
        LocKey.KDR text = Level > Badges[^1] ? LocKey.KDR.HOLIDAY_EVENTS_COMPLETED_SAGAMAP_BUTTON
            : isBlocked ? LocKey.KDR.HOLIDAY_EVENTS_SAGA_MAP_UNLOCK_PATH_BUTTON : LocKey.KDR.HOLIDAY_EVENTS_PLAY_LEVEL_X;
        screen?.UpdatePlayButtonText(KDRLocalization.Get(text, Level), isBlocked);
    }
}
