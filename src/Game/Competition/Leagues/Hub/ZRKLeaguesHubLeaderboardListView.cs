/*
 * Keeps one line for the player and a pool of lines for the bots, and gives each a Bottom worked
 * out from its rank. Populate comes first: it sets count, on which the heights, the scrolling and
 * the footer test rest, then fills the lines and places them. Before a rank animation it puts the
 * player and those he passed back at their old places; the public height methods then tell where a
 * line belongs for a given rank.
 */
namespace Game.Competition;

/// <summary>The standings of the player's tier. The lines are placed by hand, so that they can pass each other.</summary>
public sealed class ZRKLeaguesHubLeaderboardListView : ScrollView
{
    private const int PLAYER_INDEX_AUTO_SCROLL_CUTOFF = 5, LinesInView = 10, FewestLinesInView = 3, LinesNearFooter = 3;
    private const float SpaceBetweenListItemParticipants = 10;

    private readonly List<ZRKLeaguesHubLeaderboardLineItemView> botLines = [];
    private readonly Element lines = new();
    /// <summary>
    /// The player included, so there are count - 1 bot lines.
    /// </summary>
    private int count;

    public ZRKLeaguesHubLeaderboardListView()
    {
        (PreferredHeight, MinHeight) = (HeightOf(LinesInView), HeightOf(FewestLinesInView));
        Content = lines;
        Add(new ScrollFade { Tone = Tones.Surface });
        Add(new KDRFadingScrollbar());
        player = lines.Add(new ZRKLeaguesHubLeaderboardLineItemView(isPlayer: true));
    }

    public ZRKLeaguesHubLeaderboardLineItemView player { get; }

    /// <summary>The best first.</summary>
    public IReadOnlyList<ZRKLeaguesHubLeaderboardLineItemView> bots => botLines;

    /// <summary>
    /// With 20 in the tier this holds from rank 17 on, for the last four lines. On a phone in
    /// landscape it is false at any rank.
    /// </summary>
    public bool isPlayerCoveredByFooterPopUp => player.tierRank >= count - LinesNearFooter
        && KDRUIManager.currentLayout is not { device: KDRLayout.LayoutDevices.Phone, orientation: KDRLayout.LayoutOrientations.Landscape };

    private static float Step => ZRKLeaguesHubLeaderboardLineItemView.GetHeight(isPlayer: false) + SpaceBetweenListItemParticipants;

    private static float PlayersExtra => ZRKLeaguesHubLeaderboardLineItemView.GetHeight(isPlayer: true) - ZRKLeaguesHubLeaderboardLineItemView.GetHeight(isPlayer: false);

    /// <param name="beforeAnimation">The player stands where he was before the last game.</param>
    public void Populate(ZRKLeaguesManager leagues, bool beforeAnimation)
    {
        count = leagues.sortedParticipantsInTier.Count;
        lines.PreferredHeight = HeightOf(count);
        while (botLines.Count < count - 1) botLines.Add(lines.Add(new ZRKLeaguesHubLeaderboardLineItemView(isPlayer: false)));
        // TakeNewest has already cut these from botLines, and it clamps a negative number to 0, so
        // a tier that grew destroys nothing.
        foreach (ZRKLeaguesHubLeaderboardLineItemView spare in botLines.TakeNewest(botLines.Count - (count - 1))) spare.DestroyNow();
        int bot = 0;
        // The list is sorted, so botLines end up best first. It must hold one human: without him
        // bot would run past the last line.
        foreach (ZRKLeaguesParticipantData participant in leagues.sortedParticipantsInTier)
            (participant.isHumanPlayer ? player : botLines[bot++]).Populate(leagues.GetCurrentLeagueTier(), participant);
        // New lines were added after the player's, and he has to lie over those he passes.
        player.MoveToFront();
        if (beforeAnimation) PositionLeaderboardParticipantsBeforeAnimation();
        else PositionLeaderboardParticipants();
    }

    public void PositionLeaderboardParticipants()
    {
        player.Bottom = GetLeaderboardPlayerParticipantHeight(player.tierRank);
        foreach (ZRKLeaguesHubLeaderboardLineItemView line in botLines)
            line.Bottom = GetLeaderboardParticipantHeight(line.tierRank, isAbovePlayer: line.tierRank < player.tierRank);
    }

    /// <summary>
    /// Measured from the bottom: in a tier of 20 the last rank lies at 10, and rank 1 at 10 plus 19
    /// steps.
    /// </summary>
    public float GetLeaderboardPlayerParticipantHeight(int rank) => SpaceBetweenListItemParticipants + (count - rank) * Step;

    /// <summary>The player's line is higher than the others.</summary>
    public float GetLeaderboardParticipantHeight(int rank, bool isAbovePlayer) => GetLeaderboardPlayerParticipantHeight(rank) + (isAbovePlayer ? PlayersExtra : 0);

    public void ScrollToPlayer(bool forceBottom = false)
    {
        // The bottom is tested first and so wins in small tiers: of 6 participants, rank 2 is
        // already above 6 - 5. Of 20, ranks 16 to 20 go to the bottom and 1 to 5 to the top;
        // between them the middle of the player's line is brought to the middle of the view. That
        // reads player.Bottom, so the lines must be placed before.
        if (forceBottom || player.tierRank > count - PLAYER_INDEX_AUTO_SCROLL_CUTOFF || player.previousTierRank == count) this.ResetToBottom();
        else if (player.tierRank <= PLAYER_INDEX_AUTO_SCROLL_CUTOFF) this.ResetToTop();
        else Offset = new(0, Math.Clamp(HeightOf(count) - player.Bottom - (player.Height + Height) / 2, 0, Hidden.Y));
    }

    /// <summary>Not yet started.</summary>
    public KDRTweenerBase ScrollLeaderboardToTopOfFooter() => new KDRGenericTweener(factor => Position = Position with { Y = float.Lerp(Position.Y, 0, factor) }, 1);

    private static float HeightOf(int lineCount) => SpaceBetweenListItemParticipants + lineCount * Step + PlayersExtra;

    private void PositionLeaderboardParticipantsBeforeAnimation()
    {
        PositionLeaderboardParticipants();
        // If the player rose from 5 to 3, he goes back to 5, and the bots now at 4 and 5 go back
        // to 3 and 4. They were above him then, hence the rank less 1 and the room for his taller
        // line.
        player.Bottom = GetLeaderboardPlayerParticipantHeight(player.previousTierRank);
        foreach (ZRKLeaguesHubLeaderboardLineItemView passed in botLines.Where(line => line.ParticipantOutRanked(player)))
            passed.Bottom = GetLeaderboardParticipantHeight(passed.tierRank - 1, isAbovePlayer: true);
    }
}
