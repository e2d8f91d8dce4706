/*
 * Lets one toolbar slot serve two purposes: in a leagues deal the Undo button opens the leagues
 * hub, in other deals it takes back a move. ConfigureUndoToolbarButton makes that choice and runs
 * again whenever the deal-based buttons are shown, so the slot follows the current deal.
 * DoFirstUpdate prepares the orientations and then the toolbar, after the base class has done its
 * part.
 */
namespace Game.Competition;

/// <summary>The interface of a game against computer opponents. During a leagues game the place of Undo leads to the standings.</summary>
public abstract partial class ZRKUIManager : SpiderUIManager
{
    /// <summary>
    /// Null until the button is first configured; then kept so that the art can be put back after a
    /// leagues deal.
    /// </summary>
    private string? toolbarButtonUndoSprite;

    /// <summary>Null in Spider itself.</summary>
    public static ZRKUIManager? ZRKInstance => instance as ZRKUIManager;

    /// <summary>Null in a game without the leagues' screens.</summary>
    public virtual ZRKLeaguesLazyLoadingDefinitions? leaguesDefinitions => null;

    protected virtual string toolbarButtonLeaguesSprite => "icons/trophy";

    /// <summary>
    /// The slot stays of use in a leagues deal even when no move can be taken back, since it leads
    /// to the standings.
    /// </summary>
    protected override bool IsUndoButtonOfUse => IsLeaguesDeal || Logic.IsUndoAvailableForCurrentState();

    private static ZRKIGameLogic Logic => ZRKGameManager.zrkInstance!.GetGameLogic<ZRKIGameLogic>()!;

    private static ZRKLocStringConfiguration Texts => ZRKGameManager.zrkInstance!.GetLocStrings();

    /// <summary>
    /// The comparison with true makes a missing leagues manager count as no leagues deal.
    /// </summary>
    private static bool IsLeaguesDeal => ZRKLeaguesManager.instance?.IsCurrentDealLeaguesGame() == true;

    public override void DoFirstUpdate()
    {
        base.DoFirstUpdate();
        InitSupportedOrientations();
        InitToolbar();
    }

    public override void ShowDealBasedToolbarButtons()
    {
        base.ShowDealBasedToolbarButtons();
        ConfigureUndoToolbarButton();
    }

    public override void HandleScreenResize()
    {
        base.HandleScreenResize();
        ZRKLeaguesManager.instance?.uiManager.HandleScreenResize();
    }

    protected abstract void InitSupportedOrientations();

    protected virtual void InitToolbar()
    {
        toolBar.SetPressReleaseToolbarButtonCallbacks(KDRToolbarButtons.Undo, null, null);
        ConfigureUndoToolbarButton();
    }

    protected virtual void ConfigureUndoToolbarButton()
    {
        // Fetched before either branch sets the art of the button.
        toolbarButtonUndoSprite ??= toolBar.GetDefaultUndoButtonSprite();
        if (IsLeaguesDeal) SetUndoToolbarButtonAsLeagues();
        else SetUndoToolbarButton(OnUndoButtonPressed, toolbarButtonUndoSprite, new(LocKey.KDR.UNDO));
    }

    protected virtual void OnUndoButtonPressed()
    {
        // The check is made at the press, so a click while the toolbar is inactive does nothing.
        if (IsToolbarButtonsActive()) KDRGameManagerBase.instance!.gameLogicBase.PerformUndo();
    }

    private void SetUndoToolbarButtonAsLeagues()
    {
        // The base class may have hidden or disabled Undo for want of a move, so both are set
        // again here.
        toolBar.ShowToolbarButton(KDRToolbarButtons.Undo, true);
        SetToolBarButtonInteraction(KDRToolbarButtons.Undo, true);
        SetUndoToolbarButton(() => ZRKLeaguesManager.instance!.uiManager.ShowLeaguesHubUI(), toolbarButtonLeaguesSprite, Texts.toolbarButtonCompetitiveGame);
    }

    private void SetUndoToolbarButton(Action onClicked, string art, LocString label)
    {
        toolBar.SetToolbarButtonCallback(KDRToolbarButtons.Undo, onClicked);
        toolBar.SetUndoButtonSprite(art);
        toolBar.SetUndoButtonLabel(label);
    }
}
