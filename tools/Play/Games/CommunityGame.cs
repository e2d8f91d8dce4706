/*
 * Runs Spider with a sample community event beside it, in which every deal is laid out as almost
 * won. Build hands the game logic and a variant to GameScene, and the variant adds an event
 * library manager that holds the sample definition. After the first update the logic posts
 * Announce, which makes sure that a game is in progress and then shows the library's startup
 * prompts. When a game ends, the library is asked for prompts first and Spider only if it has
 * none.
 */
using Engine.Scene;
using Game.App;
using Game.CardGame;
using Game.Foundation;
using Game.Goals;
using Game.Spider;
using Game.Weekly;

namespace Play;

/// <summary>A game with a community event that one player can win alone: six wins, each one move away. The totals come from
/// tools/Server, whose file --settings names.</summary>
public sealed class CommunityGame : SpiderGameLogic
{
    /// <summary>
    /// The two ids name the card back, the background and the card face of a theme alike, both
    /// where the constructor switches them off and where Theme offers them as rewards.
    /// </summary>
    private const int Seaside = 1001, Blossom = 1002, Days = 7;

    private CommunityGame()
    {
        foreach (int theme in (int[])[Seaside, Blossom]) // until they are won
        {
            playCustomizationOptions.GetCardBackForId(theme)?.IsActive = false;
            playCustomizationOptions.GetBackgroundForId(theme)?.IsActive = false;
            playCustomizationOptions.GetCardFaceForId(theme)?.IsActive = false;
        }
    }

    private static KDRTimedEventLibraryManager Library => KDRTimedEventLibraryManager.instance!;

    /// <summary>
    /// The start counts from today, so 0 starts the event now, and -3 gives one that began three
    /// days ago and has its end date four days ahead.
    /// </summary>
    public static void Build(Stage stage, int daysToStart) => GameScene.Build(stage, new CommunityGame(), new WithEvent(KDRDateTime.Today.AddDays(daysToStart)));

    public override bool IsFirstDeal() => false;

    public override void DoFirstUpdate()
    {
        base.DoFirstUpdate();
        Stage.Post(Announce); // the library has its first update after this one
    }

    /// <summary>Spider's own questions after a game don't ask the library.</summary>
    protected override bool CheckForEndGamePrompts() => Library.ShowAfterGamePrompts() || base.CheckForEndGamePrompts();

    /// <summary>
    /// Lay comes after the base call because it rearranges the playfield that the base has
    /// prepared. Replays pass through here too.
    /// </summary>
    protected override void PreparePlayfieldForNewDeal(KDRDealBase deal, bool isReplay)
    {
        base.PreparePlayfieldForNewDeal(deal, isReplay);
        AlmostWonGame.Lay(this);
    }

    protected override void AnimateCardsIntoDealPosition() => FinishDealAnimationImmediately();

    private void Announce()
    {
        // A game that is already in progress is kept; a new one is dealt only when there is none.
        if (!IsGameInProgress()) DealNewRandomGame();
        Library.ShowStartupPrompts();
    }

    private sealed class WithEvent(DateTime start) : GameVariant
    {
        public override Node[] CreateEventManagers() =>
            [.. base.CreateEventManagers(), new KDRTimedEventLibraryManager { Children = [new KDRCommunityEventManager(new(new KDRCommunityEventDefinitionSO(Sample)))] }];

        /// <summary>
        /// The three tier requirements match the three reward groups in Theme, so a change in the
        /// number of one calls for the same change in the other.
        /// </summary>
        private KDRCommunityEventDefinition Sample => new()
        {
            eventId = "sample", startDate = start, endDate = start.AddDays(Days),
            variants = [Theme(Seaside, nameof(Seaside)), Theme(Blossom, nameof(Blossom))],
            tierRequirements = [new(2), new(4), new(6)],
            helperThresholdPerDay = [4, 6, 8],
            helperRankingTiers = [1000, 10000, 100000],
        };

        private static KDRCommunityEventVariant Theme(int id, string name) => new(name, name,
        [
            new([new(id, KDRVisualCustomizationRewardType.CardBack)]),
            new([new(id, KDRVisualCustomizationRewardType.Background)]),
            new([new(id, KDRVisualCustomizationRewardType.CardFace)]),
        ]);
    }
}
