using static Game.Online.KDRLinkManager;

namespace Game.Events;

/// <summary>When a link may open the hub or a map.</summary>
public static class EventLinks
{
    private const HandlingContext Moments =
        HandlingContext.InterruptStartupPrompts | HandlingContext.AfterStartupPrompts | HandlingContext.ViewDismissed | HandlingContext.LinkReceived;

    public static void Register(KDRILinkHandler handler, string destination) =>
        KDRLinkManager.instance?.linkHandlers.Add(new(handler, destination, Moments));

    /// <summary>False when the link has to wait. One that comes while cards are dealt or a solution is shown is dropped.</summary>
    public static bool Follow(bool isOpen, Action open)
    {
        if (isOpen) return true;
        (KDRGameLogic logic, KDRUIManager ui) = (KDRGameManagerBase.instance!.gameLogicBase, KDRUIManager.instance!);
        if (logic.isAutoCompleteRunning || logic.IsDoingWinningSequence()) return false;
        if (logic.gameState == KDRGameLogic.State.Dealing || logic.IsSpecialGameDealt()) return true;
        if (ui.GetTopmostUI() is not (null or KDRPlayMenuController)) return false;
        ui.DismissPlayMenu();
        open();
        return true;
    }
}
