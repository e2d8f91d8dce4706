namespace Game.Screens;

/// <summary>Shows score, time and moves above the table.</summary>
public partial class KDRHeaderController() : KDRMultiLayoutUI<KDRHeaderElements>(() => new()),
    KDRIPersistentUI, KDRIHandednessChangedHandler
{
    public enum HeaderContentMode { Stats, Objective }

    public HeaderContentMode currentHeaderContentMode { get; private set; }

    /// <summary>In canvas units, without what a notch takes.</summary>
    public float GetHeight() => TableEdges.Current.HeaderHeight;

    public float GetWidth() => currentlyDisplayedElement.bannerBG.Width;

    /// <summary>What the table must leave free at the window's edges.</summary>
    public float GetTopPanelSize() =>
        KDRUIManager.safeAreaTopOffset + (currentlyDisplayedElement.configuration == KDRHeaderElements.Configuration.TopBar ? GetHeight() : 0);

    public float GetLeftPanelSize() => KDRUIManager.safeAreaLeftOffset;

    public float GetRightPanelSize() => KDRUIManager.safeAreaRightOffset;

    public void SetHeaderContentMode(HeaderContentMode mode) => ForEachLayout(elements =>
    {
        currentHeaderContentMode = mode;
        if (mode == HeaderContentMode.Stats) CleanUpObjectiveCompleteAnimation();
        elements.statsContainer.Active = mode == HeaderContentMode.Stats;
        elements.objectiveContainer.Active = mode == HeaderContentMode.Objective;
    });

    public void SetStatsContainerVisiblity(bool show, bool animate) => ForEachLayout(elements => elements.SetStatsVisible(show, animate));

    /// <summary>The values or the objective fade out as far as something else has come to lie in their place.</summary>
    public void GiveWay(float share) => ForEachLayout(elements => elements.middle.Opacity = 1 - share);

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
