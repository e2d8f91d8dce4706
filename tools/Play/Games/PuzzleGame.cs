/*
 * Sets up a Spider in which puzzle progress can be tried with very few moves. CreateGameManager
 * registers the pictures as table backgrounds, then makes a puzzle manager whose descriptors refer
 * to them by id. Logic swaps each deal for an almost won one, and Manager runs the puzzle
 * manager's first update and has the winning card animations skipped.
 */
using Engine.Drawing;
using Engine.Drawing.Art;
using Engine.Scene;
using Game.Ads;
using Game.App;
using Game.CardGame;
using Game.Customize;
using Game.EngineServices;
using Game.Spider;
using Game.UI;

namespace Play;

/// <summary>A Spider with picture puzzles. Each deal is one move short of its end, and the second day's win completes the first
/// puzzle: a script moves the clock there.</summary>
public sealed class PuzzleGame : GameVariant
{
    private const int FirstTableId = 700;
    private const string BannerDrawing = "art/backgrounds/savanna.svg";

    /// <summary>
    /// Position decides both ids: savanna, at index 2, is table 702 and puzzle 3, so a change of
    /// order changes them.
    /// </summary>
    private static readonly (string Drawing, LocKey.Game Title)[] Pictures =
        [("harbour", LocKey.Game.PUZZLE_HARBOUR), ("mountains", LocKey.Game.PUZZLE_MOUNTAINS), ("savanna", LocKey.Game.PUZZLE_SAVANNA)];

    public int PiecesLeftAtFirst { get; init; } = 4;

    public static void Build(Stage stage) => new PuzzleGame().BuildOn(stage);

    /// <summary>The first win completes a puzzle.</summary>
    public static void BuildNearlyDone(Stage stage) => new PuzzleGame { PiecesLeftAtFirst = 2 }.BuildOn(stage);

    public SpiderGameManager BuildOn(Stage stage) => GameScene.Build(stage, new Logic(), this);

    public override SpiderGameManager CreateGameManager(SpiderUserSettings settings, SpiderGameLogic logic, Node[] managers)
    {
        logic.playCustomizationOptions.AddDynamicBackgrounds(Pictures.Select((picture, i) => new KDRBackgroundDefinition
        {
            UniqueId = FirstTableId + i, DisplayOrder = FirstTableId + i, name = picture.Drawing, assetBundleName = "backgrounds",
            resourceName = picture.Drawing, IsPuzzleUnlockOption = true, backgroundTint = new(0.75f, 0.75f, 0.75f),
        }));
        var puzzles = new KDRPuzzleManager
        {
            firstPuzzleStartNumPiecesLeft = PiecesLeftAtFirst,
            puzzleGalleryBannerAdDefinition = new(DrawBanner(), androidClickUrl: ""),
            puzzleDescriptors =
                [.. Pictures.Select((picture, i) => new KDRPuzzleDescriptor(i + 1, FirstTableId + i, KDRPuzzleShape.Jigsaw(4, 6), new(picture.Title)) { cropSize = 0.66f })],
        };
        return new Manager { gameSettings = settings, gameLogic = logic, Children = [.. managers, puzzles] };
    }

    /// <summary>A strip of one of the tables.</summary>
    private static Sprite DrawBanner()
    {
        // Null content is passed on as empty, and a drawing that can't be read ends in an
        // exception rather than a blank banner.
        if (!VectorArt.TryRead(Stage.Current.Platform.Files.ReadContent(BannerDrawing) ?? [], out VectorArt? art)) throw new FileNotFoundException(BannerDrawing);
        // The strip is 100 high and starts at 150, which leaves 150 of the 400 on either side: the
        // middle of the picture.
        return new(new Texture(640, 400, art.Draw(640, 400).Pixels), new(0, 150, 640, 100));
    }

    private sealed class Manager : SpiderGameManager
    {
        public override bool PuzzleFeaturesEnabled() => true;

        public override void OnInternalBannerAdClicked(KDRInternalBannerAdDefinition banner) =>
            KDRUIManager.instance!.ShowTextBlockMenu("Marble Run", "This would lead to the store.");

        protected override void DoFirstUpdate()
        {
            base.DoFirstUpdate();
            // The puzzle manager gets its first update from here, after the game's own.
            KDRPuzzleManager.instance!.DoFirstUpdate();
            SetHasShownSpecialWinningAnimation();
            gameSettings.skipWinningCardAnimations = true;
        }
    }

    private sealed class Logic : SpiderGameLogic
    {
        public override bool IsFirstDeal() => false;

        /// <summary>
        /// The other prompts get their turn only when no puzzle prompt was shown.
        /// </summary>
        protected override bool ShowAfterGamePrompts() => AttemptToShowPuzzlePrompts() || base.ShowAfterGamePrompts();

        /// <summary>
        /// The real deal has to be finished first; only then are the cards laid out anew, one move
        /// from the end.
        /// </summary>
        protected override void AnimateCardsIntoDealPosition()
        {
            FinishDealAnimationImmediately();
            AlmostWonGame.Lay(this);
        }
    }
}
