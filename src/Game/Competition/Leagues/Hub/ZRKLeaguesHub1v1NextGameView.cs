/*
 * Puts the human player's avatar and a cross in front of the avatars that the base view supplies.
 */
namespace Game.Competition;

/// <summary>For games of two sides: the player stands before his opponents.</summary>
public sealed class ZRKLeaguesHub1v1NextGameView : ZRKLeaguesHubNextGameView
{
    private readonly ZRKLeaguesHubAvatarView playerAvatar = new(AvatarSize);

    public ZRKLeaguesHub1v1NextGameView()
    {
        // Both inserts count from the front, so the base's avatars move up to index 2 and beyond.
        avatars.Insert(0, playerAvatar);
        avatars.Insert(1, new Icon { Art = "icons/close", Size = new(Metrics.ArrowIcon), Tone = Tones.TextSoft });
    }

    protected override void UpdateAvatars()
    {
        base.UpdateAvatars();
        playerAvatar.Show(Leagues.humanPlayerParticipantData);
    }
}
