/*
 * Ties a theme to the pictures, map theme, rewards and names with which a week is shown.
 * ForAllWeeks makes the definitions for week numbers from 1 up, so index 0 holds week 1. Pictures
 * and map theme are made from the theme on first read and then kept, unless a value was set. The
 * hub and map screen themes are derived from the map theme at each call, so they follow a replaced
 * one.
 */
using Game.EventArt;
using Game.Events;
using Game.LevelMap;

namespace Game.Weekly;

/// <summary>With which family of themes a past week is shown; it is stored.</summary>
public enum KDRWeeklyEventType { TRAVEL = 1, HOLIDAY = 2 }

/// <summary>
/// The names go into the analytics as text, so renaming a member changes what is reported.
/// </summary>
public enum ObjectiveEventStatus { NONE, STARTED, MIDWAY, COMPLETE }

/// <summary>The look of one week.</summary>
public sealed class KDRWeeklyEventDefinition(EventTheme weekTheme)
    : LevelEventDefinition(weekTheme, () => KDRWeeklyEventsManager.instance?.dealsInCurrentEvent ?? 0)
{
    public KDRWeeklyEventResources eventResources
    {
        get => field ??= new(theme);
        init;
    }

    public KDREventMapTheme mapTheme { get => field ??= new(theme); set; }

    public override KDRIEventAssets assets => eventResources;

    public override WeeklyRewards rewards { get; } = new();

    /// <summary>One for each week of the year, by week index.</summary>
    public static KDRWeeklyEventDefinition[] ForAllWeeks(EventKind kind) =>
        [.. Enumerable.Range(1, EventThemes.Weeks).Select(week => new KDRWeeklyEventDefinition(EventThemes.Get(kind, week)))];

    public KDREventMapTheme GetMapTheme() => mapTheme;

    public override KDREventHubWidgetThemeDefinition GetEventHubTheme() => KDREventHubWidgetThemeDefinition.Of(mapTheme);

    public override KDREventsHubSagaMapScreenThemeConfig GetMapScreenTheme() => new(mapTheme);

    /// <summary>
    /// The number of badges is cast straight to the status, which works because the enum counts up
    /// from NONE = 0.
    /// </summary>
    public override EventPicture GetBadgeFace(int badges) => eventResources.GetBadgeTextureForStatus((KDRWeeklyEventBadgeStatus)badges);

    public string GetEventLocationName() => theme.Name.Get();

    /// <summary>
    /// Used for analytics, where a week needs the same name in every language.
    /// </summary>
    public string GetEnglishEventLocationName() => theme.Name.GetEnglish();
}

public sealed class KDRWeeklyEventResources(EventTheme weekTheme) : KDRHolidayEventAssets(weekTheme)
{
    public EventPicture badgeTexture => badgeSprite;

    public EventPicture? grayscaleBadgeTexture
    {
        // The picture is held in the base class, so a value given here is also the one that its
        // members see.
        get => grayscaleBadgeSprite;
        init => grayscaleBadgeSprite = value;
    }

    public EventPicture markerSprite => field ??= theme.Marker();

    protected override string PictureNoun => "texture";

    /// <summary>
    /// The cast goes by number, so the weekly and the holiday status must give the same number to
    /// the same badge.
    /// </summary>
    public EventPicture GetBadgeTextureForStatus(KDRWeeklyEventBadgeStatus status) => GetBadgeSpriteForStatus((KDRHolidayEventBadgeStatus)status);
}

/// <summary>The themes of the weeks that were played before the weekly event turned to holidays.</summary>
public sealed class SpiderTravelEventDefinitions
{
    /// <summary>
    /// Built on first read and then shared by later reads.
    /// </summary>
    public IReadOnlyList<KDRWeeklyEventDefinition> travelEventDefinitions => field ??= KDRWeeklyEventDefinition.ForAllWeeks(EventKind.Travel);
}
