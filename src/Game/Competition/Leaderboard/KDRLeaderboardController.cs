/*
 * Holds the state of the leaderboard popup and passes each change to the elements of all layouts
 * through ForEachLayout. For a deal, SetUpForWinningDeals must come before
 * PopulateWithWinningDeal, as it supplies the tab count and the player's names;
 * PopulateWithLocalLeaderboard does both steps for the personal boards. Both ways end in
 * ShowLeaderboardWithIndex, which remembers the tab and fills the rows. Names on deal boards are
 * first rendered into an atlas, and the rows follow in its callback.
 */
using Game.Ads;
using Game.Daily;
using static Game.Competition.LeaderboardTabMemory;

namespace Game.Competition;

/// <summary>The popup with the boards of a deal, or with the player's own. One is made for each opening.</summary>
public sealed partial class KDRLeaderboardController() : PopupController<KDRLeaderboardElements>(() => new()), KDRIBannerAdDisplayer
{
    /// <summary>
    /// Owned here: disposed when the next one arrives and when the popup is destroyed. It is null
    /// as long as no names have been rendered.
    /// </summary>
    private KDRNativeTextAtlas? aliasAtlas;
    /// <summary>
    /// The current name comes first. ShowNewName reads index 0, so the list must not be empty by
    /// then.
    /// </summary>
    private IReadOnlyList<string> playerAliases = [];
    private Action? closeCB;
    private int numTabs;

    public enum LeaderboardType { Local, WinningDeal }

    public LeaderboardType leaderboardType { get; private set; }

    /// <summary>Null for the personal boards.</summary>
    public KDRDealBase? currentDeal { get; private set; }

    /// <summary>
    /// Invalid until a first tab is shown, which lets OnLeaderboardSelectionChanged tell the
    /// opening from a tap.
    /// </summary>
    public int selectedLeaderboardIndex { get; private set; } = INVALID_LEADERBOARD_INDEX;

    public override bool clickingDimmerDismissesView => true;

    private static KDRUIManager UI => KDRUIManager.instance!;

    /// <summary>
    /// For the personal boards the type is null and adds nothing to the name.
    /// </summary>
    public string GetBannerTrackingName() => KDRBannerAdTrackingNames.LEADERBOARD + currentDeal?.type;

    public override void Init(KDRLayout currentLayout, KDRLayout supportedLayouts)
    {
        base.Init(currentLayout, supportedLayouts);
        ForEachLayout(elements =>
        {
            elements.FitToWindow();
            elements.leaderboardToggle.onSelectionChanged = OnLeaderboardSelectionChanged;
            elements.previousLeaderboardButton.Clicked = ShowPreviousLeaderboard;
            elements.nextLeaderboardButton.Clicked = ShowNextLeaderboard;
            elements.closeButton.Clicked = ViewDismissedByClickingDimmer;
        });
    }

    protected override bool IsAskedFor => true; // though it may have had to be fetched first

    public void SetHeaderText(string text) => ForEachLayout(elements => elements.headerLabel.Text = text);

    public void SetSubHeaderText(string text) => ForEachLayout(elements => elements.subHeaderLabel.Text = text);

    public void SetEmptyLeaderboardMessage(string text) => ForEachLayout(elements => elements.emptyMessageLabel.Text = text);

    public void SetCloseButtonText(string text) => ForEachLayout(elements => elements.closeButton.Text = text);

    public void SetOnCloseButtonPressed(Action action) => closeCB = action;

    /// <summary>
    /// Added to what is there, not put in its place: setting two actions makes one press run both.
    /// </summary>
    public void SetOnSMHTWButtonPressed(Action action) => ForEachLayout(elements => elements.smhtwButton.Clicked += action);

    public void ShowSMHTWButton(bool show) => ForEachLayout(elements => elements.ShowSMHTWButton(show));

    public void SetNicknameButtonPressed() => ForEachLayout(elements => elements.nicknameButton.Clicked += AskForNickname);

    /// <param name="aliases">The names under which the player may stand on a board.</param>
    public void SetUpForWinningDeals(IReadOnlyList<string> names, IReadOnlyList<string> yourBestHeaders, IReadOnlyList<string> aliases, string anonymousAlias)
    {
        (numTabs, playerAliases) = (names.Count, aliases);
        ForEachLayout(elements => elements.SetUpForWinningDeals(names, yourBestHeaders, aliases, anonymousAlias));
    }

    public void PopulateWithWinningDeal(KDRDealBase deal)
    {
        (currentDeal, leaderboardType, isDayMissing) = (deal, LeaderboardType.WinningDeal, false);
        SetEmptyLeaderboardMessage(KDRLocalization.Get(WasSolved(deal) ? LocKey.KDR.LOCAL_LEADERBOARD_EMPTY_MESSAGE : LocKey.KDR.EMPTY_LEADERBOARD_MESSAGE));
        ForEachLayout(elements => elements.PopulateWithWinningDeal(deal));
        KDRGameLogic logic = KDRGameManagerBase.instance!.gameLogicBase;
        // Must follow the populating above, because the layouts badge their tabs only for a win
        // whose boards have not been viewed.
        if (deal == logic.currDealBase && logic.gameWonResultBase is { winningDealLeaderboardResults: not null } won) won.MarkLeaderboardViewed();
        // With no remembered tab the middle one opens: 3 / 2 = 1, the score board.
        ShowRememberedTab(Current.lastSelectedWinningDealLeaderboardIndex, numTabs / 2);
    }

