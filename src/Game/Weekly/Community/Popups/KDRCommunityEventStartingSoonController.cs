using static Game.EngineServices.LocKey.KDR;

namespace Game.Weekly;

public sealed class KDRCommunityEventStartingSoonElements : KDRCommunityEventElementsBase
{
    private readonly KDRTimedEventCountdownTimer countdownTimer;

    public KDRCommunityEventStartingSoonElements(KDRCommunityEventData data)
        : base(KDRLocalization.Get(COMMUNITY_EVENTS_STARTING_SOON_POPUP_TITLE), KDRLocalization.Get(COMMUNITY_EVENTS_STARTING_SOON_POPUP_BODY))
    {
        AddPicturesOfTheme(data);
        countdownTimer = AddPart(new KDRTimedEventCountdownTimer());
        countdownTimer.Init(data, COMMUNITY_EVENTS_STARTING_SOON_POPUP_EVENT_START);
    }

    public override void DoUpdate(KDRTimeVals timeVals) => countdownTimer.DoUpdate(timeVals);
}

public sealed class KDRCommunityEventStartingSoonController(KDRCommunityEventData data)
    : KDRCommunityEventControllerBase<KDRCommunityEventStartingSoonElements>(KDRCommunityEventPopupType.StartingSoon, () => new(data));
