using System.Text.Json;

namespace Game.EventArt;

public enum EventKind { Holiday, Travel }

/// <summary>The looks of all events, one holiday and one journey for each week of the year. The table is written by
/// tools/Art/make_events.py, and read when a theme is first asked for more than its id.</summary>
public sealed class EventThemes
{
    public const int Weeks = 53;

    private const string TablePath = "art/events/themes.json";

    private readonly Dictionary<(EventKind, int), EventTheme> themes = [];
    private readonly Lazy<JsonElement> table;

    public EventThemes()
    {
        IFiles files = Stage.Current.Platform.Files;
        table = new(() => JsonElement.Parse(files.ReadContent(TablePath) ?? throw new FileNotFoundException(TablePath)));
    }

    internal JsonElement this[string section] => table.Value.GetProperty(section);

    /// <param name="week">From 1 to <see cref="Weeks"/>.</param>
    public static EventTheme Holiday(int week) => Get(EventKind.Holiday, week);

    public static EventTheme Travel(int week) => Get(EventKind.Travel, week);

    public static EventTheme Get(EventKind kind, int week)
    {
        if (week is < 1 or > Weeks) throw new ArgumentOutOfRangeException(nameof(week), week, $"Weeks are counted from 1 to {Weeks}");
        var all = Stage.Current.Shared<EventThemes>();
        if (!all.themes.TryGetValue((kind, week), out EventTheme? theme)) all.themes[(kind, week)] = theme = new(all, kind, week);
        return theme;
    }
}