    public void PopulateWithLocalLeaderboard(int type, IReadOnlyList<string> names)
    {
        (leaderboardType, numTabs) = (LeaderboardType.Local, names.Count);
        ForEachLayout(elements => elements.SetUpForLocalLeaderboards(type, names));
        ShowRememberedTab(Current.lastSelectedLocalLeaderboardIndex, 0);
        // Comes last, since the badges set up above depend on there being unviewed entries.
        KDRLocalLeaderboardsManager.instance?.MarkAllEntriesAsViewed();
    }

    /// <summary>
    /// Each kind of board remembers its tab separately. The index is stored before the toggles are
    /// set, so a selection change reported back for the same tab is ignored.
    /// </summary>
    public void ShowLeaderboardWithIndex(int index)
    {
        selectedLeaderboardIndex = index;
        if (leaderboardType == LeaderboardType.Local)
        {
            Current.lastSelectedLocalLeaderboardIndex = index;
            ForEachLayout(elements => elements.PopulateWithLocalLeaderboard(index));
            return;
        }
        Current.lastSelectedWinningDealLeaderboardIndex = index;
        // The tab is remembered though nothing is drawn; PopulateWithWinningDeal opens it when the
        // day arrives.
        if (isDayMissing) return;
        KDRWinDealLeaderboard? board = KDRLeaderboardElements.GetWinningDealLeaderboardForIndex(currentDeal, index);
        // The callback keeps the board and index of this call. It swaps the atlas and refills the
        // rows in one go, so the rows are handed the new atlas right after the old one is
        // disposed.
        KDRWinningDealLeaderboardAliasRenderer.RenderNames(GetAllNamesForLeaderboard(board), Typography.RowTitle, KDRLeaderboardEntryElements.NameWidth, atlas =>
        {
            aliasAtlas?.Dispose();
            aliasAtlas = atlas;
            ForEachLayout(elements => elements.PopulateWithWinningDealLeaderboard(board, index, atlas));
        });
    }

    /// <summary>
    /// Union drops duplicates: aliases A, B and a board with B, C give A, B, C and the anonymous
    /// label. The player's names and that label are included even if no entry bears them, because
    /// ShownName may put them in place of an entry's own name.
    /// </summary>
    public List<string> GetAllNamesForLeaderboard(KDRWinDealLeaderboard? board) =>
        [.. playerAliases.Union(board?.GetAllUserAliases() ?? []).Union([KDRLeaderboardElements.GetAnonymousUserLabel()])];

    /// <summary>The names are drawn anew, to stay sharp.</summary>
    public override void HandleScreenSizeChanged(KDRLayout currentLayout)
    {
        base.HandleScreenSizeChanged(currentLayout);
        ForEachLayout(elements =>
        {
            elements.FitToWindow();
            elements.KeepUpperEdge();
        });
        // Without an atlas there are no rendered names to redraw, as on the personal boards.
        if (aliasAtlas is not null) ShowLeaderboardWithIndex(selectedLeaderboardIndex);
    }

    /// <summary>
    /// The close button and a tap on the dimmer both end here; without a callback nothing happens.
    /// </summary>
    public override void ViewDismissedByClickingDimmer() => closeCB?.Invoke();

    public override void ViewWasShown() => ForEachLayout(elements => elements.KeepUpperEdge());

    /// <summary>
    /// A day still on its way has no popup left to fill, so its request and spinner end here.
    /// </summary>
    public override void ViewWillBeDismissed() => CancelDayRequest();

    public override void ViewWasDismissed()
    {
        LeaderboardAnalytics.Closed(leaderboardsChangeCount);
        base.ViewWasDismissed();
    }

    protected override void Destroying() => aliasAtlas?.Dispose();

    /// <summary>Then a board is empty for another reason: not at the first try, or a crown that the support gave back.</summary>
    private static bool WasSolved(KDRDealBase deal) => deal.scoreLeaderboard.entries.Count > 0
        || deal.type == KDRDealBase.Type.Daily && KDRDailyChallengesManager.instance?.archives.HasChallengeBeenCompleted(deal.date) == true;

    /// <summary>
    /// Clamping guards against a tab remembered from a longer set: 2 becomes 1 when there are two
    /// tabs. At least one tab is needed, as Math.Clamp throws when the maximum is below the
    /// minimum.
    /// </summary>
    private void ShowRememberedTab(int remembered, int first) =>
        ShowLeaderboardWithIndex(remembered == INVALID_LEADERBOARD_INDEX ? first : Math.Clamp(remembered, 0, numTabs - 1));

    private void OnLeaderboardSelectionChanged(int index)
    {
        if (index == selectedLeaderboardIndex) return;
        // The selection made while the popup opens is silent.
        if (selectedLeaderboardIndex != INVALID_LEADERBOARD_INDEX) UISounds.Play(hooks => hooks.defaultButtonTapSound);
        ShowLeaderboardWithIndex(index);
    }

    private void AskForNickname()
    {
        if (UI.UseNewNicknameUI()) KDRNicknameConfig.Show(ShowNewName);
        else UI.ShowNicknameUpdate().SetNicknameUpdatedCallback(ShowNewName);
    }

    /// <summary>The player's line bears his new name at once.</summary>
    private void ShowNewName(string name)
    {
        // The name may come back after the popup has gone.
        if (!this.Live()) return;
        // Index 0 is still the old name here, so this must precede the next line. Renaming A to B
        // turns the entry A into B and the aliases into B, A.
        currentDeal?.RenamePlayer(playerAliases[0], name); // it may be another day's
        // The older names stay in the list, so that entries made under them are still recognised
        // as the player's.
        playerAliases = [name, .. playerAliases];
        ForEachLayout(elements => elements.userAliases = playerAliases);
        ShowLeaderboardWithIndex(selectedLeaderboardIndex);
    }
}
