using Game.EventArt;

namespace Game.Events;

/// <summary>What an event has to say to the player. A button without a text is left out.</summary>
/// <param name="PopupName">For analytics, like the two options.</param>
public sealed record EventPrompt(string Title, string Text, string PlayText, string CloseText, EventPicture? Picture,
    KDRIEventInstance? Event, string PopupName, string PlayOption, string CloseOption)
{
    public bool ShowsTimer { get; init; }

    public bool ShowsYear { get; init; }

    /// <summary>Marks the button as one that plays a video.</summary>
    public bool HasPlayButtonDecoration { get; init; }

    public Action? OnPlay { get; init; }

    public Action? OnClose { get; init; }

    internal static EventPicture? PictureAtBlocker(string path, EventTheme? theme) => path.Length > 0 ? EventPicture.Of(path) : theme?.Gate();

    /// <summary>For a blocked level. Where there is no video to watch, the player learns only how long he has to wait.</summary>
    public EventPrompt AtBlocker(DateTime unblockTime) => KDRAdManager.IfEnabled is not null
        ? this with { HasPlayButtonDecoration = true }
        : this with { Text = KDRLocalization.Get(LocKey.KDR.EVENTS_NEXT_LEVELS_OPEN_IN, FormatWait(KDRDateTime.Until(unblockTime))), PlayText = "" };

    // in one line
    private static string FormatWait(TimeSpan wait) =>
        KDREventsHubManager.FormatTime((int)Math.Max(1, wait.TotalSeconds), isShort: true).Replace(' ', '\u00A0');
}
