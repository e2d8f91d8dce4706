/*
 * Runs a timed match between the player and a recorded opponent on the same deal. When the
 * countdown is over, the recorded card order is dealt. From then on DoUpdate counts the player's
 * score from the table in each frame, while the opponent's score is added up from the recorded
 * moves as HandleOpponentMove receives them. A won game ends the match early, and after the
 * closing animations ShowResultsScreen ends the game and offers the menu or a rematch.
 */
using Engine.Layout;
using Engine.Widgets;
using Game.CardGame;
using Game.Competition;
using Game.EngineServices;
using Game.Foundation;
using Game.Goals;
using Game.Screens;
using Game.Spider;
using Game.UI;
using Game.Winning;

namespace Play;

/// <summary>Ten points for each card that is turned or leaves the columns. Who has more when the time is up, or clears the table, wins.</summary>
public sealed class MatchReplayer(float seconds) : KDRMultiplayerBarGhostMatchReplayer
{
    /// <summary>
    /// FullBar is the least that the bar spans, equal to 40 freed cards, so the first points don't
    /// fill it.
    /// </summary>
    private const int PointsPerCard = 10, FullBar = 400;

    private readonly KDRAvatarDefinition[] avatars = SampleAvatars.Create();
    private Label? clock;
    /// <summary>
    /// The -1 is no possible reading of the clock, so the first one is written whatever it is.
    /// </summary>
    private int playersScore, opponentsScore, shownSeconds = -1;

    private static SpiderGameLogic Table => (SpiderGameLogic)gameLogic;

    public override float GetMultiplayerMatchDuration() => seconds;

    public override int GetPlayersScore() => playersScore;

    public override int GetOpponentsScore() => opponentsScore;

    /// <summary>What a move leads to happens after it: the score is read from the table in each frame.</summary>
    public override void HandlePlayerMove(KDRMoveData move)
    {
        if (move.toStack is SpiderFoundationCardStack) multiplayerBar?.FireParticles(left: true, right: false);
    }

    public override void DoUpdate(KDRTimeVals timeVals)
    {
        // The bar is updated only when the score has changed. Counting comes before the check for
        // a win below, so the cards that clear the table are in the final score.
        if (IsPlayingMatch && CountPlayersScore() is var score && score != playersScore) UpdateMultiplayerBarScores(playersScore = score, opponentsScore);
        if (IsPlayingMatch && Table.HasGameBeenWon()) HandleMatchEnd();
        if (currentMatchState == MultiplayerMatchState.MatchEndedWaitingForAnimations) StartEndGameAnimations();
        base.DoUpdate(timeVals);
        // Rounds up, so 59.2 seconds show as 60 and 0 appears only when no time is left. While
        // there is no clock, the assignment inside the call doesn't run either, and shownSeconds
        // keeps its value until a label exists.
        if ((int)MathF.Ceiling(GetTimeLeft()) is var left && left != shownSeconds) clock?.Text = KDRLocalization.ToTimeString(shownSeconds = left);
    }

    protected override void DoDealNextMatch()
    {
        // The scores are cleared before the base sets up the match, so nothing it shows carries
        // points from the last one.
        playersScore = opponentsScore = 0;
        base.DoDealNextMatch();
    }

    protected override void OnCountDownComplete()
    {
        base.OnCountDownComplete();
        gameLogic.DealGame(EncodedDeal.Create(ghostMatch.deckString), isReplay: false);
    }

    protected override void HandleOpponentMove(KDRMoveData move)
    {
        // An undone move takes back what it had brought.
        int direction = move.isUndo ? -1 : 1;
        // Equal column indices mean a card turned in its place, worth 10. A run of 13 that reaches
        // the foundations brings 130, and an undo with the foundation as its source takes 130
        // away. This matches what CardsFreed gives the player, and the two must stay in step.
        if (move.fromStackIdx == move.toStackIdx && move.fromStack is SpiderTableauCardStack) opponentsScore += direction * PointsPerCard;
        else if ((move.isUndo ? move.fromStack : move.toStack) is SpiderFoundationCardStack) opponentsScore += direction * PointsPerCard * move.numCards;
        base.HandleOpponentMove(move);
    }

