namespace Game.UI;

/// <summary>Something that stands on the toolbar and goes along with it: an event's strip, or its button on the table.</summary>
public interface IToolbarCompanion
{
    /// <summary>In canvas units; 0 while it isn't shown.</summary>
    float HeightAboveToolbar { get; }

    void SetButtonsInteraction(bool canInteract);

    /// <summary>The toolbar sets off, alone or with the whole HUD.</summary>
    void OnToolbarToggled(bool isShowing);

    /// <summary>The deal or the HUD has changed: it shows itself when it should be seen.</summary>
    void RefreshVisibility();

    void HandleScreenSizeChanged(KDRLayout currentLayout);

    void DoUpdate(KDRTimeVals timeVals);
}
