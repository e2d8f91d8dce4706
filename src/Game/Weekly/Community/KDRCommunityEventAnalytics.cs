/*
 * Turns popup types and button presses into event names and passes them to Log, which hands them
 * to the analytics manager. PopulatePlayerData works apart from that and fills a dictionary that
 * the caller owns.
 */
using static Game.Weekly.KDRCommunityEventPopupType;

namespace Game.Weekly;

/// <summary>What the makers learn about community events.</summary>
public static class KDRCommunityEventAnalytics
{
    public static void DidShowPopup(KDRCommunityEventPopupType type) => Log(type switch
    {
        StartingSoon => "CommunityEventFirstPrompt",
        TimeToPlay => "CommunityEventTimeToPlayPrompt ", // the services know it with the blank
        Hub => "CommunityEventHubShown",
        _ => null,
    });

    public static void DidClickPopupButton(KDRCommunityEventPopupType type, bool isActionButton) => Log(type switch
    {
        StartingSoon => "CommunityEventConfirmPress",
        TimeToPlay => isActionButton ? "CommunityEventTTPHubPress" : "CommunityEventTTPClosePress",
        _ => null,
    });

    public static void DidClickToolbarButton() => Log("CommunityEventButtonPress");

    public static void PopulatePlayerData(KDRCommunityEventManager manager, Dictionary<string, object?> columns)
    {
        // The column is left out altogether until the player has taken part.
        if (manager.activeEvent is { hasParticipatedInEvent: true } data) columns["CommunityEventChoice"] = data.variantSelected;
    }

    private static void Log(string? name)
    {
        // Null is how the switches above say that a popup type isn't reported, Choice for one.
        if (name is not null) KDRAnalyticsManager.LogEvent(AnalyticsServices.FlurryAndTD, name);
    }
}
