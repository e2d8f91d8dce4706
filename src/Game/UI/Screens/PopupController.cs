namespace Game.UI;

/// <summary>What a popup does. It dims the table and is gone for good after its dismissal.</summary>
public abstract class PopupController<T> : ViewController<T>, KDRIPopup where T : KDRMultiLayoutElementBase
{
    private const float SecondsToBeSeen = 0.5f;
    private const float ShieldScale = 2; // reaches beyond the safe area, as the dimmer does

    protected PopupController(Func<T> elements) : base(elements) => dimmer = AddDimmer();

    protected PopupController(params KDRLayoutPrefab<T>[] prefabs) : base(prefabs) => dimmer = AddDimmer();

    public override KDRBackgroundDimmer dimmer { get; }

    /// <summary>Only then does it take clicks at once. One that comes by itself would get those that were meant for the table, before the
    /// player has read it.</summary>
    protected virtual bool IsAskedFor => Stage.Pointer.IsClicking;

    public override void ViewWillBeShown()
    {
        if (IsAskedFor) return;
        Element shield = Add(new Element { Name = "Shield", Anchor = Anchor.Fill, Scale = ShieldScale, TakesInput = true });
        new KDRGenericTweener(Motion.PanelIn + SecondsToBeSeen, () => shield.OrNull()?.DestroyNow()).Start();
    }

    private KDRBackgroundDimmer AddDimmer() => Add(new KDRBackgroundDimmer { endColor = Tones.Dim });
}
