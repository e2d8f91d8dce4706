namespace Game.Screens;

// What comes and goes on the table together with header and toolbar.
public partial class SpiderUIManager
{
    private const float BackgroundFadeSeconds = 0.25f;

    /// <summary>Long columns may use the toolbar's place while it is away.</summary>
    public override void ToggleToolbar(Action? onCompleted = null)
    {
        base.ToggleToolbar(onCompleted);
        if (GameLogic.gameState != KDRGameLogic.State.Dealing) GameLogic.playfield.ScrunchAllTableaus(skipAnimation: false);
        UpdateGameNumberToggleVisibility(animate: true);
    }

    public override void OnBottomBarHeightChanged()
    {
        base.OnBottomBarHeightChanged();
        PositionHintBanner();
        if (GameLogic.IsGameInProgress() && GameLogic.gameState != KDRGameLogic.State.Dealing) GameLogic.playfield.ScrunchAllTableaus(skipAnimation: false);
    }

    /// <summary>The marks of empty places, and the deal's number.</summary>
    public override void FadeTableauBackgrounds(bool show)
    {
        foreach (KDRCardStack stack in GameLogic.playfield.allStacks)
        {
            if (stack.background?.Mesh is not { } mesh) continue;
            Color goal = Color.White.Fade(show ? 1 : 0);
            KDRVertexColorTweener.GetPooledTween(mesh.Colors[0], goal, mesh, BackgroundFadeSeconds).Start();
        }
        UpdateGameNumberToggleVisibility(animate: true);
    }
}
