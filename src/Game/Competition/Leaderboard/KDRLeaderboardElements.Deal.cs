/*
 * Fills a layout with the boards of one deal: first play, score and moves. SetUpForWinningDeals
 * makes the tabs, PopulateWithWinningDeal sets the arrows and badges for a deal, and
 * PopulateWithWinningDealLeaderboard draws one board with the cards below it. WonResult rests on
 * displayedDeal, so the deal has to be populated before its boards are drawn. An entry is the
 * player's if its name is among userAliases.
 */
using Game.Daily;
using static Game.Daily.KDRWinDealLeaderboard;

namespace Game.Competition;

// The boards on which all players of one deal compete.
public sealed partial class KDRLeaderboardElements
{
    /// <summary>
    /// These are positions in the lists of tab names and best headers, so callers must pass both in
    /// this order.
    /// </summary>
    public const int WINNING_DEAL_FIRST_PLAY_TOGGLE_INDEX = 0, WINNING_DEAL_SCORE_TOGGLE_INDEX = 1, WINNING_DEAL_MOVES_TOGGLE_INDEX = 2;

    private IReadOnlyList<string> yourBestHeaders = [];
    private string anonymousAlias = "";
    private KDRDealBase? displayedDeal;

    /// <summary>The first is the player's name now.</summary>
    public IReadOnlyList<string> userAliases { get; set; } = [];

    private static KDRGameLogic Logic => KDRGameManagerBase.instance!.gameLogicBase;

    /// <summary>Null unless the deal that is shown has just been won.</summary>
    private KDRGameWonResult? WonResult => Logic.currDealBase == displayedDeal ? Logic.gameWonResultBase : null;

    public static string GetAnonymousUserLabel() => KDRLocalization.Get(LocKey.KDR.ANONYMOUS);

    /// <summary>
    /// A null deal or an index beyond the three gives null, which is drawn as an empty board.
    /// </summary>
    public static KDRWinDealLeaderboard? GetWinningDealLeaderboardForIndex(KDRDealBase? deal, int index) => index switch
    {
        WINNING_DEAL_FIRST_PLAY_TOGGLE_INDEX => deal?.firstPlayLeaderboard,
        WINNING_DEAL_SCORE_TOGGLE_INDEX => deal?.scoreLeaderboard,
        WINNING_DEAL_MOVES_TOGGLE_INDEX => deal?.movesLeaderboard,
        _ => null,
    };

    public void SetUpForWinningDeals(IReadOnlyList<string> names, IReadOnlyList<string> bestHeaders, IReadOnlyList<string> aliases, string anonymous)
    {
        (yourBestHeaders, userAliases, anonymousAlias) = (bestHeaders, aliases, anonymous);
        leaderboardToggle.Populate(names, 0);
    }

    public void PopulateWithWinningDeal(KDRDealBase deal)
    {
        // Set before anything else, because WonResult compares it with the deal in play.
        displayedDeal = deal;
        UpdateLeaderboardNavigationButtons(deal);
        // Null if the deal was not just won, its boards were already viewed or it brought no
        // results; the three calls below then remove the badges.
        KDRWinningDealLeaderboardResults? news = WonResult is { hasViewedLeaderboard: false } won ? won.winningDealLeaderboardResults : null;
        BadgeToggleAtIndex(WINNING_DEAL_FIRST_PLAY_TOGGLE_INDEX, news is { newBestFirstPlay: true });
        BadgeToggleAtIndex(WINNING_DEAL_SCORE_TOGGLE_INDEX, news is { newBestScore: true });
        BadgeToggleAtIndex(WINNING_DEAL_MOVES_TOGGLE_INDEX, news is { newBestMoves: true });
    }

