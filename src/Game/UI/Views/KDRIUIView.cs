namespace Game.UI;

/// <summary>Part of the interface that gets a step each frame.</summary>
public interface KDRIUIView : KDRIUpdatable;

/// <summary>What can stand on the view stack. The four hooks come in this order; one that fails is logged and stops nothing.</summary>
public interface KDRIPresentableUIView : KDRIUIView
{
    void ViewWillBeShown();

    void ViewWasShown();

    void ViewWillBeDismissed();

    void ViewWasDismissed();

    /// <summary>Null shows and dismisses the view at once.</summary>
    KDRPresentationParams? GetPresentationParams();

    /// <summary>What the animation moves; null moves the whole view.</summary>
    Element? GetPresentationTarget();
}

/// <summary>A view that may hide everything below it, the table included.</summary>
public interface KDRIFullScreenCover
{
    bool IsCovering();
}

/// <summary>A piece that is never on the stack but is hidden by a covering view: header, toolbar.</summary>
public interface KDRIPersistentUI;

/// <summary>A screen that says whether closing it should deal the default game.</summary>
public interface KDRIDealPreferenceUI
{
    bool DealDefaultGameForScreen();
}

/// <summary>A view that mirrors itself for left-handed players.</summary>
public interface KDRIHandednessChangedHandler
{
    void HandleHandednessChanged(KDRHandedness handedness);
}

/// <summary>A view that shows what belongs to a day. It is told when another one has begun: at midnight, and after a sleep or a
/// change of the clock.</summary>
public interface IDayChangedHandler
{
    void HandleDayChanged();
}

/// <summary>A panel over the dimmed table.</summary>
public interface KDRIPopup;

/// <summary>A screen of its own. With little to show it is a panel.</summary>
public interface KDRIScreen
{
    bool isPanel { get; }
}
