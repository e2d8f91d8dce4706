/*
 * Shows a participant's picture, the human's by preference from the avatar service.
 */
namespace Game.Competition;

/// <summary>The picture of somebody in the leagues.</summary>
public sealed class ZRKLeaguesHubAvatarView(float size) : AvatarPicture(size)
{
    /// <summary>Null shows nobody.</summary>
    public void Show(ZRKLeaguesParticipantData? participant)
    {
        Active = participant is not null;
        // The user's avatar id serves as a list index; one out of range gives empty art.
        Art = participant is { isHumanPlayer: true } && ZRKLeaguesManager.Avatars is { } avatars
            ? avatars.GetAllPlayerAvatars().ElementAtOrDefault(avatars.GetUsersCurrAvatarId()) ?? ""
            : participant?.participantDefinition.avatar ?? "";
    }
}
