/*
 * Shows one participant in the standings: rank, picture, name, movement arrow, badge for the last
 * game and total points. Whether the line is the player's is fixed at construction, while Populate
 * fills it and may be called again. Populate also hides the badge; the show later reveals and
 * fades it together with the arrow through SetChangesAlpha. The list and the show place the line
 * by its lower edge, with Bottom or a transition tween.
 */
namespace Game.Competition;

/// <summary>One line of the standings.</summary>
public sealed class ZRKLeaguesHubLeaderboardLineItemView : Box
{
    private const float MOVEMENT_ICON_BASE_ALPHA = 0.6f;
    private const float BotHeight = 92, PlayerHeight = 112, RankWidth = 84, PointsWidth = 130, AvatarInset = 16;

    private readonly Label rankNumberLabel, avatarName;
    private readonly ZRKLeaguesHubAvatarView avatarView;
    private readonly Icon movementIcon;

    public ZRKLeaguesHubLeaderboardLineItemView(bool isPlayer)
    {
        (Anchor, Height, Radius) = (Anchor.FillBottom, GetHeight(isPlayer), Metrics.SegmentCorner);
        this.Tone = isPlayer ? Tones.GoldField : Tones.Raised;
        Tone text = isPlayer ? Tones.GoldText : Tones.Text;
        Add(new Row
        {
            Anchor = Anchor.Fill, Align = Anchor.Left, Padding = new(Metrics.IconGap, 0), Spacing = Metrics.TextGap,
            Children =
            [
                rankNumberLabel = new Label { Style = Typography.RowValue, Tone = isPlayer ? text : Tones.TextSoft, Align = Anchor.Right, PreferredWidth = RankWidth },
                avatarView = new ZRKLeaguesHubAvatarView(BotHeight - AvatarInset),
                avatarName = new Label { Style = Typography.RowTitle, Tone = text, ReadsTags = false, PreferredWidth = 0, FlexibleWidth = 1 },
                editButton = new KDRButton
                {
                    Name = "Edit", Size = new(PlayerHeight), Active = isPlayer, Clicked = () => ZRKLeaguesManager.Avatars?.ShowAvatarSelectorView(),
                    Children = [new Icon { Art = "icons/person", Size = new(Metrics.Icon), Tone = text }],
                },
                movementIcon = new Icon { Art = "icons/arrow-down", Size = new(Metrics.ArrowIcon), Tone = text },
                pointsBadge = new PointsBadge(),
                pointsNumberLabel = new Label { Style = Typography.StatValue, Tone = text, Align = Anchor.Right, PreferredWidth = PointsWidth },
            ],
        });
    }

    /// <summary>
    /// Present on a bot's line too, but inactive there.
    /// </summary>
    public KDRButton editButton { get; }

    public PointsBadge pointsBadge { get; }

    public Label pointsNumberLabel { get; }

    /// <summary>
    /// Starts as an empty participant, so the line can be read before Populate.
    /// </summary>
    public ZRKLeaguesParticipantData currentParticipant { get; private set; } = new();

    /// <summary>As it was when the line was filled.</summary>
    public int tierRank { get; private set; }

    /// <summary>
    /// Greater than tierRank when the participant has risen, as rank 1 is the best.
    /// </summary>
    public int previousTierRank { get; private set; }

    /// <summary>How far its lower edge is above that of the list.</summary>
    public float Bottom { get => AnchoredPosition.Y; set => AnchoredPosition = new(0, value); }

    /// <summary>
    /// Promotion counts as a move even when the rank number is the same as before.
    /// </summary>
    private bool HasMoved => currentParticipant.isPromoting || tierRank != previousTierRank;

    /// <summary>
    /// Static, so that heights can be worked out without a line at hand.
    /// </summary>
    public static float GetHeight(bool isPlayer) => isPlayer ? PlayerHeight : BotHeight;

    public void Populate(ZRKLeaguesTierDefinition tier, ZRKLeaguesParticipantData participant)
    {
        (currentParticipant, tierRank, previousTierRank) = (participant, participant.currentRankInTier, participant.previousRankInTier);
        rankNumberLabel.Text = $"{tierRank}.";
        avatarView.Show(participant);
        // The player's name comes from the avatar service; if that is absent or gives null, the
        // name in his definition is used, as it is for bots.
        SetNickname((participant.isHumanPlayer ? ZRKLeaguesManager.Avatars?.GetUsersCurrentName() : null) ?? participant.participantDefinition.name);
        UpdatePlayerPointsNumberLabel(participant.currentPoints);
        pointsBadge.Art = tier.pointsBadgeSprite;
        // Filled in while invisible, so that the show only has to change the opacity.
        pointsBadge.SetPoints(participant.pointsReceivedInLastGame);
        (pointsBadge.Opacity, pointsBadge.Scale, pointsBadge.label.AnchoredPosition) = (0, 1, Vector2.Zero);
        bool hasRisen = participant.isPromoting || tierRank < previousTierRank;
        // The art points down, so a half turn makes it point up for a rise. It is turned the same
        // way for a promotion, whatever the ranks say.
        movementIcon.LocalEuler = new(0, 0, hasRisen ? 180 : 0);
        // Outside a show only the player's arrow is seen, and only if his rank has changed; the
        // bots' arrows wait for SetChangesAlpha.
        SetMovementIconAlpha(participant.isHumanPlayer && tierRank != previousTierRank ? 1 : 0);
    }

    /// <summary>Shows or fades what the last game has changed for it.</summary>
    public void SetChangesAlpha(float alpha)
    {
        // A line that has not moved keeps its arrow hidden at any alpha.
        SetMovementIconAlpha(HasMoved ? alpha : 0);
        SetPointsBadgeAlpha(alpha);
    }

    /// <summary>A bot that has received nothing has no badge.</summary>
    public void SetPointsBadgeAlpha(float alpha) =>
        pointsBadge.Opacity = currentParticipant is { isHumanPlayer: false, pointsReceivedInLastGame: 0 } ? 0 : alpha;

    /// <summary>
    /// Despite its name it serves bots as well, since Populate calls it for every line.
    /// </summary>
    public void UpdatePlayerPointsNumberLabel(int points) => pointsNumberLabel.Text = points.ToDelimitedString();

    public void SetNickname(string name) => avatarName.Text = name;

    /// <summary>The challenger has come from below this line to above it.</summary>
    public bool ParticipantOutRanked(ZRKLeaguesHubLeaderboardLineItemView challenger) => challenger.previousTierRank >= tierRank && tierRank >= challenger.tierRank;

    /// <summary>
    /// Only creates the tween; the caller has to start it. It moves the same anchored position that
    /// Bottom reads, so Bottom gives the current height even midway.
    /// </summary>
    public KDRTweenerBase GetParticipantRankTransitionTweener(float from, float to, float duration, float delay, TweenEasing easing) =>
        new KDRAnchoredPositionTweener(new(0, from), new(0, to), this, duration, delay, easing);

    /// <summary>
    /// Callers pass 0 to 1, and the arrow never gets stronger than the base: 0.5 becomes 0.3.
    /// </summary>
    private void SetMovementIconAlpha(float alpha) => movementIcon.Opacity = alpha * MOVEMENT_ICON_BASE_ALPHA;
}
