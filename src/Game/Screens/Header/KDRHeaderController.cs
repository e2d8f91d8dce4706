namespace Game.Screens;

/// <summary>Shows score, time and moves above the table.</summary>
public sealed partial class KDRHeaderController() : KDRMultiLayoutUI<KDRHeaderElements>(() => new()),
    KDRIPersistentUI, KDRIHandednessChangedHandler
{
    public void SetScoreText(string text) => ForEachLayout(elements => elements.parentScore.Value = text);

    public void SetTimeText(string text) => ForEachLayout(elements => elements.parentTime.Value = text);

    public void SetMovesText(string text) => ForEachLayout(elements => elements.parentMoves.Value = text);

    public void SetScoreVisibility(bool visible) => ForEachLayout(elements => elements.parentScore.Active = visible);

    public void SetTimeVisibility(bool visible) => ForEachLayout(elements => elements.parentTime.Active = visible);

    public void SetMovesVisibility(bool visible) => ForEachLayout(elements => elements.parentMoves.Active = visible);

    /// <summary>The callback comes when the header has arrived.</summary>
    public void SetHeaderVisibility(bool show, bool animated, Action? callback = null) =>
        ForEachLayout(elements => elements.headerToggleContainer.SetVisibility(show, animated, callback));
}