    /// <param name="names">Without an atlas the names are shown as labels.</param>
    public void PopulateWithWinningDealLeaderboard(KDRWinDealLeaderboard? board, int index, KDRNativeTextAtlas? names)
    {
        leaderboardToggle.SetToggleActive(index);
        // A missing board counts as one without entries, sorted by score.
        IReadOnlyList<KDRWinDealLeaderboardEntry> all = board?.entries ?? [];
        SortedValue sortedBy = board?.sortedValue ?? SortedValue.Score;
        // Searched among all entries, not just the visible ones: with 10 slots and the player in
        // 14th place no row is highlighted, yet his value still reaches the card.
        KDRWinDealLeaderboardEntry? own = all.FirstOrDefault(entry => userAliases.Contains(entry.name));
        ShowRows([.. all.Take(board?.numSlots ?? 0).Select(entry => (ShownName(entry), ValueText(sortedBy, entry.score, entry.time, entry.moves), entry == own))], names);

        personalBest.Caption = yourBestHeaders.ElementAtOrDefault(index) ?? "";
        // The game just won goes before the player's entry on the board; with neither, a
        // placeholder of the matching kind is shown.
        personalBest.Value = WonResult is { } won ? ValueText(sortedBy, won.score, won.time, won.moves)
            : own is not null ? ValueText(sortedBy, own.score, own.time, own.moves)
            : KDRLocalization.Get(sortedBy == SortedValue.Time ? LocKey.KDR.EMPTY_TIME : LocKey.KDR.EMPTY_VALUE);
        // Times are left out on a board sorted by moves, and the player's own time needs a game
        // just won.
        yourTime.Active = WonResult is not null && sortedBy != SortedValue.Moves;
        bestTime.Active = sortedBy != SortedValue.Moves;
        // On a time board sorted downwards the longest time is the best: of 90 and 120 seconds it
        // shows 120, elsewhere 90. An empty list gives null and so the empty time.
        ShowTimes(board is { sortedValue: SortedValue.Time, sortedDir: SortedDir.Descending } ? all.MaxBy(entry => entry.time) : all.MinBy(entry => entry.time));

        // Stands last because it overwrites the card filled above: a replay has no value to show
        // as a first play.
        if (WonResult is { wasReplay: true } && index == WINNING_DEAL_FIRST_PLAY_TOGGLE_INDEX)
            (personalBest.Caption, personalBest.Value, yourTime.Active) = (KDRLocalization.Get(LocKey.KDR.NOT_FIRST_PLAY), "", false);
    }

    /// <summary>Nothing of it stays while another day is on its way, which may not come.</summary>
    public void ForgetDay()
    {
        // No empty message, since it isn't known yet whether the awaited day has entries.
        HideEntryViews(showEmptyMessage: false);
        personalBest.Value = KDRLocalization.Get(LocKey.KDR.EMPTY_VALUE);
        yourTime.Active = false;
        ShowTimes(null);
    }

    private void ShowTimes(KDRLeaderboardEntry? best)
    {
        // Without a win the old text stays, but the card is then hidden by the callers.
        if (WonResult is { } won) yourTime.Text = KDRLocalization.Get(LocKey.KDR.YOUR_TIME, KDRUtil.GetUserFriendlyTimeString(won.time));
        bestTime.Text = KDRLocalization.Get(LocKey.KDR.BEST_TIME,
            best is null ? KDRLocalization.Get(LocKey.KDR.EMPTY_TIME) : KDRUtil.GetUserFriendlyTimeString(best.time));
    }

    // an arrow that leads nowhere still takes a click, and then says why
    private void UpdateLeaderboardNavigationButtons(KDRDealBase deal)
    {
        // The chained assignment also hides both arrows when the deal is not a daily one.
        bool isDaily = previousLeaderboardButton.Active = nextLeaderboardButton.Active = deal.type == KDRDealBase.Type.Daily;
        if (!isDaily) return;
        previousLeaderboardButton.showDisabled = !KDRLeaderboardController.CanViewDay(deal.date.AddDays(-1));
        nextLeaderboardButton.showDisabled = !KDRLeaderboardController.CanViewDay(deal.date.AddDays(1));
    }

    /// <summary>What the player won before he had a name is shown under the one he has now.</summary>
    private string ShownName(KDRWinDealLeaderboardEntry entry)
    {
        if (string.IsNullOrEmpty(entry.name)) return GetAnonymousUserLabel();
        if (entry.name != anonymousAlias) return entry.name;
        // A second alias means that the player has taken a name since: with B and the anonymous
        // alias the line reads B, with the anonymous alias alone it reads as the general label.
        return userAliases.Count > 1 ? userAliases[0] : GetAnonymousUserLabel();
    }

    private static string ValueText(SortedValue sortedBy, int score, int time, int moves) => sortedBy switch
    {
        SortedValue.Time => KDRUtil.GetUserFriendlyTimeString(time),
        SortedValue.Moves => moves.ToDelimitedString(),
        _ => score.ToDelimitedString(),
    };
}
