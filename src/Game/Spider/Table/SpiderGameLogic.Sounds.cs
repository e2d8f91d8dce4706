namespace Game.Spider;

public partial class SpiderGameLogic
{
    private KDRAudioRequest? runSound;

    private static SpiderAudioHooks? sounds => SpiderAudioManager.gameInstance?.audioHooks;

    /// <summary>Cards that the player puts down sound different from cards that fly.</summary>
    private static void PlayCardMoveSound()
    {
        bool isDropped = KDRTouchInputManager.instance?.IsDraggingCardGroup() == true;
        (isDropped ? sounds?.dropCardSound : sounds?.flingCardSound)?.Play();
    }

    /// <summary>A knock for each card: Spider deals ten, Spiderette seven and at last three.</summary>
    private static void PlayRowSound(int cards) =>
        (cards > 7 ? sounds?.miniDealSound : cards > 3 ? sounds?.rowOfSevenSound : sounds?.rowOfThreeSound)?.Play();

    /// <param name="cardsFollowEachOther">Else they all land at once.</param>
    private void PlayMoveCardRunToFoundationSound(bool cardsFollowEachOther) => runSound =
        (Settings.isReducedAnimationsEnabled ? sounds?.reducedAnimFoundationSound
            : cardsFollowEachOther ? sounds?.foundationSound
            : sounds?.gatheringFoundationSound)?.Play();
}
