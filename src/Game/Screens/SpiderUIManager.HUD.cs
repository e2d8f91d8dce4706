namespace Game.Screens;

// What surrounds the table comes and goes together.
public sealed partial class SpiderUIManager
{
    private const float BackgroundFadeSeconds = 0.25f;

    /// <summary>What was last asked for.</summary>
    public bool IsHUDSetToShow { get; private set; } = true;

    /// <summary>Header, toolbar and the marks of empty columns. A solution is shown without them.</summary>
    public void ShowHUD(bool show)
    {
        IsHUDSetToShow = show;
        SetToolbarShowing(show);
        inGameHeader.SetHeaderVisibility(show, animated: true);
        FadeTableauBackgrounds(show);
    }

    /// <summary>The callback comes only when something changes.</summary>
    public void SetToolbarShowing(bool show, Action? onComplete = null)
    {
        if (toolBar.IsToolbarShowing() != show) ToggleToolbar(onComplete);
    }

    /// <summary>Long columns may use the toolbar's place while it is away.</summary>
    public void ToggleToolbar(Action? onCompleted = null)
    {
        toolBar.ToggleToolbar(onCompleted);
        TableEdges.Current.IsToolbarShowing = toolBar.IsToolbarShowing();
        PositionHintBanner();
        UpdateGameNumberToggleVisibility(animate: true);
        if (GameLogic.gameState != KDRGameLogic.State.Dealing) GameLogic.playfield.ScrunchAllTableaus(skipAnimation: false);
    }

    private static void FadeTableauBackgrounds(bool show)
    {
        foreach (SpiderTableauCardStack column in GameLogic.tableaus)
        {
            if (column.background?.Mesh is not { } mesh) continue;
            Color goal = Color.White.Fade(show ? 1 : 0);
            KDRVertexColorTweener.GetPooledTween(mesh.Colors[0], goal, mesh, BackgroundFadeSeconds).Start();
        }
    }
}
