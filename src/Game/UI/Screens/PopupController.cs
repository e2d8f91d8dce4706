namespace Game.UI;

/// <summary>What a popup does. It dims the table and is gone for good after its dismissal.</summary>
public abstract class PopupController<T> : ViewController<T>, KDRIPopup where T : KDRMultiLayoutElementBase
{
    protected PopupController(Func<T> elements) : base(elements) => dimmer = AddDimmer();

    protected PopupController(params KDRLayoutPrefab<T>[] prefabs) : base(prefabs) => dimmer = AddDimmer();

    public override KDRBackgroundDimmer dimmer { get; }

    private KDRBackgroundDimmer AddDimmer() => Add(new KDRBackgroundDimmer { endColor = Tones.Dim });
}
