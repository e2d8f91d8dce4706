namespace Game.UI;

/// <summary>What a popup does. It dims the table and is gone for good after its dismissal.</summary>
public abstract class PopupController<T> : ViewController<T>, KDRIPopup where T : KDRMultiLayoutElementBase
{
    private const float SecondsToBeSeen = 0.5f;
    private const float ShieldScale = 2; // reaches beyond the safe area, as the dimmer does

    private Element? shield;

    protected PopupController(Func<T> elements) : base(elements) => dimmer = AddDimmer();

    protected PopupController(params KDRLayoutPrefab<T>[] prefabs) : base(prefabs) => dimmer = AddDimmer();

    public override KDRBackgroundDimmer dimmer { get; }

    /// <summary>Only then does it take clicks at once. One that comes by itself would get those that were meant for the table, before the
    /// player has read it.</summary>
    protected virtual bool IsAskedFor => Stage.Pointer.IsClicking;

    public override void ViewWillBeShown()
    {
        shield.OrNull()?.DestroyNow(); // a menu that is kept may come again at once
        if (IsAskedFor) return;
        Element added = shield = Add(new Element { Name = "Shield", Anchor = Anchor.Fill, Scale = ShieldScale, TakesInput = true });
        new KDRGenericTweener(Motion.PanelIn + SecondsToBeSeen, () => added.OrNull()?.DestroyNow()).Start();
    }

    private KDRBackgroundDimmer AddDimmer() => Add(new KDRBackgroundDimmer { endColor = Tones.Dim });
}