    /// <summary>
    /// Scores of 350 and 200 leave the scale at 400; with 520 and 200 it grows to 520, so neither
    /// side exceeds it.
    /// </summary>
    protected override int GetMaxScore() => Math.Max(FullBar, Math.Max(playersScore, opponentsScore));

    /// <summary>
    /// With equal scores neither side glows.
    /// </summary>
    protected override Tone GetBarColorForScore(int score, int otherScore) => score > otherScore ? Tones.Glow : Tones.OnFeltSoft;

    protected override KDRAvatarDefinition GetAvatarForPlayer() => avatars[0];

    /// <summary>
    /// Index 0 is the player's, so the opponent gets one of the others: with five pictures, match 6
    /// takes 1 + 6 % 4 = 3. The cast to uint keeps the remainder from being negative. At least two
    /// pictures are needed.
    /// </summary>
    protected override KDRAvatarDefinition GetAvatarForOpponent(KDRMultiplayerGhostMatch match) => avatars[1 + (uint)match.matchId % (avatars.Length - 1)];

    protected override KDRCountdownView CreateCountdownView() => UI.uiRoot.Add(new KDRCountdownView());

    protected override KDRMultiplayerBarController CreateMultiplayerBar()
    {
        KDRMultiplayerBarController bar = UI.InstantiateMultiLayoutUI(() => new KDRMultiplayerBarController());
        clock = bar.currentlyDisplayedElement.barContainer.Add(new Label { Anchor = Anchor.Fill, Style = Typography.Value, Tone = Tones.OnFelt, Align = Anchor.Centre });
        return bar;
    }

    protected override KDRGameWonExpResult? GetExperienceResult() => KDRProgressionManager.IfEnabled?.AddExpForGameWon(gameLogic.currDealBase);

    /// <summary>Cards that lie in the columns don't dance.</summary>
    protected override KDRWinningAnimationBase? GetPlayerWonAnimation() =>
        Table.HasGameBeenWon() ? gameLogic.winningAnimations.CreateRandomAnimation(gameLogic.GetShowTable().foundations) : null;

    protected override void ShowResultsScreen()
    {
        // Ends the game first, so the table behind the results is no longer in play.
        gameLogic.logicStateBase.EndGame();
        UI.SetTapToSkipVisibility(false);
        UI.ShowHUD(true);
        KDRResultsController results = UI.ShowResultsUI(performNewRecordAnimations: false);
        KDRMultiplayerPlayerState outcome = ghostMatch.matchResult;
        results.SetResultIcon(outcome == KDRMultiplayerPlayerState.PlayerLosing ? KDRResultIcons.MultiplayerGameLost : KDRResultIcons.Stars);
        results.SetHeaderText(outcome switch { KDRMultiplayerPlayerState.PlayerWinning => "You won", KDRMultiplayerPlayerState.PlayerTied => "A draw", _ => "You lost" });
        results.SetInfoText(HasMatchTimedOut() ? "The time is up" : "The table is clear");
        results.InsertTableEntries(new(KDRLocalization.Get(LocKey.KDR.YOU), KDRLocalization.Get(LocKey.KDR.OPPONENT),
            new KDRResultsData.KDRResultDataRow(KDRLocalization.Get(LocKey.KDR.SCORE), playersScore.ToDelimitedString(), opponentsScore.ToDelimitedString(), false)));
        // The rematch is declined before the menu opens, so the replayer isn't left waiting for an
        // answer.
        results.SetupButtonOne(KDRLocalization.Get(LocKey.KDR.MENU), () =>
        {
            OnRematchQuit();
            UI.ShowPlayMenu();
        });
        results.SetupButtonTwo(KDRLocalization.Get(LocKey.KDR.REMATCH_MULTIPLAYER), OnRematchRequested);
    }

    /// <summary>
    /// Derives the score from the cards as they lie, so undone moves and turned cards are included
    /// without any bookkeeping.
    /// </summary>
    private static int CountPlayersScore() => PointsPerCard * CardsFreed.In(SpiderBoard.Read(Table.tableaus, Table.stock));
}
