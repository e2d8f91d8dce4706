/*
 * Builds a Spider scene with picture puzzles switched on, by overriding the game's manager and
 * logic. BuildOn passes a Logic and the variant itself to GameScene.Build. CreateGameManager
 * offers the pictures as backgrounds on the logic, makes a puzzle manager for the same pictures
 * and puts it among the children of the Manager it returns. Manager starts the puzzles on its
 * first update, and Logic lays out a deal that is nearly won.
 */
using Engine.Scene;
using Game.App;
using Game.CardGame;
using Game.Customize;
using Game.EngineServices;
using Game.Spider;

namespace Gallery;

/// <summary>A Spider with picture puzzles. Each deal is one move short of its end, and the second day's win completes the first
/// puzzle: a script moves the clock there.</summary>
internal sealed class PuzzleGame : GameVariant
{
    private const int FirstTableId = 700;

    private static readonly (string Drawing, LocKey.Game Title)[] Pictures =
        [("harbour", LocKey.Game.PUZZLE_HARBOUR), ("mountains", LocKey.Game.PUZZLE_MOUNTAINS), ("savanna", LocKey.Game.PUZZLE_SAVANNA)];

    public int PiecesLeftAtFirst { get; init; } = 4;

    public static void Build(Stage stage) => new PuzzleGame().BuildOn(stage);

    /// <summary>The first win completes a puzzle.</summary>
    public static void BuildNearlyDone(Stage stage) => new PuzzleGame { PiecesLeftAtFirst = 2 }.BuildOn(stage);

    public SpiderGameManager BuildOn(Stage stage) => GameScene.Build(stage, new Logic(), this);

    public override SpiderGameManager CreateGameManager(SpiderUserSettings settings, SpiderGameLogic logic, Node[] managers)
    {
        // Background and puzzle i are tied by the id FirstTableId + i, here 700, 701 and 702,
        // while the puzzle's own number starts at 1. Both lists come from Pictures in the same
        // order, which keeps the pairs together.
        logic.playCustomizationOptions.AddDynamicBackgrounds(Pictures.Select((picture, i) => new KDRBackgroundDefinition
        {
            UniqueId = FirstTableId + i, DisplayOrder = FirstTableId + i, name = picture.Drawing, assetBundleName = "backgrounds",
            resourceName = picture.Drawing, IsPuzzleUnlockOption = true, backgroundTint = new(0.75f, 0.75f, 0.75f),
        }));
        var puzzles = new KDRPuzzleManager
        {
            firstPuzzleStartNumPiecesLeft = PiecesLeftAtFirst,
            puzzleDescriptors =
                [.. Pictures.Select((picture, i) => new KDRPuzzleDescriptor(i + 1, FirstTableId + i, KDRPuzzleShape.Jigsaw(4, 6), new(picture.Title)) { cropSize = 0.66f })],
        };
        return new Manager { gameSettings = settings, gameLogic = logic, Children = [.. managers, puzzles] };
    }

    private sealed class Manager : SpiderGameManager
    {
        public override bool PuzzleFeaturesEnabled() => true;

        protected override void DoFirstUpdate()
        {
            base.DoFirstUpdate();
            // Runs after the base's first update. The instance must exist by now, or this line
            // throws.
            KDRPuzzleManager.instance!.DoFirstUpdate();
            SetHasShownSpecialWinningAnimation();
            gameSettings.skipWinningCardAnimations = true;
        }
    }

    private sealed class Logic : SpiderGameLogic
    {
        public override bool IsFirstDeal() => false;

        /// <summary>
        /// Puzzle prompts go first; when they return true, the base's prompts are skipped.
        /// </summary>
        protected override bool ShowAfterGamePrompts() => AttemptToShowPuzzlePrompts() || base.ShowAfterGamePrompts();

        protected override void AnimateCardsIntoDealPosition()
        {
            // The running deal animation is ended before the cards are laid anew.
            FinishDealAnimationImmediately();
            AlmostWonGame.Lay(this);
        }
    }
}
