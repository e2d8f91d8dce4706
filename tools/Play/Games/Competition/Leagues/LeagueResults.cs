/*
 * Shows the ranking of a finished league game, with one row for each participant and a button that
 * leads on to the standings. Show builds the popup from the places that LeagueGame.Complete
 * returns, and must come after it, because the rows read the points that Complete has just booked.
 * While the rows are built, the human player's badge is remembered, so that the button can send it
 * off towards the tally in the hub.
 */
using Engine.Layout;
using Engine.Widgets;
using Game.Competition;
using Game.UI;

namespace Play;

/// <summary>The places of a league game. The player's points go on from here into the standings.</summary>
public sealed class LeagueResults : PopupController<LeagueResults.Elements>
{
    /// <summary>
    /// Hands over a factory instead of finished elements, so each call builds its own widgets from
    /// the same places.
    /// </summary>
    private LeagueResults(List<(ZRKLeaguesParticipantData Who, int Score)> places) : base(() => new(places)) { }

    private static ZRKLeaguesManager Leagues => ZRKLeaguesManager.instance!;

    public static void Show(List<(ZRKLeaguesParticipantData Who, int Score)> places)
    {
        KDRUIManager ui = KDRUIManager.instance!;
        LeagueResults results = ui.InstantiateMultiLayoutUI(() => new LeagueResults(places));
        results.currentlyDisplayedElement.Next.Clicked = () =>
        {
            // Starts before Dismiss, because the transition takes the badge in this popup as its
            // origin. Without a tally badge only the animation is left out.
            Leagues.uiManager.leaguesPointsTallyBadge?.InitiateBadgeTransitionWithOriginImage(results.currentlyDisplayedElement.PlayersPoints);
            results.Dismiss();
            // Tells the leagues that the flow after the game is over. Here that happens only
            // through this button, so another way out of the popup would have to make the same
            // call.
            Leagues.OnEndGameFlowFinishedForLeaguesDeal();
        };
        ui.ShowView(results);
        ZRKLeaguesManager.PlayAudio(ZRKLeaguesAudioType.ResultsScreenPointsSound);
    }

    public sealed class Elements : PanelElements
    {
        private const float AvatarSize = 104;

        public Elements(List<(ZRKLeaguesParticipantData Who, int Score)> places)
        {
            var header = new ZRKResultsHeaderView();
            header.Populate();
            // The list is sorted by place and FindIndex counts from 0, so a player at index 2 of
            // four reads "place 3 of 4".
            header.SetHeaderLabel($"You took place {places.FindIndex(place => place.Who.isHumanPlayer) + 1} of {places.Count}");
            Panel = new()
            {
                BestWidth = Metrics.QuestionWidth,
                Children = [header, .. places.Select(Line), Next = new KDRTMPButton { Text = "Standings", Look = ButtonLook.Green, IsMain = true }],
            };
        }

        public KDRTMPButton Next { get; }

        /// <summary>
        /// Filled by Line while the panel's children are created; it stays null if no place belongs
        /// to a human player.
        /// </summary>
        public PointsBadge? PlayersPoints { get; private set; }

        /// <summary>
        /// Shows two different numbers: the cards freed in this game, and the league points that
        /// the place has brought, which can be negative for the last one.
        /// </summary>
        private Row Line((ZRKLeaguesParticipantData Who, int Score) place)
        {
            var avatar = new ZRKLeaguesHubAvatarView(AvatarSize);
            avatar.Show(place.Who);
            var points = new PointsBadge { Art = Leagues.GetCurrentLeagueTier().pointsBadgeSprite };
            points.SetPoints(place.Who.pointsReceivedInLastGame);
            if (place.Who.isHumanPlayer) PlayersPoints = points;
            return new()
            {
                Align = Anchor.Left, Spacing = Metrics.RowSpacing,
                Children =
                [
                    avatar,
                    new Label
                    {
                        Text = place.Who.isHumanPlayer ? LeagueAvatars.PlayersName : place.Who.participantDefinition.name,
                        Style = Typography.RowTitle, Tone = Tones.Text, ReadsTags = false, FlexibleWidth = 1,
                    },
                    new Label { Text = $"{place.Score} cards", Style = Typography.RowValue, Tone = Tones.TextSoft },
                    points,
                ],
            };
        }
    }
}
