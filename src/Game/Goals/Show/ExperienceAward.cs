namespace Game.Goals;

/// <summary>Lets the experience of a win fly from a banner into the bar. However often it is ended, it takes one change off the
/// queue: the next one belongs to a goal.</summary>
public sealed class ExperienceAward
{
    private bool isOver;

    private static KDRUIManager UI => KDRUIManager.instance!;

    public void Start(Element from, uint experience) => UI.ShowProgressionUI(withInteraction: false, () =>
    {
        if (!isOver) UI.StartProgressionAnimation(from, experience);
    });

    public void End(bool hidesBar)
    {
        if (isOver) return;
        isOver = true;
        KDRProgressionManager.instance?.DequeueProgressionDeltaQueue();
        UI.CancelProgressionAnimations();
        UI.ReloadProgressionUI();
        if (hidesBar) UI.HideProgressionUI();
    }
}
