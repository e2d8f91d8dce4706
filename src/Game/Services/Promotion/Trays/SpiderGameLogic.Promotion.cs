using Game.Services;

namespace Game.Spider;

public partial class SpiderGameLogic
{
    /// <summary>By the frame, so that the tray and the report of its opening get the same answer.</summary>
    private static ResultsTrayOpenAnimType SelectResultsCrossPromoTrayOpenAnimType(KDRCrossPromoTrayScrollingResultsElement tray) =>
        new Random(tray.Stage.Time.FrameNumber).Next(2) == 0 ? ResultsTrayOpenAnimType.Bounce : ResultsTrayOpenAnimType.Scroll;
}
