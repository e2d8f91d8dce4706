namespace Game.UI;

public abstract partial class KDRUIManager
{
    /// <summary>A list of the games service's options, to be shown once.</summary>
    public KDRListViewController CreateGamesServiceMenu(string title, IReadOnlyList<KDRListViewEntryModelBase> entries, Action? onClose, string? buttonText) =>
        CreateSettingsMenu(title, entries, onClose, buttonText ?? "", destroyOnDismiss: true);
}
