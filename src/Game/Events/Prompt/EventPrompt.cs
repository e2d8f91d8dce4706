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
}
