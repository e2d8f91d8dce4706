/*
 * Opens the trophy room, reusing the controller while it is alive, and creates the winning
 * sequences for crowns and trophies, which share one lazily built animation.
 */
using Game.Daily;

namespace Game.UI;

public abstract partial class KDRUIManager
{
    private KDRTrophyRoomPopupController? trophyRoom;

    /// <summary>Is built when it is first needed.</summary>
    public KDRDailyChallengeVictoryAnimation dailyChallengeVictoryAnimation => field ??= uiRoot.Add(new KDRDailyChallengeVictoryAnimation());

    public KDRTrophyRoomPopupController ShowTrophyRoom(KDRDailyChallengesArchives archives)
    {
        // A reused room has to be taken back to its opening month here; a new one does that in its
        // Init.
        if (trophyRoom.Live()) trophyRoom.ResetTrophyRoom();
        else trophyRoom = InstantiateMultiLayoutUI(() => new KDRTrophyRoomPopupController(archives));
        trophyRoom.SetHelpButtonCallback(() => ShowDailyChallengeFTUE(openToLastPage: true));
        ShowView(trophyRoom);
        // Reported only after the room has chosen its month, since that choice depends on whether
        // the first trophy has been viewed.
        Challenges.OnTrophyRoomViewed();
        return trophyRoom;
    }

    public KDRIWinningSequence CreateCrownVictorySequence(KDRDealBase completedDeal) => new KDRCrownVictoryAnimationSequence(completedDeal, dailyChallengeVictoryAnimation);

    public KDRIWinningSequence CreateTrophyVictorySequence(KDRDealBase completedDeal) => new KDRTrophyVictoryAnimationSequence(completedDeal, dailyChallengeVictoryAnimation);
}
