/*
 * Ties the game together: the constructor builds the playfield, the hint manager and the replayer
 * around this logic, and the overrides hand them to the base class under its own types. Cards and
 * stacks live in the playfield, deal and move records in the logic state, and the shortcuts here
 * read through to both. DoFirstUpdate prepares deck, layout and visuals, and then either resumes
 * the saved game or leaves the table empty, unless a tutorial deal is due.
 */
namespace Game.Spider;

/// <summary>The game of Spider and Spiderette.</summary>
public partial class SpiderGameLogic : KDRGameLogic
{
    private SpiderScore score = new(numSuits: 1);

    public SpiderGameLogic()
    {
        playfield = Add(new SpiderPlayfield(this));
        hintManager = new(this);
        replayer = new SpiderDealReplayer(this);
    }

    public SpiderPlayfield playfield { get; }

    public override KDRCustomizationOptions playCustomizationOptions { get; } = new SpiderCustomizationOptions();

    public SpiderHintManager hintManager { get; }

    public SpiderStatistics stats { get; } = new();

    public override SpiderGameLogicState playerLogicState { get; } = new();

    public override SpiderGameLogicState replayLogicState { get; } = new();

    /// <summary>
    /// The cast holds because both states supplied above, for the player and for replays, are of
    /// this type.
    /// </summary>
    public SpiderGameLogicState logicState => (SpiderGameLogicState)logicStateBase;

    public SpiderDeal? currDeal => logicState.currDeal;

    public KDRGameWonResult? gameWonResult => gameWonResultBase;

    public SpiderRules Rules => playfield.Rules;

    public SpiderTableauCardStack[] tableaus => playfield.tableaus;

    public SpiderFoundationCardStack[] foundations => playfield.foundations;

    public SpiderStockCardStack stock => playfield.stock;

    public override KDRPlayfield playfieldBase => playfield;

    public override KDRHintManager hintManagerBase => hintManager;

    public override KDRStatistics statisticsBase => stats;

    public override KDRDealReplayer replayer { get; }

    /// <summary>Of the current deal, or of the next one.</summary>
    private KDRCard.Suit[] supportedSuits => SpiderRules.GetSuits(currDeal?.numSuits ?? Settings.numSuitsOptionDesired)!;

    private static SpiderUserSettings Settings => SpiderGameManager.AsGM!.gameSettings;

    public override int CalculateGameScore() => score.value;

    /// <summary>Builds the cards and lays the saved game on the table. The very first start deals at once.</summary>
    public override void DoFirstUpdate()
    {
        base.DoFirstUpdate();
        playfield.deck.RebuildDeck(supportedSuits);
        bool isSpiderette = SpiderGameManager.AsGM!.IsCurrentGameModeOrGameSettingSpiderette();
        playfield.ChangeLayout(SpiderRules.GetLayoutId(isSpiderette));
        // Set before LoadVisuals, so that a background that fails while loading already has its
        // handler.
        playfield.background.Failed = ReplaceBrokenBackground;
        playfield.LoadVisuals(CurrentCardLook, currentBackground);
        playfield.ChangeCardSpotBackground(currentCardSpot);
        UI.ShowDealBasedUI();
        // The layout and the deck must be ready by now, since a resumed game puts its cards on
        // them. The steps below are only for a table without a game.
        if (ResumeSavedGame()) return;

        UI.SetUIForAfterGame();
        playfield.SetCardVisibility(false);
        if (!ShouldGiveTutorialDeal()) return;
        SetLastKnownEntryPoint(DealEntryPoint.Launch);
        DealTutorialGame();
    }
}
