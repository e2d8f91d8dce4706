/*
 * Attaches rows of tabs to screens, remembers them and keeps those of one location in step. A tap
 * reaches OnButtonClick, which selects the same tab in every live header there; subclasses supply
 * the tabs and add what the choice means for the game.
 */
namespace Game.Screens;

/// <summary>Makes the tabs by which screens switch between the games. All headers of one location show the same choice.</summary>
public abstract class KDRPlayMenuHeaderManager : KDRSingletonManagerBehaviour<KDRPlayMenuHeaderManager>
{
    public const string PLAY_MENU_HEADER = "PlayMenuHeader";

    /// <summary>
    /// A header stays listed until it is detached, even if its screen is gone, so lookups by
    /// location filter with Live.
    /// </summary>
    private readonly List<KDRPlayMenuHeaderElements> activeInstances = [];

    public bool featureSupported { get; set; } = true;

    public static bool FeatureIsSupported() => instance is { featureSupported: true };

    /// <summary>Null while the feature is off.</summary>
    public KDRPlayMenuHeaderElements? AttachPlayMenuHeaderButtonIfNeeded(Element parent, string attachLocation)
    {
        if (!featureSupported) return null;
        var header = new KDRPlayMenuHeaderElements(GetButtons(attachLocation), attachLocation)
        {
            onButtonClick = data => OnButtonClick(data, attachLocation),
        };
        activeInstances.Add(parent.Add(header));
        return header;
    }

    /// <summary>In the order in which they were attached.</summary>
    public List<KDRPlayMenuHeaderElements> GetExistingHeaders(string attachLocation) =>
        activeInstances.FindAll(header => header.Live() && header.attachLocation == attachLocation);

    /// <summary>
    /// Selecting this way raises no click, so a tap handled by OnButtonClick does not come back to
    /// it.
    /// </summary>
    public void SetButtonSelected(string name, string attachLocation) =>
        GetExistingHeaders(attachLocation).ForEach(header => header.SetButtonSelected(name));

    public void SetButtonBadgeShowing(string name, bool showing, string attachLocation) =>
        GetExistingHeaders(attachLocation).ForEach(header => header.SetButtonBadgeShowing(name, showing));

    public void DetachPlayMenuHeader(KDRPlayMenuHeaderElements header)
    {
        // Only a header still in the list is destroyed; detaching it a second time does nothing.
        if (activeInstances.Remove(header)) header.DestroyNow();
    }

    public void DetachPlayMenuHeader(string attachLocation) => GetExistingHeaders(attachLocation).ForEach(DetachPlayMenuHeader);

    /// <summary>
    /// Goes through a copy, because each detachment takes an entry out of the list.
    /// </summary>
    public void DetachAllPlayMenuHeaders() => activeInstances.ToList().ForEach(DetachPlayMenuHeader);

    protected abstract IEnumerable<KDRPlayMenuButtonHeaderData> GetButtons(string attachLocation);

    protected virtual void OnButtonClick(KDRPlayMenuButtonHeaderData data, string attachLocation) =>
        SetButtonSelected(data.buttonName, attachLocation);
}
