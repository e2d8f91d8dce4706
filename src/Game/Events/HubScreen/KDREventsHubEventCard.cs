/*
 * Builds a card once and lets it be configured again and again for different events. Configure
 * sets the name, theme and progress and clears the former state, then calls UpdateEventTimeState,
 * which the hub also calls at each refresh. That method writes the time and picks one of three
 * states: playable, completed or coming. ShowState turns these into visible and clickable parts.
 * Both buttons act on currentEventInstance, so the card must be configured before a click has an
 * effect.
 */
using Game.EventArt;
using Game.LevelMap;

namespace Game.Events;

/// <summary>One event in the hub: its name and time, its landscape, and below that how far the player has come.</summary>
public sealed class KDREventsHubEventCard : Column
{
    private const float HeaderHeight = 112, FooterHeight = 164, PlayWidth = 400, PlayHeight = 112, LockSize = 140, LockBelowMiddle = 78, CheckSize = 76;

    private readonly Label eventTitleText, eventTimerText, progressionText, eventComingSoonImage;
    private readonly Box headerImage, footerImage, previewLock;
    private readonly HubBackground hubBackgroundImage;
    private readonly EventImage previewImage, previewOverlayImage;
    private readonly KDRButton previewImageButton;
    private readonly Element progression, eventCompletedImage;
    private readonly KDRHorizontalFill progressionSlider;

    /// <summary>
    /// The fields are assigned in the middle of the tree, so each part is created where it stands.
    /// The play button and the two notes share the footer, and ShowState decides which of them is
    /// seen.
    /// </summary>
    public KDREventsHubEventCard() => Children =
    [
        headerImage = Band(HeaderHeight, Corners.Top,
            eventTitleText = new Label { Style = Typography.MainButton, Tone = Tones.OnFelt, FlexibleWidth = 1 },
            eventTimerText = new Label { Style = Typography.Segment, Tone = Tones.OnFelt, Align = Anchor.Right }),
        previewImageButton = new KDRButton
        {
            MinHeight = EventBanners.InHub.Y,
            Children =
            [
                hubBackgroundImage = new HubBackground { Anchor = Anchor.Fill },
                previewImage = new EventImage { Anchor = Anchor.Fill },
                previewOverlayImage = new EventImage { Anchor = Anchor.Fill },
                previewLock = new Box
                {
                    Size = new(LockSize), Radius = LockSize, AnchoredPosition = new(0, -LockBelowMiddle),
                    Children = [new Padlock(Metrics.ToolbarIcon) { Color = Color.White }],
                },
            ],
        },
        footerImage = Band(FooterHeight, Corners.Bottom,
            progression = new Row
            {
                Align = Anchor.Left, Spacing = Metrics.RowPadding, FlexibleWidth = 1,
                Children =
                [
                    progressionText = new Label { Style = Typography.Button, Tone = Tones.OnFelt },
                    progressionSlider = new KDRHorizontalFill { FlexibleWidth = 1, BarTone = Tones.OnFelt, TrackTone = Tones.ChromePressed },
                ],
            },
            playButton = new KDRTMPButton { Look = ButtonLook.Gold, MinWidth = PlayWidth, MinHeight = PlayHeight },
            eventCompletedImage = new Row
            {
                Align = Anchor.Centre, Spacing = Metrics.IconGap, MinWidth = PlayWidth,
                Children = [new EventImage("parts/node-won", CheckSize) { MinWidth = CheckSize, MinHeight = CheckSize }, Note(LocKey.KDR.EVENTS_HUB_COMPLETED)],
            },
            eventComingSoonImage = Note(LocKey.KDR.EVENTS_HUB_COMING_SOON)),
    ];

    public KDRTMPButton playButton { get; }

    public KDRIEventInstance? currentEventInstance { get; private set; }

    /// <summary>
    /// Both buttons share one handler that looks up the event at the click, so a reused card plays
    /// the event it was last configured for. Before the first Configure a click does nothing.
    /// </summary>
    public void SetPlayButtonCallback(Action<KDRIEventInstance> play) => playButton.Clicked = previewImageButton.Clicked = () =>
    {
        if (currentEventInstance is not null) play(currentEventInstance);
    };

    public void Configure(KDRIEventInstance eventInstance, KDRIEventDefinition definition)
    {
        currentEventInstance = eventInstance;
        eventTitleText.Text = definition.GetEventName().Get();
        UpdateEventCardTheme(definition);
        // UpdateEventPlayableStatus changes nothing for an event that is neither completed,
        // upcoming nor in progress. Without this reset a reused card would go on showing the state
        // of its former event.
        ShowState(canPlay: false, isCompleted: false, isComing: false);
        UpdateEventTimeState(eventInstance);
        UpdateProgressionBar(eventInstance, definition);
    }

