/*
 * Keeps one match bar per layout in step and slides the visible one as the toolbar comes and goes.
 * Init enters the bar in the UI manager's lists and CleanupBar takes it out again, so the two
 * belong together. Names, avatars, scores and sparks go to all layouts, while a slide moves just
 * the displayed one. Names are drawn from an atlas that is rendered when needed and owned here.
 */
namespace Game.Competition;

/// <summary>The player and his opponent during a match. It stands on the toolbar, and takes its place while that is away.</summary>
public class KDRMultiplayerBarController() : KDRMultiLayoutUI<KDRMultiplayerBarElements>(() => new()), IToolbarCompanion, KDRIPersistentUI
{
    private const float TOGGLE_ANIMATION_DURATION = 0.25f;

    private KDRNativeTextAtlas? nameAtlas;
    /// <summary>
    /// Set only while the bar slides; CanToggleMultiplayerBar uses it as the lock against a second
    /// slide.
    /// </summary>
    private KDRTweenerBase? toggleAnimation;
    /// <summary>
    /// Kept so that a change of screen size can render the same names again.
    /// </summary>
    private (string First, string Second) names = ("", "");

    public bool isToolbarShowing { get; private set; } = true;

    public float HeightAboveToolbar => GetHeight() + KDRMultiplayerBarElements.offsetFromTopOfToolbar;

    private static KDRUIManager UI => KDRUIManager.instance!;

    /// <summary>
    /// Without a manager the result is null, which differs from false, so the bar is animated then.
    /// </summary>
    private static bool IsAnimated => KDRMultiplayerManager.instance?.ShowAllAnimations() != false;

    private static float toggleTravelDistance => TableEdges.ButtonBarHeight(KDRUIManager.isPortrait);

    /// <summary>
    /// The layouts already place themselves above the toolbar, so 0 rests on it and a negative
    /// offset drops the bar into the empty space.
    /// </summary>
    private Vector2 RestingPlace => new(0, isToolbarShowing ? 0 : -toggleTravelDistance);

    public override void Init(KDRLayout currentLayout, KDRLayout supportedLayouts)
    {
        base.Init(currentLayout, supportedLayouts);
        UI.persistentViews.Add(this);
        UI.AddToolbarCompanion(this);
    }

    /// <summary>Takes the bar away for good.</summary>
    public void CleanupBar()
    {
        // Both registrations from Init have to go before the bar is destroyed, or the UI manager
        // would keep hold of a dead one.
        UI.persistentViews.Remove(this);
        UI.RemoveToolbarCompanion(this);
        Destroy();
    }

    public float GetHeight() => currentlyDisplayedElement.GetHeight();

    public void UpdatePlayerNames(string first, string second) => UpdatePlayerNameImages(first, second);

    public virtual void UpdatePlayerNameLabels(string first, string second) => ShowNames(first, second, atlas: null);

    public virtual void UpdatePlayerNameImages(string first, string second)
    {
        // One missing name is enough to render both again. Until the new atlas arrives, the labels
        // keep what they showed.
        if (nameAtlas is not null && nameAtlas.ContainsSprite(first) && nameAtlas.ContainsSprite(second)) ShowNames(first, second, nameAtlas);
        else RenderNames(first, second);
    }

    public void UpdatePlayerAvatars(KDRAvatarDefinition? first, KDRAvatarDefinition? second) =>
        ForEachLayout(bar => (bar.leftPlayerBar.playerAvatar.Art, bar.rightPlayerBar.playerAvatar.Art) = (first?.Art ?? "", second?.Art ?? ""));

    public void UpdatePlayerScores(MatchScore first, MatchScore second) => ForEachLayout(bar => bar.UpdateScores(first, second, IsAnimated));

    public void FireParticles(bool left, bool right) => ForEachLayout(bar =>
    {
        if (left && IsAnimated) bar.leftPlayerBar.FireParticles();
        if (right && IsAnimated) bar.rightPlayerBar.FireParticles();
    });

    /// <summary>The lead has changed.</summary>
    public void FireCenterParticles()
    {
        if (IsAnimated) ForEachLayout(bar => bar.FireCenterParticles());
    }

    public void StopParticles() => ForEachLayout(bar => bar.StopParticles());

    public virtual bool CanToggleMultiplayerBar() => toggleAnimation is null;

    /// <summary>Ignored while it slides.</summary>
    public virtual void ToggleMultiplayerBar(bool toolbarShowing, Action? onCompletion)
    {
        if (!CanToggleMultiplayerBar()) return;
        // Has to change before the tween is made, as RestingPlace reads it for the target.
        isToolbarShowing = toolbarShowing;
        toggleAnimation = new KDRAnchoredPositionTweener(currentlyDisplayedElement.AnchoredPosition, RestingPlace, currentlyDisplayedElement,
            TOGGLE_ANIMATION_DURATION, easing: TweenEasing.IOSEaseInOut, onComplete: () =>
            {
                // Cleared before the callback, because FollowToolbar may want to start the next
                // slide from there and would be ignored otherwise.
                toggleAnimation = null;
                onCompletion?.Invoke();
            });
        toggleAnimation.Start();
    }

    public override void HandleScreenSizeChanged(KDRLayout currentLayout)
    {
        base.HandleScreenSizeChanged(currentLayout);
        // Earlier slides moved only the layout displayed at the time, so the one shown now may
        // still stand at an old place.
        currentlyDisplayedElement.AnchoredPosition = RestingPlace;
        if (nameAtlas is not null) RenderNames(names.First, names.Second); // to stay sharp
    }

    // the toolbar may turn round meanwhile
    void IToolbarCompanion.OnToolbarToggled(bool isShowing) => FollowToolbar();

    void IToolbarCompanion.SetButtonsInteraction(bool canInteract) { }

    void IToolbarCompanion.RefreshVisibility() { }

    protected override void Destroying() => nameAtlas?.Dispose();

    private void FollowToolbar()
    {
        // Passes itself as the completion: if the toolbar has turned round during the slide, the
        // bar slides back, and it stops once both agree.
        if (isToolbarShowing != UI.toolBar.IsToolbarShowing()) ToggleMultiplayerBar(!isToolbarShowing, FollowToolbar);
    }

    /// <summary>
    /// Two players may have the same name, for instance when both are anonymous; Distinct then
    /// renders it once, and both labels use that picture.
    /// </summary>
    private void RenderNames(string first, string second) =>
        KDRWinningDealLeaderboardAliasRenderer.RenderNames([.. new[] { first, second }.Distinct()], Typography.RowTitle, KDRMultiplayerPlayerBar.NameWidth, atlas =>
        {
            // The old atlas lives until its successor is ready, so the labels aren't left without
            // pictures while rendering runs.
            nameAtlas?.Dispose();
            ShowNames(first, second, nameAtlas = atlas);
        });

    private void ShowNames(string first, string second, KDRNativeTextAtlas? atlas)
    {
        names = (first, second);
        ForEachLayout(bar =>
        {
            bar.leftPlayerBar.UpdateUserName(first, atlas);
            bar.rightPlayerBar.UpdateUserName(second, atlas);
        });
    }
}
