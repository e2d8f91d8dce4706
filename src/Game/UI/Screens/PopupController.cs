namespace Game.UI;

/// <summary>What a popup does. It dims the table and is gone for good after its dismissal.</summary>
public abstract class PopupController<T> : ViewController<T>, KDRIPopup where T : KDRMultiLayoutElementBase
{
    private PopupShield? shield;

    protected PopupController(Func<T> elements) : base(elements) => dimmer = AddDimmer();

    protected PopupController(params KDRLayoutPrefab<T>[] prefabs) : base(prefabs) => dimmer = AddDimmer();

    public override KDRBackgroundDimmer dimmer { get; }

    /// <summary>Only then does it take clicks at once. One that comes by itself would get those that were meant for the table, before the
    /// player has read it.</summary>
    protected virtual bool IsAskedFor => Stage.Pointer.IsAnswering && !MustBeRead;

    /// <summary>Takes no click at first even though a click has opened it: a hand that goes on clicking would answer it unread.</summary>
    protected bool MustBeRead { get; set; }

    public override void ViewWillBeShown()
    {
        Stage.Pointer.Select(null); // a field that it covers no longer gets the keys
        if (IsAskedFor) shield.OrNull()?.DestroyNow(); // a menu that is kept may come again at once
        else KeepClicksAway();
    }

    /// <summary>Until it has been seen for a moment.</summary>
    protected void KeepClicksAway()
    {
        shield.OrNull()?.DestroyNow();
        shield = Add(new PopupShield(MustBeRead));
    }

    private KDRBackgroundDimmer AddDimmer() => Add(new KDRBackgroundDimmer { endColor = Tones.Dim });
}