    /// <summary>
    /// The progress bar is not touched here, so it keeps its value until the next Configure.
    /// </summary>
    public void UpdateEventTimeState(KDRIEventInstance eventInstance)
    {
        UpdateEventTimeText(eventInstance);
        UpdateEventPlayableStatus(eventInstance);
    }

    private void UpdateEventCardTheme(KDRIEventDefinition definition)
    {
        (KDREventHubWidgetThemeDefinition theme, KDRIEventAssets assets) = (definition.GetEventHubTheme(), definition.assets);
        (headerImage.Color, previewLock.Color, footerImage.Color) = (theme.headerColor, theme.headerColor, theme.footerColor);
        hubBackgroundImage.Settings = theme.backgroundImageSettings;
        (previewImage.Picture, previewOverlayImage.Picture, hubBackgroundImage.Picture) = (assets.eventHubIcon, assets.eventHubIconShadow, assets.eventHubBackground);
    }

    private void UpdateEventTimeText(KDRIEventInstance eventInstance)
    {
        (LocKey.KDR label, TimeSpan time) = eventInstance.IsEventUpcoming()
            ? (LocKey.KDR.EVENTS_HUB_TIME_BEGIN, eventInstance.GetTimeUntilEventStarts())
            : (LocKey.KDR.TIME_LEFT, eventInstance.GetTimeRemainingInEvent());
        // Fractions of a second are cut off and a time that has run out counts as 0: 90.7 seconds
        // give 90, and -3 gives 0.
        eventTimerText.Text = $"{KDRLocalization.Get(label)} {KDREventsHubManager.RoughTime(Math.Max(0, (int)time.TotalSeconds))}";
    }

    /// <summary>
    /// Completion is tested first, so an event won before its end shows the completed note and not
    /// the play button. An event that fits no case keeps the state shown before.
    /// </summary>
    private void UpdateEventPlayableStatus(KDRIEventInstance eventInstance)
    {
        if (eventInstance.IsEventCompleted()) ShowState(canPlay: false, isCompleted: true, isComing: false);
        else if (eventInstance.IsEventUpcoming()) ShowState(canPlay: false, isCompleted: false, isComing: true);
        else if (eventInstance.IsEventInProgress())
        {
            ShowState(canPlay: true, isCompleted: false, isComing: false);
            // Continue needs both an earlier attempt and a current deal that belongs to this
            // event. A player who has begun the event but is in another deal sees the play text,
            // as does one without a hub.
            bool goesOn = eventInstance.HasEventBeenAttempted() && KDREventsHubManager.instance?.IsPlayingEvent(eventInstance) == true;
            playButton.Text = KDRLocalization.Get(goesOn ? LocKey.KDR.CONTINUE : LocKey.KDR.PLAY_NOW);
        }
    }

    /// <summary>
    /// Callers set at most one flag. With none set, the plain picture stays but nothing can be
    /// played.
    /// </summary>
    private void ShowState(bool canPlay, bool isCompleted, bool isComing)
    {
        // The play button disappears when the event can't be played, while the preview stays in
        // view and only stops reacting.
        playButton.Active = previewImageButton.Interactable = canPlay;
        eventCompletedImage.Active = isCompleted;
        // For a coming event the shadow picture and the padlock take the place of the emblem,
        // which the next line hides.
        eventComingSoonImage.Active = previewOverlayImage.Active = previewLock.Active = isComing;
        previewImage.Active = !isComing;
    }

    private void UpdateProgressionBar(KDRIEventInstance eventInstance, KDRIEventDefinition definition)
    {
        // An upcoming event has no bar, whatever its definition says. Text and fill are still set
        // below, but stay hidden with their row.
        progression.Active = definition.ShouldShowProgressBarInEventsHub() && !eventInstance.IsEventUpcoming();
        progressionText.Text = $"{eventInstance.GetEventProgress()}/{eventInstance.GetNumberOfLevelsInEvent()}";
        progressionSlider.FillAmount = eventInstance.GetEventProgressPercentage();
    }

    /// <summary>
    /// The parts go into a single row that fills the band, so the header's title and timer, or the
    /// footer's progress and button, stand side by side.
    /// </summary>
    private static Box Band(float height, Corners rounded, params Node[] parts) => new()
    {
        MinHeight = height, Radius = Metrics.GroupCorner, RoundedCorners = rounded,
        Children = [new Row { Anchor = Anchor.Fill, Align = Anchor.Centre, Padding = new(Metrics.ScreenMargin, 0), Spacing = Metrics.PanelPadding, Children = parts }],
    };

    private static Label Note(LocKey.KDR text) => new() { Style = Typography.Button, Tone = Tones.OnFelt, Text = KDRLocalization.Get(text) };
}
